using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>In the upper right corner while the planet rests beside the menu.</summary>
public sealed class WorldButton : ScreenPart
{
    private const float Size = 44, IconSize = 24;

    public override void Enter(GameState state, float seconds) => Show(state == GameState.Rest, seconds);

    protected override void OnCreated()
    {
        UIKit.SetToRect(Node.Parent!.Width() - Size, 0, Size, Size, Node);
        Node.Add(new WindowCorner(Vector2.One));
        var button = UIKit.AddIconButton(0, 0, Size, "Button_World", IconSize, Node);
        button.Target!.Colour = Tint.White;
        button.Clicked += () => Screen.OpenPanel("Planet View");
    }
}
