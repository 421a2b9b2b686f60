using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The makers' way into their workshop, in the lower left corner.</summary>
public sealed class TesterButton : ScreenPart
{
    private const float Size = 40, Bottom = 55;

    protected override void OnCreated()
    {
        UIKit.SetToRect(0, Node.Parent!.Height() - Bottom, Size, Size, Node);
        UIKit.AddIconButton(0, 0, Size, AppDelegate.Instance.CurrentGame!.FactionIcon(), Size / 2, Node).Clicked += Stage.Open<PropertyEditorViewController>;
    }
}
