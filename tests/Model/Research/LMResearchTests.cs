using static Oravine.Model.LMFacilityType;

namespace Oravine.Model.Tests;

public class LMResearchTests
{
    private readonly Colony colony = new();

    public LMResearchTests() => colony.Game.Values = 0;

    private LMGame Game => colony.Game;
    private LMResearch Research => colony.Game.Research;

    [Theory]
    [InlineData(LMGameDifficulty.Normal, 0, 5760)]
    [InlineData(LMGameDifficulty.Beginner, 0, 1440)]
    [InlineData(LMGameDifficulty.Normal, 1, 2880)]
    public void Research_takes_its_time(LMGameDifficulty difficulty, double values, double seconds)
    {
        (Game.Difficulty, Game.Values) = (difficulty, values);

        Assert.Equal(seconds, LMResearch.ResearchTimeForType(Game, HeatIncrease2Borehole));
    }

    [Fact]
    public void One_lab_takes_one_project()
    {
        Assert.Equal(Purchase.Done, Research.BeginResearchOfType(Game, HeatIncrease2Borehole));
        Assert.Equal(Purchase.NotPossible, Research.BeginResearchOfType(Game, OxygenIncrease1OxygenPlant));

        Research.AddSlot(Game, addToHistory: true);
        Assert.Equal(Purchase.NotPossible, Research.BeginResearchOfType(Game, HeatIncrease2Borehole));
        Assert.Equal(Purchase.Done, Research.BeginResearchOfType(Game, OxygenIncrease1OxygenPlant));
        Assert.Equal(97_000, colony.Wallet);

        colony.Clock.Advance(TimeSpan.FromDays(1.1));
        Research.CullSlots(Game);
        Assert.Equal((0, 2), (Research.AvailableLabs(), Research.Projects.Count));
    }

    [Fact]
    public void A_long_absence_finishes_all_projects_at_once()
    {
        Research.AddSlot(Game, addToHistory: false);
        Research.BeginResearchOfType(Game, HeatIncrease2Borehole);
        Research.BeginResearchOfType(Game, OxygenIncrease1OxygenPlant);

        Research.IncrementWithCount(Game, 1439);
        Assert.False(LMResearch.HasResearchedType(Game, OxygenIncrease1OxygenPlant));

        Research.IncrementWithCount(Game, 10_000);
        Assert.True(LMResearch.HasResearchedType(Game, OxygenIncrease1OxygenPlant));
        Assert.True(LMResearch.HasResearchedType(Game, HeatIncrease2Borehole));
        Assert.Empty(Research.Projects);
    }

    [Fact]
    public void Half_a_project_gives_half_the_price_back()
    {
        Research.BeginResearchOfType(Game, HeatIncrease2Borehole);
        var project = Research.Projects[0];
        Research.IncrementWithCount(Game, 1440);

        project.CancelResearch(Game);
        project.CancelResearch(Game);

        Assert.Equal(99_000, colony.Wallet);
        Assert.Empty(Research.Projects);
    }

    [Fact]
    public void A_resource_is_researched_and_paid_for_once()
    {
        Assert.Equal(Purchase.Done, Research.ResearchResourceType(Game, LMMineResource.Silver));
        var left = colony.Wallet;

        Assert.Equal(Purchase.NotPossible, Research.ResearchResourceType(Game, LMMineResource.Silver));
        Assert.Equal((left, 1), (colony.Wallet, Game.ResourceLog.Count(resource => resource == LMMineResource.Silver)));
    }

    [Fact]
    public void Finished_research_fulfils_its_mission()
    {
        var mission = new LMMission { Title = "RESEARCOxygen", MissionType = LMMissionType.ResearchrOxygen };
        Game.CurrentMissions.Add(mission);

        Research.FinishResearchOfType(Game, OxygenIncrease1OxygenPlant);

        Assert.Equal((LMMissionType.ResearchrThermalDust, 1), (mission.MissionType, mission.BeginningThreshold));
    }
}
