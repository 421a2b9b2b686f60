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
}
