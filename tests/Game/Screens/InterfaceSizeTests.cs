using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>The player may make everything larger or smaller, a large window shows more by itself, and a tall one is filled.</summary>
[Collection("Languages")]
public sealed class InterfaceSizeTests
{
    private const int Wide = 1280, Tall = 960, Height = 720;

    /// <summary>A made-up world. Else chance would say whether it has moons.</summary>
    private const string Anywhere = "Anywhere";

    private static readonly Lazy<HashSet<string>> AtUsualSize = new(() => InReach(Screen.UsualUnits, Wide));

    /// <summary>Nothing leaves the window, lies under something else, or answers for its neighbour.</summary>
    [Theory]
    [InlineData(Screen.FewestUnits, Wide)]
    [InlineData(Screen.MostUnits, Wide)]
    [InlineData(Screen.UsualUnits, Tall)]
    [InlineData(Screen.FewestUnits, Tall)]
    public void What_is_in_reach_at_the_usual_size_is_so_at_any(float units, int width)
    {
        string[] lost = [.. AtUsualSize.Value.Except(InReach(units, width))];
        Assert.True(lost.Length == 0, string.Join('\n', lost));
    }

    /// <summary>Nothing gets out of reach, and after the largest changes all stands as if it had been opened there.</summary>
    [Fact]
    public void What_is_open_takes_the_windows_new_shape()
    {
        using var game = new OpenGameScreen();
        var (stage, faults) = (game.Stage, new List<string>());
        Visit(game, (place, settle) =>
        {
            var (usual, seen) = (Look(Wide, Height), new Dictionary<(int, int), (string[] InReach, Dictionary<string, Rect> Places)>());
            foreach (var (width, height) in new[] { (1440, 900), (1280, 1024), (2560, 1080), (3840, 2160) })
                seen[(width, height)] = Look(width, height);

            // Some buttons hide after a while.
            var back = Look(Wide, Height);
            var stays = usual.InReach.Intersect(back.InReach).ToArray();
            foreach (var (size, now) in seen) Tell($"{size}, out of reach", stays.Except(now.InReach));
            Tell("back again", Moved(usual.Places, back.Places));
            foreach (var (width, height) in new[] { (1280, 1024), (3840, 2160) })
            {
                stage.Screen.Resize(width, height);
                RandomPlanetViewController.PlanetNameOverride = Anywhere;
                stage.Scenes.Load(stage.Scenes.Active);
                settle();
                game.StopDays();
                Tell($"{width} x {height}", Moved(Places(stage), seen[(width, height)].Places));
            }

            stage.Screen.Resize(Wide, Height);
            game.Hand.Wait(0.5);

            void Tell(string when, IEnumerable<string> things) =>
                faults.AddRange(things.Select(thing => $"{game.Screen}, {place}, {when}: {thing}"));
        });
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        (string[] InReach, Dictionary<string, Rect> Places) Look(int width, int height)
        {
            stage.Screen.Resize(width, height);
            game.Hand.Wait(0.5);
            return ([.. InReach(stage)], Places(stage));
        }
    }

    /// <summary>Long texts leave more or less room to the rest, and may take another's.</summary>
    [Fact]
    public void What_stands_round_a_text_finds_its_place_anew_in_another_window()
    {
        using var game = new OpenGameScreen();
        var (stage, faults) = (game.Stage, new List<string>());
        ThreeVillages.Settle(game.Game);
        game.StopDays();
        var (village, city) = (game.Game.Natives.Villages[0], game.Game.Cities[0]);
        city.AddFacilityOfLevel(game.Game, LMFacilityType.HeatIncrease3OrbitalMirror, 3);
        city.AddFacilityOfLevel(game.Game, LMFacilityType.Population3Spaceport, 1);

        Look("Orbital Mirror III", () => stage.Open(() => new ExamineCityViewController(city)));
        Look("Space Elevator", () =>
        {
            game.Return();
            game.OpenPanel("Satellites");
        });
        Look("A Show of Strength", () => stage.Open(() => new NewNativeMissionViewController(village)));
        game.Tap("Begin Mission");
        Look("(Mission Underway)", () => stage.Open(() => new VillageViewController(village)));
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        void Look(string row, Action open)
        {
            foreach (var (before, after) in new[] { ((3840, 2160), (Wide, Height)), ((Wide, Height), (3840, 2160)) })
            {
                Resize(before);
                Open();
                Resize(after);
                var followed = Places(stage);
                Open();
                faults.AddRange(Moved(Places(stage), followed).Select(thing => $"{row}, {after}: {thing}"));
            }

            void Open()
            {
                open();
                game.Hand.Wait(0.5);
                game.StopDays();
                game.Tap(row);
                game.Hand.Wait(0.5);
            }
        }

        void Resize((int Width, int Height) window)
        {
            stage.Screen.Resize(window.Width, window.Height);
            game.Hand.Wait(0.5);
        }
    }

