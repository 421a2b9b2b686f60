using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>The player may make everything larger or smaller, a large window shows more by itself, and a tall one is filled.</summary>
[Collection("Languages")]
public sealed class InterfaceSizeTests
{
    private const int Wide = 1280, Tall = 960, Height = 720;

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
        var (stage, found) = (game.Stage, new HashSet<string>());
        stage.Screen.Resize(width, Height);
        stage.Screen.WantedUnits = units;
        game.App.Archive.Save(true, "HasSeenAwakening");
        game.Return();
        game.CloseNews();
        game.StopDays();
        RandomPlanetViewController.PlanetNameOverride = "Anywhere"; // else chance would say whether it has moons
        foreach (var rule in PanelRules.All.Where(rule => rule.WhyNotNow(game.Game) is null)) Look(rule.Name, () => game.OpenPanel(rule.Name));
        foreach (var open in LanguageFitTests.Screens(game)) Look("", open);
        game.StopDays();
        Look("a world's games", () => stage.Open(() => new OrbitSelectionViewController(LMWorldBundle.Terrestrial, "Mars")), 3);
        Look("languages", () => LanguageSelectionTable.SelectLanguageTapped(stage));
        Look("title", stage.Open<MainMenu>, 4);
        Look("report", () => game.App.OfferSupportReport(""));
        return found;

        void Look(string place, Action open, double seconds = 1)
        {
            open();

            // Some screens ask them for one thing after the other.
            for (var steps = 0; steps < 5; steps++)
            {
                game.Hand.Wait(0.1);
                Workers.Finish();
            }

            game.Hand.Wait(seconds);
            found.UnionWith(InReach(stage).Select(thing => $"{game.Screen}, {place}: {thing}"));
        }
    }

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
