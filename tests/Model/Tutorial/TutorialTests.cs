/*
 * Checks which tutorial step the game holds once a screen has opened, for a player who left that
 * screen before doing what the guide asked. Each case puts a fresh game into a step, calls
 * Tutorial.ResearchOpens or Tutorial.CultureOpens once and compares the step found afterwards.
 * Steps outside the lesson concerned, such as Infinity or GoodLuck, have to stay as they are.
 */
using static Oravine.Model.TutorialStep;

namespace Oravine.Model.Tests;

public class TutorialTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData(TapResearch, false, false, TapResearch)]
    [InlineData(ResearchBegun, false, false, ResearchSection)] // left without a project
    [InlineData(ResearchBegun, true, false, ResearchBegun)]
    [InlineData(ResearchBegun, false, true, ResearchBegun)] // done while the program was closed
    [InlineData(ResearchSection, false, true, ResearchBegun)]
    [InlineData(Infinity, false, false, Infinity)]
    public void Who_leaves_the_labs_without_research_is_led_again(TutorialStep step, bool isRunning, bool isKnown, TutorialStep next)
    {
        var game = world.Game();
        game.TutorialStep = step;
        // A running project and a finished one count alike: either keeps ResearchBegun, and a
        // finished one even moves ResearchSection on to ResearchBegun.
        if (isRunning) game.Research.BeginResearch(LMFacilityType.HeatDecrease1CoolingPlant, 100);
        if (isKnown) game.ResearchLog.Add(LMFacilityType.HeatDecrease1CoolingPlant);

        Tutorial.ResearchOpens(game);
        Assert.Equal(next, game.TutorialStep);
    }

    [Theory]
    [InlineData(CultureSection, 0, CultureSection)]
    [InlineData(ExitCultureSection, 0, CultureSection)] // left without spending the point
    [InlineData(ExitCultureSection, 0.05, ExitCultureSection)] // another language has built the screen anew
    [InlineData(GoodLuck, 0.05, GoodLuck)]
    public void Who_leaves_culture_without_spending_the_point_is_led_again(TutorialStep step, double independence, TutorialStep next)
    {
        var game = world.Game();
        (game.TutorialStep, game.Independence) = (step, independence);

        Tutorial.CultureOpens(game);
        Assert.Equal(next, game.TutorialStep);
        if (next == CultureSection) Assert.Equal(Purchase.Done, new VictoryTrack(game).Spend()); // nobody is left without a point here
    }
}
