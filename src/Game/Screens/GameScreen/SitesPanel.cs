using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All cities, outposts and villages beside the whole planet, which turns to the one that is chosen.</summary>
public sealed class SitesPanel : PlanetPanel
{
    private const int Cities = 0, Outposts = 1;
    private const float ButtonMargin = 20, ButtonBottom = 54, ButtonHeight = 34;

    private SitesListTableViewController sites = null!;
    private TRButton? examineButton;

    public void ExamineCity(LMSite site)
    {
        if (site is LMVillage village) Stage.Open(() => new VillageViewController(village));
        else Stage.Open(() => new ExamineCityViewController(site));
    }

    public override void Refresh()
    {
        if (sites.SelectedSite is { } chosen && !chosen.IsStanding(Game)) Forget();
    }

    protected override void Build()
    {
        var (width, height) = (Node.Width(), Node.Height());
        sites = Node.AddChild("SitesTable").Add(new SitesListTableViewController(Game));
        sites.Chosen += Choose;
        sites.WantsNew += AskToFound;
        sites.InitForTutorial(); // who asks to found something and cancels it still has the guide
        sites.SetupTableView(0, Top, width / 2, height - Top, Node);
        sites.TableView.Scroll.Vertical = Game.HasCompletedTutorial || sites.TableView.IsTooLong;
        OfferSteps();
    }

    private void OfferSteps()
    {
        Stage.ShowTutorialStep(TutorialStep.CitiesSection, "Cities",
        [
            "You can build and manage all the cities and outposts on this planet.",
            "Now let's build a new city.",
        ], LastRowOf(Cities));
        if (SiteOfLesson() is { } site)
        {
            TutorialHighlight.At(Stage, sites.RowOf(site));
            return;
        }

        if (Game.TutorialStep == TutorialStep.GoBackToOutposts) Game.TutorialStep = TutorialStep.TapToFoundAnOutpost;
        Stage.ShowTutorialStep(TutorialStep.TapToFoundAnOutpost, "Outposts",
            ["Outposts are your main source of income: scan for resources and mine them to fund your various activities."],
            OutpostOfLesson is { } outpost ? sites.RowOf(outpost) : LastRowOf(Outposts));
    }

    /// <summary>Where the player has dug already, if he has.</summary>
    private LMOutpost? OutpostOfLesson => Game.Outposts.MaxBy(outpost => outpost.Modules.Count);

    /// <summary>For players who left a site before its lesson was over, or founded it before that began.</summary>
    private LMSite? SiteOfLesson() =>
        Lessons.IsDueAgain(Game, TutorialStep.CityScreen) || Lessons.IsDueAgain(Game, TutorialStep.UpgradingFacilitiesWithLP) ? Game.Cities[0]
        : Game.TutorialStep == TutorialStep.BuildFirstMine || Lessons.IsDueAgain(Game, TutorialStep.BuildFirstMine) ? OutpostOfLesson
        : null;

    private Area LastRowOf(int section)
    {
        var sitesAbove = section == Cities ? Game.Cities.Count : Game.Outposts.Count;
        return sites.GetRectForRowAtIndexPath(sites.TableView, new TSIndexPath(section, sitesAbove + 1));
    }

    private void Choose(LMSite site)
    {
        Forget();
        Stage.First<LMMultipleMessagePopup>()?.DismissPopupAnimated(animated: true); // he stands where the button comes
        TutorialHighlight.Clear(Stage); // the site's lesson may be over by now
        App.Sky.RotateToCityAnimated(site, animated: true);
        sites.SelectedSite = site;

        var width = Node.Width();
        examineButton = UIKit.AddLMButton(width / 2 + ButtonMargin, Node.Height() - ButtonBottom, width / 2 - 2 * ButtonMargin, ButtonHeight, Node);
        examineButton.Label!.IsPlain = true;
        examineButton.Text = StringForKey("Examine %@", site.Name);
        examineButton.Clicked += () => ExamineCity(site);
        if (SiteOfLesson() == site) TutorialHighlight.At(Stage, examineButton.Node.Frame());
    }

    /// <summary>The player pays once he has found a place.</summary>
    private void AskToFound(bool isCity) => new Offer(
        StringForKey(isCity ? "Found a New City" : "Found a New Outpost"), isCity ? Game.FactionIcon() : "Icon_Outpost",
        () => Price.Credits(Game.PriceOfSite(isCity)),
        price => isCity && Game.Cities.Count == 0
            ? StringForKey("This city costs nothing. Would you like to begin construction now?")
            : StringForKey(isCity
                ? "Adding a new city will cost %@. Would you like to begin construction now?"
                : "Adding a new outpost will cost %@. Would you like to begin construction now?", price.ToString()),
        _ => Game.CanPayForSite(isCity) ? Purchase.Done : Purchase.TooExpensive)
    {
        IsLesson = Lessons.IsSite(Game, isCity),
        TooExpensive = (price, balance) => StringForKey(isCity
            ? "Constructing an entirely new city would cost %@, while you currently only have %@."
            : "Constructing an entirely new outpost would cost %@, while you currently only have %@.", price.ToString(), price.TextOf(balance)),
        Done = () => Stage.Open(() => new NewCityPlacementViewController(isCity)),
    }.Ask(Stage);

    private void Forget()
    {
        examineButton?.Node.DestroyNow();
        (examineButton, sites.SelectedSite) = (null, null);
    }
}
