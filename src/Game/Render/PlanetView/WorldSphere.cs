using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A planet at its node's place, half as wide as its node's scale. Plain until its maps are there.</summary>
public sealed class WorldSphere : Scenery
{
    private const float SecondsToAppear = 0.4f;

    private readonly SparingTarget target = new();
    private Task<PlanetMaps>? maps;
    private WorldTextures? textures;
    private CityLightsRenderer? cityLights;
    private IReadOnlyList<SiteLight>? shownSites;
    private float opacity;
    private int sent;

    public PlanetArt Art { get; set; } = null!;
    public string planetName { get; private set; } = "";
    public string? gameID { get; private set; }
    public bool retrogradeRotation { get; private set; }
    public PlanetLevels Levels { get; set; }

    /// <summary>Settlements that shine at night. Give a new list when something has changed.</summary>
    public IReadOnlyList<SiteLight> Sites { get; set; } = [];

    /// <summary>In degrees per second.</summary>
    public float RotationSpeed { get; set; } = 1;

    /// <summary>The place in the middle, in degrees.</summary>
    public float Longitude { get; set; } = -80;
    public float Latitude { get; set; }

    public Vector3 Sun { get; set; } = GlobeLook.SunFrom(-74, 34);
    public GlobeDetail Detail { get; set; } = GlobeDetail.High;

    /// <summary>Keeps the maps when it is the same planet of the same game.</summary>
    public void Populate(string planetName, PlanetLevels levels, bool retrogradeRotation = false, string? gameID = null)
    {
        Levels = levels;
        this.retrogradeRotation = retrogradeRotation;
        if (this.planetName == planetName && this.gameID == gameID) return;
        (this.planetName, this.gameID) = (planetName, gameID);
        Forget();
    }

    /// <summary>Its maps, which a flat map may show too; none until they are there.</summary>
    public WorldTextures? World => textures;

    protected override void OnStep()
    {
        var eastwards = RotationSpeed * Stage.Time.Delta;
        Longitude = MathF.IEEERemainder(Longitude + (retrogradeRotation ? eastwards : -eastwards), 360);
        if (sent > 0) opacity = Math.Min(1, opacity + Stage.Time.Delta / SecondsToAppear);
    }

    protected override void Draw(View view)
    {
        if (planetName == "") return;

        // Both are asked at once, so that they load side by side.
        var (world, painter) = (Textures(), Art.Painter);
        if (painter is null) return;
        var middle = Node.Pose.InWorld;
        var centre = view.ToPixel(middle);
        var radius = view.PixelsPerLength(middle) * Node.Pose.Scale.Y / 2;

        if (opacity < 1) painter.Draw(Look(), WorldTextures.Plain, centre, radius, GlobeDetail.Low);
        if (world is null || Sends(world, Art.Shared!)) return;
        ShowCityLights(world, Art.Shared!);
        target.Draw(view, (centre, radius, opacity), () => painter.Draw(Look(), world, centre, radius, Detail, opacity));
    }

    protected override void OnDestroyed()
    {
        Forget();
        target.Dispose();
    }

    private GlobeLook Look() => new(Levels)
    {
        Turn = GlobeLook.Facing(Longitude, Latitude),
        Sun = Sun,
        CloudDrift = GlobeLook.DriftAfter(Stage.Time.Now, retrogradeRotation),
        Seconds = (float)(Stage.Time.Now % 3600),
    };

    /// <summary>One texture a frame goes to the card: all of them at once would make the screen hang.</summary>
    private bool Sends(WorldTextures world, SharedMaps shared)
    {
        ReadOnlySpan<Texture> all = [world.Ground, world.Relief, shared.Ground, shared.Ripples, shared.Clouds, shared.Climate];
        if (sent == all.Length) return false;
        CardTexture.Of(all[sent++]);
        return true;
    }

    private WorldTextures? Textures()
    {
        if (textures is not null) return textures;
        maps ??= GiantPlanet.Of(planetName) is { } giant ? Task.Run(giant.Paint) : Art.Maps.Of(planetName, gameID).Maps;
        return maps.IsCompleted ? textures = new WorldTextures(maps.Result) : null;
    }

    private void ShowCityLights(WorldTextures world, SharedMaps shared)
    {
        cityLights ??= new CityLightsRenderer(shared.Streets);
        if (shownSites != Sites) cityLights.Refresh(shownSites = Sites, WorldPreset.ScaleForPlanet(planetName));
        cityLights.Show(world);
    }

    private void Forget()
    {
        textures?.Dispose();
        (textures, maps, cityLights, shownSites, opacity, sent) = (null, null, null, null, 0, 0);
    }
}
