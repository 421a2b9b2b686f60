using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>A living world on which three villages stand beside a young city. The planet suits their people well.</summary>
internal static class ThreeVillages
{
    public static void Settle(LMGame game)
    {
        game.TutorialStep = TutorialStep.Infinity;
        (game.Difficulty, game.Surroundings.Fleet.FleetData.TotalResources) = (LMGameDifficulty.Normal, 200_000);
        game.Surroundings.Account.LumoraPoints = 200;
        (game.AirPressure, game.OxygenContent, game.BaseSeaLevel) = (84_000, 190_000, 600_000);
        game.BaseHeat = 287_000 - game.NaturalHeatFromPressure();
        game.Biomass = LMConstants.LMGameMaximumBiomass((int)game.PlanetSize);
        (game.BaseHeatNative, game.AirPressureNative) = (game.Heat(), game.AirPressure);
        (game.OxygenContentNative, game.BaseSeaLevelNative) = (game.OxygenContent, game.SeaLevel(forceRefresh: true));
        game.CurrentMissions.Clear();
        game.Cities.Clear();
        game.Cities.Add(new LMCity
        {
            SiteID = "city", Name = "Dawnreach", X = 0.19, Y = 0.42, Elevation = 0.9, Population = 48_210, Habitations = 60_000,
        });

        game.Natives.PopulateNatives(game);
        Add("Tall Reeds", 0.3, 0.5);
        Add("Salt Steps", 0.27, 0.36);
        Add("Wind Hollow", 0.15, 0.3);

        void Add(string name, double x, double y) => game.Natives.Villages.Add(new LMVillage(game, name, x, y)
        {
            TechLevel = NativeTechnologyLevel.BronzeAge, AggressionLevel = NativeAggressionLevel.Defensive, Elevation = 0.45,
            ReligionType = NativeReligionType.Animism, Population = 12_480, OriginalPopulation = 12_480,
        });
    }
}
