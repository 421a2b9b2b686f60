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

    public void DidSelectRowInTableViewAtIndexPath(TableView tableView, TSIndexPath indexPath)
    {
        switch (tableView.KeyAt(indexPath))
        {
            case LMFacility facility: AddInfoPanelForFacility(facility); break;
            case LMMine mine: AddInfoPanelForMine(mine); break;
            default: AddMore(); break;
        }
    }

    private void AddMore()
    {
        if (IsPaused()) return;

        if (Site is LMOutpost) Open("MinePlacementViewController", "MinePlacementViewController.outpost");
        else if (Site is LMCity city && city.FacilitySlotsAvailable() > 0) OpenPicker(lumoraPointsSpent: 0);
        else if (Site is LMCity onPlanet and not LMMoon) OfferExtraSlot(onPlanet);
    }

    private void OfferExtraSlot(LMCity city)
    {
        var price = city.FacilitySlotPrice();
        Propose(new Deal("Add New Facility", "Icon_Outpost",
            StringForKey("Adding an extra facility immediately will cost %d %@.\n\nAre you sure you want to continue?",
                NumberText.Of(price), PointsWord(price)))
        {
            CanPay = () => Points >= city.FacilitySlotPrice(),
            Refuse = () => RefusePoints("Icon_Outpost", StringForKey(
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
        NewFacilityViewController.LumoraPointsSpent = lumoraPointsSpent;
        Open(nameof(NewFacilityViewController), NewFacilityViewController.CityKey);
    }

    private void Open(string screen, string key)
    {
        App.SegueObjectValues[key] = Site;
        Stage.Scenes.Load(screen);
    }

    private void AddList()
    {
        facilitiesTable = SafeArea.AddChild("SitesTable").Add<FacilitiesListTableViewController>();
        facilitiesTable.Game = LMCurrentGame;
        facilitiesTable.Site = Site;
        facilitiesTable.TableViewDelegate = this;
        facilitiesTable.SetupTableView(ListLeft, ListTop, SafeArea.Width() / 2 - ListLeft - ListGap, SafeArea.Height() - ListTop, SafeArea);
    }

    private void PlaceList()
    {
        var top = steps.IsNeeded ? SiteSteps.Top + SiteSteps.Height : ListTop;
        var list = facilitiesTable.TableView.Node;
        if (-list.Top() != top) UIKit.SetToRect(list.Left(), top, list.Width(), SafeArea.Height() - top, list);
    }
}
