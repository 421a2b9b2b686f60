using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMGame
{
    /// <summary>Writes the game, once it has started, and what the fleet's file holds of it.</summary>
    public void saveGame()
    {
        saveID = Surroundings.Chance.TRRand(99_999);
        if (!hasStarted) return;

        lastSavedDate = Surroundings.Clock.UtcNow;
        Surroundings.SaveGame(new LMSavedGame
        {
            game = this,
            savedDate = lastSavedDate,
            gameID = gameID,
            planetName = planetName,
            localizedPlanetName = localizedPlanetName(),
            atmosphereLevel = airPressureRatio(),
            atmosphereColor = oxygenRatio(),
            biosphereLevel = biomassRatio(),
            bioSpraed = biomassSpread(),
            civilizationLevel = populationRatio(),
            cloudLevel = cloudLevel(),
            heatLevel = iceLevel(),
            lavaLevel = lavaRatio(),
            oceanLevel = oceanTotalRatio(),
            scienceLevel = scienceLevel(),
            planetDesc = Summary(),
            factionID = factionID,
            independence = independence,
            isPaused = isPaused,
            isLimitedTimeEventGame = isLTE,
            retrogradeRotation = retrogradeRotation,
        });
        Surroundings.Fleet.SaveByJson();
        updateScore();
    }

    /// <summary>The score of the inner worlds: free people.</summary>
    public void updateScore()
    {
        if (WorldBundles.IsPlanetInBundle(planetName, LMWorldBundle.Terrestrial))
            Surroundings.Achievements.ReportScore(planetName, (long)(population() * independence));
    }

    private string Summary()
    {
        ReadOnlySpan<string> figures =
        [
            NumberText.Of(heat()), NumberText.Of(airPressure), NumberText.Of(oxygenContent), NumberText.Of(seaLevel()),
            NumberText.Of(isUsingBiospheres ? biosphere.allOrganisms().Count : biomass),
            NumberText.Of(population()), LMConstants.LMFormatCurrency(money),
            stringForKey(difficulty.ToString()), VictoryTerm(planetName, independence), NumberText.Of(independence * 100),
            stringForKey(hasBeenVictorious ? "Achieved" : "Not Yet Achieved"),
        ];
        var text = isUsingBiospheres
            ? stringForKey("Temp: %@ mK\nPressure: %@ Pa\nOxygen: %@ ppm\nWater: %@ cm\nBiosphere: %@ species\nPopulation: %@\n\n"
                + "Credits: %@\nDifficulty: %@\n%@: %.0f%%\nVictory: %@", figures)
            : stringForKey("Temp: %@ mK\nPressure: %@ Pa\nOxygen: %@ ppm\nWater: %@ cm\nBiomass: %@ Mt\nPopulation: %@\n\n"
                + "Credits: %@\nDifficulty: %@\n%@: %.0f%%\nVictory: %@", figures);
        return isPaused ? $"{text}\n{stringForKey("(Game Paused)")}" : text;
    }
}
