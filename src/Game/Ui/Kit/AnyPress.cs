using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Behind a picture that any press ends, be it with the mouse or on a key. What stands before it keeps its own touches.</summary>
public sealed class AnyPress(Action pressed) : Component, IHearsPress, IHearsKeys
{
    public static void Add(Node parent, Action pressed)
    {
        var place = parent.AddChild(nameof(AnyPress));
        place.Frame.FillParent();
        place.SendToBack();
        place.Add<Image>().Colour = Tint.Clear;
        place.Add(new AnyPress(pressed));
    }

    public void OnPress(PointerEvent e) => pressed();
    public void OnRelease(PointerEvent e) { }
    public void OnText(string typed) => pressed();
    public void OnKey(Key key, bool shift, bool control) => pressed();

    /// <summary>Escape is not heard, it takes the focus away.</summary>
    public void OnFocusLost() => pressed();

    protected override void OnStarted() => Stage.Input.FocusOn(this);
}
