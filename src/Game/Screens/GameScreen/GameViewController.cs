using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The planet in play with its figures, and the menu that leads to its panels.</summary>
public sealed partial class GameViewController : ViewController, IHearsBack
{
    private const float transitionSpeed = 0.5f, SlideInSeconds = 0.15f, RefreshSeconds = 2;
    private const float ButtonSize = 44, ButtonIcon = 24;

    private GameHeader headerBar = null!;
    private HexMenu hexField = null!;
    private Node headerRightButtonObject = null!;
    private PlanetPanel? panel;

    /// <summary>Nothing answers while a panel comes or goes: a second tap was meant for what stood there before.</summary>
    private bool isHeld;

    /// <summary>Closes the open panel.</summary>
    public void rightButtonTapped()
    {
        Game.saveGame();
        closeLastView();
        App.hexButtonLastTapped = "";
        hexField.DeactivateClickedButton(null);
        hexField.ShiftButtonsDown(transitionSpeed);
        Run(UIKit.FadeOut(headerRightButtonObject, transitionSpeed, 0, shouldDestroy: false, null));
        Hold(transitionSpeed);
    }

    public void updateHeaderStats()
    {
        headerBar.updateHeaderStats(Game);
        panel?.Refresh();
    }

    public void updateMenuStats() => headerBar.updateMenuStats(Game);

    public override void OnNotification(string name)
    {
        if (name == LMConstants.LMNotificationGamePaused) updateMenuStats();
    }

    /// <summary>The tutorial keeps the player on its way.</summary>
    public bool OnBack()
    {
        if (panel is null || !Game.hasCompletedTutorial) return false;
        if (!isHeld) rightButtonTapped();
        return true;
    }

    protected override void OnStarted()
    {
        Game.hasStarted = true;
        Game.speedMultiplier = 1;
        App.segueObjectValues["LastViewController"] = nameof(GameViewController);
        SkipStepsToCome();

        headerBar = SafeArea.AddChild("HeaderBar").Add<GameHeader>();
        hexField = SafeArea.AddChild("HexField").Add<HexMenu>();
        hexField.Chosen += rule => Open(rule, transitionSpeed);
        AddRightButton();
        Repeat(nameof(updateHeaderStats), 0, RefreshSeconds, updateHeaderStats);
        Repeat(nameof(updateMenuStats), 0, RefreshSeconds, updateMenuStats);

        if (HexMenuRules.All.FirstOrDefault(rule => rule.Name == App.hexButtonLastTapped && rule.Panel is not null) is { } last)
            Open(last, 0);
        else
        {
            Run(UIKit.animateInFromTop(SlideInSeconds, headerBar.Node, true, 0));
            hexField.SlideIn(SlideInSeconds);
        }

        OfferWelcome();
        App.hasGameScreenFinishedFirstLaunch = true;
    }

    /// <param name="seconds">0 for a panel that was open when the player left the screen.</param>
    private void Open(HexMenuRule rule, float seconds)
    {
        if (panel is null)
        {
            hexField.ShiftButtonsUp(headerBar.Bottom, seconds);
            Run(UIKit.FadeIn(headerRightButtonObject, seconds, 0, null));
        }

        closeLastView();
        App.hexButtonLastTapped = rule.Name;
        hexField.DeactivateClickedButton(rule);

        var place = SafeArea.AddChild(rule.Title);
        place.Frame.FillParent();
        place.SendToBack();
        panel = rule.Panel!(place);
        panel.Open(Game, headerBar.Bottom + HexMenu.UpperHeight, seconds);
        Hold(seconds * 1.5f);
    }

    private void closeLastView()
    {
        panel?.Close(transitionSpeed);
        panel = null;
    }

    private void Hold(float seconds)
    {
        if (seconds <= 0) return;
        Answer(false);
        After(seconds, () => Answer(true), nameof(Hold));

        void Answer(bool yesno)
        {
            isHeld = !yesno;
            SafeArea.GetOrAdd<Group>().IsInteractive = yesno;
        }
    }

    private void AddRightButton()
    {
        var button = UIKit.addIconButton(SafeArea.width() - ButtonSize, 0, ButtonSize, ButtonSize, SafeArea);
        const float margin = (ButtonSize - ButtonIcon) / 2;
        var icon = UIKit.addImage(margin, margin, ButtonIcon, ButtonIcon, button.Node);
        icon.PictureName = "Button_World";
        icon.TakesTouches = false;
        button.Target = icon;
        button.Clicked += rightButtonTapped;
        headerRightButtonObject = button.Node;
        UIKit.setOpacity(headerRightButtonObject, 0);
    }
}
