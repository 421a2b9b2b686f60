using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// A planet at its node's place, half as wide as its node's scale. It fades in with its maps; while they are still to be painted, a coarse
/// sketch of them stands there.
/// </summary>
public sealed partial class WorldSphere : Scenery
{
    private const float SecondsToAppear = 0.4f, SecondsBetweenLooks = 2;

    private readonly SparingGlobe globe = new();
    private GlobeSpot shownSpot;
    private GlobeLook shownLook;
    private WorldMaps? ground;
    private Task<PlanetMaps>? maps;
    private Task<WorldTextures>? ready;
    private Task<WorldTextures>? sketch;
    private WorldTextures? textures, next;
    private CityLightsRenderer? cityLights;
    private IReadOnlyList<SiteLight>? shownSites;
    private float opacity, sketchOpacity;
    private int sent;

    public PlanetArt Art { get; set; } = null!;
    public string PlanetName { get; private set; } = "";
    public string? GameID { get; private set; }
    public bool RetrogradeRotation { get; private set; }
    public PlanetLevels Levels { get; set; }

    /// <summary>Settlements that shine at night. Give a new list when something has changed.</summary>
    public IReadOnlyList<SiteLight> Sites { get; set; } = [];

    /// <summary>In degrees per second.</summary>
    public float RotationSpeed { get; set; } = 1;

    public Vector3 Sun { get; set; } = GlobeLook.SunFrom(-74, 34);

    /// <summary>Of its air beyond the edge.</summary>
    public float GlowIntensity { get; set; } = 1;

    /// <summary>None: as the player wants it for all planets.</summary>
    public GlobeDetail? Detail { get; set; }

    /// <summary>For worlds that may never be played: their maps leave no files.</summary>
    public bool IsOnlyGlanced { get; set; }

    /// <summary>Smaller maps of the same world, to be seen until its own are there. They stay with whoever gives them.</summary>
    public WorldTextures? StandIn { get; set; }

    /// <summary>Its maps, which a flat map may show too; none until they are there.</summary>
    public WorldTextures? World => textures;

    /// <summary>It has faded in.</summary>
    public bool IsWhole => textures is not null && opacity >= 1;

    /// <summary>For whoever can't wait: until its maps are there smaller ones, as soon as there are any.</summary>
    public WorldTextures? WorldOrSketch => textures ?? ForNow;

    private WorldTextures? ForNow => StandIn ?? (sketch is { IsCompletedSuccessfully: true } ? sketch.Result : null);

    /// <summary>Keeps what it shows when the ground is the same, as for two games on one world.</summary>
    public void Populate(string planetName, PlanetLevels levels, bool retrogradeRotation = false, string? gameID = null)
    {
        Levels = levels;
        this.RetrogradeRotation = retrogradeRotation;
        if (this.PlanetName == planetName && this.GameID == gameID) return;
        (this.PlanetName, this.GameID) = (planetName, gameID);
        if (ground is null || ground != FindGround()) Forget();
    }

    /// <summary>Shows nothing, and gives back what it needs of the card.</summary>
    public void Clear()
    {
        (PlanetName, GameID) = ("", null);
        Forget();
        globe.Dispose();
    }

    /// <summary>A world as it is found when a game on it begins.</summary>
    public void PopulateWithDefaultValues(string planetName) =>
        Populate(planetName, WorldPreset.StartOf(planetName), IsRetrograde(planetName));

    /// <param name="percentIdeal">From 0, bare, to 1, terraformed. Worlds that chance has made know no ideal and stay bare.</param>
    public void PopulateWithPercentOfIdeal(string planetName, float percentIdeal) => Populate(
        planetName, WorldPreset.Of(planetName)?.AtPercentOfIdeal(percentIdeal) ?? WorldPreset.StartOf(planetName), IsRetrograde(planetName));

    /// <summary>Where nothing behind it is seen.</summary>
    public GlobeSpot? Hides(View view) => IsActive && IsWhole && !FlatPlanetEnabled ? SpotIn(view) : null;

    protected override void OnStarted() => Repeat(nameof(FollowGround), SecondsBetweenLooks, SecondsBetweenLooks, FollowGround);

    protected override void OnStep()
    {
        var eastwards = RotationSpeed * Stage.Time.Delta;
        Longitude = MathF.IEEERemainder(Longitude + (RetrogradeRotation ? eastwards : -eastwards), 360);

        // Not as it is drawn: behind a popup that is seldom.
        if (maps is not null && GameWindow.IsHere && Art.Painter is not null) TakeMaps(Art.Shared!);

        var more = Stage.Time.Delta / SecondsToAppear;
        if (textures is not null) opacity = Math.Min(1, opacity + more);
        if (ForNow is not null) sketchOpacity = Math.Min(1, sketchOpacity + more);
    }

