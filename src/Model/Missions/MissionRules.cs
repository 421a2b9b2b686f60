using System.Collections.Immutable;
using static Oravine.Model.LMMissionType;

namespace Oravine.Model;

public static class MissionRules
{
    public static readonly ImmutableArray<MissionRule> All =
    [
        new(Unknown, "Icon_Outpost"),
        new(ResearchrThermalDust, "Icon_Science"),
        new(ResearchrOxygen, "Icon_Science"),
        new(ResearchrCloudGenerationSystem, "Icon_Science"),
        new(ResearchrFertileSoil, "Icon_Science"),
        new(ResearchrCompoundResidentialArea, "Icon_Science"),
        new(ConstructCity, "Zone_5", "Construct City", "Construct Cities", "cities", (game, _) => game.Cities.Count),
        new(ConstructFacility, "Icon_Outpost", "Construct %@",
            Value: (game, mission) => game.TotalFacilities(mission.FacilityType)),
        new(ConstructOutpost, "Icon_Outpost", "Construct Outpost", "Construct Outposts", "outposts", (game, _) => game.Outposts.Count),
        new(ConstructMine, "Icon_Outpost", "Construct %@ Mine", "Construct %@ Mines",
            Value: (game, mission) => game.TotalMines(mission.MineType)),
        new(ConstructSatellite, "Icon_Satellites", "Construct %@",
            Value: (game, mission) => game.Orbit.HasBuiltSatelliteOfType(mission.SatelliteType) ? 1 : 0),
        new(ResearchFacility, "Icon_Science"),
        new(ChangeTemperature, "Zone_0", "Increase Temperature", "Decrease Temperature", "mK", (game, _) => game.Heat()),
        new(ChangePressure, "Zone_1", "Increase Pressure", "Decrease Pressure", "Pa", (game, _) => game.AirPressure),
        new(ChangeOxygen, "Zone_2", "Increase Oxygen", "Decrease Oxygen", "ppm", (game, _) => game.OxygenContent),
        new(ChangeWater, "Zone_3", "Increase Sea Level", "Decrease Sea Level", "cm", (game, _) => game.SeaLevel()),
        new(ChangeBiomass, "Zone_4", "Increase Biomass", "Decrease Biomass", "Mt", (game, _) => game.Biomass),
        new(ChangeHabitations, "Icon_Outpost", "Increase Habitations", "Decrease Habitations", "habitations",
            (game, _) => game.Habitations()),
        new(ChangePopulation, "Zone_5", "Increase Population", "Decrease Population", "population", People),
        new(ChangeCredits, "Icon_Outpost", "Increase Revenue", "Decrease Revenue", Value: (game, _) => Credits(game) * 1000) { Scale = 1000 },
        new(ChangeIndependence, "Icon_Culture", Goal: "Percent to Victory", Value: (game, _) => game.Independence * 100) { Scale = 100 },
        new(StabilizeTemperature, "Zone_0", "Stabilize Temperature", Goal: "mK/min", Value: (game, _) => Whole(game.HeatGrowthStatus())),
        new(StabilizePressure, "Zone_1", "Stabilize Pressure", Goal: "Pa/min", Value: (game, _) => Whole(game.PressureGrowthStatus())),
        new(StabilizeOxygen, "Zone_2", "Stabilize Oxygen", Goal: "ppm/min", Value: (game, _) => Whole(game.OxygenGrowthStatus())),
        new(StabilizeWater, "Zone_3", "Stabilize Sea Level", Goal: "cm/min", Value: (game, _) => Whole(game.WaterGrowthStatus())),
        new(IncreaseRevenue, "Icon_Outpost", "Increase Revenue", Goal: "c/min",
            Value: (game, _) => Whole(game.MoneyGrowthStatus() * 1000)) { Scale = 1000 },
        new(ReachTutorialStep, "Icon_Outpost", Value: (game, _) => (int)game.TutorialStep),
        new(ReduceIce, "Zone_3", "Increase Ice Levels", "Reduce Ice Levels", "cm", (game, _) => WaterOutsideTheSea(game)),
        new(ReduceVapor, "Zone_3", "Increase Vapor Levels", "Reduce Vapor Levels", "cm", (game, _) => WaterOutsideTheSea(game)),
        new(StartNewGame, "Icon_Outpost", Value: (game, _) => game.Surroundings.Account.CountGames() - 1),
        new(ChangeTotalWater, "Zone_3", "Increase Overall Water Level", "Decrease Overall Water Level", "cm",
            (game, _) => Math.Truncate(game.BaseSeaLevel)),
        new(ChangeResearchCount, "Icon_Science", "Research Technologies", Goal: "technologies",
            Value: (game, _) => game.ResearchLog.Count + game.ResourceLog.Count),
        new(AchieveHabitability, "Zone_4", Goal: "habitability", Value: (game, _) => LMMission.ScoreForHabitability(game)),
    ];

    public static MissionRule Rule(this LMMissionType type) => All[(int)type < All.Length ? (int)type : 0];

    /// <summary>A timed event asks what its world earns, a faction what its player owns.</summary>
    private static double Credits(LMGame game) => game.IsLTE ? game.Money : Purse.Shared(game).Balance;

    /// <summary>Settlers are wanted in the cities, while people on the moons may well multiply.</summary>
    private static double People(LMGame game, LMMission mission) =>
        mission.Title == LMMission.NewHab ? game.Cities.Sum(city => city.Population) : game.Population();

    private static double WaterOutsideTheSea(LMGame game) => Math.Truncate(game.BaseSeaLevel) - game.SeaLevel();

    private static double Whole(double value) => MathF.Round((float)value);
}
