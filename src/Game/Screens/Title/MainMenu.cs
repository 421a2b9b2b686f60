using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The title over a planet that is half dead and half alive; behind it the way to the galaxies and to the archives.</summary>
public sealed class MainMenu : ViewController, IHearsBack
{
    private const string HasSeenAwakeningKey = "HasSeenAwakening";

    private const float HexagonStep = 52, HexagonDrop = 90.5f, FadeSeconds = 0.5f;

    /// <summary>The planet at its full light, and so dim that one can read in front of it.</summary>
    private static readonly GlobePlace Bright = GlobePlace.Horizon with { Dusk = 0 }, Dim = GlobePlace.Horizon with { Dusk = 0.75f };

    private Node? menu;
    private TitlePanel? panel;

    /// <summary>The planet grows with the window, and words and hexagons belong to it.</summary>
    protected override bool HasFixedPlaces => true;

    /// <summary>The film comes once in a player's life.</summary>
    public override bool LetsPopupsWait => Stage.First<PlanetAwakening>() is not null;

    /// <summary>Closes what is open; else the player returns to his planet.</summary>
    public bool OnBack()
    {
        if (panel is { IsAlive: true }) ClosePanel();
        else Stage.ReturnToGame();
        return true;
    }

    protected override void OnStarted()
    {
        App.Sky.ShowsPlanet = false;
        App.Sky.MoveTo(Bright, 0);
        if (App.Archive.LoadBool(HasSeenAwakeningKey))
        {
            ShowTitle();
            return;
        }

        App.Archive.Save(true, HasSeenAwakeningKey);
        Canvas.AddChild("Awakening").Add(new PlanetAwakening(ended: ShowTitle));
    }

    private void ShowTitle()
    {
        Node.AddChild("Planet").Add<TitlePlanet>().Art = App.Services.Planets;
        SafeArea.AddChild("Title").Add(new TitleWords(tapped: AddHexButtons));
    }

    private void AddHexButtons()
    {
        menu = SafeArea.AddChild("Menu");
        menu.Frame.FillParent();
        var play = AddHexagon(0, 0, "PLAY", "Icon_Rocket", Stage.Open<BundleListViewController>);
        var hasPages = ConnectPaletteTable.HasPages;
        var others = new[]
        {
            AddHexagon(-HexagonStep, -HexagonDrop, "ARCHIVES", "Icon_Archives", () => Open(new ArchivesPanel(ClosePanel))),
            AddHexagon(HexagonStep, -HexagonDrop, hasPages ? "CONNECT" : "Coming soon", "Icon_Radio", () =>
            {
                if (hasPages) Open(new ConnectPanel(ClosePanel));
            }),
        };
        others[1].IsLocked = !hasPages;
        Lettering.MakeEven([.. others.Select(button => button.Caption)]);
        Roads.AddReturnButton(menu);
        Run(UIKit.FadeIn(menu, FadeSeconds, FadeSeconds, null));
    }

    private LMHexButton AddHexagon(float x, float y, string caption, string icon, Action tapped)
    {
        var button = UIKit.AddHexMenuButton(x, y, menu!);
        button.Caption.Text = StringForKey(caption);
        button.Icon.PictureName = icon;
        button.Clicked += tapped;
        UIKit.SetToRect(10, 70, 84, 26, button.Caption.Node);
        UIKit.SetToRect(36, 28, 32, 32, button.Icon.Node);
        return button;
    }

    private void Open(TitlePanel opened)
    {
        HideMenu();
        App.Sky.MoveTo(Dim, FadeSeconds);
        panel = SafeArea.AddChild(opened.GetType().Name).Add(opened);
    }

    private void ClosePanel()
    {
        panel!.Leave();
        panel = null;
        App.Sky.MoveTo(Bright, FadeSeconds);
        AddHexButtons();
    }

    private void HideMenu() => Run(UIKit.FadeOut(menu, FadeSeconds / 2, 0, shouldDestroy: true, null));
}
