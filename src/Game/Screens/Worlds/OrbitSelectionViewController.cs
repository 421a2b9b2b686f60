using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The worlds of a galaxy on a line, lit by their star. A tap on one flies there and opens its panel.</summary>
/// <param name="galaxy">The one whose worlds are shown.</param>
/// <param name="opened">The world that opens by itself; none to see them all.</param>
public sealed class OrbitSelectionViewController(LMWorldBundle galaxy, string? opened = null) : MenuViewController
{
    private const float SecondsToFly = 1, SecondsToFade = 0.5f, SecondsToLookAround = 0.5f, ShareRoom = 44, ShareSize = 20, FromRight = 45, TapWidth = 90;

    /// <summary>Beside its panel.</summary>
    private static readonly GlobePlace Near = new(new(0.4f, 0.055f), 1, Latitude: 8, SunHeight: 20, LeftDusk: 0.4f, LeftDuskEnd: 0.465f);

    private readonly GalaxyRule rule = galaxy.Rule()!;
    private readonly List<LineWorld> worlds = [];
    private LinePlan plan;
    private WorldLine line = null!;
    private Node overview = null!;
    private Label title = null!;
    private WorldPanel? panel;

    /// <summary>Meanwhile nothing answers: what is tapped may be gone at the end of the way.</summary>
    private bool isFlying;

    public override bool LetsPopupsWait => isFlying;

    public override void GoBack()
    {
        if (isFlying) return;
        if (panel is null) Stage.Open<BundleListViewController>();
        else FlyBack();
    }

    public override void OnNotification(string name)
    {
        if (name == LMConstants.LMNotificationAvailablePlanetsChanged) panel?.Refresh();
    }

    protected override void OnStarted()
    {
        App.TidyGames();
        App.Services.Surroundings.Events.LogCustom("Visited Bundle", new() { ["Bundle"] = galaxy.ToString() });
        worlds.AddRange(rule.Worlds.Select(Look));
        plan = LinePlan.For(rule.Worlds);
        Backdrop.Sky.ShowStarsAlone(isLong: true);
        AddLine();
        BuildOverview();
        title = AddTitle("SELECT WORLD");
        AddBackSign(overview);
        AddShareSign();
        Roads.AddReturnButton(SafeArea);

        var first = opened ?? (App.CurrentGame is null && App.Archive.CountGames() == 0 && galaxy == LMWorldBundle.Terrestrial ? "Mars" : null);
        if (first is null) return;
        isFlying = true;
        overview.GetOrAdd<Group>().Opacity = 0;
        After(SecondsToLookAround, () =>
        {
            isFlying = false;
            FlyTo(rule.Worlds.IndexOf(first));
        });
    }

    /// <summary>A giant shows its day to its moons, so their sun stands on the other side.</summary>
    private void AddLine()
    {
        var space = Node.AddChild("Space");
        space.Pose.Position = new(0, 0, 10);
        line = space.Add<WorldLine>();
        line.Art = App.Services.Planets;
        line.Goal = Near;
        line.SunAngle = Backdrop.Sun = rule.Centre is null ? MenuSky.FromLeft : FromRight;
        line.Show(worlds, rule.Centre is not null ? null : galaxy == LMWorldBundle.Trappist ? StarPainter.RedDwarf : StarPainter.Sun);
        if (rule.Centre is not null) space.AddChild("Giant").Add<LineGiant>().Show(rule.Centre, line, plan);
    }

    private void BuildOverview()
    {
        overview = SafeArea.AddChild("PlanetNamesRow");
        overview.Frame.FillParent();
        overview.Add<GalaxyFoot>().Show(rule);
        for (var i = 0; i < worlds.Count; i++)
        {
            var (index, world) = (i, worlds[i]);
            var (middle, radius) = (plan.MiddleOf(i) * SafeArea.Frame.Size, plan.RadiusOf(world.Name) * SafeArea.Height());
            var foot = WorldName.Add(overview, () => worlds[index], middle, plan.LargestRadius * SafeArea.Height(), isLow: worlds.Count > 5 && i % 2 == 0);

            // Globe and name answer together.
            var (reach, top) = (Math.Max(radius, TapWidth / 2), middle.Y - radius);
            var field = UIKit.AddImage(middle.X - reach, top, 2 * reach, foot - top, overview);
            field.Node.Name = world.Name;
            field.Colour = Tint.Clear;
            field.Node.Add<TRButton>().Clicked += () => FlyTo(index);
        }
    }

