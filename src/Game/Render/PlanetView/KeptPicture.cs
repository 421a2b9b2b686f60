using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>
/// A planet drawn beside the window, with a margin for what comes into view later. A plate is turned aside only when its picture is laid
/// down. Needs the window's thread.
/// </summary>
public sealed class KeptPicture : IDisposable
{
    // It grows in such steps, or each frame of a flight would need a new one.
    private const int SizeStep = 128;

    // In pixels: nobody sees that the outermost one is missing.
    private const float Tolerance = 1;

    /// <summary>Turned aside a plate is narrower, and the window shows more of it.</summary>
    private static readonly Vector2 MostOfPlate = new(1 / MathF.Cos(WorldSphere.PlateSway / Sphere.Degrees), 1);

    private RenderTexture2D target;
    private GlobeSpot spot;
    private int width, height;

    /// <summary>What there is on it, in radii from the planet's middle.</summary>
    private Vector2 first, last;

    public GlobeLook Look { get; private set; }
    public KeptGlobe Globe { get; private set; }

    /// <summary>How many pixels there are for each one of the window's, along a side.</summary>
    public float Sharpness { get; private set; } = 1;

    /// <param name="ahead">Where the planet will stand when the picture is seen last.</param>
    /// <param name="margin">Beyond the window's edges, in its pixels, for ground that turns into view.</param>
    public void Begin(View view, in GlobeLook look, in GlobeSpot place, in GlobeSpot ahead, float sharpness, float margin)
    {
        Look = look.PlateTurn is null ? look : look with { PlateTurn = 0, PlateReach = KeptPainter.PlateReach };
        (Sharpness, spot) = (sharpness, place with { Radius = place.Radius * Look.PlateReach });
        (first, last) = Seen(place, view.Window, margin);
        var (laterFirst, laterLast) = Seen(ahead, view.Window, margin);
        (first, last) = (Vector2.Min(first, laterFirst), Vector2.Max(last, laterLast));
        var corner = spot.Centre + first * spot.Radius;
        var size = (last - first) * spot.Radius * sharpness;
        (width, height) = (Math.Max(1, (int)size.X + 1), Math.Max(1, (int)size.Y + 1));
        if (width > target.Texture.Width || height > target.Texture.Height) Grow();
        Globe = new KeptGlobe(target.Texture, look.Turn, (spot.Centre - corner) * sharpness, spot.Radius * sharpness);
    }

    /// <summary>Nothing is missing in it when the planet stands and looks like that.</summary>
    public bool Holds(View view, in GlobeLook look, in GlobeSpot place)
    {
        if (place.Detail != spot.Detail || spot.Radius == 0) return false;
        var (from, to) = Seen(place, view.Window, Look.WayTo(look) * place.Radius - Tolerance);
        return Vector2.Min(first, from) == first && Vector2.Max(last, to) == last;
    }

    /// <summary>From one part of its height to another, counted from above.</summary>
    public void Draw(GlobePainter painter, WorldTextures world, float from, float to)
    {
        var (top, end) = ((int)(from * height), (int)MathF.Ceiling(to * height));
        Raylib.BeginTextureMode(target);
        Raylib.BeginScissorMode(0, top, width, end - top);
        Raylib.ClearBackground(Color.Blank);
        painter.Draw(Look, world, Globe.Centre, Globe.Radius, spot.Detail);
        Raylib.EndScissorMode();
        Raylib.EndTextureMode();
    }

    public void Dispose()
    {
        FlatTarget.Unload(ref target);
        spot = default;
    }

    /// <summary>In the picture's radii, and a little beyond the window.</summary>
    private (Vector2 From, Vector2 To) Seen(in GlobeSpot place, Vector2 window, float margin)
    {
        var (reach, beyond) = (new Vector2(GlobePainter.GlowReach), new Vector2(margin));
        var (from, to) = ((-beyond - place.Centre) / place.Radius, (window + beyond - place.Centre) / place.Radius);

        // A plate's ground lies nearer to the middle of its picture than its air.
        if (Look.PlateTurn is not null)
            (from, to) = (Vector2.Min(from * MostOfPlate, from / Look.PlateReach), Vector2.Max(to * MostOfPlate, to / Look.PlateReach));

        return (Vector2.Max(from, -reach), Vector2.Min(to, reach));
    }

    private void Grow()
    {
        var (wide, high) = (Math.Max(width, target.Texture.Width), Math.Max(height, target.Texture.Height));
        FlatTarget.Unload(ref target);
        target = FlatTarget.Load((wide + SizeStep - 1) / SizeStep * SizeStep, (high + SizeStep - 1) / SizeStep * SizeStep);
    }
}
