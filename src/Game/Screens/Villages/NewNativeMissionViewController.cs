using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What can be undertaken towards a village, and beside the list what the chosen mission costs and may bring.</summary>
/// <param name="leaveVillage">To where the player came from before, unless that was the game screen.</param>
public sealed class NewNativeMissionViewController(LMVillage village, Action? leaveVillage = null) : NativesViewController
{
    private const float Margin = 10, TitleHeight = 48;

    private NativeMissionOffer offer = null!;
    private Node side = null!;
    private SidePanel? panel;
    private LMNativeMission? chosen;
    private Vector2 room;

    public override LMVillage Village => village;

    private Length OffersWidth => SafeArea.Width() / 2 - 2 * Margin;

    public override void GoBack() => Stage.Open(() => new VillageViewController(village, leaveVillage));

    protected override void OnStarted()
    {
        offer = new NativeMissionOffer(Game, village);
        var (width, height) = (SafeArea.Width(), SafeArea.Height());
        var title = UIKit.AddLabel(width / 4, 0, width / 2, TitleHeight, SafeArea, Lettering.SectionHeading);
        (title.Text, title.Spacing, title.TakesTouches) = (LMLocalization.Language.Upper(StringForKey("Available Missions")), 10, false);

        RowsTable.Add(new(Margin, TitleHeight, OffersWidth, height - TitleHeight), SafeArea, () => offer.Sections().Select(Rows));
        side = SafeArea.AddChild("Side");
        UIKit.SetToRect(0, TitleHeight, width, height - TitleHeight, side);
        Roads.AddCloseButton(SafeArea, GoBack);
        Node.EachMoment(Follow);
    }

    private ListRow[] Rows(NativeMissionSection section)
    {
        var isAlone = section.Title == "";
        ListRow[] rows = [.. section.Missions.Select(mission => Row(mission, isAlone))];
        return isAlone ? rows : [ListRow.Heading(section.Title, section.Subtitle, section.Icon), .. rows];
    }

    private ListRow Row(LMNativeMission mission, bool hasIcon) => WithWholeLine(new(() => mission.LocalizedTitle)
    {
        Key = mission,
        Icon = hasIcon ? mission.MissionIcon : null,
        Subtitle = () => mission.SuccessResult(Game),
        IsChosen = () => chosen == mission,
        Tapped = () => Choose(mission),
    }, OffersWidth);

    private void Choose(LMNativeMission mission)
    {
        if (chosen == mission && room == side.Frame.Size) return;
        (chosen, room) = (mission, side.Frame.Size);
        panel = SidePanel.Open(side, PanelSide.Right, canClose: false);
        panel.Shade.Colour = PanelShade;
        new NativeMissionSheet(Game, mission, panel).ShowOffer(() => ConfirmBeginMission(mission));
    }

    /// <summary>
    /// First contact that others have made meanwhile changes what is on offer, and in another window the story has another height.
    /// </summary>
    private void Follow()
    {
        if (chosen is null) return;
        if (offer.Sections().Any(section => section.Missions.Contains(chosen)))
        {
            Choose(chosen);
            return;
        }

        panel?.Close();
        chosen = null;
    }

    /// <summary>The player has read the price beside the button.</summary>
    private void ConfirmBeginMission(LMNativeMission mission)
    {
        if (Refuses()) return;

        var price = mission.Price;
        switch (mission.BeginMission(Game, price))
        {
            case Purchase.Done:
                GoBack();
                break;
            case Purchase.TooExpensive:
                Stage.InsufficientMoneyPopupWithSummaryAndIcon(
                    Refusal("Beginning this mission would cost %@, while you currently only have %@.")(price, price.Balance(Game)),
                    mission.MissionIcon);
                break;
            default:
                Stage.Show(new Popup(mission.LocalizedTitle, StringForKey("This is no longer possible."), mission.MissionIcon));
                break;
        }
    }
}
