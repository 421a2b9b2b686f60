using System.Text;
using Oravine.Core;
using static Oravine.Core.LMConstants;

namespace Oravine.Model;

/// <summary>
/// What the support desk needs to know of an account and the open game. For its staff, so in English. Names that the player has given
/// don't stand in it.
/// </summary>
public sealed class DiagnosticsReport
{
    private const double BiomassOfAPlant = 30_000, LeastPlants = 0.3;

    private readonly StringBuilder text = new();
    private readonly Surroundings surroundings;
    private readonly LMGame? game;

    private DiagnosticsReport(Surroundings surroundings, LMGame? game) => (this.surroundings, this.game) = (surroundings, game);

    /// <param name="cloud">None where there is no cloud.</param>
    public static string Of(Surroundings surroundings, LMGame? game, CloudStanding? cloud = null)
    {
        var report = new DiagnosticsReport(surroundings, game);
        report.AddPlayer();
        report.AddGame();
        report.AddPlanet();
        report.AddColony();
        if (game is { IsUsingBiospheres: true }) report.AddBiosphere();
        report.WriteLine("CLOUD SAVE STATS");
        report.Write("Synced Devices", $"{surroundings.Account.DeviceIDs.Count}");
        if (cloud is not null)
        {
            report.Write("Connected to Firebase", $"{cloud.IsSignedIn}");
            report.Write("Last Upload Size", $"{cloud.LastUploadMegabytes:0.##} MB");
        }

        return report.text.ToString();
    }

    private void AddPlayer()
    {
        var account = surroundings.Account;
        WriteLine("PLAYER STATS");
        Write("First Installed", $"{account.FirstVersion}, {DateTime.FromFileTimeUtc(account.FirstInstalled):yyyy-MM-dd}");
        Write("Max Epoch Offset", Duration(surroundings.Settings.LoadLong(LMHighestEpochOffset)));
        Write("Saved Games", $"{account.CountGames()}");
        Write("Available Worlds", string.Join(", ", surroundings.Settings.LoadList(LMAvailablePlanetsUDKey) ?? []));
        Write("Governor Summary", game => account.GovernorRoster.DiagnosticsSummary(game));
    }

    private void AddGame()
    {
        WriteLine("GAME STATS");
        Write("LTE Game", game => $"{game.IsLTE}");
        Write("Planet Name", game => game.PlanetName);
        Write("Game ID", game => game.GameID);
        Write("First Version", game => game.CreatedVersion);
        Write("Current Faction", game => game.FactionName());
        Write("Difficulty", game => $"{game.Difficulty}");
        Write("Planet Size", game => $"{game.PlanetSize}");
        Write("Habitability", game => game.HabitabilityDesc());
        Write("Biospheres", game => $"{game.IsUsingBiospheres}");
        if (game is null) Write("Satellites", "");
        Write("Satellites", game => !game.Orbit.HasBuiltAnySatellites() ? "None" : Built(
            (game.Orbit.HasBuiltSpaceElevator, "Space Elevator"), (game.Orbit.HasBuiltSoletta, $"Soletta ({game.Orbit.SolettaGoal:N0})"),
            (game.Orbit.HasBuiltSkyFarm, "SkyFarm"), (game.Orbit.HasBuiltAcademy, "Academy"),
            (game.Orbit.HasBuiltSurveyor, "Surveyor"), (game.Orbit.HasBuiltShield, "Shield")));

        WriteLine("CURRENT STATUS");
        Write("Increments", game => $"{game.Increments:N0} (Play Time: {Duration(game.Increments * 2)})");
        Write("Fast-Forward Hours", game => $"{game.FastForwardHours:N0}");
        Write("Tutorial Step", game => $"{game.TutorialStep}");
        Write("Paused", game => $"{game.PausedBase}");
        Write("Victory Achieved", game => $"{game.HasBeenVictorious}");
    }

