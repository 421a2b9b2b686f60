using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// What the guide says here. Of all that is offered, only the game's current step is shown.
public sealed partial class ExamineCityViewController
{
    private void OfferTutorialSteps()
    {
        if (site is LMCity { facilities.Count: > 1 })
        {
            Say(TutorialStep.UpgradingFacilitiesWithLP, "Lumora Points", RowFrame(0),
                "Well, construction is on. Normally it takes time to build, but we can use energy to speed up the process.");
        }

        if (site is LMOutpost outpost)
        {
            Say(TutorialStep.BuildFirstMine, "Mining", RowFrame(outpost.modules.Count),
                "Welcome to your new outpost! Here you'll generate credits by mining for valuable resources.",
                "Tap 'Build New Mine' to begin the search for a resource-rich spot to start mining!");
            if (outpost.modules.Count > 0)
                Say(TutorialStep.UpgradingMines, "Upgrading Mines", returnButton.Node.frame(), "Click here to return to the main interface");
        }

        Say(TutorialStep.CityScreen, "City Screen", RowFrame((site as LMCity)?.facilities.Count ?? 0),
            stringForKey("Welcome to %@! Here is the city details, where you can manage the city.", site.name),
            "Now please set up a living unit for this city.");
    }

    private void TellOfOutposts() => Say(TutorialStep.GoBackToOutposts, "Outposts", returnButton.Node.frame(),
        "this is it. Although urban construction is our core, we will not be able to move without resources. We need to increase our income.",
        "Let's go back to the list, build the first base and start mining operations.");

    private Rect RowFrame(int row) => facilitiesTable.GetRectForRowAtIndexPath(facilitiesTable.tableView, new TSIndexPath(0, row));

    private void Say(TutorialStep step, string title, Rect pointAt, params string[] messages) =>
        Stage.showTutorialStep(step, title, messages, pointAt);
}
