using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// What stands here, and how more is added.
public sealed partial class ExamineCityViewController
{
    private FacilitiesListTableViewController facilitiesTable = null!;

    private void AddMore()
    {
        if (Game.Paused) Stage.ShowPausedPopup();
        else if (Site is LMOutpost outpost) Stage.Open(() => new MinePlacementViewController(outpost, goBack));
        else if (Site is LMCity city && city.FacilitySlotsAvailable() > 0) OpenPicker(city, lumoraPointsSpent: 0);
        else if (Site is LMCity onPlanet and not LMMoon) OfferExtraSlot(onPlanet);
    }

    private void OfferExtraSlot(LMCity city)
    {
        var paid = 0;
        new Offer(
            StringForKey("Add New Facility"), "Zone_5", () => Price.Points(city.FacilitySlotsAvailable() > 0 ? 0 : city.FacilitySlotPrice()),
            price => StringForKey("Adding an extra facility immediately will cost %d %@.\n\nAre you sure you want to continue?",
                NumberText.Of(price.Amount), PointsWord(price)),
            agreed =>
            {
                // The city may have grown meanwhile, and has a free place.
                if (city.FacilitySlotsAvailable() > 0) return Purchase.Done;

                paid = city.FacilitySlotPrice();
                return city.BuyFacilitySlot(Game, agreed);
            })
        {
            TooExpensive = PointsRefusal("Adding an extra facility now would cost %d %@, while you currently only have %d."),
            Done = () => OpenPicker(city, paid),
        }.Ask(Stage);
    }

    private void OpenPicker(LMCity city, int lumoraPointsSpent) =>
        Stage.Open(() => new NewFacilityViewController(city, lumoraPointsSpent, goBack));

    private void AddList()
    {
        facilitiesTable = SafeArea.AddChild("SitesTable").Add(new FacilitiesListTableViewController(Game, Site));
        facilitiesTable.Chosen += AddInfoPanel;
        facilitiesTable.WantsMore += AddMore;
        facilitiesTable.SetupTableView(0, 0, 0, 0, SafeArea);
    }
}
