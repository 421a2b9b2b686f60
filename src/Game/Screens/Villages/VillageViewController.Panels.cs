using System.Numerics;
using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// The panel on the right, and what can be done about a mission that is under way.
public sealed partial class VillageViewController
{
    private VillageDetails? details;
    private LMNativeMission? shown;
    private (bool IsUnderWay, Vector2 Room) built;
    private int tab;

    /// <summary>The village's people.</summary>
    public void AddNativesInfoPanel()
    {
        if (details?.Village == village) return;
        (details, shown) = (new VillageDetails(Game, village, tab), null);
        details.TabChanged += index => tab = index;
        OpenPanel().Node.Add(details);
    }

    public void AddInfoPanelForMission(LMNativeMission mission)
    {
        var now = (mission.IsUnderWay(Game), SafeArea.Frame.Size);
        if (shown == mission && built == now) return;

        (details, shown, built) = (null, mission, now);
        new NativeMissionSheet(Game, mission, OpenPanel())
            .ShowSent(() => HurryMissionTapped(mission), () => CancelMissionTapped(mission));
    }

    /// <summary>A mission may end while one reads of it, and in another window its story has another height.</summary>
    protected override void OnStep()
    {
        if (shown is { } mission) AddInfoPanelForMission(mission);
    }

    private SidePanel OpenPanel()
    {
        var panel = OpenSidePanel();
        panel.Shade.Colour = PanelShade;
        return panel;
    }

    private void HurryMissionTapped(LMNativeMission mission) => new Offer(
        StringForKey("Hurry Mission"), mission.MissionIcon,
        () => Price.Points(mission.IsUnderWay(Game) ? mission.HurryMissionCost(Game) : 0),
        price => StringForKey("Finishing the mission in %@ immediately will cost %d %@.\n\nAre you sure you want to continue?",
            village.Name, NumberText.Of(price.Amount), PointsWord(price)),
        agreed => mission.HurryMission(Game, agreed))
    {
        TooExpensive = PointsRefusal("Hurrying this mission would cost %d %@, while you currently only have %d."),
    }.Ask(Stage);

    private void CancelMissionTapped(LMNativeMission mission) => new Offer(
        StringForKey("Cancel Mission"), mission.MissionIcon, () => Price.Free,
        _ => StringForKey("Are you sure you want to cancel this mission?\n\nWe will be able to recover some of the mission costs, but the amount "
            + "already spent will be lost."),
        _ => mission.CancelMission(Game)) { No = StringForKey("Nevermind") }.Ask(Stage);
}
