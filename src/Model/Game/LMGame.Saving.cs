using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMGame
{
    /// <summary>Writes the game, once it has started, and what the fleet's file holds of it.</summary>
    public void SaveGame()
    {
        SaveID = Surroundings.Chance.TRRand(99_999);
        if (!HasStarted || isTimePassing) return;

        LastSavedDate = Surroundings.Clock.UtcNow;
        Surroundings.SaveGame(new LMSavedGame
        {
            Game = this,
            SavedDate = LastSavedDate,
            GameID = GameID,
            PlanetName = PlanetName,
            LocalizedPlanetName = LocalizedPlanetName(),
            AtmosphereLevel = AirPressureRatio(),
            AtmosphereColor = OxygenRatio(),
            BiosphereLevel = Math.Min(BiomassRatio(), 1),
            BioSpraed = BiomassSpread(),
            CivilizationLevel = PopulationRatio(),
            CloudLevel = CloudLevel(),
            HeatLevel = IceLevel(),
            LavaLevel = LavaRatio(),
            OceanLevel = OceanTotalRatio(),
            ScienceLevel = ScienceLevel(),
            PlanetDesc = Summary(),
            FactionID = FactionID,
            Independence = Independence,
            IsPaused = IsPaused,
            IsLimitedTimeEventGame = IsLTE,
            RetrogradeRotation = RetrogradeRotation,
            Money = Money,
            MoneyFetched = MoneyFetched,
        });
        Surroundings.Fleet.FleetData.MoneyFetched.TryAdd(GameID, MoneyFetched);
        Surroundings.Fleet.SaveByJson();
        UpdateScore();
    }

    /// <summary>The score of the inner worlds: free people.</summary>
    public void UpdateScore()
    {
        if (WorldBundles.IsPlanetInBundle(PlanetName, LMWorldBundle.Terrestrial))
            Surroundings.Achievements.ReportScore(PlanetName, (long)(Population() * Independence));
    }

    private string Summary()
    {
        ReadOnlySpan<string> figures =
        [
            NumberText.Of(Heat()), NumberText.Of(AirPressure), NumberText.Of(OxygenContent), NumberText.Of(SeaLevel()),
            NumberText.Of(IsUsingBiospheres ? Biosphere.AllOrganisms().Count : Biomass),
            NumberText.Of(Population()), LMConstants.LMFormatCurrency(Money),
            StringForKey(Difficulty.ToString()), VictoryTerm(PlanetName, Independence), NumberText.Of(Independence * 100),
            StringForKey(HasBeenVictorious ? "Achieved" : "Not Yet Achieved"),
        ];
        var text = IsUsingBiospheres
            ? StringForKey("Temp: %@ mK\nPressure: %@ Pa\nOxygen: %@ ppm\nWater: %@ cm\nBiosphere: %@ species\nPopulation: %@\n\n"
                + "Credits: %@\nDifficulty: %@\n%@: %.0f%%\nVictory: %@", figures)
            : StringForKey("Temp: %@ mK\nPressure: %@ Pa\nOxygen: %@ ppm\nWater: %@ cm\nBiomass: %@ Mt\nPopulation: %@\n\n"
                + "Credits: %@\nDifficulty: %@\n%@: %.0f%%\nVictory: %@", figures);
        return IsPaused ? $"{text}\n{StringForKey("(Game Paused)")}" : text;
    }
}