    [Fact]
    public void The_player_stays_where_he_was_when_the_window_changes()
    {
        using var game = new OpenGameScreen();
        for (var i = 1; i <= 20; i++) game.Game.Cities.Add(new LMCity { SiteID = $"{i}", Name = $"City {i}", Population = 1000, Habitations = 1000 });
        game.StopDays();
        game.OpenPanel("Sites");
        var list = game.Stage.First<TableView>()!;
        list.ScrollY = 500;
        game.Hand.Wait(0.1);
        game.Tap("City 12");
        game.Hand.Wait(1);
        var scrolled = list.ScrollY;
        Resize(1280, 1024);
        Assert.Equal((scrolled, true), (list.ScrollY, game.Shows("Examine City 12")));

        // A popup with half a name in it.
        game.Tap("Examine City 12");
        game.Hand.Wait(1);
        game.Tap("CITY 12");
        game.Hand.Wait(1);
        game.Tap("Rename");
        game.Hand.Type("Half");
        Resize(3840, 2160);
        game.Hand.Type(" a name");
        Resize(1440, 900);
        game.Answer("Rename");
        Assert.Equal("Half a name", game.Game.Cities[12].Name);

        // The page of a book.
        game.Stage.Open(() => new StatsPageViewController(StatsPage.Temperature));
        game.Hand.Wait(1);
        Resize(3840, 2160);
        var pages = game.Stage.First<CollectionView>()!;
        Assert.Equal((int)StatsPage.Temperature * pages.Frame.Size.X, pages.ScrollX);

        void Resize(int width, int height)
        {
            game.Stage.Screen.Resize(width, height);
            game.Hand.Wait(0.5);
        }
    }

    [Fact]
    public void In_a_tall_window_the_planet_stands_whole_beside_a_list()
    {
        using var game = new OpenGameScreen();
        game.Stage.Screen.Resize(Tall, Height);
        game.Return();
        game.OpenPanel("Sites");
        game.Hand.Wait(1);

        var (view, globe) = (game.Stage.First<Camera>()!.Look(), game.App.Sky.Globe.Node.Pose);
        var (middle, radius) = (view.ToPixel(globe.InWorld), view.PixelsPerLength(globe.InWorld) * globe.Scale.X / 2);
        Assert.True(middle.X - radius > Tall / 2 && middle.X + radius < Tall, $"{middle}, {radius}");
        Assert.Equal(Height / 2, middle.Y, 0.1f);

        // When the window grows downwards the list stays where it is, and the planet beside it.
        game.Stage.Screen.Resize(Tall, 2 * Height);
        game.Hand.Wait(0.1);
        Assert.Equal(Height / 2, game.Stage.First<Camera>()!.Look().ToPixel(globe.InWorld).Y, 0.1f);
    }

    private static HashSet<string> InReach(float units, int width)
    {
        using var game = new OpenGameScreen();
        var found = new HashSet<string>();
        game.Stage.Screen.Resize(width, Height);
        game.Stage.Screen.WantedUnits = units;
        Visit(game, (place, _) => found.UnionWith(InReach(game.Stage).Select(thing => $"{game.Screen}, {place}: {thing}")));
        return found;
    }

