using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>Words of other languages are longer, or wider, than those that the screens were drawn with.</summary>
[Collection("Languages")]
public sealed class LanguageFitTests
{
    /// <summary>Without words, in English or Chinese alone, or looked at by a test of their own.</summary>
    private static readonly string[] LookedAtElsewhere =
    [
        nameof(ChatViewController), nameof(GoToWarViewController), nameof(HistoricalEarthsNarrativeViewController),
        nameof(IDCardVerifyViewController), nameof(LoginSceneViewController), nameof(MerchandiseStore), nameof(PropertyEditorViewController),
        nameof(SplashScreen), nameof(VisualizationLaterStage),
    ];

    public static TheoryData<string> Languages => [.. Language.All.Select(language => language.Name)];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_screen_has_room_for_its_words(string language)
    {
        using var game = new OpenGameScreen(language);
        game.CloseNews();
        game.StopDays();
        var (faults, seen) = (new List<string>(), new HashSet<string>());
        LookAt("rest");
        game.Game.Paused = true;
        game.Hand.Wait(1);
        LookAt("pause");
        game.Game.Paused = false;
        foreach (var rule in PanelRules.All.Where(rule => rule.WhyNotNow(game.Game) is null))
        {
            game.OpenPanel(rule.Name);
            LookAt(rule.Name);
        }

        foreach (var open in Screens(game))
        {
            open();
            game.Hand.Wait(1);
            LookAt(game.Screen);
        }

        var screens = typeof(ViewController).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(ViewController)));
        faults.AddRange(screens.Select(screen => screen.Name).Except([.. seen, .. LookedAtElsewhere])
            .Select(name => $"{name} isn't looked at: open it in {nameof(LanguageFitTests)}."));
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        void LookAt(string place)
        {
            seen.Add(game.Screen);
            faults.AddRange(GalleryFaults.CutTexts(game.Stage).Concat(GalleryFaults.ShownTags(game.Stage))
                .Concat(UnevenLists(game.Stage)).Select(fault => $"{place}: {fault}"));
        }
    }

    /// <summary>The guide's last words, and what becomes of the Earth, to which he leads.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void What_a_newcomer_must_know_needs_no_scrolling(string language)
    {
        using var game = new OpenGameScreen(language);
        game.CloseNews();
        game.Game.TutorialStep = TutorialStep.GoodLuck;
        game.Return();
        game.StopDays();
        game.Hand.WaitUntil(() => game.Stage.First<LMMultipleMessagePopup>() is not null);
        var (guide, hidden) = (game.Stage.First<LMMultipleMessagePopup>()!, new List<string>());
        for (; !guide.IsFinished; guide.MessageTapped())
        {
            guide.FinishTyping();
            Look(guide.ScrollView);
        }

        game.Hand.WaitUntil(() => game.Screen == nameof(OrbitSelectionViewController) && game.Stage.First<ScrollTextView>() is not null);
        Look(game.Stage.First<ScrollTextView>()!);
        Assert.Equal([], hidden);

        void Look(ScrollTextView text)
        {
            text.Arrange();
            if (text.Label.Frame.Height > text.Frame.Height) hidden.Add($"{text.Label.Text} ({text.Label.Frame.Height} of {text.Frame.Height})");
        }
    }

    /// <summary>Lists whose second lines differ in size.</summary>
    private static IEnumerable<string> UnevenLists(Stage stage) =>
        from cell in stage.All<ListCell>()
        where cell.Node.IsOn && cell.Row is { IsHeading: false, Subtitle: not null }
        group cell.Node.FindBelow("Subtitle")!.Get<Label>()!.FittedSize by cell.Node.Parent into sizes
        where sizes.Distinct().Count() > 1
        select $"second lines are set in {string.Join(", ", sizes.Distinct())}";

    /// <summary>Opens each that a game in play can lead to.</summary>
    internal static Action[] Screens(OpenGameScreen game)
    {
        var stage = game.Stage;
        return
        [
            () => stage.Open(() => new ExamineCityViewController(game.City)),
            () => stage.Open(() => new ExamineCityViewController(game.Outpost)),
            () => stage.Open(() => new NewFacilityViewController(game.City)),
            () => stage.Open(() => new FromOrbitViewController(game.City, () => { })),
            () => stage.Open(() => new NewCityPlacementViewController(isCity: true)),
            () => stage.Open(() => new MinePlacementViewController(game.Outpost)),
            () => stage.Open(() => new OrganismCreationViewController(LZIdoveismTerrainType.Land, LZIdoveismTier.Plant)),
            stage.Open<StatsPageViewController>, stage.Open<HistoryViewController>, stage.Open<SarShipScene>,
            .. Enum.GetValues<StorePage>().Select(page => (Action)(() => stage.Open(() => new StorePageViewController(page)))),
            stage.Open<ExchangePage>, stage.Open<SolvaneViewController>, () => MeetAsteroid(game),
            () => stage.Open(() => new WorldEndViewController(WorldEnd.Snow)),
            stage.Open<MainMenu>, stage.Open<BundleListViewController>, stage.Open<RandomPlanetViewController>,
            () => stage.Open(() => new OrbitSelectionViewController(LMWorldBundle.Terrestrial)),
            () => stage.Open(() => new NewGameFactionSelectionViewController(new NewGame("Mars"))),
            () => stage.Open(() => new NewGameDetailsViewController(new NewGame("Mars"))),
            () => stage.Open(() => new VillageViewController(Village(game.Game))),
            () => OpenTerms(game),
            () => ReadLongestOffer(game),
            () => Win(game),
            () => LookBackAtVictories(game),
        ];
    }

    private static LMVillage Village(LMGame game)
    {
        ThreeVillages.Settle(game);
        var village = game.Natives.Villages[0];
        village.HasBeenScouted = village.HasBeenContacted = true;
        return village;
    }

    private static void ReadLongestOffer(OpenGameScreen game)
    {
        game.Stage.Open(() => new NewNativeMissionViewController(game.Game.Natives.Villages[0]));
        game.Hand.Wait(0.5);
        var missions = game.Stage.First<TableView>()!;
        missions.ScrollY = missions.Plan.Length;
        game.Hand.Wait(0.5);
        game.Tap(LMLocalization.StringForKey("Trail of Tears"));
    }

    private static void MeetAsteroid(OpenGameScreen game)
    {
        game.Game.StartWorldkiller();
        game.Stage.Open<WorldkillersViewController>();
    }

    private static void LookBackAtVictories(OpenGameScreen game)
    {
        for (var faction = LMFaction.Gaians; faction <= LMFaction.FFI; faction++)
        {
            game.App.Archive.LoadAll().VictoryHistory.Add(new LMVictory
            {
                GameID = $"{faction}", PlanetName = "Mars", Faction = faction, Difficulty = LMGameDifficulty.Expert, IsUsingBiospheres = true,
                Increments = 1_000_000,
            });
        }

        game.Stage.Open(() => new OrbitSelectionViewController(LMWorldBundle.Terrestrial, "Mars"));
        game.Hand.Wait(3);
    }

    private static void OpenTerms(OpenGameScreen game)
    {
        game.Stage.ShowControlPanel();
        game.Answer(LMLocalization.StringForKey("Settings"));
        game.Answer(LMLocalization.StringForKey("Terms & Privacy"));
    }

    private static void Win(OpenGameScreen game)
    {
        game.Stage.Open<VictoryViewController>();
        game.Hand.Wait(16);
    }
}
