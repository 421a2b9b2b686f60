using Oravine.Core;
using Oravine.Engine;
using Oravine.Game;

using var folder = PlayerFolder.Open();
if (folder is null)
{
    Console.Error.WriteLine("Oravine is already running.");
    return 1;
}

if (VirtualDisplay.Ensure())
    Console.WriteLine($"There is no display: the game runs unseen on a virtual one, {Environment.GetEnvironmentVariable("DISPLAY")}.");

var assets = Assets.Find();
var language = args is ["--language", var name, ..] ? name : null;
LMLocalization.Open(Path.Combine(assets.Folder, "texts"), () => language, _ => { });

var sounds = DeviceSounds.Open(assets);
var stage = new Stage(new SystemClock(), new Screen(), assets, sounds);
stage.Scenes.Add("EnginePage", EnginePage.Build);
stage.Scenes.Load("EnginePage");
using (var window = new GameWindow(stage, "Oravine", new WindowPlace(folder.In("window"))))
{
    window.Run();
    stage.Close();
}

(sounds as IDisposable)?.Dispose();
return 0;
