using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All governors over the dimmed planet, and what can be asked of them together.</summary>
public sealed class GovernorsPanel : PlanetPanel
{
    private const float Dim = 0.67f, ButtonHeight = 28, Gap = 9, GridTop = 40, MarkSize = 13.5f, BracketAir = 5;
    private const float WideButton = 118, Button = 104;

    private GovernorsSectionViewController section = null!;
    private GovernorDeals deals = null!;
    private float left;

    public override GlobePlace Place => GlobePlace.RightHalf with { Dusk = Dim };
    private LMGovernorRoster Roster => Game.Surroundings.Account.GovernorRoster;

    protected override void Build()
    {
        deals = new GovernorDeals(Game.Surroundings, App.Services.Purchases);
        section = Node.AddChild("Governors").Add(new GovernorsSectionViewController(Game, Open));
        left = section.Fill(new Rect(0, Top + GridTop, Node.Width(), Node.Height() - Top - GridTop), Node);

        var get = AddButton(left, WideButton, () => StringForKey("Get Governors"), Stage.OpenGovernorStore);
        AddMark(get.Node);
        var upgrade = AddButton(left + WideButton + Gap, Button, () => StringForKey("Upgrade All"), UpgradeAll);
        Node.EachMoment(() => upgrade.Node.IsOn = Roster.GovernorsAwaitingUpgrade(mustBeUnlocked: true) > 0);
        var right = Node.Width() - left;
        AddButton(right - Button - Gap - WideButton, WideButton, SortCaption, section.ToggleSort);
        AddButton(right - Button, Button, () => StringForKey("Activate All"), ActivateAll);

        if (deals.CanTakeFreePack())
        {
            var lesson = Stage.ShowTutorialStep(TutorialStep.GovernorWelcome, "Governors",
            [
                "Welcome to the Governors section. These are powerful characters who can give huge benefits to your cities.",
                "For now, go ahead and collect the free daily card pack.",
            ], Around(get.Node));
            lesson?.HighlightAir = BracketAir;
        }
    }

    /// <summary>With its mark.</summary>
    private static Rect Around(Node button) => new(
        button.Left() - MarkSize / 2, button.Top() + MarkSize / 2, button.Width() + MarkSize, button.Height() + MarkSize);

    private void Open(LMGovernor governor) => GovernorPopup.Open(Stage, Game, governor, section.Governors);

    private void UpgradeAll()
    {
        Roster.UpgradeAll(Game);
        Stage.ShowFlare(speed: 0.2f);
        section.TableView.FollowSoon();
    }

    private void ActivateAll()
    {
        if (Game.Paused)
        {
            Stage.ShowPausedPopup();
            return;
        }

        var (title, text) = Roster.BoostableGovernors(Game) == 0
            ? ("No Boostable Governors", "There are no governors who are currently assigned to cities and have boostable powers.")
            : Roster.ActivateAll(Game) > 0
                ? ("All Power Boosts Activated", "All assigned governors have activated their power boosts!")
                : ("Not Yet", "All assigned governors have given their best and need some rest. Their cards tell how long.");
        Stage.Show(new Popup(StringForKey(title), StringForKey(text), "Icon_Government"), LMColors.LMColorBlueGlow);
        section.TableView.FollowSoon();
    }

    private string SortCaption() => StringForKey(section.SortStyle switch
    {
        GovernorsSortStyle.Unlocked => "Sort by Unlocked",
        GovernorsSortStyle.Level => "Sort by Level",
        GovernorsSortStyle.Assigned => "Sort by Assigned",
        _ => "Sort by Index",
    });

    private TRButton AddButton(float x, float width, Func<string> caption, Action tapped)
    {
        var button = UIKit.AddLMButton(x, Top, width, ButtonHeight, Node);
        button.Label!.Following(caption);
        UIKit.SetLabelSize(button.Label!, 12);
        button.Clicked += tapped;
        return button;
    }

    /// <summary>As long as today's free pack waits.</summary>
    private void AddMark(Node button)
    {
        var mark = UIKit.AddImage(button.Width() - MarkSize / 2, 0, MarkSize, MarkSize, button);
        mark.Node.SetTop(MarkSize / 2);
        (mark.IsRound, mark.Colour, mark.TakesTouches) = (true, LMColors.RedDot, false);
        var sign = UIKit.AddLabel(0, 0, MarkSize, MarkSize, mark.Node, Lettering.SectionLine);
        (sign.Text, sign.Colour, sign.TakesTouches) = ("!", Tint.White, false);
        button.EachMoment(() => mark.Node.IsOn = deals.CanTakeFreePack());
    }
}
