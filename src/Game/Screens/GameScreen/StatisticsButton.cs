using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>In the upper left corner: where the planet is going, and why.</summary>
public sealed class StatisticsButton : ScreenPart
{
    private const float Size = 44, IconSize = 24;

    public override void Enter(GameState state, float seconds) => Show(state is GameState.Rest or GameState.Panel or GameState.InMenusPlace, seconds);

    protected override void OnCreated()
    {
        UIKit.SetToRect(0, 0, Size, Size, Node);
        Node.Add(new WindowCorner(Vector2.UnitY));
        var button = UIKit.AddIconButton(0, 0, Size, "Button_Progress", IconSize, Node);
        button.Target!.Colour = Tint.White;
        button.Clicked += () =>
        {
            Game.Surroundings.Events.LogCustom("progress");
            Stage.Open<StatsPageViewController>();
        };
    }
}