    /// <summary>Opens one thing after the other.</summary>
    /// <param name="look">Gets its name, and what to wait for whenever it opens.</param>
    private static void Visit(OpenGameScreen game, Action<string, Action> look)
    {
        var stage = game.Stage;
        game.App.Archive.Save(true, "HasSeenAwakening");
        game.Return();
        game.CloseNews();
        game.StopDays();
        RandomPlanetViewController.PlanetNameOverride = Anywhere;
        foreach (var rule in PanelRules.All.Where(rule => rule.WhyNotNow(game.Game) is null)) Look(rule.Name, () => game.OpenPanel(rule.Name));
        foreach (var open in LanguageFitTests.Screens(game)) Look("", open);
        game.StopDays();
        Look("a world's games", () => stage.Open(() => new OrbitSelectionViewController(LMWorldBundle.Terrestrial, "Mars")), 3);
        Look("languages", () => LanguageSelectionTable.SelectLanguageTapped(stage));
        Look("title", stage.Open<MainMenu>, 4);
        Look("report", () => game.App.OfferSupportReport(""));

        void Look(string place, Action open, double seconds = 1)
        {
            open();
            Settle();
            look(place, Settle);

            void Settle()
            {
                // Some screens ask them for one thing after the other.
                for (var steps = 0; steps < 5; steps++)
                {
                    game.Hand.Wait(0.1);
                    Workers.Finish();
                }

                game.Hand.Wait(seconds);
            }
        }
    }

    /// <summary>
    /// Where all stands that has a name of its own and doesn't scroll. What lies on a map grows with it, and the scanner's needle never rests.
    /// </summary>
    private static Dictionary<string, Rect> Places(Stage stage) => stage.Interface.Shown()
        .Where(shown => shown.Opacity >= 0.5f && shown.Graphic.Node is var node && node.Parent?.GetAbove<ScrollArea>() is null
            && node.GetAbove<GameMap>() is null && node.GetAbove<ResultsView>() is null)
        .GroupBy(shown => $"{shown.Graphic.Node.Path} {(shown.Graphic as Label)?.Text}", shown => shown.Graphic.Frame.OnCanvas)
        .Where(same => same.Count() == 1)
        .ToDictionary(same => same.Key, same => same.Single());

    private static IEnumerable<string> Moved(Dictionary<string, Rect> expected, Dictionary<string, Rect> places) =>
        from thing in expected
        where places.TryGetValue(thing.Key, out var at)
            && Vector2.Distance(at.Centre, thing.Value.Centre) + Vector2.Distance(at.Size, thing.Value.Size) > 1
        select $"{thing.Key} is at {places[thing.Key]} instead of {thing.Value}";

    /// <summary>To what a list holds one can scroll.</summary>
    private static IEnumerable<string> InReach(Stage stage)
    {
        foreach (var (graphic, opacity) in stage.Interface.Shown())
        {
            var (node, at) = (graphic.Node, graphic.Frame.OnCanvas.Centre);
            if (opacity < 0.5f || node.Parent?.GetAbove<ScrollArea>() is not null || !stage.Screen.WindowInUnits.Contains(at)) continue;

            if (graphic is Label label && Known(label) != "") yield return Known(label);
            if (node.Get<Button>() is null && node.Get<RecyclingList>() is null) continue;
            if (stage.Interface.Under(at).FirstOrDefault()?.Node.IsBelow(node) == true) yield return $"{node.Name} {Known(node.Get<Button>()?.Node.GetBelow<Label>())}";
        }

        if (stage.All<RecyclingList>().All(AnswersForItself)) yield return "each row answers for itself";
    }

    private static bool AnswersForItself(RecyclingList list) => Enumerable.Range(0, list.Plan.Count)
        .All(row => list.GetCellAtRow(row) is not { } cell || list.RowAt(cell.Frame.OnCanvas.Centre) == row);

    /// <summary>Names, figures and villagers are made by chance.</summary>
    private static string Known(Label? label) =>
        label is not null && StringForKeyAndLanguage(label.Text, "German") != label.Text && label.Node.GetAbove<VillageViewController>() is null ? label.Text : "";
}
