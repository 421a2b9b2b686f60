using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// What stands here, and how more is added.
public sealed partial class ExamineCityViewController : LMTableViewDelegate
{
    private const float ListLeft = 20, ListTop = 100, ListGap = 8;

    private FacilitiesListTableViewController facilitiesTable = null!;

    public void didSelectRowInTableViewAtIndexPath(TableView tableView, TSIndexPath indexPath)
    {
        switch (tableView.KeyAt(indexPath))
        {
            case LMFacility facility: addInfoPanelForFacility(facility); break;
            case LMMine mine: addInfoPanelForMine(mine); break;
            default: AddMore(); break;
        }
    }

    private void AddMore()
    {
        if (IsPaused()) return;

        if (site is LMOutpost) Open("MinePlacementViewController", "MinePlacementViewController.outpost");
        else if (site is LMCity city && city.FacilitySlotsAvailable() > 0) OpenPicker(lumoraPointsSpent: 0);
        else if (site is LMCity onPlanet and not LMMoon) OfferExtraSlot(onPlanet);
    }

    private void OfferExtraSlot(LMCity city)
    {
        var price = city.FacilitySlotPrice();
        Propose(new Deal("Add New Facility", "Icon_Outpost",
            stringForKey("Adding an extra facility immediately will cost %d %@.\n\nAre you sure you want to continue?",
                NumberText.Of(price), PointsWord(price)))
        {
            CanPay = () => Points >= city.FacilitySlotPrice(),
            Refuse = () => RefusePoints("Icon_Outpost", stringForKey(
                "Adding an extra facility now would cost %d %@, while you currently only have %d.",
                NumberText.Of(price), PointsWord(price), NumberText.Of(Points))),
            Close = () =>
            {
                // The city may have grown meanwhile, and has a free place.
                if (city.FacilitySlotsAvailable() > 0) OpenPicker(lumoraPointsSpent: 0);
                else if (city.BuyFacilitySlot(LMCurrentGame) == Purchase.Done) OpenPicker(price);
            },
        });
    }

    private void OpenPicker(int lumoraPointsSpent)
    {
        NewFacilityViewController.lumoraPointsSpent = lumoraPointsSpent;
        Open(nameof(NewFacilityViewController), NewFacilityViewController.CityKey);
    }

    private void Open(string screen, string key)
    {
        App.segueObjectValues[key] = site;
        Stage.Scenes.Load(screen);
    }

    private void AddList()
    {
        facilitiesTable = SafeArea.AddChild("SitesTable").Add<FacilitiesListTableViewController>();
        facilitiesTable.game = LMCurrentGame;
        facilitiesTable.site = site;
        facilitiesTable.tableViewDelegate = this;
        facilitiesTable.SetupTableView(ListLeft, ListTop, SafeArea.width() / 2 - ListLeft - ListGap, SafeArea.height() - ListTop, SafeArea);
    }

    private void PlaceList()
    {
        var top = steps.IsNeeded ? SiteSteps.Top + SiteSteps.Height : ListTop;
        var list = facilitiesTable.tableView.Node;
        if (-list.top() != top) UIKit.setToRect(list.left(), top, list.width(), SafeArea.height() - top, list);
    }
}
