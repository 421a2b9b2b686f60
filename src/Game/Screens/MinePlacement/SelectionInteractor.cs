using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Something that the player holds and pulls: the scanner's map or its joystick.</summary>
public sealed class SelectionInteractor : Component, IHearsPress
{
    public bool IsDragging { get; private set; }

    /// <summary>Where it is held, in its own units from its upper left corner; y counts down.</summary>
    public Vector2 At
    {
        get
        {
            var own = Frame.OnCanvas;
            return new Vector2(Stage.Input.Pointer.X - own.X, own.Top - Stage.Input.Pointer.Y) * Frame.Size / own.Size;
        }
    }

    public void OnPress(PointerEvent e) => IsDragging = true;
    public void OnRelease(PointerEvent e) => IsDragging = false;
}
