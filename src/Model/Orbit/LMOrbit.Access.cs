using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Who may do what in the orbit.
public sealed partial class LMOrbit
{
    /// <summary>Here every player has to defend himself.</summary>
    private const string WorldOfTheAsteroid = "Cretacea";

    /// <summary>What tells the player why he can't go there; nothing while the orbit is open.</summary>
    public static Popup? WhyNot(LMGame game)
    {
        if (game is { IsLTE: true, LimitedTimeEvent.Rules.AreSatellitesAllowed: false })
            return Refusal(game, "Limited Time Event", "Accessing your planet's orbit is not available in this limited time event.");
        if (game.Difficulty == LMGameDifficulty.Beginner && game.PlanetName != WorldOfTheAsteroid)
            return Refusal(game, "Beginner Mode", "Accessing your planet's orbit is not available in Beginner mode.");
        if (!game.HasFoundRezozozid() && !game.Orbit.HasBuiltAnySatellites() && !HasSpaceport(game))
            return Refusal(game, "Spaceport Required",
                "Accessing your planet's orbit requires an active Spaceport.\n\nTo get one, visit the Population section of the Research "
                + "menu and unlock 'Spaceport', then build it in one of your cities.");

        return null;
    }

    /// <summary>What tells the player why a satellite isn't for him; nothing for one that he may build or use.</summary>
    public static Popup? WhyNot(LMGame game, LMSatelliteType type) =>
        game.Difficulty != LMGameDifficulty.Expert || type is LMSatelliteType.SpaceElevator or LMSatelliteType.PlanetaryDefenseNetwork
            ? null
            : Refusal(game, "Expert Mode", "Only the Space Elevator and Planetary Defense Network are accessible in Expert mode.");

    /// <summary>The satellites that the player is shown, also those that he can't build.</summary>
    public static IEnumerable<LMSatelliteType> ListedSatellites(LMGame game) => Types.Where(type => IsListed(game, type));

    private static bool IsListed(LMGame game, LMSatelliteType type) =>
        type != LMSatelliteType.PlanetaryDefenseNetwork
        || game.Difficulty == LMGameDifficulty.Expert || game.PlanetName == WorldOfTheAsteroid;

    private static bool HasSpaceport(LMGame game) => game.Cities.Exists(city =>
        city.Facilities.Exists(facility => facility is { Type: LMFacilityType.Population3Spaceport, IsDisabled: false }));

    /// <summary>Title and text in English.</summary>
    private static Popup Refusal(LMGame game, string title, string text) => new(StringForKey(title), StringForKey(text), game.FactionIcon());
}
