using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// What the guide says here. Of all that is offered, only the game's current step is shown.
public sealed partial class ExamineCityViewController
{
    private void OfferTutorialSteps()
    {
        if (Site is LMCity { Facilities.Count: > 1 } city)
        {
            // Usually he says it as soon as the work is hurried, but another language builds the screen anew.
            if (!city.AnyFacilitiesUnderConstruction()) TellOfOutposts();
            Say(TutorialStep.UpgradingFacilitiesWithLP, "Lumora Points", RowFrame(0),
                "Well, construction is on. Normally it takes time to build, but we can use Lumora Points to speed up the process.");
        }

        if (Site is LMOutpost outpost)
        {
            Tutorial.OutpostOpens(Game, outpost);
            Say(TutorialStep.BuildFirstMine, "Mining", RowFrame(outpost.Modules.Count),
                "Welcome to your new outpost! Here you'll generate credits by mining for valuable resources.",
                "Tap 'Build New Mine' to begin the search for a resource-rich spot to start mining!");
            if (outpost.Modules.Count > 0)
                Say(TutorialStep.UpgradingMines, "Upgrading Mines", returnButton.Node.Frame(), "Click here to return to the main interface.");
            return;
        }

        Say(TutorialStep.CityScreen, "City Screen", RowFrame((Site as LMCity)?.Facilities.Count ?? 0),
            StringForKey("Welcome to %@! Here is the city details, where you can manage the city.", Site.Name),
            "Now please set up a Hab Unit for this city.");
    }

    private void TellOfOutposts() => Say(TutorialStep.GoBackToOutposts, "Outposts", returnButton.Node.Frame(),
    [
        "This is it. Although urban construction is our core, we will not be able to move without resources. We need to increase our income.",
        .. Game.Outposts.Count > 0
            ? Array.Empty<string>()
            : ["Let's go back to the list, build the first outpost and start mining operations."],
    ]);

    private Area RowFrame(int row) => facilitiesTable.GetRectForRowAtIndexPath(facilitiesTable.TableView, new TSIndexPath(0, row));

    private void Say(TutorialStep step, string title, Area pointAt, params string[] messages) =>
        Stage.ShowTutorialStep(step, title, messages, pointAt);
}
