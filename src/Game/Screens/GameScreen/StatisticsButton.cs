using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>In the upper left corner: where the planet is going, and why.</summary>
public sealed class StatisticsButton : ScreenPart
{
    private const float Size = 44, IconSize = 24;

    public override void Enter(GameState state, float seconds)
    {
        var isShown = state is GameState.Rest or GameState.Panel;
        if (isShown == Node.GetOrAdd<Group>().Opacity > 0) return;
        Run(UIKit.FadeInOut(Node, seconds, 0, isShown, shouldDestroy: false));
    }

    protected override void OnCreated()
    {
        UIKit.SetToRect(0, 0, Size, Size, Node);
        Node.Add(new WindowCorner(Vector2.UnitY));
        var button = UIKit.AddIconButton(0, 0, Size, Size, Node);
        const float margin = (Size - IconSize) / 2;
        var icon = UIKit.AddImage(margin, margin, IconSize, IconSize, button.Node);
        (icon.PictureName, icon.TakesTouches) = ("Button_Progress", false);
        button.Target = icon;
        button.Clicked += () =>
        {
            Game.Surroundings.Events.LogCustom("progress");
            Stage.Open<StatsPageViewController>();
        };
    }
}
