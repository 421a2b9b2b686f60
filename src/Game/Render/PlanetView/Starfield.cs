using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>The night sky over the whole window, painted to its size by a worker.</summary>
public sealed class Starfield : Scenery
{
    private const int Strips = 24;

    private Texture? sky;
    private Texture? shown;
    private Vector2 paintedFor;

    /// <summary>The planet that stands before it. Nothing is drawn behind that: slow cards pay for every pixel.</summary>
    public Func<View, GlobeSpot?> Hidden { get; set; } = _ => null;

    /// <summary>So early that they stand in the first picture.</summary>
    protected override void OnStarted()
    {
        if (GameWindow.IsHere) Paint(paintedFor = Stage.Screen.Window);
    }

    protected override bool LooksNew(View view) => shown != sky || paintedFor != view.Window;

    protected override void Draw(View view)
    {
        if (paintedFor != view.Window) Paint(paintedFor = view.Window);
        shown = sky;
        if (sky is not null) Lay(sky, view.Window, Hidden(view));
    }

    protected override void OnDestroyed() => sky?.Dispose();

    /// <summary>Strip by strip, on both sides of the planet.</summary>
    private static void Lay(Texture sky, Vector2 window, GlobeSpot? hidden)
    {
        Rlgl.SetTexture(CardTexture.Of(sky).Id);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4ub(255, 255, 255, 255);
        for (var i = 0; i < Strips; i++)
        {
            var (top, end) = (MathF.Round(window.Y * i / Strips), MathF.Round(window.Y * (i + 1) / Strips));
            var (left, right) = hidden?.Between(top, end) ?? default;
            (left, right) = (Math.Clamp(left, 0, window.X), Math.Clamp(right, 0, window.X));
            Quad(0, left, top, end);
            Quad(right, window.X, top, end);
        }

        Rlgl.End();
        Rlgl.SetTexture(0);

        void Quad(float left, float right, float top, float end)
        {
            if (left >= right) return;
            Corner(left, top);
            Corner(left, end);
            Corner(right, end);
            Corner(right, top);
        }

        void Corner(float x, float y)
        {
            Rlgl.TexCoord2f(x / window.X, 1 - y / window.Y);
            Rlgl.Vertex2f(x, y);
        }
    }

    private void Paint(Vector2 window) =>
        this.InBackground(() => NightSky.Paint((int)window.X, (int)window.Y), painted =>
        {
            if (window != paintedFor) return;
            sky?.Dispose();
            sky = painted;
            sky.IsOnlyDrawn = true;
        });
}