    private void FlyTo(int index)
    {
        if (isFlying || panel is not null) return;
        var world = worlds[index];

        // Its own maps are made now: it is seen from near, and a game that begins there wants to know its heights.
        Backdrop.Sky.ShowWorld(world.Name, world.Levels, world.IsRetrograde, world.GameID);
        Backdrop.Sky.Globe.StandIn = line.TexturesOf(index);
        Backdrop.Sky.Globe.Longitude = line.LongitudeOf(index);
        if (App.CurrentGame is { } open && open.GameID == world.GameID) Backdrop.Sky.Globe.Sites = GameLook.LightsOf(open);
        Backdrop.Sky.MoveTo(plan.PlaceOf(index, world.Name), 0);
        Backdrop.Sky.MoveTo(Near, SecondsToFly);
        line.Chosen = index;

        panel = SafeArea.AddChild("WorldPanel").Add(new WorldPanel(world.Name));
        panel.Node.EachMoment(() => FollowGames(index));
        Run(UIKit.FadeIn(panel.Node, SecondsToFade, SecondsToFly - SecondsToFade, null));
        if (overview.GetOrAdd<Group>().Opacity > 0) Run(UIKit.FadeOut(overview, SecondsToFade, 0, shouldDestroy: false, null));
        Run(UIKit.FadeOut(title.Node, SecondsToFade, 0, shouldDestroy: false, null));
        Run(Fly(0, 1, null));
    }

    /// <summary>When its newest game is deleted, the world is seen as the next one shows it, or as it is found.</summary>
    private void FollowGames(int index)
    {
        var now = Look(worlds[index].Name);
        if (now.GameID == worlds[index].GameID) return;

        worlds[index] = now;
        line.Change(index, now);
        Backdrop.Sky.ShowWorld(now.Name, now.Levels, now.IsRetrograde, now.GameID);
    }

    private void FlyBack()
    {
        var left = panel!;
        Backdrop.Sky.MoveTo(plan.PlaceOf(line.Chosen, worlds[line.Chosen].Name), SecondsToFly);
        Run(UIKit.FadeOut(left.Node, SecondsToFade, 0, shouldDestroy: true, null));
        Run(UIKit.FadeIn(overview, SecondsToFade, SecondsToFly - SecondsToFade, null));
        Run(UIKit.FadeIn(title.Node, SecondsToFade, SecondsToFly - SecondsToFade, null));
        Run(Fly(1, 0, () =>
        {
            Backdrop.Sky.ShowStarsAlone(isLong: true);
            line.Chosen = -1;
            panel = null;
        }));
    }

    /// <summary>In step with the globe, which <see cref="PlanetView"/> moves.</summary>
    private IEnumerator<Wait> Fly(float from, float to, Action? arrived)
    {
        isFlying = true;
        for (var passed = 0f; passed < SecondsToFly; passed += Stage.Time.Delta)
        {
            line.Flight = float.Lerp(from, to, Change.Eased(passed / SecondsToFly));
            yield return Wait.Frame;
        }

        line.Flight = to;
        isFlying = false;
        arrived?.Invoke();
    }

    private void AddShareSign()
    {
        const float margin = (ShareRoom - ShareSize) / 2;
        var signs = App.CurrentGame is null ? 1 : 2; // the way back to the game stands right of it
        var share = UIKit.AddIconButton(SafeArea.Width() - signs * ShareRoom, 0, ShareRoom, ShareRoom, SafeArea);
        var icon = UIKit.AddImage(margin, margin, ShareSize, ShareSize, share.Node);
        icon.PictureName = "Button_Share";
        icon.TakesTouches = false;
        share.Target = icon;
        share.Clicked += () => Run(SharePlanet());
    }

    /// <summary>The picture names the galaxy and shows no signs.</summary>
    private IEnumerator<Wait> SharePlanet()
    {
        var signs = SafeArea.Children.Where(node => node.Get<TRButton>() is not null).ToArray();
        var mark = PhotoSign.Add(SafeArea);
        foreach (var sign in signs) sign.IsOn = false;
        title.Text = LMLocalization.Language.Upper(StringForKey(WorldBundles.All[(int)galaxy].DisplayName));
        yield return Wait.Frame;
        yield return Wait.FrameEnd;

        Stage.TakePhoto();
        foreach (var sign in signs) sign.IsOn = true;
        title.Text = StringForKey("SELECT WORLD");
        mark.Destroy();
    }
}
