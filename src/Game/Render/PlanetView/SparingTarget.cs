using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>
/// Spares slow cards, so that the interface stays quick: a picture that rests is drawn anew in every few frames only and
/// kept in between, and on the slowest ones it is drawn smaller. On quick cards it is drawn in every frame.
/// </summary>
/// <param name="draw">Gets how many pixels there are for each one of the window's, along a side.</param>
internal sealed class SparingTarget<TState>(Action<float> draw) : IDisposable where TState : struct, IEquatable<TState>
{
    private const double MillisecondsAFrame = 6, MillisecondsADrawing = 30;
    private const int MostFrames = 4;

    private readonly DrawingCost cost = new();
    private RenderTexture2D target;
    private TState shown;
    private int age, framesToKeep = CardSpeed.FramesToKeep;
    private float sharpness = CardSpeed.Sharpness;

    /// <param name="state">Another one is drawn at once.</param>
    public void Draw(View view, in TState state)
    {
        if (view.IsPhoto || framesToKeep == 1)
        {
            if (view.IsPhoto) draw(1);
            else DrawMeasured();
            return;
        }

        if (!state.Equals(shown) || ++age >= framesToKeep || !Fits(view.Window))
        {
            (shown, age) = (state, 0);
            Prepare(view.Window);
            Raylib.BeginTextureMode(target);
            Raylib.ClearBackground(Color.Blank);
            DrawMeasured();
            Raylib.EndTextureMode();
        }

        var (width, height) = (target.Texture.Width, target.Texture.Height);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Raylib.DrawTexturePro(target.Texture, new Rectangle(0, 0, width, -height),
            new Rectangle(0, 0, view.Window.X, view.Window.Y), Vector2.Zero, 0, Color.White);
        Raylib.EndBlendMode();
    }

    public void Dispose() => FlatTarget.Unload(ref target);

    private (int Width, int Height) SizeFor(Vector2 window) => ((int)(window.X * sharpness), (int)(window.Y * sharpness));

    private bool Fits(Vector2 window) => (target.Texture.Width, target.Texture.Height) == SizeFor(window);

    private void Prepare(Vector2 window)
    {
        if (Fits(window)) return;
        Dispose();
        var (width, height) = SizeFor(window);
        target = FlatTarget.Load(width, height);
    }

    private void DrawMeasured()
    {
        var begun = cost.Begin();
        draw(sharpness);
        if (cost.End(begun, sharpness * sharpness)) Adapt(cost.Milliseconds);
    }

    private void Adapt(double milliseconds)
    {
        sharpness = !cost.IsKnown ? sharpness : milliseconds switch
        {
            < MillisecondsADrawing => 1,
            < MillisecondsADrawing * 2 => 0.75f,
            _ => 0.5f,
        };
        framesToKeep = Math.Clamp((int)(milliseconds * sharpness * sharpness / MillisecondsAFrame) + 1, 1, MostFrames);
        (CardSpeed.FramesToKeep, CardSpeed.Sharpness) = (framesToKeep, sharpness);
    }
}

/// <summary>What the last picture needed. The next one begins so: on slow cards even a new way of drawing costs a moment.</summary>
internal static class CardSpeed
{
    public static int FramesToKeep { get; set; } = 1;
    public static float Sharpness { get; set; } = 1;
}
