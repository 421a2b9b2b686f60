using Oravine.Core;
using Oravine.Engine;
using Oravine.Game;

var language = After("--language");
using var folder = PlayerFolder.Open(out var trouble);
var isUnseen = VirtualDisplay.Ensure();
if (trouble == FolderTrouble.InUse)
{
    Console.Error.WriteLine("Oravine is already running.");
    if (isUnseen) return 1;
}

if (isUnseen)
    Console.WriteLine($"There is no display: the game runs unseen on a virtual one, {Environment.GetEnvironmentVariable("DISPLAY")}.");

var clock = new SystemClock();
if (folder is null)
{
    var notice = new Stage(clock, new Screen(), Assets.Find());
    using var window = new GameWindow(notice, "Oravine", 1280, 720);
    var words = new FolderNotice(notice, PlayerFolder.Place, language, window.Close);
    if (trouble == FolderTrouble.InUse) words.OpenSecond();
    else words.Open();
    window.Run();
    notice.Close();
    return 1;
}

using var journal = new Lanternis(folder.Path, clock);
var assets = Assets.Find();
var sounds = new DeviceSounds(assets);
var stage = new Stage(clock, new Screen(), assets, sounds);
var services = Task.Run(() =>
{
    var prepared = AppDelegate.Prepare(stage, folder.Path, language, After("--services"));
    prepared.ReadLastGame();
    LMLocalization.CurrentLanguage(); // reads its texts
    return prepared;
});
CloudFarewell? farewell;
using (var window = new GameWindow(stage, "Oravine", new WindowPlace(folder.In("window"))))
{
    if (Ready(services) is { } ready)
    {
        var app = AppDelegate.Open(stage, ready, showsSplash: true);
        (app.Quit, app.IsTesterDevice, app.Journal) = (window.Close, args.Contains("--tester"), journal.GetLogMessageBuffer());
        window.FocusChanged += hasFocus => stage.First<AppDelegate>()?.OnFocus(hasFocus);
    }
    else new FolderNotice(stage, folder.Path, language, window.Close).Open();

    while (!window.IsClosing)
    {
        window.Frame();
        journal.Update();
    }

    farewell = stage.First<AppDelegate>()?.Cloud?.Leave();
    stage.Close();
}

folder.CloseSoon();
sounds.Dispose();
farewell?.Run(TimeSpan.FromSeconds(10));
return 0;

string? After(string word) => args.SkipWhile(other => other != word).ElementAtOrDefault(1);

// None when saves that are half exchanged can't be put in order: to play on would lose them.
static PlayerServices? Ready(Task<PlayerServices> services)
{
    try
    {
        return services.GetAwaiter().GetResult();
    }
    catch (Exception error) when (error is IOException or UnauthorizedAccessException)
    {
        Log.Error("Opening the player's saves", error);
        return null;
    }
}
