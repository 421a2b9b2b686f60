namespace Oravine.Model.Tests;

/// <summary>A game with species, as a player begins it.</summary>
internal sealed class LivingWorld
{
    public LivingWorld(string planet, LMGameDifficulty difficulty = LMGameDifficulty.Normal, Action<LMGame>? shape = null)
    {
        Game = World.Game(planet);
        shape?.Invoke(Game);
        Game.SetupPlanetSpecifics();
        Game.SetFaction(LMFaction.UNSA);
        (Game.Difficulty, Game.Money) = (difficulty, 0);
        LMBiosphere.Begin(Game);
    }

    public TestWorld World { get; } = new();
    public LMGame Game { get; }
    public LMBiosphere Biosphere => Game.Biosphere;

    public IEnumerable<string> Names => Biosphere.AllOrganisms().Select(species => species.Name);

    /// <summary>A made-up world, mild unless told otherwise.</summary>
    public static LivingWorld MadeUp(
        LMPlanetSize size = LMPlanetSize.Normal, LMGameDifficulty difficulty = LMGameDifficulty.Normal, double water = 1_200_000) =>
        new("Ulorn", difficulty, game =>
        {
            (game.PlanetSize, game.ElevationRange, game.IdealSeaLevel) = (size, 2_000_000, 1_000_000);
            (game.BaseHeat, game.AirPressure, game.OxygenContent, game.BaseSeaLevel) = (282_400, 100_000, 210_000, water);
        });

    /// <summary>Adds a city with room for species of both terrains.</summary>
    public LivingWorld WithSlots()
    {
        var city = new LMCity(Game, "North", 0.3, 0.5) { Population = 1000, Elevation = 0.9 };
        Game.Cities.Add(city);
        city.AddFacilityOfLevel(Game, LMFacilityType.BiomassDecrease3CoralReef, level: 5);
        city.AddFacilityOfLevel(Game, LMFacilityType.BiomassIncrease3ForestStand, level: 5);
        return this;
    }

    public LZIdoveism Add(string name, LZIdoveismTerrainType terrain, LZIdoveismTier tier, LZIdoveismGeneType phylum, double health = 100)
    {
        const LZIdoveismGeneType none = LZIdoveismGeneType.Empty;
        var species = new LZIdoveism(Game, name, terrain, tier, phylum, none, none, none);
        Biosphere.AddOrganism(species);
        species.CurrentHealth = health;
        return species;
    }

    public void Play(int days)
    {
        for (; days > 0; days--) Leave(days: 1);
    }

    /// <summary>Comes back after so many days of the game, two seconds each.</summary>
    public void Leave(int days)
    {
        World.Wait(2.0 * days);
        Game.IncrementResourcesFromLast();
    }

    /// <summary>Everything that must never be infinite or less than nothing.</summary>
    public void CheckFigures()
    {
        double[] figures =
        [
            Game.Heat(), Game.AirPressure, Game.OxygenContent, Game.BaseSeaLevel, Game.SeaLevel(), Game.Money, Game.Population(),
            Game.BiomassRatio(), .. Biosphere.AllOrganisms().Select(species => species.CurrentHealth),
        ];
        Assert.All(figures, figure => Assert.InRange(figure, 0, 1e300));
        Assert.All(
            [Biosphere.HeatGrowthFromBiosphere, Biosphere.OxygenGrowthFromBiosphere, Biosphere.MoneyGrowthFromBiosphere],
            growth => Assert.True(double.IsFinite(growth)));
    }
}
