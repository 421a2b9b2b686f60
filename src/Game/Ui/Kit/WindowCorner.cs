using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Moves its node as far as a corner of the window lies from that of the field, also when the player changes the window.</summary>
/// <param name="corner">(0, 0) is the lower left one, (1, 1) the upper right one.</param>
public sealed class WindowCorner(Vector2 corner) : Component, IClip
{
    private Vector2 moved;

    public Rect ClipArea => Stage.Screen.WindowInUnits;

    /// <summary>A place as large as the field, for what belongs into that corner.</summary>
    public static Node Of(Node screen, float x, float y)
    {
        var place = screen.AddChild(nameof(WindowCorner));
        place.Frame.FillParent();
        place.Add(new WindowCorner(new(x, y)));
        return place;
    }

    protected override void OnCreated() => OnStep();

    protected override void OnStep()
    {
        var (window, field) = (Stage.Screen.WindowInUnits, Stage.Screen.Units);
        var way = new Vector2(window.X, window.Y) + (window.Size - field) * corner;
        Frame.Position += way - moved;
        moved = way;
    }
}