    private void AddPlanet()
    {
        WriteLine("PLANET STATS");
        Write("Heat", game => Growing(game.Heat(), game.HeatGrowthStatus()));
        Write("Air Pressure", game => Growing(game.AirPressure, game.PressureGrowthStatus()));
        Write("Oxygen Content", game => Growing(game.OxygenContent, game.OxygenGrowthStatus()));
        Write("Sea Level", game => Growing(game.SeaLevel(), game.WaterGrowthStatus()));
        Write("Total Water", game => $"{game.BaseSeaLevel:N0}");
        Write("Ideal Sea Level", game => $"{game.IdealSeaLevel:N0}");
        if (game is { IsUsingBiospheres: false }) Write("Biomass", game => Growing(game.Biomass, game.BiomassGrowthStatus()));

        WriteLine("CULTURE STATS");
        Write("Independence", game => $"{game.Independence * 100:N0}%");
        Write("Economy", game => $"{game.Economy:N1}");
        Write("Environmentalism", game => $"{game.Environmentalism:N1}");
        Write("Politics", game => $"{game.Politics:N1}");
        Write("Values", game => $"{game.Values:N1}");
        Write("Culture Points", game => $"{game.CulturePointsAvailable()}");
        Write("Culture Spent", game => $"{game.CultureSpent}");
        Write("Culture Bonus", game => $"{game.CultureBonus}");
    }

    private void AddColony()
    {
        WriteLine("ECONOMIC STATS");
        Write("Money", game => $"{LMFormatCurrency(game.Money)} ({LMFormatCurrencyWithPlus(game.MoneyGrowthStatus())}/min)");
        Write("Lumora Points", $"{surroundings.Account.LumoraPoints}");
        Write("Lumora Points Purchased", game => $"{game.LumoraPointsPurchased}");

        WriteLine("POPULATION STATS");
        Write("Total Habs", game => $"{game.Habitations():N0}");
        Write("Population", game => Growing(game.Population(), game.PopulationGrowthStatus()));
        Write("City Count", game => $"{game.Cities.Count}");
        Write("Outpost Count", game => $"{game.Outposts.Count}");
        Write("Research Log Count", game => $"{game.ResearchLog.Count}");
    }

    private void AddBiosphere()
    {
        WriteLine("BIOSPHERE STATS");
        Write("Terrestrial Plant Support", game => $"{game.Biosphere.SupportOfferedForTerrain(LZIdoveismTerrainType.Land).Plant}");
        Write("Min Plant Support", game => $"{MostPlants(game) * LeastPlants:N0}");
        Write("Max Plant Support", game => $"{MostPlants(game):N0}");
        Write("Total Species", game => $"{game.Biosphere.AllOrganisms().Count}");
        Write("Oxygen From Biosphere", game => $"{game.Biosphere.OxygenGrowthFromBiosphere}");
    }

    private static double MostPlants(LMGame game) => LMGameMaximumBiomass((int)game.PlanetSize) / BiomassOfAPlant;

    private static string Built(params (bool IsBuilt, string Name)[] satellites) =>
        string.Join(", ", satellites.Where(satellite => satellite.IsBuilt).Select(satellite => satellite.Name));

    private static string Growing(double value, double growth) => $"{value:N0} ({growth:+0.00;-0.00}/min)";

    private static string Duration(long seconds) =>
        TRConstants.StringWithDurationAndStyle(seconds, TRDurationStringStyle.Abbreviated, hideZeroes: true);

    private void WriteLine(string title) => text.Append('\n').Append(title).Append('\n');

    private void Write(string label, string value) => text.Append(label).Append(": ").Append(value).Append('\n');

    /// <summary>A game that asks for help may be damaged: what can't be read of it is left out.</summary>
    private void Write(string label, Func<LMGame, string> value)
    {
        if (game is not null) Log.Guard($"Diagnostics, {label}", () => Write(label, value(game)));
    }
}

/// <summary>Whether the player's worlds follow him.</summary>
public sealed record CloudStanding(bool IsSignedIn, float LastUploadMegabytes);
