using Oravine.Core;
using static Oravine.Model.LMFacilityType;

namespace Oravine.Model.Tests;

public class LMResearchTests
{
    private readonly Colony colony = new();

    public LMResearchTests() => colony.Game.values = 0;

    private LMGame Game => colony.Game;
    private LMResearch Research => colony.Game.research;

    [Theory]
    [InlineData(LMGameDifficulty.Normal, 0, 5760)]
    [InlineData(LMGameDifficulty.Beginner, 0, 1440)]
    [InlineData(LMGameDifficulty.Normal, 1, 2880)]
    public void Research_takes_its_time(LMGameDifficulty difficulty, double values, double seconds)
    {
        (Game.difficulty, Game.values) = (difficulty, values);

        Assert.Equal(seconds, LMResearch.researchTimeForType(Game, HeatIncrease2Borehole));
    }

    [Fact]
    public void One_lab_takes_one_project()
    {
        Assert.Equal(Purchase.Done, Research.beginResearchOfType(Game, HeatIncrease2Borehole));
        Assert.Equal(Purchase.NotPossible, Research.beginResearchOfType(Game, OxygenIncrease1OxygenPlant));

        Research.AddSlot(Game, addToHistory: true);
        Assert.Equal(Purchase.NotPossible, Research.beginResearchOfType(Game, HeatIncrease2Borehole));
        Assert.Equal(Purchase.Done, Research.beginResearchOfType(Game, OxygenIncrease1OxygenPlant));
        Assert.Equal(97_000, colony.Wallet);

        colony.Clock.Advance(TimeSpan.FromDays(1.1));
        Research.CullSlots(Game);
        Assert.Equal((0, 2), (Research.AvailableLabs(), Research.projects.Count));
    }

    [Fact]
    public void A_long_absence_finishes_all_projects_at_once()
    {
        Research.AddSlot(Game, addToHistory: false);
        Research.beginResearchOfType(Game, HeatIncrease2Borehole);
        Research.beginResearchOfType(Game, OxygenIncrease1OxygenPlant);

        Research.IncrementWithCount(Game, 1439);
        Assert.False(LMResearch.hasResearchedType(Game, OxygenIncrease1OxygenPlant));

        Research.IncrementWithCount(Game, 10_000);
        Assert.True(LMResearch.hasResearchedType(Game, OxygenIncrease1OxygenPlant));
        Assert.True(LMResearch.hasResearchedType(Game, HeatIncrease2Borehole));
        Assert.Empty(Research.projects);
    }

    [Fact]
    public void Half_a_project_gives_half_the_price_back()
    {
        Research.beginResearchOfType(Game, HeatIncrease2Borehole);
        var project = Research.projects[0];
        Research.IncrementWithCount(Game, 1440);

        project.cancelResearch(Game);
        project.cancelResearch(Game);

        Assert.Equal(99_000, colony.Wallet);
        Assert.Empty(Research.projects);
    }

    [Fact]
    public void A_resource_is_researched_and_paid_for_once()
    {
        Assert.Equal(Purchase.Done, Research.researchResourceType(Game, LMMineResource.Silver));
        var left = colony.Wallet;

        Assert.Equal(Purchase.NotPossible, Research.researchResourceType(Game, LMMineResource.Silver));
        Assert.Equal((left, 1), (colony.Wallet, Game.resourceLog.Count(resource => resource == LMMineResource.Silver)));
    }

    [Fact]
    public void Finished_research_fulfils_its_mission()
    {
        var mission = new LMMission { title = "RESEARCOxygen", missionType = LMMissionType.ResearchrOxygen };
        Game.currentMissions.Add(mission);

        Research.finishResearchOfType(Game, OxygenIncrease1OxygenPlant);

        Assert.Equal((LMMissionType.ResearchrThermalDust, 1), (mission.missionType, mission.beginningThreshold));
    }
}