    protected override bool LooksNew(View view)
    {
        if (PlanetName == "") return false;
        var isReady = maps is null && textures is not null && opacity >= 1 && shownSites == Sites && cityLights is { IsBusy: false }
            && highways is null && shownRoutes == (Routes, textures);
        if (!isReady || globe.IsInHaste) return true;
        var (spot, look) = (SpotIn(view), Look());
        return spot.Detail != shownSpot.Detail || look.Levels != shownLook.Levels
            || spot.WayTo(shownSpot, view.Window) + look.WayTo(shownLook) * spot.Radius >= view.LeastMove
            || look.PlateTurn is { } turn && MathF.Abs(turn - (shownLook.PlateTurn ?? 0)) / Sphere.Degrees * spot.Radius >= view.LeastMove;
    }

    protected override bool HidesAllBehind(View view) => Hides(view) is { } spot && spot.Fills(view.Window);

    protected override void Draw(View view)
    {
        if (PlanetName == "") return;

        // Both are asked at once, so that they load side by side.
        if (maps is null && textures is null) maps = GiantPlanet.Of(PlanetName) is { } giant ? Task.Run(giant.Paint) : Visit(FindGround());
        if (Art.Painter is not { } painter) return;

        (shownSpot, shownLook) = (SpotIn(view), Look());
        if (opacity < 1) DrawForNow(painter);
        else ForgetSketch();
        if (textures is not { } world) return;
        ShowCityLights(world, Art.Shared!);
        ShowHighways(world);
        globe.Draw(view, painter, shownLook, world, shownSpot, opacity);
    }

    protected override void OnDestroyed()
    {
        Forget();
        globe.Dispose();
    }

    private GlobeSpot SpotIn(View view)
    {
        var middle = Node.Pose.InWorld;
        return new GlobeSpot(view.ToPixel(middle), view.PixelsPerLength(middle) * Node.Pose.Scale.Y / 2, Detail ?? Art.Detail);
    }

    private void DrawForNow(GlobePainter painter)
    {
        if (ForNow is null && sketch is null && maps is { IsCompleted: false } && ground is { ArePainted: false }) sketch = Sketch();
        if (ForNow is not { } world) return;
        painter.Draw(shownLook, world, shownSpot.Centre, shownSpot.Radius, shownSpot.Detail, StandIn is null ? sketchOpacity : 1);
    }

    private async Task<WorldTextures> Sketch()
    {
        var small = await Art.Maps.PreviewOf(PlanetName).ConfigureAwait(false);
        return WorldTextures.Ready(small, isPreview: true);
    }

    private GlobeLook Look() => new(Levels)
    {
        Turn = Turn,
        PlateTurn = PlateTurn,
        Sun = Sun,
        CloudDrift = GlobeLook.DriftOver(PlanetName, Stage.Time.Now, RetrogradeRotation),
        Seconds = (float)(Stage.Time.Now % 3600),
        GlowIntensity = GlowIntensity,
    };

    private static bool IsRetrograde(string world) => WorldPreset.Of(world)?.RetrogradeRotation == true;

    private static Task<WorldTextures> Prepare(PlanetMaps maps, SharedMaps shared) => Task.Run(() =>
    {
        var world = WorldTextures.Ready(maps);
        shared.TileOf(world);
        return world;
    });

    private WorldMaps FindGround() => IsOnlyGlanced ? Art.Maps.Glance(PlanetName) : Art.Maps.Of(PlanetName, GameID);

    /// <summary>Lava may have shaped the ground anew.</summary>
    private void FollowGround()
    {
        if (ground is null || FindGround() is var now && now == ground) return;
        next?.Dispose();
        (maps, ready, next, sent) = (Visit(now), null, null, 0);
    }

    private Task<PlanetMaps> Visit(WorldMaps now)
    {
        ground?.Leave();
        ground = now;
        return now.Visit();
    }

    /// <summary>One texture a frame goes to the card: all of them at once would make the screen hang.</summary>
    private void TakeMaps(SharedMaps shared)
    {
        if (maps is not { IsCompleted: true }) return;
        ready ??= Prepare(maps.Result, shared);
        if (!ready.IsCompleted) return;
        next ??= ready.Result;
        ReadOnlySpan<Texture> all = [next.Ground, next.Relief, shared.TileOf(next), shared.Ripples, next.Clouds ?? shared.Weather, shared.Weather];
        if (sent < all.Length)
        {
            CardTexture.Of(all[sent++]);
            return;
        }

        textures?.Dispose();
        (textures, next, ready, maps, shownSites, sent) = (next, null, null, null, null, 0);
    }

    private void ShowCityLights(WorldTextures world, SharedMaps shared)
    {
        cityLights ??= new CityLightsRenderer(shared.Streets);
        if (shownSites != Sites) cityLights.Refresh(shownSites = Sites, WorldPreset.ScaleForPlanet(PlanetName));
        cityLights.Show(world);
    }

    private void ForgetSketch()
    {
        if (sketch is { IsCompletedSuccessfully: true }) sketch.Result.Dispose();
        (sketch, sketchOpacity) = (null, 0);
    }

    private void Forget()
    {
        ForgetSketch();
        textures?.Dispose();
        next?.Dispose();
        ground?.Leave();
        (textures, next, ready, ground, maps, shownSites) = (null, null, null, null, null, null);
        (opacity, sent) = (0, 0);
    }
}
