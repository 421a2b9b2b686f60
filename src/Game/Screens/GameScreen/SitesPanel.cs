using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All cities, outposts and villages beside the whole planet, which turns to the one that is chosen.</summary>
public sealed class SitesPanel : PlanetPanel, LMTableViewDelegate
{
    private const int Cities = 0, Outposts = 1;
    private const float ButtonMargin = 20, ButtonBottom = 54, ButtonHeight = 34;
    private const string VillageScreen = "VillageViewController";

    private SitesListTableViewController sites = null!;
    private TRButton? examineButton;
    private LMSite[] shown = [];

    public void didSelectRowInTableViewAtIndexPath(TableView tableView, TSIndexPath indexPath)
    {
        if (tableView.KeyAt(indexPath) is LMSite site) Choose(site);
        else AskToFound(isCity: indexPath.section == Cities);
    }

    public void examineCity(LMSite site)
    {
        App.segueObjectValues[$"{ScreenOf(site)}.site"] = site;
        Stage.Scenes.Load(ScreenOf(site));
    }

    /// <summary>Figures follow by themselves; what was founded or destroyed changes the rows.</summary>
    public override void Refresh()
    {
        LMSite[] all = [.. LMSite.allSites(Game), .. Game.natives.villages];
        if (all.AsSpan().SequenceEqual(shown)) return;
        shown = all;
        if (sites.selectedSite is { } chosen && !all.Contains(chosen)) Forget();
        sites.tableView.ReloadData();
    }

    protected override void Build()
    {
        var (width, height) = (Node.width(), Node.height());
        sites = Node.AddChild("SitesTable").Add<SitesListTableViewController>();
        sites.game = Game;
        sites.tableViewDelegate = this;
        sites.SetupTableView(0, Top, width / 2, height - Top, Node);
        sites.tableView.Scroll.Vertical = Game.hasCompletedTutorial || sites.tableView.IsTooLong;
        Refresh();

        App.Sky.MoveTo(GlobePlace.Whole);
        App.Sky.Spin(0);
        OfferSteps();
    }

    protected override void Leave()
    {
        App.Sky.MoveTo(GlobePlace.RightHalf);
        App.Sky.Spin();
    }

    private static string ScreenOf(LMSite site) => site is LMVillage ? VillageScreen : nameof(ExamineCityViewController);

    private void OfferSteps()
    {
        Stage.showTutorialStep(TutorialStep.CitiesSection, "Cities",
        [
            "You can build and manage all the cities and bases on this planet.",
            "Now let's build a new city.",
        ], LastRowOf(Cities));
        if (Game.tutorialStep == TutorialStep.GoBackToOutposts) Game.tutorialStep = TutorialStep.TapToFoundAnOutpost;
        Stage.showTutorialStep(TutorialStep.TapToFoundAnOutpost, "Outposts",
            ["Base is your main source of income: scan resources and collect them to fund your various activities."], LastRowOf(Outposts));
    }

    private Rect LastRowOf(int section)
    {
        var sitesAbove = section == Cities ? Game.cities.Count : Game.outposts.Count;
        return sites.GetRectForRowAtIndexPath(sites.tableView, new TSIndexPath(section, sitesAbove + 1));
    }

    private void Choose(LMSite site)
    {
        Forget();
        App.Sky.rotateToCityAnimated(site, animated: true);
        sites.selectedSite = site;
        if (!Stage.Scenes.Knows(ScreenOf(site))) return;

        var width = Node.width();
        examineButton = UIKit.addLMButton(width / 2 + ButtonMargin, Node.height() - ButtonBottom, width / 2 - 2 * ButtonMargin, ButtonHeight, Node);
        examineButton.Label!.IsPlain = true;
        examineButton.Text = stringForKey("Examine %@", site.name);
        examineButton.Clicked += () => examineCity(site);
        if (Game.tutorialStep == TutorialStep.UpgradingFacilitiesWithLP) TutorialHighlight.At(Stage, examineButton.Node.frame());
    }

    private void AskToFound(bool isCity)
    {
        if (Game.paused)
        {
            Stage.showPausedPopup();
            return;
        }

        var offer = new Offer(
            stringForKey(isCity ? "Found a New City" : "Found a New Outpost"),
            Game.factionIcon(),
            price => stringForKey(isCity
                ? "Adding a new city will cost %@. Would you like to begin construction now?"
                : "Adding a new outpost will cost %@. Would you like to begin construction now?", price),
            () => isCity ? Game.newCityPrice() : Game.newOutpostPrice(),
            () => Purse.Shared(Game),
            () => FindPlace(isCity))
        {
            TooExpensive = (price, balance) => stringForKey(isCity
                ? "Constructing an entirely new city would cost %@, while you currently only have %@."
                : "Constructing an entirely new outpost would cost %@, while you currently only have %@.", price, balance),
        };
        (Game.CanPayForSite(isCity) ? offer : offer with { Picture = "Icon_Outpost" }).Ask(Stage);
    }

    /// <summary>The player pays there, once the place will do.</summary>
    private Purchase FindPlace(bool isCity)
    {
        if (!Game.CanPayForSite(isCity)) return Purchase.TooExpensive;
        NewCityPlacementViewController.isCity = isCity;
        Stage.Scenes.Load(nameof(NewCityPlacementViewController));
        return Purchase.Done;
    }

    private void Forget()
    {
        examineButton?.Node.DestroyNow();
        (examineButton, sites.selectedSite) = (null, null);
    }
}
