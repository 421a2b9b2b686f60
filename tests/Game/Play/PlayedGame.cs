using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>The whole program, played by what its player reads. With a size it is seen in its window.</summary>
internal sealed partial class PlayedGame : IDisposable
{
    // Drawing the planet takes long without a graphics card.
    private const int FramesPerDrawnOne = 60;

    private const int FramesPerSecond = 60;

    private const int FramesUntilThePlanetShows = 20;

    private const double SecondsUntilAPopupAnswers = 0.6;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly bool showsSplash, hasServers;
    private readonly Chance? chance;
    private readonly long seed;
    private IDisposable host;
    private ManualClock clock;
    private Stage stage;
    private int frames, pictures;
    private bool isOpen;
    private string[] worlds = [];

    /// <param name="services">What "services.txt" says.</param>
    /// <param name="showsSplash">Also whenever it is opened again.</param>
    /// <param name="seed">What is seen in its window comes out alike in every run. Two players of one story need two.</param>
    public PlayedGame(string language, (int Width, int Height)? size = null, string services = "", bool showsSplash = false, long seed = 1)
    {
        (Language, Size, this.showsSplash, this.seed) = (language, size is null ? null : WantedSize ?? size, showsSplash, seed);
        hasServers = services != "";
        if (Size is not null)
        {
            Workers.Finish();
            chance = new Chance(1000 * seed);
            File.WriteAllText(Path.Combine(folder, "playerID.txt"), new Chance(seed).StringOfLength(32)); // he can read it
        }

        SmallMars.WithoutEvent(folder);
        if (services != "") File.WriteAllText(Path.Combine(folder, "services.txt"), services);
        Open(new DateTime(2030, 1, 1));
    }

    /// <summary>Without a graphics card drawing takes minutes.</summary>
    public static bool WantsPictures => (Pictures ?? Environment.GetEnvironmentVariable("CI")) is { Length: > 0 };

    public static void SkipWithoutPictures() => Assert.SkipUnless(WantsPictures, "ORAVINE_PICTURES isn't set.");

    private static string? Pictures => Environment.GetEnvironmentVariable("ORAVINE_PICTURES");

    /// <summary>Of every window, with ORAVINE_PICTURES=1920x1080.</summary>
    private static (int Width, int Height)? WantedSize =>
        Pictures?.Split('x') is [var width, var height] ? (int.Parse(width), int.Parse(height)) : null;

    public string Language { get; }

    /// <summary>Of its window; none without one.</summary>
    public (int Width, int Height)? Size { get; }

    /// <summary>Another one after saves from the cloud have come.</summary>
    public AppDelegate App => stage.First<AppDelegate>()!;
    public Hand Hand { get; private set; }
    public Stage Stage => stage;
    public string Screen => Stage.Scenes.Active;
    public LMGame World => App.CurrentGame!;

    /// <summary>The ids of all games.</summary>
    public string[] Worlds => isOpen ? worlds = [.. App.Archive.LoadAll().GameIDEntries] : worlds;

    /// <summary>Closes the program and opens it again so much later.</summary>
    /// <param name="look">At the player's folder, while the program is closed.</param>
    public void Leave(TimeSpan away, Action<string>? look = null)
    {
        Close();
        look?.Invoke(folder);
        Return(away);
    }

    /// <summary>As its window does, with what is left to do after that.</summary>
    public void Close(TimeSpan? patience = null)
    {
        _ = Worlds;
        var farewell = App.Cloud?.Leave();
        host.Dispose();
        isOpen = false;
        farewell?.Run(patience ?? Patience);
    }

    public void Return(TimeSpan away) => Open(clock.UtcNow + away);

    /// <summary>The player reads the two texts and agrees.</summary>
    public void AgreeToAll()
    {
        Consent.Give(App.Services.Device, App.Services.Online.Settings);
        App.Services.BeginOnline();
    }

    public void Wait(double seconds) => Hand.Wait(seconds);

    /// <summary>Long stretches, in frames of a second.</summary>
    public void Pass(TimeSpan time)
    {
        for (var passed = TimeSpan.Zero; passed < time; passed += TimeSpan.FromSeconds(1)) Frame(1);
    }

    /// <summary>
    /// Where pictures are taken of somebody who talks to servers, to the end of a second: an answer may come some frames sooner or later, and
    /// the planet turns.
    /// </summary>
    public void WaitUntil(Func<bool> isSo)
    {
        Hand.WaitUntil(isSo);
        while (Size is not null && hasServers && frames % FramesPerSecond != 0) Frame(Hand.FrameSeconds);
    }

    /// <param name="text">In English, as in <see cref="Tap"/>.</param>
    public bool Shows(string text) => Hand.Shows(Reading(text));

    /// <param name="text">In English, whatever the player reads. Of a text with gaps its longest part is looked for.</param>
    public void Tap(string text)
    {
        // Some popups are closed by a tap on their title.
        if (text != "Ok" && !Stage.All<LMPopup>().Any(popup => popup.Source?.Title == Reading(text))) ReadNews();
        Hand.Tap(Reading(text));
        Wait(1);
    }

    /// <summary>What only shows a picture, by the name of its node.</summary>
    public void TapSign(string name)
    {
        ReadNews();
        Hand.Tap(Stage.Find(name)!);
        Wait(1);
    }

    /// <summary>Turns the wheel over the list on the left until the text is there, and taps it.</summary>
    public void TapFurtherDown(string text)
    {
        ReadNews();
        var list = new Vector2(Stage.Screen.Units.X / 4, Stage.Screen.Units.Y * 0.4f);
        for (var turns = 0; !Hand.Shows(Reading(text)) && turns < 100; turns++)
        {
            Hand.Wheel(list, -1);
            Wait(0.1);
        }

        Tap(text);
    }

