using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// Work that is under way: finished at once for points, or called off.
public sealed partial class ExamineCityViewController
{
    public void HurryConstructionTapped(LMFacility facility)
    {
        var type = facility.ConstructionType;
        new Offer(
            StringForKey("Hurry Construction"), ZoneIcon(LMFacility.ZoneIDForType(type)),
            () => Price.Points(facility.IsBuilding() ? facility.HurryConstructionCost(Game) : 0),
            price => StringForKey("Completing the %@ in %@ immediately will cost %d %@.\n\nAre you sure you want to continue?",
                LMFacility.NameOf(Game, type), Site.Name, NumberText.Of(price.Amount), PointsWord(price)),
            agreed =>
            {
                // Before the news of it, which the player reads first. Lessons are free, so nothing can be refused.
                TellOfOutposts();
                return facility.HurryConstruction(Game, agreed);
            })
        {
            TooExpensive = PointsRefusal("Completing this facility would cost %d %@, while you currently only have %d."),
            Other = HurryAll,
        }.Ask(Stage);
    }

    public void HurryUpgradeTapped(LMFacility facility) => new Offer(
        StringForKey("Hurry Upgrade"), ZoneIcon(facility.TypeZone()),
        () => Price.Points(facility.IsUpgrading() ? facility.HurryUpgradeCost(Game) : 0),
        price => StringForKey("Upgrading the %@ in %@ immediately will cost %d %@.\n\nAre you sure you want to continue?",
            facility.Name(Game), Site.Name, NumberText.Of(price.Amount), PointsWord(price)),
        agreed => facility.HurryUpgrade(Game, agreed))
    {
        TooExpensive = PointsRefusal("Hurrying this upgrade would cost %d %@, while you currently only have %d."),
        Other = HurryAll,
    }.Ask(Stage);

    public void HurryAllFacilities()
    {
        var city = (LMCity)Site;
        var count = NumberText.Of(city.HurryableFacilities().Count);
        new Offer(
            StringForKey("Hurry All"), "Zone_5", () => city.HurryAllPrice(Game),
            price => StringForKey("There are %@ facilities in this city that are under construction or upgrading. Hurrying them all would "
                + "cost a total of %@ LP.\n\nAre you sure you want to proceed?", count, NumberText.Of(price.Amount)),
            agreed => city.HurryAll(Game, agreed))
        {
            TooExpensive = (price, balance) => StringForKey("There are %@ facilities in this city that are under construction or upgrading. "
                + "Hurrying them all would cost a total of %@ LP, but we only have %@ LP.",
                count, NumberText.Of(price.Amount), NumberText.Of(balance)),
        }.Ask(Stage);
    }

    public void CancelConstructionTapped(LMFacility facility) => AskToCancel(
        "Cancel Construction", LMFacility.ZoneIDForType(facility.ConstructionType),
        StringForKey("Are you sure you want to cancel construction of this %@?\n\nWe will be able to recover some of the construction "
            + "costs, but the amount already spent will be lost.", LMFacility.NameOf(Game, facility.ConstructionType)),
        () => facility.CancelConstruction(Game));

    public void CancelUpgradeTapped(LMFacility facility) => AskToCancel(
        "Cancel Upgrade", facility.TypeZone(),
        StringForKey("Are you sure you want to cancel the Level %@ upgrade for this %@?\n\nWe will be able to recover some of the "
            + "upgrade costs, but the amount already spent will be lost.",
            NumberText.Of(facility.LevelMax + 1), facility.Name(Game)),
        () => facility.CancelUpgrade(Game));

    private void AskToCancel(string title, LMFacilityZone zone, string question, Action cancel) =>
        new Offer(StringForKey(title), ZoneIcon(zone), () => Price.Free, _ => question, _ =>
        {
            cancel();
            return Purchase.Done;
        }) { No = StringForKey("Nevermind") }.Ask(Stage);

    private PopupButton? HurryAll => Site is LMCity city && city.HurryableFacilities().Count > 1
        ? new PopupButton(StringForKey("Hurry All"), HurryAllFacilities)
        : null;
}
