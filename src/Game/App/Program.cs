using Oravine.Core;
using Oravine.Engine;
using Oravine.Game;

var language = After("--language");
var clock = new SystemClock();

// A game that was just closed may still have to reach the cloud. A sleepy disk takes its time, too, but there is nothing to tell then.
var opening = Task.Run(() => (Folder: PlayerFolder.Open(out var trouble), Trouble: trouble));
var isWaiting = !opening.Wait(TimeSpan.FromSeconds(0.5)) && PlayerFolder.IsClosing();
bool isUnseen;
try
{
    isUnseen = VirtualDisplay.Ensure();
}
catch (InvalidOperationException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}

if (isWaiting) Tell(notice => notice.OpenWaiting(), () => opening.IsCompleted);
else opening.Wait();
if (!opening.IsCompleted) return 1; // the player has closed the notice

using var folder = opening.Result.Folder;
var isSecond = opening.Result.Trouble == FolderTrouble.InUse;
if (isSecond)
{
    Console.Error.WriteLine("Oravine is already running.");
    if (isUnseen) return 1;
}

if (isUnseen)
    Console.WriteLine($"There is no display: the game runs unseen on a virtual one, {Environment.GetEnvironmentVariable("DISPLAY")}.");

if (folder is null)
{
    Tell(notice =>
    {
        if (isSecond) notice.OpenSecond();
        else notice.Open();
    }, () => false);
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

// A window with a few words, until the player closes it or they are out of date.
void Tell(Action<FolderNotice> open, Func<bool> isOver)
{
    var words = new Stage(clock, new Screen(), Assets.Find());
    using var window = new GameWindow(words, "Oravine", new WindowPlace());
    open(new FolderNotice(words, PlayerFolder.Place, language, window.Close));
    while (!window.IsClosing && !isOver()) window.Frame();
    words.Close();
}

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
