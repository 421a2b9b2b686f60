using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>A colony with two cities and a mining outpost, and a player who keeps it growing.</summary>
internal sealed class Settlement
{
    private static readonly LMFacilityType[] Wishes =
    [
        LMFacilityType.HeatIncrease1HeatingCluster, LMFacilityType.PressureIncrease1ThermalDust, LMFacilityType.Habitations1HabUnit,
        LMFacilityType.OxygenIncrease1OxygenPlant, LMFacilityType.WaterIncrease1CloudSeeder, LMFacilityType.Population1ChildrensCreche,
        LMFacilityType.BiomassIncrease1SoilFarm, LMFacilityType.HeatDecrease1CoolingPlant, LMFacilityType.Habitations2HabComplex,
    ];

    public Settlement(string planet)
    {
        Game = World.Game(planet);
        Game.SetupPlanetSpecifics();
        Game.setFaction(LMFaction.UNSA);
        World.Surroundings.Fleet.fleetData.TotalResources = 1_000_000;
        Game.FoundSite(isCity: true, "North", 0.3, 0.5);
        Game.FoundSite(isCity: true, "South", 0.7, 0.5);
        Game.FoundSite(isCity: false, "Ridge", 0, 0.5);
        Game.outposts[0].modules.AddRange([Mine(level: 1), Mine(level: 3)]);
    }

    private Settlement(Settlement other)
    {
        World.Clock.SetDate(other.World.Clock.UtcNow);
        World.Surroundings.Chance.State = other.World.Surroundings.Chance.State;
        World.Surroundings.Fleet.fleetData.TotalResources = other.World.Surroundings.Fleet.fleetData.TotalResources;
        World.Surroundings.Account.lumoraPoints = other.World.Surroundings.Account.lumoraPoints;
        Game = Json.Read<LMGame>(Json.Write(other.Game))!;
        Game.Attach(World.Surroundings);
    }

    public TestWorld World { get; } = new();
    public LMGame Game { get; }

    /// <summary>The same colony as another run of the program finds it. Both forget the figures they had kept.</summary>
    public Settlement Reopened()
    {
        var now = World.Clock.UtcNow;
        World.Wait(60);
        World.Clock.SetDate(now);
        return new Settlement(this);
    }

    public void Play(int days)
    {
        for (var i = 0; i < days; i++)
        {
            Build((int)Game.increments);
            World.Wait(2);
            Game.incrementResourcesFromLast();
        }
    }

    private void Build(int day)
    {
        var wish = Wishes[day / 20 % Wishes.Length];
        if (day % 20 == 0) Game.research.beginResearchOfType(Game, wish);
        if (day % 20 != 10 || !LMResearch.hasResearchedType(Game, wish)) return;

        foreach (var city in Game.cities)
        {
            if (city.facilities.Count < 15) LMFacility.Build(Game, city, wish);
            else city.facilities[day / 20 % 15].beginUpgrade(Game);
        }
    }

    private LMMine Mine(int level) => new(Game, Game.outposts[0], 0.5, -0.5)
    {
        level = level, resourceID = LMMineResource.Iron, elevation = 0.7,
        initialResourceQuantity = 20_000 * level, resourceQuantity = 20_000 * level, resourceScarcity = 0.5,
    };
}
