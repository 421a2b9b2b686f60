using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The ways between the planet, the galaxies and the title.</summary>
public static class Roads
{
    private const string GalaxyList = "BundleListViewController";
    private const float CornerSize = 44;

    public static bool HasGalaxies(this Stage stage) => stage.Scenes.Knows(GalaxyList);

    public static void OpenGalaxies(this Stage stage)
    {
        if (stage.HasGalaxies()) stage.Scenes.Load(GalaxyList);
        else stage.Open<MainMenu>();
    }

    /// <summary>To the planet in play, if there is one.</summary>
    public static void ReturnToGame(this Stage stage)
    {
        if (AppDelegate.Instance.CurrentGame is not null) stage.Open<GameViewController>();
    }

    /// <summary>In the upper right corner of a menu: for the mouse what the back key is for the hand beside it.</summary>
    public static void AddReturnButton(Node menu)
    {
        if (AppDelegate.Instance.CurrentGame is not null) AddCloseButton(menu, menu.Stage.ReturnToGame);
    }

    /// <summary>In the upper left corner of a screen.</summary>
    public static TRButton AddBackButton(Node screen, Action tapped) => AddSign("<", 0, screen, tapped);

    /// <summary>In the upper right corner.</summary>
    public static TRButton AddCloseButton(Node screen, Action tapped) => AddSign("X", screen.Width() - CornerSize, screen, tapped);

    private static TRButton AddSign(string sign, float x, Node parent, Action tapped)
    {
        var button = UIKit.AddButton(x, 0, CornerSize, CornerSize, parent);
        Lettering.Sign.SetOn(button.Label!);
        button.Text = sign;
        button.Clicked += tapped;
        return button;
    }
}
