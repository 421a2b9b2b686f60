using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>The whole program without a window, on its game screen, past the tutorial: Mars with one city and one outpost.</summary>
internal sealed class OpenGameScreen : IDisposable
{
    private const double UntilSomethingOpened = 1, UntilAPopupAnswers = 0.6;

    private readonly string folder = SmallMars.InNewFolder();
    private readonly Headless ui = new();

    /// <param name="services">The lines of "services.txt".</param>
    public OpenGameScreen(string language = "English", string services = "")
    {
        File.WriteAllText(Path.Combine(folder, "services.txt"), services);
        App = AppDelegate.Open(ui.Stage, folder, language);
        Hand.Wait(0.1);
        City = new LMCity { SiteID = "city", Name = "Dawnreach", X = 0.19, Y = 0.42, Elevation = 0.6, Population = 48_210, Habitations = 60_000 };
        Outpost = new LMOutpost { SiteID = "gate", Name = "Meridian Gate", X = 0.35, Y = 0.55, Elevation = 0.6 };
        Game.Cities.Add(City);
        Game.Outposts.Add(Outpost);
        Game.TutorialStep = TutorialStep.Infinity;
        Wallet = 1_000_000;
        Return();
    }

    public AppDelegate App { get; }
    public LMGame Game => App.CurrentGame!;
    public LMCity City { get; }
    public LMOutpost Outpost { get; }
    public Stage Stage => ui.Stage;
    public Hand Hand => ui.Hand;
    public string Screen => Stage.Scenes.Active;
    public GameViewController Planet => Stage.First<GameViewController>()!;

    public double Wallet
    {
        get => Purse.Shared(Game).Balance;
        set => Game.Surroundings.Fleet.FleetData.TotalResources = value;
    }

    public int Points
    {
        get => Game.Surroundings.Account.LumoraPoints;
        set => Game.Surroundings.Account.LumoraPoints = value;
    }

    /// <summary>Closes what the first days bring: goals that the colony has reached already, and their rewards.</summary>
    public void CloseNews()
    {
        Hand.Wait(3);
        foreach (var news in Stage.All<TRPopupView>().ToArray()) news.DismissPopupAnimated(animated: false);
        Hand.Wait(0.1);
    }

    public void OpenPanel(string name)
    {
        Planet.OpenPanel(name);
        Hand.Wait(UntilSomethingOpened);
    }

    public void Tap(string text)
    {
        Hand.Tap(text);
        Hand.Wait(0.3);
    }

    /// <summary>Answers a popup once it takes answers.</summary>
    public void Answer(string button)
    {
        Hand.Wait(UntilAPopupAnswers);
        Tap(button);
    }

    public bool Shows(string text) => Hand.Shows(text);

    /// <summary>No more days pass until the game screen opens again, and what they have brought is put away.</summary>
    public void StopDays()
    {
        Game.HasStarted = false;
        foreach (var popup in Stage.All<TRPopupView>().ToArray()) popup.DismissPopupAnimated(animated: false);
        Hand.Wait(0.1);
    }

    /// <summary>The computer's date jumps; nothing runs meanwhile.</summary>
    public void Skip(TimeSpan time) => ui.Clock.SetDate(ui.Clock.UtcNow + time);

    /// <summary>As from another screen, after which the game screen is built anew.</summary>
    public void Return()
    {
        Stage.Open<GameViewController>();
        Hand.Wait(UntilSomethingOpened);
    }

    public void Dispose()
    {
        ui.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
