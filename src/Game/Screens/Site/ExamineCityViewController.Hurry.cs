using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// Work that is under way: finished at once for points, or called off.
public sealed partial class ExamineCityViewController
{
    public void hurryConstructionTapped(LMFacility facility)
    {
        if (IsPaused()) return;

        var (type, cost) = (facility.constructionType, facility.hurryConstructionCost(LMCurrentGame));
        Propose(new Deal("Hurry Construction", ZoneIcon(LMFacility.zoneIDForType(type)),
            stringForKey("Completing the %@ in %@ immediately will cost %d %@.\n\nAre you sure you want to continue?",
                LMFacility.NameOf(LMCurrentGame, type), site.name, NumberText.Of(cost), PointsWord(cost)))
        {
            CanPay = () => !facility.isBuilding() || facility.canHurryConstruction(LMCurrentGame),
            Refuse = () => RefusePoints(ZoneIcon(LMFacility.zoneIDForType(type)), stringForKey(
                "Completing this facility would cost %d %@, while you currently only have %d.",
                NumberText.Of(cost), PointsWord(cost), NumberText.Of(Points))),
            Close = () =>
            {
                if (!facility.isBuilding()) return;
                Report("hurry_facility_construction", type, points: -facility.hurryConstructionCost(LMCurrentGame));
                TellOfOutposts();
                facility.hurryConstruction(LMCurrentGame);
            },
            Other = HurryAll,
        });
    }

    public void hurryUpgradeTapped(LMFacility facility)
    {
        if (IsPaused()) return;

        var cost = facility.hurryUpgradeCost(LMCurrentGame);
        Propose(new Deal("Hurry Upgrade", ZoneIcon(facility.typeZone()),
            stringForKey("Upgrading the %@ in %@ immediately will cost %d %@.\n\nAre you sure you want to continue?",
                facility.name(LMCurrentGame), site.name, NumberText.Of(cost), PointsWord(cost)))
        {
            CanPay = () => !facility.isUpgrading() || facility.canHurryUpgrade(LMCurrentGame),
            Refuse = () => RefusePoints(ZoneIcon(facility.typeZone()), stringForKey(
                "Hurrying this upgrade would cost %d %@, while you currently only have %d.",
                NumberText.Of(cost), PointsWord(cost), NumberText.Of(Points))),
            Close = () =>
            {
                if (!facility.isUpgrading()) return;
                Report("hurry_facility_upgrade", facility.type,
                    points: -facility.hurryUpgradeCost(LMCurrentGame), toLevel: facility.levelMax + 1);
                facility.hurryUpgrade(LMCurrentGame);
            },
            Other = HurryAll,
        });
    }

    public void HurryAllFacilities()
    {
        var facilities = ((LMCity)site).HurryableFacilities();
        var (count, cost) = (NumberText.Of(facilities.Count), NumberText.Of(Cost()));
        Propose(new Deal("Hurry All", "Icon_Outpost",
            stringForKey("There are %@ facilities in this city that are under construction or upgrading. Hurrying them all would cost a "
                + "total of %@ LP.\n\nAre you sure you want to proceed?", count, cost))
        {
            CanPay = () => Points >= Cost(),
            Refuse = () => RefusePoints("Icon_Outpost", stringForKey(
                "There are %@ facilities in this city that are under construction or upgrading. Hurrying them all would cost a total of "
                + "%@ LP, but we only have %@ LP.", count, cost, NumberText.Of(Points))),
            Close = () => facilities.ForEach(facility =>
            {
                if (facility.isBuilding()) facility.hurryConstruction(LMCurrentGame);
                else facility.hurryUpgrade(LMCurrentGame);
            }),
        });

        int Cost() => facilities.Sum(facility => facility.isBuilding()
            ? facility.hurryConstructionCost(LMCurrentGame)
            : facility.hurryUpgradeCost(LMCurrentGame));
    }

    public void cancelConstructionTapped(LMFacility facility)
    {
        if (IsPaused()) return;

        Propose(new Deal("Cancel Construction", ZoneIcon(LMFacility.zoneIDForType(facility.constructionType)),
            stringForKey("Are you sure you want to cancel construction of this %@?\n\nWe will be able to recover some of the construction "
                + "costs, but the amount already spent will be lost.", LMFacility.NameOf(LMCurrentGame, facility.constructionType)))
        {
            No = "Nevermind",
            Close = () => facility.cancelConstruction(LMCurrentGame),
        });
    }

    public void cancelUpgradeTapped(LMFacility facility)
    {
        if (IsPaused()) return;

        Propose(new Deal("Cancel Upgrade", ZoneIcon(facility.typeZone()),
            stringForKey("Are you sure you want to cancel the Level %@ upgrade for this %@?\n\nWe will be able to recover some of the "
                + "upgrade costs, but the amount already spent will be lost.",
                NumberText.Of(facility.levelMax + 1), facility.name(LMCurrentGame)))
        {
            No = "Nevermind",
            Close = () => facility.cancelUpgrade(LMCurrentGame),
        });
    }

    private (string, Action)? HurryAll =>
        site is LMCity city && city.HurryableFacilities().Count > 1 ? ("Hurry All", HurryAllFacilities) : null;
}