    /// <summary>Closes what came up meanwhile.</summary>
    public void ReadNews()
    {
        while (Hand.Texts().Contains(StringForKey("Ok"))) Answer("Ok");
        while (Stage.All<LMPopup>().Any(popup => popup.Source is not null))
        {
            Wait(SecondsUntilAPopupAnswers);
            Hand.Strike(Key.Escape);
            Wait(0.3);
        }
    }

    /// <summary>Also what has no button.</summary>
    public void CloseNews()
    {
        while (Stage.First<TRPopupView>() is not null)
        {
            Hand.Strike(Key.Escape);
            Wait(1);
        }
    }

    /// <summary>Answers a popup once it takes answers.</summary>
    public void Answer(string text)
    {
        Wait(SecondsUntilAPopupAnswers);
        Tap(text);
    }

    /// <summary>Taps the place of the map that the guide points at.</summary>
    public void TapCrosshairs()
    {
        Hand.Tap(Stage.Find("Crosshairs")!);
        Wait(1);
    }

    /// <summary>Lets the guide speak to the end, in the player's language.</summary>
    public void Listen()
    {
        Hand.WaitFor(() => Stage.First<LMMultipleMessagePopup>() is { IsFinished: false }, 3);
        if (LMLocalization.Language == Core.Language.ChineseSimplified && Stage.First<LMMultipleMessagePopup>() is { } guide)
            Assert.All(guide.Messages, message => Assert.Matches(@"\p{IsCJKUnifiedIdeographs}", message));
        Wait(SecondsUntilAPopupAnswers);
        for (var taps = 0; Stage.First<LMMultipleMessagePopup>() is { IsFinished: false }; taps++)
        {
            if (taps > 20) throw new InvalidOperationException($"The guide never ends. There is: {string.Join(" | ", Hand.Texts())}");
            Tap("(Tap to Continue)");
        }

        Wait(1);
    }

    /// <summary>Past the tutorial: Mars as its settlers have dreamt of it, with one great city.</summary>
    /// <param name="green">How much of the land is.</param>
    public void Terraform(double green = 1)
    {
        var world = World;
        world.TutorialStep = TutorialStep.Infinity;
        world.Cities.Add(new LMCity
        {
            SiteID = "city", Name = "Dawnreach", X = 0.19, Y = 0.42, Elevation = 0.6, Population = 48_210_000, Habitations = 60_000_000,
        });
        MakeHabitable(world, green);
        Stage.Open<GameViewController>();
        Wait(5);
        ForgetNews();
    }

    /// <summary>Air, warmth and water as on Earth.</summary>
    public static void MakeHabitable(LMGame world, double green = 1)
    {
        (world.AirPressure, world.OxygenContent) = (100_000, 210_000);
        world.BaseHeat += 287_000 - world.Heat();
        world.BaseSeaLevel = world.IdealSeaLevel / world.SeaLevelHeatModifier();
        world.Biomass = green * LMConstants.LMGameMaximumBiomass((int)world.PlanetSize);
    }

    /// <summary>So great a colony reaches many goals at once.</summary>
    public void ForgetNews()
    {
        foreach (var news in Stage.All<TRPopupView>().ToArray()) news.Node.DestroyNow();
        Wait(0.1);
    }

    /// <summary>Keeps a picture of what is seen, once the planet is there.</summary>
    /// <param name="story">The file that tells it.</param>
    public void Photograph(string station, [CallerFilePath] string story = "")
    {
        if (host is not WindowTest window) return;
        for (var frame = 0; frame < FramesUntilThePlanetShows; frame++) Frame(0.05, isDrawn: frame % 5 == 0);
        Workers.Finish();

        var album = $"{Path.GetFileNameWithoutExtension(story)} {Language} {Size!.Value.Height}";
        window.Capture(Path.Combine(Stage.Assets.Folder, "..", "artifacts", "play", album, $"{++pictures:00} {station}.png"));

        // Else a single draw more would change every later picture.
        Stage.Chance.State = 1000 * seed + pictures;
    }

    public void Dispose()
    {
        if (isOpen) host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [MemberNotNull(nameof(host), nameof(clock), nameof(stage), nameof(Hand))]
    private void Open(DateTime now)
    {
        if (Size is var (width, height))
        {
            var window = new WindowTest(_ => { }, width, height);
            (host, stage, clock) = (window, window.Stage, window.Clock);
        }
        else
        {
            SmallMars.LayInto(folder);
            var ui = new Headless();
            (host, stage, clock) = (ui, ui.Stage, ui.Clock);
        }

        isOpen = true;
        clock.SetDate(now);
        stage.Chance = chance ?? stage.Chance;
        var services = AppDelegate.Prepare(stage, folder, Language, network: Size is null ? null : new Workers.Line());
        AppDelegate.Open(stage, services, showsSplash);
        Hand = new Hand(stage, Frame);
        Wait(0.2);
    }

    private void Frame(double seconds) => Frame(seconds, isDrawn: ++frames % FramesPerDrawnOne == 0);

    private void Frame(double seconds, bool isDrawn)
    {
        // What is made aside takes real time, but none of the game's.
        if (Size is not null) Workers.Finish(Stage.First<AppDelegate>()?.Archive);
        clock.Advance(TimeSpan.FromSeconds(seconds));
        if (isDrawn && host is WindowTest seen) seen.Window.Frame();
        else Stage.Frame(seconds, () => Stage.Interface.Paint(NoPainter.Instance));
    }

    private static string Reading(string text) => Gap().Split(StringForKey(text)).MaxBy(part => part.Length)!.Trim();

    [GeneratedRegex("%[@d]")]
    private static partial Regex Gap();
}
