using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What the player should do next: the first thing that the state of the colony calls for.</summary>
public sealed partial class MissionAdvice(LMGame game)
{
    private const string AboutCulturePoints =
        "Victory is achieved by spending Culture Points. Tap on the progress bar at the top of the Culture section when you have a "
        + "Culture Point available to spend.";

    private bool NeedsBiomass => game.FactionID != LMFaction.Sons && !game.Orbit.HasBuiltSkyFarm && !game.IsUsingBiospheres;

    /// <summary>None when there is nothing to advise.</summary>
    public LMMission? Next() => !game.HasCompletedTutorial
        ? TutorialMission()
        : FirstCity() ?? NewPeople() ?? Revenue() ?? HiddenWater() ?? ValueWithin(Comfort.Plants) ?? Housing()
        ?? ValueWithin(Comfort.People) ?? FoodForPeople() ?? Paradise() ?? Stability() ?? NextIndependence() ?? NextWorld() ?? FactionGoal();

    private LMMission TutorialMission()
    {
        var credits = OVRemoteResources.Instance.NewGame.StartingCredits * 1000.0;
        if (FirstCity() is { } city) return Paying(city, credits * 0.25f, culturePoints: 1);
        if (!game.CompletedMissions.Exists(mission => mission.MissionType == LMMissionType.ConstructOutpost))
            return Paying(Mission(LMMissionType.ConstructOutpost, 0, 1, "", "Establish an Outpost"), credits * 0.25f);
        if (game.Independence < 0.02f) return Paying(TowardsIndependence(game.Independence + 0.05f), 0);

        return Paying(
            Mission(LMMissionType.ReachTutorialStep, 1, (int)TutorialStep.GovernorWelcome,
                "You're just getting started, and you haven't completed the tutorial yet. Do that, and you'll be ready to take control of "
                + "your world!", "Complete the Tutorial"),
            credits * 0.5f);
    }

    private LMMission? FirstCity() => game.Cities.Count > 0 ? null : Mission(LMMissionType.ConstructCity, 0, 1,
        game.Increments == 0 || game.HasDryGround() // a new world has land, and its map may still be in the making
            ? "Before you can do much on the surface of this world, you need to establish your first city as a base of operations.\n\n"
                + "Tap on the Population button, and add your first city."
            : HelpForDrownedWorlds(), "Establish a City");

    /// <summary>As in the answers to players' questions. A last small island may have been overlooked.</summary>
    private string HelpForDrownedWorlds()
    {
        var canFreezeTheSea = (LMOrbit.WhyNot(game) ?? LMOrbit.WhyNot(game, LMSatelliteType.Soletta)) is null;
        return string.Join("\n\n",
        [
            StringForKey("As long as dry ground is left, found a new one. It costs nothing."),
            StringForKey("If there is none, you can still save the world from orbit, except in Expert mode. A satellite or people on a moon keep "
                + "the way there open: build a Soletta and set its goal to %@. The sea freezes, and the land is yours again. Take water away before "
                + "you warm it up.", FAQFigures.Of("frozenSea", game)),
            .. canFreezeTheSea ? Array.Empty<string>() : [StringForKey("If you have neither, this world is lost. Begin a new game.")],
        ]);
    }

    /// <summary>People on the moons don't keep a ghost town running.</summary>
    private LMMission? NewPeople() => game.Cities.Exists(city => city.Population >= 1) ? null : Mission(LMMissionType.ChangePopulation, 0, 1,
        "You have a city, but it's been abandoned. Building a brand new Hab facility (Unit, Complex, or Dome) will bring 100 new settlers "
        + "to your city and get it back online.", LMMission.NewHab);

    private LMMission? Revenue() => game.MoneyGrowthStatus() >= 0 ? null : Paying(
        Mission(LMMissionType.IncreaseRevenue, game.MoneyGrowthStatus(), 1,
            "Our operations are spending more credits than they're bringing in. We need to establish more mines, or else build facilities "
            + "that generate credits. We can also adjust our Culture to promote revenue growth, and/or disable some of our more expensive "
            + "facilities.\n\nVisit the Stats page and scroll to the Money section for a more detailed breakdown of your economy."),
        0);

    /// <summary>Ice or vapor that would flood the world as soon as it turns mild.</summary>
    private LMMission? HiddenWater()
    {
        var hidden = game.BaseSeaLevel - game.SeaLevel();
        if (game.FactionID == LMFaction.Sons || game.BaseSeaLevel <= 0.8f * game.ElevationRange || hidden <= 0.5 * game.ElevationRange) return null;

        return Mission(game.Heat() > 300_000 ? LMMissionType.ReduceVapor : LMMissionType.ReduceIce, hidden, 0.5 * game.ElevationRange,
            "Even on worlds too hot or cold for liquid water, the water doesn't disappear: it continues to exist as vapor or ice, which can "
            + "liquify when your temperature changes.\n\nYou currently have enough vapor or ice to flood most of your world. Decrease your "
            + "total water content until it's back to safer levels before altering your temperature and risking a flood.\n\nYou can find "
            + "your current levels listed as 'Frozen in Ice' or 'Vapor in Atmosphere' on the Water Stats page.");
    }

