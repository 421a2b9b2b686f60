namespace Oravine.Engine;

/// <summary>
/// Something in space, behind the interface, that draws itself with the graphics card. What is farther from the
/// camera comes first.
/// </summary>
public abstract class Scenery : Component
{
    internal float Depth { get; set; }

    /// <summary>On the window's thread. Flat drawing counts window pixels from the upper left.</summary>
    protected internal abstract void Draw(View view);

    /// <summary>False when another drawing would show the same as the last one. Asked before each frame: space rests while all agree.</summary>
    protected internal virtual bool LooksNew(View view) => true;

    /// <summary>It fills the whole window: nothing farther away needs to be drawn.</summary>
    protected internal virtual bool HidesAllBehind(View view) => false;

    internal void DrawGuarded(View view)
    {
        try
        {
            Draw(view);
        }
        catch (Exception error)
        {
            DrawNoMore(error);
        }
    }

    internal bool LooksNewGuarded(View view)
    {
        try
        {
            return LooksNew(view);
        }
        catch (Exception error)
        {
            DrawNoMore(error);
            return true;
        }
    }
}
