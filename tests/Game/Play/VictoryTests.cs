using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>A late game, one point short of victory.</summary>
public sealed class VictoryTests : PlayedStory
{
    private const string Victory = nameof(VictoryViewController), Planet = nameof(GameViewController);

    [Theory]
    [MemberData(nameof(Languages))]
    public void A_victory_that_was_missed_comes_again_and_is_paid_once(string language) => Play(language);

    protected override (int Width, int Height) SizeIn(string language) => language == "English" ? (1280, 720) : (2560, 1440);

    private protected override void Play(PlayedGame game)
    {
        Prepare(game);
        game.Stage.First<GameViewController>()!.OpenPanel("Culture");
        game.Wait(1);
        game.Photograph("Culture");
        game.Tap("VICTORY");
        game.Answer("+5% Independence");
        Assert.True(game.Hand.WaitFor(() => game.Screen == Victory, 3));

        // The program is closed before the end.
        game.Wait(10);
        game.Photograph("Flight");
        game.World.UnclaimedWelcomeBackMoney = 500;
        game.Leave(TimeSpan.FromHours(1));
        Assert.True(game.Hand.WaitFor(() => game.Screen == Victory, 5));
        Assert.False(game.World.HasBeenVictorious);

        // What the absence has brought waits, too.
        var points = Points(game);
        game.Wait(12);
        Assert.Null(game.Stage.First<TRPopupView>());
        Assert.Equal(points, Points(game));
        game.Wait(5);
        game.Photograph("Victory");
        Assert.Equal([], GalleryFaults.In(game.Stage));
        Assert.Equal(points + 20, Points(game));
        game.Tap("Continue on %@");
        Assert.True(game.Hand.Shows(StringForKey("Welcome Back")), string.Join(" | ", game.Hand.Texts()));

        game.Leave(TimeSpan.FromMinutes(1));
        game.Wait(5);
        Assert.Equal((Planet, points + 20), (game.Screen, Points(game)));
        Assert.Single(game.World.Surroundings.Account.VictoryHistory.History);
    }

    private static int Points(PlayedGame game) => game.World.Surroundings.Account.LumoraPoints;

    /// <summary>In the hands of a company that only needs one more vote.</summary>
    private static void Prepare(PlayedGame game)
    {
        var world = game.World;
        (world.FactionID, world.Independence) = (LMFaction.Horizon, 0.95);
        game.App.Services.Fleet.FleetData.TotalResources = 1_200_000;
        game.Terraform();
        (world.CultureSpent, world.CultureBonus) = (100, 1);
    }
}
