using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All technologies, and beside them the labs that are at work.</summary>
public sealed class ResearchPanel : PlanetPanel
{
    private static readonly Technology FirstLesson = new FacilityTechnology(LMFacilityType.HeatDecrease1CoolingPlant);

    private ResearchListTableViewController technologies = null!;

    public override GlobePlace Place => GlobePlace.BesideList;

    public override void OnNotification(string name)
    {
        if (name == LMConstants.LMNotificationResearchChanged && Game.TutorialStep == TutorialStep.ResearchBegun) OfferCulture();
    }

    protected override void Build()
    {
        var (width, height) = (Node.Width(), Node.Height());
        var questions = new ResearchQuestions(Stage, Game);
        Node.EachMoment(() => Game.Research.CullSlots(Game));

        technologies = Node.AddChild("ResearchTable").Add(new ResearchListTableViewController(Game, questions.AskFor));
        technologies.InitForTutorial(); // as in SitesPanel
        technologies.SetupTableView(0, Top, width / 2, height - Top, Node);
        technologies.TableView.Scroll.Vertical = Game.HasCompletedTutorial;

        Node.AddChild("ResearchProgressTable").Add(new ResearchProgressTableViewController(Game, questions)).Open(Top, Node);
        OfferLessons();
    }

    private void OfferLessons()
    {
        Tutorial.ResearchOpens(Game);
        Stage.ShowTutorialStep(TutorialStep.ResearchSection, "Research",
        [
            "Here you'll find a list of all the technologies available for research in your labs, divided into the six zones of interest for "
                + "your terraforming efforts.",
            StringForKey("For now, let's get started researching %@. Tap on the %@ row and click 'Research.'",
                FirstLesson.Name(Game), FirstLesson.Name(Game)),
        ], technologies.RowOf(FirstLesson));
        OfferCulture();
    }

    private void OfferCulture()
    {
        if (!Lessons.HasResearch(Game)) return;
        Stage.ShowTutorialStep(TutorialStep.ResearchBegun, "Research Begun",
            ["Commander, you just got 1 civilization point. Let's go to the civilization interface."], Screen.PlaceOf("rightButton"));
    }
}
