using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class ResearchPanelTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public ResearchPanelTests()
    {
        game.CloseNews();
        game.Game.Difficulty = LMGameDifficulty.Normal;
        (game.Wallet, game.Points) = (3_000, 100);
        game.OpenPanel("Research");
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_technology_is_bought_hurried_and_known()
    {
        Assert.False(game.Shows("+ HIRE EXTRA LAB"));
        game.Tap("COOLING PLANT");
        game.Answer("Research");
        game.Hand.Wait(1);
        Assert.Equal(2_000, game.Wallet);
        Assert.True(game.Shows("47m 5"));
        Assert.True(game.Shows("+ HIRE EXTRA LAB"));

        game.Hand.Tap(game.Stage.Find("Icon_Hurry")!);
        game.Answer("Confirm");
        Assert.Contains(LMFacilityType.HeatDecrease1CoolingPlant, game.Game.ResearchLog);
        Assert.Equal(97, game.Points);
        game.Answer("Ok");
        game.Hand.Wait(1);
        Assert.False(game.Shows("+ HIRE EXTRA LAB"));

        game.Tap("AEROSTAT PLATFORM"); // was locked before
        Assert.True(game.Shows("Research Aerostat Platform"));
    }

    [Fact]
    public void With_all_labs_engaged_one_is_hired_together_with_the_research()
    {
        game.Game.Research.BeginResearchOfType(game.Game, LMFacilityType.HeatDecrease1CoolingPlant);

        game.Tap("BOREHOLE");
        game.Answer("Hire Extra Lab");
        game.Hand.Wait(1);

        Assert.Equal((2, 25), (game.Game.Research.Projects.Count, game.Points));
        game.Hand.Tap(game.Stage.Find("X")!);
        game.Answer("Confirm");
        Assert.Single(game.Game.Research.Projects);
        Assert.InRange(game.Wallet, 990, 1_000);
        game.Answer("Ok");
        game.Hand.Wait(1);
        Assert.True(game.Shows("Lab available for 23h"));

        game.Skip(TimeSpan.FromDays(1));
        game.Hand.Wait(1);
        Assert.False(game.Shows("Lab available for"));
    }

    /// <summary>As when a breakdown costs the labs half of what they have done.</summary>
    [Fact]
    public void A_countdown_keeps_to_what_the_labs_still_need()
    {
        game.Game.Research.BeginResearchOfType(game.Game, LMFacilityType.HeatDecrease1CoolingPlant);
        var project = game.Game.Research.Projects.Single();
        project.IncrementsRemaining = 3;
        game.Hand.Wait(1);
        Assert.True(game.Shows("5s") || game.Shows("4s"));

        project.IncrementsRemaining = 300;
        game.Hand.Wait(1);
        Assert.True(game.Shows("9m 5"));
    }

    /// <summary>He may read all of it, but can't accept.</summary>
    [Fact]
    public void What_cannot_be_had_says_why()
    {
        game.Wallet = 999;
        game.Tap("SOLAR SHADE");
        game.Answer("Requires Aerostat Platform");
        game.Tap("Cancel");
        Assert.False(game.Shows("Requires Aerostat Platform"));

        game.Hand.Wait(1);
        game.Tap("COOLING PLANT");
        game.Answer("Not Enough Credits");
        Assert.Empty(game.Game.Research.Projects);
        Assert.Equal("StorePageViewController", game.Screen);
    }

    [Fact]
    public void A_paused_game_researches_nothing()
    {
        game.Game.Paused = true;

        game.Tap("COOLING PLANT");

        Assert.True(game.Shows("Game Paused"));
        Assert.False(game.Shows("Research Cooling Plant"));
    }
}
