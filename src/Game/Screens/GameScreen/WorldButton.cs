using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A small world in the upper right corner: it leads from the menu to the planet alone, or from a panel back.</summary>
/// <param name="states">In which it is seen.</param>
public sealed class WorldButton(Action tapped, params GameState[] states) : ScreenPart
{
    private const float Size = 44, IconSize = 24;

    public override void Enter(GameState state, float seconds) => Show(states.Contains(state), seconds);

    protected override void OnCreated()
    {
        UIKit.SetToRect(Node.Parent!.Width() - Size, 0, Size, Size, Node);
        Node.Add(new WindowCorner(Vector2.One));
        var button = UIKit.AddIconButton(0, 0, Size, "Button_World", IconSize, Node);
        button.Target!.Colour = Tint.White;
        button.Clicked += tapped;
        Enter(GameState.Rest, 0);
    }
}
