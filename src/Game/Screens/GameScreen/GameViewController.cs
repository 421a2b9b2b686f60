using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The planet in play with its figures, and the menu that leads to its panels.</summary>
public sealed partial class GameViewController : ViewController, IHearsBack
{
    private const float TransitionSpeed = 0.5f, SlideInSeconds = 0.15f, RefreshSeconds = 2;
    private const float ButtonSize = 44, ButtonIcon = 24;

    private GameHeader headerBar = null!;
    private HexMenu hexField = null!;
    private Node headerRightButtonObject = null!;
    private PlanetPanel? panel;

    /// <summary>Nothing answers while a panel comes or goes: a second tap was meant for what stood there before.</summary>
    private bool isHeld;

    /// <summary>Closes the open panel.</summary>
    public void RightButtonTapped()
    {
        Game.SaveGame();
        CloseLastView();
        App.HexButtonLastTapped = "";
        hexField.DeactivateClickedButton(null);
        hexField.ShiftButtonsDown(TransitionSpeed);
        Run(UIKit.FadeOut(headerRightButtonObject, TransitionSpeed, 0, shouldDestroy: false, null));
        Hold(TransitionSpeed);
    }

    public void UpdateHeaderStats()
    {
        headerBar.UpdateHeaderStats(Game);
        panel?.Refresh();
    }

    public void UpdateMenuStats() => headerBar.UpdateMenuStats(Game);

    public override void OnNotification(string name)
    {
        if (name == LMConstants.LMNotificationGamePaused) UpdateMenuStats();
    }

    /// <summary>The tutorial keeps the player on its way.</summary>
    public bool OnBack()
    {
        if (panel is null || !Game.HasCompletedTutorial) return false;
        if (!isHeld) RightButtonTapped();
        return true;
    }

    protected override void OnStarted()
    {
        Game.HasStarted = true;
        Game.SpeedMultiplier = 1;
        App.SegueObjectValues["LastViewController"] = nameof(GameViewController);
        SkipStepsToCome();

        headerBar = SafeArea.AddChild("HeaderBar").Add<GameHeader>();
        hexField = SafeArea.AddChild("HexField").Add<HexMenu>();
        hexField.Chosen += rule => Open(rule, TransitionSpeed);
        AddRightButton();
        Repeat(nameof(UpdateHeaderStats), 0, RefreshSeconds, UpdateHeaderStats);
        Repeat(nameof(UpdateMenuStats), 0, RefreshSeconds, UpdateMenuStats);

        if (HexMenuRules.All.FirstOrDefault(rule => rule.Name == App.HexButtonLastTapped && rule.Panel is not null) is { } last)
            Open(last, 0);
        else
        {
            Run(UIKit.AnimateInFromTop(SlideInSeconds, headerBar.Node, true, 0));
            hexField.SlideIn(SlideInSeconds);
        }

        OfferWelcome();
        App.HasGameScreenFinishedFirstLaunch = true;
    }

    /// <param name="seconds">0 for a panel that was open when the player left the screen.</param>
    private void Open(HexMenuRule rule, float seconds)
    {
        if (panel is null)
        {
            hexField.ShiftButtonsUp(headerBar.Bottom, seconds);
            Run(UIKit.FadeIn(headerRightButtonObject, seconds, 0, null));
        }

        CloseLastView();
        App.HexButtonLastTapped = rule.Name;
        hexField.DeactivateClickedButton(rule);

        var place = SafeArea.AddChild(rule.Title);
        place.Frame.FillParent();
        place.SendToBack();
        panel = rule.Panel!(place);
        panel.Open(Game, headerBar.Bottom + HexMenu.UpperHeight, seconds);
        Hold(seconds * 1.5f);
    }

    private void CloseLastView()
    {
        panel?.Close(TransitionSpeed);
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
        var button = UIKit.AddIconButton(SafeArea.Width() - ButtonSize, 0, ButtonSize, ButtonSize, SafeArea);
        const float margin = (ButtonSize - ButtonIcon) / 2;
        var icon = UIKit.AddImage(margin, margin, ButtonIcon, ButtonIcon, button.Node);
        icon.PictureName = "Button_World";
        icon.TakesTouches = false;
        button.Target = icon;
        button.Clicked += RightButtonTapped;
        headerRightButtonObject = button.Node;
        UIKit.SetOpacity(headerRightButtonObject, 0);
    }
}
