using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using Raylib_cs;
using Material = Oravine.Engine.Material;

namespace Oravine.Game;

/// <summary>
/// One planet made of two: barren on the left, living on the right, parted by a soft upright mask. Land that turns past the
/// middle comes alive.
/// </summary>
public sealed class TitlePlanet : Scenery
{
    private const string World = "Mars";
    private const float DegreesPerSecond = 0.25f, FirstLongitude = -40, Latitude = -36, SecondsToAppear = 1.5f;

    // In pixels of a field 720 high, from its upper left corner.
    private const float FieldHeight = 720, Radius = 762, MaskFrom = 578, MaskTo = 702;
    private static readonly Vector2 Centre = new(640, 1004);
    private const int Strips = 31;

    /// <summary>The sun stands just behind the upper edge, and the ground runs from day there into night below.</summary>
    private static readonly Vector3 Sun = GlobeLook.SunFrom(150, 90 - 21);

    private static readonly PlanetLevels Living = WorldPreset.Of(World)!.AtPercentOfIdeal(1) with { CloudLevel = 0.8, IceLevel = 0.8 };

    // Of the air over each half, where the sun lights it along the edge.
    private static readonly Vector4 DustyAir = new(1, 0.62f, 0.4f, 1), ClearAir = new(0.3f, 0.6f, 1, 1);

    private readonly record struct Spot(Rect Field, Vector2 Window, float Opacity);

    private readonly SparingTarget<Spot> target;
    private readonly Material sunrise = new("sunrise");
    private CardShader? sunriseShader;
    private Spot spot;
    private Task<PlanetMaps>? maps;
    private WorldTextures? textures;
    private float longitude = FirstLongitude, opacity;
    private int sent;
    private bool isThere;

    public TitlePlanet() => target = new SparingTarget<Spot>(DrawHalves);

    public PlanetArt Art { get; set; } = null!;

    protected override void OnStep()
    {
        longitude -= DegreesPerSecond * Stage.Time.Delta;
        if (isThere) opacity = Math.Min(1, opacity + Stage.Time.Delta / SecondsToAppear);
    }

    protected override void Draw(View view)
    {
        maps ??= Art.Maps.Of(World).Maps;
        isThere = Art.Painter is not null && maps.IsCompleted && IsOnCard(textures ??= new WorldTextures(maps.Result), Art.Shared!);
        if (!isThere) return;
        sunriseShader = view.Shaders?.Find(sunrise.Shader);
        spot = new Spot(view.Pixels, view.Window, Change.Eased(opacity));
        target.Draw(view, spot);
    }

    protected override void OnDestroyed()
    {
        textures?.Dispose();
        target.Dispose();
    }

    private void DrawHalves(float sharpness)
    {
        var scale = spot.Field.Height / FieldHeight * sharpness;
        var corner = new Vector2(spot.Field.X, spot.Window.Y - spot.Field.Top) * sharpness;
        var barren = Look(WorldPreset.StartOf(World)) with { GlowIntensity = 0 };
        var living = Look(Living);

        HideStars(corner + Centre * scale, Radius * scale);
        Rlgl.DrawRenderBatchActive(); // else the stars end where the first part does
        Rlgl.EnableScissorTest();
        // While it appears, both halves shine through. Without the same ground below them an edge would show.
        DrawPart(barren, float.MinValue, spot.Opacity < 1 ? float.MaxValue : MaskTo, 1);
        const float Width = (MaskTo - MaskFrom) / Strips;
        for (var i = 0; i < Strips; i++) DrawPart(living, MaskFrom + i * Width, MaskFrom + (i + 1) * Width, Change.Eased((i + 0.5f) / Strips));
        DrawPart(living, MaskTo, float.MaxValue, 1);
        Rlgl.DisableScissorTest();

        // So near the sun all air is white: nobody sees where one half ends.
        DrawSunrise(corner + Centre * scale, scale, 0, corner.X + Centre.X * scale, DustyAir);
        DrawSunrise(corner + Centre * scale, scale, corner.X + Centre.X * scale, spot.Window.X * sharpness, ClearAir);

        void DrawPart(in GlobeLook look, float from, float to, float opacity)
        {
            var (left, right) = (Column(from), Column(to));
            Rlgl.Scissor(left, 0, right - left, (int)(spot.Window.Y * sharpness) + 1);
            Art.Painter!.Draw(look, textures!, corner + Centre * scale, Radius * scale, Art.Detail, opacity * spot.Opacity);
        }

        int Column(float x) => (int)Math.Clamp(MathF.Round(corner.X + x * scale), 0, spot.Window.X * sharpness + 1);
    }

    /// <summary>The planet grows out of its own night: nothing may shine through it while it appears.</summary>
    private void HideStars(Vector2 centre, float radius)
    {
        if (spot.Opacity >= 1) return;
        var night = (int)(255 * Math.Min(1, spot.Opacity * 4));
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Raylib.DrawCircleSector(centre, radius - 1, 0, 360, 180, new Color(0, 0, 0, night));
        Raylib.EndBlendMode();
    }

    /// <summary>Between two columns. The sun stands on the highest point of the edge.</summary>
    private void DrawSunrise(Vector2 centre, float scale, float left, float right, Vector4 air)
    {
        if (sunriseShader is null) return;
        var height = FieldHeight * scale;
        sunrise.Vectors["sun"] = new Vector4(0, (Radius + 1) / FieldHeight, Radius / FieldHeight, spot.Opacity);
        sunrise.Vectors["air"] = air;
        SkyBrush.Shine(sunriseShader, sunrise, new(left, 0), new(right, centre.Y), centre, height);
    }

    private GlobeLook Look(in PlanetLevels levels) => new(levels)
    {
        Turn = GlobeLook.Facing(longitude, Latitude),
        Sun = Sun,
        CloudDrift = GlobeLook.DriftOver(World, Stage.Time.Now, isRetrograde: false),
        Seconds = (float)(Stage.Time.Now % 3600),
    };

    /// <summary>One texture a frame: all of them at once would make the screen hang.</summary>
    private bool IsOnCard(WorldTextures world, SharedMaps shared)
    {
        ReadOnlySpan<Texture> all = [world.Ground, world.Relief, shared.TileOf(world), shared.Ripples, shared.Weather];
        if (sent < all.Length) CardTexture.Of(all[sent++]);
        return sent == all.Length;
    }
}
