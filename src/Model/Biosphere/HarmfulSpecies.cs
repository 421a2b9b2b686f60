using static Oravine.Core.LMLocalization;
using static Oravine.Model.LZIdoveismTerrainType;

namespace Oravine.Model;

/// <summary>How the player hears that a species endangers his people, while he can still get rid of it.</summary>
internal static class HarmfulSpecies
{
    public static void WarnOfHungryAnimals(this LMGame game)
    {
        var isEatenBare = game.IsEatenBare();
        if (isEatenBare && !game.Biosphere.WarnedAboutHunger) game.TellOfHungryAnimals();
        game.Biosphere.WarnedAboutHunger = isEatenBare;
    }

    /// <summary>Once for each city, and only of what goes on after an absence's last step.</summary>
    public static void WarnOfDeadlySpecies(this LMGame game)
    {
        foreach (var city in game.Cities)
        {
            if (city.WarnedAboutSpecies || !city.IsErisable() || game.DangerIn(city) is not { } danger) continue;

            city.WarnedAboutSpecies = true;
            game.TellOfCity(city, "City Threatened", danger);
        }
    }

    /// <summary>Names the deadliest, as long as species take more people from the city than are born there or come. None otherwise.</summary>
    public static string? DangerIn(this LMGame game, LMCity city) =>
        city is not LMMoon && game.Biosphere.NewSettlers < 0
        && game.Biosphere.NewSettlers / game.Cities.Count + Causes.OfPopulation(game, city).Sum(cause => Math.Max(0, cause.Amount)) < 0
        && game.Biosphere.AllOrganisms().MinBy(species => species.EffectsOnPlanet(game).Population) is { } deadliest
            ? StringForKey("Species kill more people in %@ than are born there. The deadliest: %@.", city.Name, deadliest.Name) + HowToCull()
            : null;

    /// <summary>For experts plants suffer when more are eaten than grow: soon there are ever fewer, and nobody can live outside.</summary>
    private static bool IsEatenBare(this LMGame game)
    {
        if (game is not { IsUsingBiospheres: true, Difficulty: LMGameDifficulty.Expert, Orbit.HasBuiltSkyFarm: false }) return false;
        if (game.BiomassRatio() >= 1 || !game.CanSupportFauna()) return false; // on a planet full of life there is time

        return game.Biosphere.SupportRequiredForTerrain(Land).Plant > game.Biosphere.SupportOfferedForTerrain(Land).Plant;
    }

    private static void TellOfHungryAnimals(this LMGame game)
    {
        var hungriest = game.Biosphere.LandHerbivores.MaxBy(species => species.Genome.SupportRequired)!;
        game.AddNotificationPopup(
            StringForKey("Hungry Animals"),
            StringForKey("The animals on %@ eat more plants than grow there, and this species eats the most: %@. Unless that changes, nobody "
                + "will be able to live outside before long.", game.LocalizedPlanetName(), hungriest.Name) + HowToCull(),
            hungriest.Phylum.Rule().Icon, shouldShowFlare: false, shouldTintIcon: false, shouldShowPopup: true);
    }

    private static string HowToCull() => "\n\n" + StringForKey(
        "To make a species extinct, tap \"Biosphere\", then its name, and pull the slider under \"Conservation\" all the way to the left, "
        + "to -100%.");
}
