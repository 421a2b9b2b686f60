using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>From the first free cards to a governor who gives his best, as a player goes.</summary>
public sealed class GovernorsTests : PlayedStory
{
    /// <summary>Chance that puts Olivia Stein among the first three.</summary>
    private const long CardsWithOlivia = 37;

    [Theory]
    [MemberData(nameof(Languages))]
    public void The_first_governor_is_found_unlocked_and_sent_to_a_city(string language) => Play(language);

    private protected override void Play(PlayedGame game)
    {
        Prepare(game.World);
        game.Stage.Open<GameViewController>();
        game.Wait(1.5);

        game.Tap("GOVERNORS");
        game.Listen();
        game.Photograph("Governors");
        Touch(game, "Get Governors");
        game.Photograph("Get Governors");
        game.World.Surroundings.Chance.State = CardsWithOlivia;
        Touch(game, "FREE");
        game.Photograph("Cards received");
        Touch(game, "Ok");
        Touch(game, "Ok");
        Hear(game);

        Touch(game, "Ready to Unlock!");
        game.Photograph("Locked");
        Touch(game, "Unlock");
        Hear(game);
        game.Photograph("Governor");
        Touch(game, "Assign");
        game.Photograph("Cities");
        Touch(game, "Dawnreach");
        Touch(game, "Power Boost");
        game.Photograph("Boost");
        var governor = game.World.Surroundings.Account.GovernorRoster.Roster.Single(known => known.Level > 0);
        Assert.Equal((GovernorPower.Boosting, "Dawnreach"), (governor.PowerState(game.World), governor.AssignedCity(game.World)?.Name));

        game.ReadNews();
        Collect(game.World);
        game.Wait(1);
        game.Photograph("Collection");
        game.Hand.Wheel(new(360, 200), -6);
        game.Wait(1);
        game.Photograph("Collection below");
        GovernorPopup.Open(game.Stage, game.World, LMGovernor.GovernorForType(game.World, LMGovernorType.Epic4), []);
        game.Wait(1);
        game.Photograph("Longest story");
        game.Stage.First<GovernorPopup>()!.DismissPopupAnimated(animated: false);
        VisitCity(game);
        VisitStore(game);
    }

    private static void VisitCity(PlayedGame game)
    {
        game.Stage.Open(() => new ExamineCityViewController(game.World.Cities[0]));
        game.Wait(1);
        Touch(game, "DAWNREACH");
        Touch(game, "Governor");
        game.Photograph("City");
        Touch(game, "Unassign");
        game.Photograph("City without governor");
        Touch(game, "Assign");
        game.Photograph("Choice");
        game.Stage.Open<GameViewController>();
        game.Wait(1);
    }

    private static void VisitStore(PlayedGame game)
    {
        game.Stage.ShowStore(StorePage.Credits);
        game.Wait(1.5);
        game.Photograph("Credits");
        Touch(game, "Governors");
        game.Photograph("Packs");
        game.Hand.Tap("i");
        game.Wait(0.5);
        game.Photograph("Chances");
    }

    /// <summary>A player who has come far.</summary>
    private static void Collect(LMGame world)
    {
        var roster = world.Surroundings.Account.GovernorRoster.Roster;
        for (var i = 0; i < roster.Count; i += i < 30 ? 2 : 3) (roster[i].Shards, roster[i].Level) = (7 + 9 * (i % 7), 1 + i % 4);
        (roster[2].Level, roster[38].Shards, roster[38].Level, roster[39].Shards, roster[39].Level) = (0, 400, 10, 20, 3);
        roster[39].AssignToCity(world, world.Cities[1]);
        roster[39].ActivatePower(world, shouldShowPopup: false);
    }

    /// <summary>Taps what stands in a popup, too.</summary>
    private static void Touch(PlayedGame game, string text)
    {
        game.Wait(0.6);
        game.Hand.Tap(StringForKey(text));
        game.Wait(1);
    }

    /// <summary>Lets the guide speak to the end, whatever popups stand behind him.</summary>
    private static void Hear(PlayedGame game)
    {
        while (game.Hand.Shows(StringForKey("(Tap to Continue)"))) Touch(game, "(Tap to Continue)");
    }

    private static void Prepare(LMGame world)
    {
        world.TutorialStep = TutorialStep.GovernorWelcome;
        foreach (var (name, x) in new[] { ("Dawnreach", 0.19), ("Low Harbour", 0.6) })
        {
            var city = new LMCity { SiteID = name, Name = name, X = x, Y = 0.42, Elevation = 0.6, Population = 48_210 };
            world.Cities.Add(city);
            city.AddFacilityOfLevel(world, LMFacilityType.Habitations3HabDome, 5);
            city.AddFacilityOfLevel(world, LMFacilityType.OxygenIncrease3KelpFarm, 2);
        }
    }
}
