using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>A planet drawn beside the window, with a margin for what comes into view later. Needs the window's thread.</summary>
public sealed class KeptPicture : IDisposable
{
    // It grows in such steps, or each frame of a flight would need a new one.
    private const int SizeStep = 128;

    private RenderTexture2D target;
    private GlobeDetail detail;
    private int width, height;

    public GlobeLook Look { get; private set; }
    public KeptGlobe Globe { get; private set; }

    /// <summary>How many pixels there are for each one of the window's, along a side.</summary>
    public float Sharpness { get; private set; } = 1;

    /// <param name="margin">Beyond the window's edges, in its pixels.</param>
    public void Begin(View view, in GlobeLook look, in GlobeSpot spot, float sharpness, float margin)
    {
        (Look, Sharpness, detail) = (look, sharpness, spot.Detail);
        var (reach, beyond) = (new Vector2(spot.Radius * GlobePainter.GlowReach), new Vector2(margin));
        var corner = Vector2.Max(spot.Centre - reach, -beyond);
        var size = (Vector2.Min(spot.Centre + reach, view.Window + beyond) - corner) * sharpness;
        (width, height) = (Math.Max(1, (int)size.X + 1), Math.Max(1, (int)size.Y + 1));
        if (width > target.Texture.Width || height > target.Texture.Height) Grow();
        Globe = new KeptGlobe(target.Texture, look.Turn, (spot.Centre - corner) * sharpness, spot.Radius * sharpness);
    }

    /// <summary>From one part of its height to another, counted from above.</summary>
    public void Draw(GlobePainter painter, WorldTextures world, float from, float to)
    {
        var (top, end) = ((int)(from * height), (int)MathF.Ceiling(to * height));
        Raylib.BeginTextureMode(target);
        Raylib.BeginScissorMode(0, top, width, end - top);
        Raylib.ClearBackground(Color.Blank);
        painter.Draw(Look, world, Globe.Centre, Globe.Radius, detail);
        Raylib.EndScissorMode();
        Raylib.EndTextureMode();
    }

    public void Dispose()
    {
        if (target.Id != 0 && GameWindow.IsHere) Raylib.UnloadRenderTexture(target);
        target = default;
    }

    private void Grow()
    {
        var (wide, high) = (Math.Max(width, target.Texture.Width), Math.Max(height, target.Texture.Height));
        Dispose();
        target = FlatTarget.Load((wide + SizeStep - 1) / SizeStep * SizeStep, (high + SizeStep - 1) / SizeStep * SizeStep);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
    }
}
