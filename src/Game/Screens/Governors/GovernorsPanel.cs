using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All governors over the dimmed planet, and what can be asked of them together.</summary>
public sealed class GovernorsPanel : PlanetPanel
{
    private const float Dim = 0.67f, ButtonHeight = 28, Gap = 9, GridTop = 40, MarkSize = 13.5f, BracketAir = 5;
    private const float WideButton = 118, Button = 104, CaptionRoom = 16;

    private GovernorsSectionViewController section = null!;
    private GovernorDeals deals = null!;
    private Length left;

    public override GlobePlace Place => GlobePlace.RightHalf with { Dusk = Dim };
    private LMGovernorRoster Roster => Game.Surroundings.Account.GovernorRoster;

    protected override void Build()
    {
        deals = new GovernorDeals(Game.Surroundings, App.Services.Purchases);
        section = Node.AddChild("Governors").Add(new GovernorsSectionViewController(Game, Open));
        left = section.Fill(new(0, Top + GridTop, Node.Width(), Node.Height() - Top - GridTop), Node);

        var get = AddButton(WideButton, Stage.OpenGovernorStore, "Get Governors");
        get.SetLeft(left);
        AddMark(get);
        var upgrade = AddButton(Button, UpgradeAll, "Upgrade All");
        upgrade.SetLeft(get.Right() + Gap);
        Node.EachMoment(() => upgrade.IsOn = Roster.GovernorsAwaitingUpgrade(mustBeUnlocked: true) > 0);

        var activate = AddButton(Button, ActivateAll, "Activate All");
        activate.SetLeft(Node.Width() - left - activate.Width());
        var sort = AddButton(WideButton, section.ToggleSort, [.. Enum.GetValues<GovernorsSortStyle>().Select(SortCaption)]);
        sort.SetWidth(Length.Min(sort.Width(), activate.Left() - upgrade.Right() - 2 * Gap));
        sort.SetLeft(activate.Left() - Gap - sort.Width());
        sort.GetBelow<Label>()!.Following(() => StringForKey(SortCaption(section.SortStyle)));

        if (deals.CanTakeFreePack())
        {
            var lesson = Stage.ShowTutorialStep(TutorialStep.GovernorWelcome, "Governors",
            [
                "Welcome to the Governors section. These are powerful characters who can give huge benefits to your cities.",
                "For now, go ahead and collect the free daily card pack.",
            ], Around(get));
            lesson?.HighlightAir = BracketAir;
        }
    }

    /// <summary>With its mark.</summary>
    private static Area Around(Node button) => new(
        button.Left() - MarkSize / 2, button.Top() + MarkSize / 2, button.Width() + MarkSize, button.Height() + MarkSize);

    private void Open(LMGovernor governor) => GovernorPopup.Open(Stage, Game, governor, section.Governors);

    private void UpgradeAll()
    {
        Roster.UpgradeAll(Game);
        Stage.ShowFlare(seconds: 1);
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

    private static string SortCaption(GovernorsSortStyle style) => style switch
    {
        GovernorsSortStyle.Unlocked => "Sort by Unlocked",
        GovernorsSortStyle.Level => "Sort by Level",
        GovernorsSortStyle.Assigned => "Sort by Assigned",
        _ => "Sort by Index",
    };

    /// <summary>Wide enough for each of its captions.</summary>
    private Node AddButton(float least, Action tapped, params string[] captions)
    {
        var button = UIKit.AddLMButton(0, Top, least, ButtonHeight, Node);
        var label = button.Label!;
        UIKit.SetLabelSize(label, 12);
        button.Clicked += tapped;
        foreach (var caption in captions)
        {
            label.Text = StringForKey(caption);
            button.Node.SetWidth(Length.Max(button.Node.Width(), label.PreferredWidth + CaptionRoom));
        }

        return button.Node;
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
