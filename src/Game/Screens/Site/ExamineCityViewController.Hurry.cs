using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// Work that is under way: finished at once for points, or called off.
public sealed partial class ExamineCityViewController
{
    public void HurryConstructionTapped(LMFacility facility)
    {
        if (IsPaused()) return;

        var (type, cost) = (facility.ConstructionType, facility.HurryConstructionCost(LMCurrentGame));
        Propose(new Deal("Hurry Construction", ZoneIcon(LMFacility.ZoneIDForType(type)),
            StringForKey("Completing the %@ in %@ immediately will cost %d %@.\n\nAre you sure you want to continue?",
                LMFacility.NameOf(LMCurrentGame, type), Site.Name, NumberText.Of(cost), PointsWord(cost)))
        {
            CanPay = () => !facility.IsBuilding() || facility.CanHurryConstruction(LMCurrentGame),
            Refuse = () => RefusePoints(ZoneIcon(LMFacility.ZoneIDForType(type)), StringForKey(
                "Completing this facility would cost %d %@, while you currently only have %d.",
                NumberText.Of(cost), PointsWord(cost), NumberText.Of(Points))),
            Close = () =>
            {
                if (!facility.IsBuilding()) return;
                Report("hurry_facility_construction", type, points: -facility.HurryConstructionCost(LMCurrentGame));
                TellOfOutposts();
                facility.HurryConstruction(LMCurrentGame);
            },
            Other = HurryAll,
        });
    }

    public void HurryUpgradeTapped(LMFacility facility)
    {
        if (IsPaused()) return;

        var cost = facility.HurryUpgradeCost(LMCurrentGame);
        Propose(new Deal("Hurry Upgrade", ZoneIcon(facility.TypeZone()),
            StringForKey("Upgrading the %@ in %@ immediately will cost %d %@.\n\nAre you sure you want to continue?",
                facility.Name(LMCurrentGame), Site.Name, NumberText.Of(cost), PointsWord(cost)))
        {
            CanPay = () => !facility.IsUpgrading() || facility.CanHurryUpgrade(LMCurrentGame),
            Refuse = () => RefusePoints(ZoneIcon(facility.TypeZone()), StringForKey(
                "Hurrying this upgrade would cost %d %@, while you currently only have %d.",
                NumberText.Of(cost), PointsWord(cost), NumberText.Of(Points))),
            Close = () =>
            {
                if (!facility.IsUpgrading()) return;
                Report("hurry_facility_upgrade", facility.Type,
                    points: -facility.HurryUpgradeCost(LMCurrentGame), toLevel: facility.LevelMax + 1);
                facility.HurryUpgrade(LMCurrentGame);
            },
            Other = HurryAll,
        });
    }

    public void HurryAllFacilities()
    {
        var facilities = ((LMCity)Site).HurryableFacilities();
        var (count, cost) = (NumberText.Of(facilities.Count), NumberText.Of(Cost()));
        Propose(new Deal("Hurry All", "Icon_Outpost",
            StringForKey("There are %@ facilities in this city that are under construction or upgrading. Hurrying them all would cost a "
                + "total of %@ LP.\n\nAre you sure you want to proceed?", count, cost))
        {
            CanPay = () => Points >= Cost(),
            Refuse = () => RefusePoints("Icon_Outpost", StringForKey(
                "There are %@ facilities in this city that are under construction or upgrading. Hurrying them all would cost a total of "
                + "%@ LP, but we only have %@ LP.", count, cost, NumberText.Of(Points))),
            Close = () => facilities.ForEach(facility =>
            {
                if (facility.IsBuilding()) facility.HurryConstruction(LMCurrentGame);
                else facility.HurryUpgrade(LMCurrentGame);
            }),
        });

        int Cost() => facilities.Sum(facility => facility.IsBuilding()
            ? facility.HurryConstructionCost(LMCurrentGame)
            : facility.HurryUpgradeCost(LMCurrentGame));
    }

    public void CancelConstructionTapped(LMFacility facility)
    {
        if (IsPaused()) return;

        Propose(new Deal("Cancel Construction", ZoneIcon(LMFacility.ZoneIDForType(facility.ConstructionType)),
            StringForKey("Are you sure you want to cancel construction of this %@?\n\nWe will be able to recover some of the construction "
                + "costs, but the amount already spent will be lost.", LMFacility.NameOf(LMCurrentGame, facility.ConstructionType)))
        {
            No = "Nevermind",
            Close = () => facility.CancelConstruction(LMCurrentGame),
        });
    }

    public void CancelUpgradeTapped(LMFacility facility)
    {
        if (IsPaused()) return;

        Propose(new Deal("Cancel Upgrade", ZoneIcon(facility.TypeZone()),
            StringForKey("Are you sure you want to cancel the Level %@ upgrade for this %@?\n\nWe will be able to recover some of the "
                + "upgrade costs, but the amount already spent will be lost.",
                NumberText.Of(facility.LevelMax + 1), facility.Name(LMCurrentGame)))
        {
            No = "Nevermind",
            Close = () => facility.CancelUpgrade(LMCurrentGame),
        });
    }

    private (string, Action)? HurryAll =>
        Site is LMCity city && city.HurryableFacilities().Count > 1 ? ("Hurry All", HurryAllFacilities) : null;
}
