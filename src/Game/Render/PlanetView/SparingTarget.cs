using System.Diagnostics;
using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>
/// Spares slow cards, so that the interface stays quick: a picture that rests is drawn anew in every few frames only and
/// kept in between, and on the slowest ones it is drawn smaller. On quick cards it is drawn in every frame.
/// </summary>
internal sealed class SparingTarget : IDisposable
{
    private const double MillisecondsAFrame = 6, MillisecondsADrawing = 30;
    private const int MostFrames = 4, DrawingsBetweenMeasures = 20, FirstMeasure = 4, Measures = 3;

    private readonly Queue<double> costs = new();
    private RenderTexture2D target;
    private object? shown;
    private int drawings, age, framesToKeep = 1;
    private float sharpness = 1;

    /// <param name="state">Another one is drawn at once.</param>
    /// <param name="draw">Gets how many pixels there are for each one of the window's, along a side.</param>
    public void Draw(View view, object state, Action<float> draw)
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

        var (width, height) = (target.Texture.Width, target.Texture.Height);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Raylib.DrawTexturePro(target.Texture, new Rectangle(0, 0, width, -height),
            new Rectangle(0, 0, view.Window.X, view.Window.Y), Vector2.Zero, 0, Color.White);
        Raylib.EndBlendMode();
    }

    public void Dispose()
    {
        if (target.Id != 0 && GameWindow.IsHere) Raylib.UnloadRenderTexture(target);
        target = default;
    }

    private (int Width, int Height) SizeFor(Vector2 window) => ((int)(window.X * sharpness), (int)(window.Y * sharpness));

    private bool Fits(Vector2 window) => (target.Texture.Width, target.Texture.Height) == SizeFor(window);

    private void Prepare(Vector2 window)
    {
        if (Fits(window)) return;
        Dispose();
        var (width, height) = SizeFor(window);
        target = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
    }

    private void DrawMeasured(Action<float> draw)
    {
        if (drawings++ % DrawingsBetweenMeasures != FirstMeasure)
        {
            draw(sharpness);
            return;
        }

        WaitForCard();
        var start = Stopwatch.GetTimestamp();
        draw(sharpness);
        WaitForCard();
        Judge(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    /// <summary>Other programs may have been in the way, so the quickest of a few drawings counts.</summary>
    private void Judge(double milliseconds)
    {
        costs.Enqueue(milliseconds / (sharpness * sharpness));
        if (costs.Count > Measures) costs.Dequeue();
        var cost = costs.Min();
        sharpness = costs.Count < Measures ? 1 : cost switch
        {
            < MillisecondsADrawing => 1,
            < MillisecondsADrawing * 2 => 0.75f,
            _ => 0.5f,
        };
        framesToKeep = Math.Clamp((int)(cost * sharpness * sharpness / MillisecondsAFrame) + 1, 1, MostFrames);
    }

    /// <summary>Reading a pixel back takes until all is drawn.</summary>
    private static unsafe void WaitForCard()
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
    }
}
