using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A clear field behind all buttons: a drag turns the planet, the wheel goes nearer.</summary>
internal sealed class PlanetHandle(PlanetView sky) : Component, IHearsDrag, IHearsWheel
{
    /// <summary>The planet stands still and waits for the player's hand.</summary>
    public bool IsHeld { get; private set; }

    public static PlanetHandle Add(PlanetView sky, Node parent)
    {
        var place = parent.AddChild(nameof(PlanetHandle));
        place.Add(new WholeWindow());
        place.Add<Image>().Colour = Tint.Clear;
        return place.Add(new PlanetHandle(sky));
    }

    /// <summary>Takes the planet into the hand, or lets it glide back and spin on.</summary>
    public void Toggle()
    {
        IsHeld = !IsHeld;
        if (IsHeld) sky.Hold();
        else sky.LetGo();
    }

    public void OnDragBegin(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e)
    {
        IsHeld = true;
        sky.Drag(e.At - e.Moved, e.At);
    }

    public void OnDragEnd(PointerEvent e) { }

    public void OnWheel(PointerEvent e, float notches)
    {
        IsHeld = true;
        sky.Zoom(notches, e.At);
    }
}
