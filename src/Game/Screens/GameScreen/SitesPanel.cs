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

    public void DidSelectRowInTableViewAtIndexPath(TableView tableView, TSIndexPath indexPath)
    {
        if (tableView.KeyAt(indexPath) is LMSite site) Choose(site);
        else AskToFound(isCity: indexPath.Section == Cities);
    }

    public void ExamineCity(LMSite site)
    {
        App.SegueObjectValues[$"{ScreenOf(site)}.site"] = site;
        Stage.Scenes.Load(ScreenOf(site));
    }

    /// <summary>Figures follow by themselves; what was founded or destroyed changes the rows.</summary>
    public override void Refresh()
    {
        LMSite[] all = [.. LMSite.AllSites(Game), .. Game.Natives.Villages];
        if (all.AsSpan().SequenceEqual(shown)) return;
        shown = all;
        if (sites.SelectedSite is { } chosen && !all.Contains(chosen)) Forget();
        sites.TableView.ReloadData();
    }

    protected override void Build()
    {
        var (width, height) = (Node.Width(), Node.Height());
        sites = Node.AddChild("SitesTable").Add<SitesListTableViewController>();
        sites.Game = Game;
        sites.TableViewDelegate = this;
        sites.SetupTableView(0, Top, width / 2, height - Top, Node);
        sites.TableView.Scroll.Vertical = Game.HasCompletedTutorial || sites.TableView.IsTooLong;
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
        Stage.ShowTutorialStep(TutorialStep.CitiesSection, "Cities",
        [
            "You can build and manage all the cities and bases on this planet.",
            "Now let's build a new city.",
        ], LastRowOf(Cities));
        if (Game.TutorialStep == TutorialStep.GoBackToOutposts) Game.TutorialStep = TutorialStep.TapToFoundAnOutpost;
        Stage.ShowTutorialStep(TutorialStep.TapToFoundAnOutpost, "Outposts",
            ["Base is your main source of income: scan resources and collect them to fund your various activities."], LastRowOf(Outposts));
    }

    private Rect LastRowOf(int section)
    {
        var sitesAbove = section == Cities ? Game.Cities.Count : Game.Outposts.Count;
        return sites.GetRectForRowAtIndexPath(sites.TableView, new TSIndexPath(section, sitesAbove + 1));
    }

    private void Choose(LMSite site)
    {
        Forget();
        App.Sky.RotateToCityAnimated(site, animated: true);
        sites.SelectedSite = site;
        if (!Stage.Scenes.Knows(ScreenOf(site))) return;

        var width = Node.Width();
        examineButton = UIKit.AddLMButton(width / 2 + ButtonMargin, Node.Height() - ButtonBottom, width / 2 - 2 * ButtonMargin, ButtonHeight, Node);
        examineButton.Label!.IsPlain = true;
        examineButton.Text = StringForKey("Examine %@", site.Name);
        examineButton.Clicked += () => ExamineCity(site);
        if (Game.TutorialStep == TutorialStep.UpgradingFacilitiesWithLP) TutorialHighlight.At(Stage, examineButton.Node.Frame());
    }

    private void AskToFound(bool isCity)
    {
        if (Game.Paused)
        {
            Stage.ShowPausedPopup();
            return;
        }

        var offer = new Offer(
            StringForKey(isCity ? "Found a New City" : "Found a New Outpost"),
            Game.FactionIcon(),
            price => StringForKey(isCity
                ? "Adding a new city will cost %@. Would you like to begin construction now?"
                : "Adding a new outpost will cost %@. Would you like to begin construction now?", price),
            () => isCity ? Game.NewCityPrice() : Game.NewOutpostPrice(),
            () => Purse.Shared(Game),
            () => FindPlace(isCity))
        {
            TooExpensive = (price, balance) => StringForKey(isCity
                ? "Constructing an entirely new city would cost %@, while you currently only have %@."
                : "Constructing an entirely new outpost would cost %@, while you currently only have %@.", price, balance),
        };
        (Game.CanPayForSite(isCity) ? offer : offer with { Picture = "Icon_Outpost" }).Ask(Stage);
    }

    /// <summary>The player pays there, once the place will do.</summary>
    private Purchase FindPlace(bool isCity)
    {
        if (!Game.CanPayForSite(isCity)) return Purchase.TooExpensive;
        NewCityPlacementViewController.IsCity = isCity;
        Stage.Scenes.Load(nameof(NewCityPlacementViewController));
        return Purchase.Done;
    }

    private void Forget()
    {
        examineButton?.Node.DestroyNow();
        (examineButton, sites.SelectedSite) = (null, null);
    }
}
