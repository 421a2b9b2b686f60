using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Invents one world after the other until the player wants to land on one. Along the foot stand those on which he has.</summary>
public sealed class RandomPlanetViewController : ViewController, IHearsBack
{
    private const float TextLeft = 44, Margin = 10, TextWidth = 268, TitleTop = 2, TitleHeight = 42, LineHeight = 18;
    private const float FactsTop = 74, FactsHeight = 200, ButtonsTop = 287, ButtonHeight = 33, Gap = 8, ListHeight = 54, LeastCardWidth = 225;

    private static readonly Lettering
        Title = new("Montserrat-ExtraLight", 33, 14),
        Line = new("Montserrat-Light", 13, 14),
        Progress = new("Montserrat-Light", 13, 10);

    private static readonly Vector3 Place = new(0.604f, 0.109f, 0);

    private Label title = null!;
    private Label line = null!;
    private Label progress = null!;
    private Node facts = null!;
    private TRButton reload = null!;
    private TRButton begin = null!;
    private Node? planet;
    private LMGeneratedWorld? world;

    /// <summary>The name of the next world in place of a new one, unless somebody has landed there since.</summary>
    public static string PlanetNameOverride { get; set; } = "";

    protected override bool HasFixedPlaces => true;

    public bool OnBack()
    {
        Stage.Open<BundleListViewController>();
        return true;
    }

    protected override void OnStarted()
    {
        App.Sky.ShowsPlanet = false;
        App.Sky.MoveTo(GlobePlace.Horizon with { Dusk = 0 }, 0);

        Roads.AddBackButton(SafeArea, Stage.Open<BundleListViewController>);

        title = AddLabel(TextLeft, TitleTop, TextWidth - TextLeft + Margin, TitleHeight, Title);
        title.Colour = Tint.White;
        line = AddLabel(TextLeft, TitleTop + TitleHeight, TextWidth - TextLeft + Margin, LineHeight, Line);
        progress = AddLabel(Margin, FactsTop, TextWidth, FactsHeight, Progress);
        progress.Align = Align.Centre;
        facts = SafeArea.AddChild("Facts");
        UIKit.SetToRect(Margin, FactsTop, TextWidth, FactsHeight, facts);

        var width = (TextWidth - Gap) / 2;
        reload = AddButton("RELOAD", Margin, width, Randomize);
        begin = AddButton("NEW GAME", Margin + width + Gap, width, () => BeginOn(world!));

        var room = SafeArea.Width() - 2 * Margin;
        var list = SafeArea.AddChild("Worlds").Add(new SavedWorldsCollectionViewController(BeginOn, CardWidthIn(room)));
        list.SetupCollectionView(Margin, SafeArea.Height() - ListHeight - Margin, room, ListHeight, SafeArea);
        list.CollectionView.Spacing = Gap;
        Randomize();
    }

    /// <summary>Whole cards fill the row: of the next one no edge peeks out.</summary>
    private static float CardWidthIn(float room) => (room + Gap) / MathF.Floor((room + Gap) / (LeastCardWidth + Gap)) - Gap;

    private void Randomize()
    {
        App.Services.Surroundings.Events.LogCustom("Generated Random World");
        Run(Imagine(), nameof(Imagine));
    }

    /// <summary>The ground takes a second or two, so the player sees how far it is.</summary>
    private IEnumerator<Wait> Imagine()
    {
        Answer(false);
        world = null;
        UIKit.DestroyAllChildren(facts);
        (title.Text, line.Text) = ("", "");
        planet?.Destroy();
        planet = Node.AddChild("Planet");
        planet.Pose.Position = Place;
        var wires = planet.Add<GridGlobe>();
        Tell("RENDERING STATS...");
        yield return Wait.Frame;

        var made = world = MadeUpWorlds.Of(NextName());
        planet.Pose.Scale = new Vector3(0.65f + 0.15f * (int)made.PlanetSize);
        title.Text = LMLocalization.Language.Upper(made.PlanetName);
        Tell("RENDERING ELEVATION...");
        var ground = App.Services.Planets.Maps.Glance(made.PlanetName);
        var heights = ground.Heights;
        yield return Wait.Until(() => heights.IsCompleted);
        Tell("RENDERING SURFACE...");
        var maps = ground.Maps;
        yield return Wait.Until(() => maps.IsCompleted);
        Tell("BUILDING PLANET...");
        yield return Wait.Frame;

        var globe = planet.Add<WorldSphere>();
        (globe.Art, globe.IsOnlyGlanced) = (App.Services.Planets, true);
        (globe.Latitude, globe.Sun, globe.RotationSpeed) = (8, GlobeLook.SunFrom(-50, 28), 5);
        globe.Populate(made.PlanetName, made.Levels(), made.RetrogradeRotation);

        line.Text = StringForKey("Class %@ (%@)", TRConstants.StringWithRomanNumeral((int)made.PlanetSize), WorldFacts.SizeOf(made.PlanetSize));
        WorldFacts.Show(made, facts);
        progress.Text = "";
        Answer(true);

        // They stay until the planet hides them.
        yield return Wait.Until(() => globe.IsWhole);
        planet.Remove(wires);

        void Tell(string what) => progress.Text = StringForKey(what);
    }

    private string NextName()
    {
        var (wanted, taken) = (PlanetNameOverride, App.Services.Games.AllPlanets());
        PlanetNameOverride = "";
        return wanted != "" && !taken.Contains(wanted) ? wanted : MadeUpWorlds.NewName(App.Services.Surroundings.Chance, taken);
    }

    /// <summary>Whoever comes back from the factions finds the same world on offer again.</summary>
    private void BeginOn(LMGeneratedWorld chosen)
    {
        if (world is not null) PlanetNameOverride = world.PlanetName;

        // Villages ask for them when the game begins, and nobody shall wait then.
        _ = App.Services.Planets.Maps.Of(chosen.PlanetName).Heights;
        Stage.Open(() => new NewGameFactionSelectionViewController(new NewGame(chosen.PlanetName, chosen)));
    }

    private void Answer(bool yesno)
    {
        reload.SetEnabled(yesno);
        begin.SetEnabled(yesno);
    }

    private Label AddLabel(float x, float y, float width, float height, Lettering lettering)
    {
        var label = UIKit.AddLabel(x, y, width, height, SafeArea);
        label.Text = "";
        label.TakesTouches = false;
        lettering.SetOn(label);
        label.Align = Align.MiddleLeft;
        return label;
    }

    private TRButton AddButton(string caption, float x, float width, Action tapped)
    {
        var button = UIKit.AddLMButton(x, ButtonsTop, width, ButtonHeight, SafeArea);
        button.Text = StringForKey(caption);
        button.Clicked += tapped;
        return button;
    }
}
