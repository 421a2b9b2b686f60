using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Moves its node as far as a corner of the window lies from that of the field, also when the player changes the window.</summary>
/// <param name="corner">(0, 0) is the lower left one, (1, 1) the upper right one.</param>
public sealed class WindowCorner(Vector2 corner) : Component, IClip
{
    public Rect ClipArea => Stage.Screen.WindowInUnits;

    /// <summary>A place as large as the field, for what belongs into that corner.</summary>
    public static Node Of(Node screen, float x, float y)
    {
        var place = screen.AddChild(nameof(WindowCorner));
        place.Frame.FillParent();
        place.Add(new WindowCorner(new(x, y)));
        return place;
    }

    /// <summary>By lengths: what slides in meanwhile comes to rest in that corner, too.</summary>
    protected override void OnCreated()
    {
        Frame.X += Stage.Screen.Measure(screen => screen.WindowInUnits.X + (screen.WindowInUnits.Width - screen.Units.X) * corner.X);
        Frame.Y += Stage.Screen.Measure(screen => screen.WindowInUnits.Y + (screen.WindowInUnits.Height - screen.Units.Y) * corner.Y);
    }
}
