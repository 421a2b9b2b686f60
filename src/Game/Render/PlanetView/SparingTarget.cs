using System.Diagnostics;
using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>
/// Spares slow cards: a picture that rests is drawn anew in every few frames only and kept in between, so that the
/// interface stays quick. On quick cards it is drawn in every frame.
/// </summary>
internal sealed class SparingTarget : IDisposable
{
    private const double MillisecondsAFrame = 6;
    private const int MostFrames = 4, DrawingsBetweenMeasures = 60, FirstMeasure = 4;

    private RenderTexture2D target;
    private object? shown;
    private int drawings, age, framesToKeep = 1;

    /// <param name="state">Another one is drawn at once.</param>
    public void Draw(View view, object state, Action draw)
    {
        if (framesToKeep == 1)
        {
            DrawMeasured(draw);
            return;
        }

        if (!state.Equals(shown) || ++age >= framesToKeep || !Fits(view.Window))
        {
            (shown, age) = (state, 0);
            Prepare(view.Window);
            Raylib.BeginTextureMode(target);
            Raylib.ClearBackground(Color.Blank);
            DrawMeasured(draw);
            Raylib.EndTextureMode();
        }

        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Raylib.DrawTextureRec(target.Texture, new Rectangle(0, 0, view.Window.X, -view.Window.Y), Vector2.Zero, Color.White);
        Raylib.EndBlendMode();
    }

    public void Dispose()
    {
        if (target.Id != 0 && GameWindow.IsHere) Raylib.UnloadRenderTexture(target);
        target = default;
    }

    private bool Fits(Vector2 window) => target.Texture.Width == (int)window.X && target.Texture.Height == (int)window.Y;

    private void Prepare(Vector2 window)
    {
        if (Fits(window)) return;
        Dispose();
        target = Raylib.LoadRenderTexture((int)window.X, (int)window.Y);
    }

    private void DrawMeasured(Action draw)
    {
        if (drawings++ % DrawingsBetweenMeasures != FirstMeasure)
        {
            draw();
            return;
        }

        WaitForCard();
        var start = Stopwatch.GetTimestamp();
        draw();
        WaitForCard();
        var cost = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        framesToKeep = Math.Clamp((int)(cost / MillisecondsAFrame) + 1, 1, MostFrames);
    }

    /// <summary>Reading a pixel back takes until all is drawn.</summary>
    private static unsafe void WaitForCard()
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
    }
}
