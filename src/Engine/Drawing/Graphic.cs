using System.Numerics;

namespace Oravine.Engine;

/// <summary>What is seen at a node and, unless told otherwise, takes touches there, invisible or not.</summary>
public abstract class Graphic : Component
{
    public Tint Colour { get; set; } = Tint.White;
    public bool TakesTouches { get; set; } = true;

    /// <summary>Multiplies the colour: how buttons show their state.</summary>
    public Tint StateTint { get; private set; } = Tint.White;

    /// <summary>What is drawn: colour, state and the opacity above.</summary>
    public Tint Shade(float opacity)
    {
        var shade = Colour * StateTint;
        return shade with { A = shade.A * opacity };
    }

    public void FadeTint(Tint tint, float seconds)
    {
        Stop(nameof(FadeTint));
        if (seconds <= 0 || !IsActive) StateTint = tint;
        else Run(Fade(tint, seconds), nameof(FadeTint));
    }

    private IEnumerator<Wait> Fade(Tint tint, float seconds)
    {
        var from = StateTint;
        for (var passed = Stage.Time.Delta; passed < seconds; passed += Stage.Time.Delta)
        {
            StateTint = Tint.Mix(from, tint, passed / seconds);
            yield return Wait.Frame;
        }

        StateTint = tint;
    }

    /// <summary>
    /// Unless it is fading, it fills the whole window with what it remembers: nothing behind it needs to be drawn for this frame.
    /// </summary>
    protected internal virtual bool HidesAllBehind => false;

    /// <summary>Drawn with the colour and the opacity of all groups above.</summary>
    protected internal abstract void Paint(Painter painter, float opacity);

    /// <summary>In canvas units. Hexagons refuse their corners.</summary>
    protected internal virtual bool IsHit(Vector2 point) => Frame.Contains(point);

    internal void PaintGuarded(Painter painter, float opacity)
    {
        try
        {
            Paint(painter, opacity);
        }
        catch (Exception error)
        {
            DrawNoMore(error);
        }
    }
}
