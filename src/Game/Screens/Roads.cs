using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The ways between the planet, the galaxies and the title.</summary>
public static class Roads
{
    private const float CornerSize = 44;

    /// <summary>To the planet in play, if there is one.</summary>
    public static void ReturnToGame(this Stage stage)
    {
        if (AppDelegate.Instance.CurrentGame is not null) stage.Open<GameViewController>();
    }

    /// <summary>
    /// In the upper right corner of a menu: for the mouse what the back key is for the hand beside it. Goes with the game, which may be
    /// deleted there.
    /// </summary>
    public static void AddReturnButton(Node menu)
    {
        if (AppDelegate.Instance.CurrentGame is null) return;

        var sign = AddCloseButton(menu, menu.Stage.ReturnToGame).Node;
        sign.EachMoment(() => sign.IsOn = AppDelegate.Instance.CurrentGame is not null);
    }

    /// <summary>In the upper left corner of a screen.</summary>
    public static TRButton AddBackButton(Node screen, Action tapped) => UIKit.AddSignButton("<", 0, 0, CornerSize, screen, tapped);

    /// <summary>In the upper right corner.</summary>
    public static TRButton AddCloseButton(Node screen, Action tapped) =>
        UIKit.AddSignButton("X", screen.Width() - CornerSize, 0, CornerSize, screen, tapped);
}