    private LMMission? Housing() => game.Population() < 0.9f * game.Habitations() || game.CanSupportFlora() ? null
        : Mission(LMMissionType.ChangeHabitations, game.Habitations(), game.Habitations() * 1.25,
            "Our cities are full to bursting with people, we need more space before we can continue growing our population.\n\n"
            + "Start by researching and building a few of these facilities:\n- Hab Unit\n- Hab Complex\n- Hab Dome");

    private LMMission? FoodForPeople() => game.BiomassRatio() >= 0.3f || !NeedsBiomass ? null
        : Mission(LMMissionType.ChangeBiomass, game.Biomass, LMToleranceFaunaBiomassMinimum((int)game.PlanetSize),
            "Our planet is ready to support plant life, but we don't have enough biomass to support human and animal life yet.\n\n"
            + "Start by researching and building a few of these facilities:\n- Algae Colony\n- Kelp Forest\n- Coral Reef\n- Soil Farm\n"
            + "- Grass Farm\n- Forest Stand");

    private LMMission? Paradise()
    {
        if (game.FactionID is not (LMFaction.Gaians or LMFaction.Sons)) return null;
        if (ValueWithin(Comfort.Paradise) is { } value) return value;
        if (game.BiomassRatio() > 0.95f || !NeedsBiomass) return null;

        return Mission(LMMissionType.ChangeBiomass, game.Biomass, 0.95f * LMGameMaximumBiomass((int)game.PlanetSize),
            "Our planet is ready to support human life, but we don't have enough biomass to achieve Paradise status yet.\n\n"
            + "Start by researching and building a few of these facilities:\n- Algae Colony\n- Kelp Forest\n- Coral Reef\n- Soil Farm\n"
            + "- Grass Farm\n- Forest Stand");
    }

    private LMMission? NextIndependence() => game.Independence >= 1 ? null : TowardsIndependence(1);

    private LMMission? NextWorld() => !game.HasBeenVictorious ? null : Mission(LMMissionType.StartNewGame, 0, 1,
        "You've achieved victory on this world, so it's time to begin on the next!\n\nTo start a new game, open the planet view, tap the gear "
        + "there, and then Main Menu. From there you can pick a new world, choose your faction, and begin a game!\n\n"
        + "Pro-tip: be sure to pause your current game before you leave, or else it might spin out of control while you're working on the "
        + "next one!", "Start a New World");

    private LMMission? FactionGoal()
    {
        var wallet = Purse.Shared(game).Balance;
        return game.FactionID switch
        {
            LMFaction.UNSA when game.Population() < LMVictoryUNSAMinimumPopulation =>
                Mission(LMMissionType.ChangePopulation, game.Population(), LMVictoryUNSAMinimumPopulation, StringForKey(
                    "For the UNSA, victory is not complete until your population reaches %@ people.\n\nKeep increasing your population, until "
                    + "your world becomes a fully-fledged home from humanity!", LMFormatPopulation(LMVictoryUNSAMinimumPopulation))),
            LMFaction.Horizon when wallet < LMVictoryHorizonMinimumCredits =>
                Mission(LMMissionType.ChangeCredits, wallet, LMVictoryHorizonMinimumCredits, StringForKey(
                    "For the Horizon Corporation, victory is not complete until you reach a credit balance of %@.\n\nKeep improving your "
                    + "economy, until your world becomes a gold mine unparalleled in the galaxy!",
                    LMFormatCurrency(LMVictoryHorizonMinimumCredits))),
            LMFaction.FFI when game.ScienceLevel() < 1 =>
                Mission(LMMissionType.ChangeResearchCount, game.ResearchLog.Count + game.ResourceLog.Count,
                    (int)LMFacilityType.Count - 1 + (int)LMMineResource.Count, StringForKey(
                    "For the Far-Future Institute, victory is not complete until you have researched all available technologies and "
                    + "resources.\n\nKeep expanding your knowledge, until your world becomes a haven for scientists from across the galaxy!"),
                    "Research All Technologies"),
            _ => null,
        };
    }

    private LMMission TowardsIndependence(double goal) =>
        Mission(LMMissionType.ChangeIndependence, game.Independence, goal, AboutCulturePoints,
            LMGame.VictoryRequirementForWorld(game.PlanetName, game.Independence));

    private LMMission Mission(LMMissionType type, double from, double to, string description, string title = "") =>
        new(game, title, type, from, to) { Description = description };

    private LMMission Paying(LMMission mission, double credits, int culturePoints = 0)
    {
        mission.SetRewards(game, 0, credits, culturePoints, 0);
        return mission;
    }
}
