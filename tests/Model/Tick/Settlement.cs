using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>A colony with two cities and a mining outpost, and a player who keeps it growing.</summary>
internal sealed class Settlement
{
    private const int MostFacilities = 15;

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
        Game.SetFaction(LMFaction.UNSA);
        World.Surroundings.Fleet.FleetData.TotalResources = 1_000_000;
        Game.FoundSite(isCity: true, "North", 0.3, 0.5);
        Game.FoundSite(isCity: true, "South", 0.7, 0.5);
        Game.Cities.ForEach(city => city.PurchasedFacilities = MostFacilities);
        Game.FoundSite(isCity: false, "Ridge", 0, 0.5);
        Game.Outposts[0].Modules.AddRange([Mine(level: 1), Mine(level: 3)]);
    }

    private Settlement(Settlement other)
    {
        World.Clock.SetDate(other.World.Clock.UtcNow);
        World.Surroundings.Chance.State = other.World.Surroundings.Chance.State;
        World.Surroundings.Fleet.FleetData.TotalResources = other.World.Surroundings.Fleet.FleetData.TotalResources;
        World.Surroundings.Account.LumoraPoints = other.World.Surroundings.Account.LumoraPoints;
        World.Surroundings.Account.ErisHolidaysRefreshed = other.World.Surroundings.Account.ErisHolidaysRefreshed;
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
            Build((int)Game.Increments);
            World.Wait(2);
            Game.IncrementResourcesFromLast();
            World.Popups.Clear(); // he closes what he has read
        }
    }

    private void Build(int day)
    {
        var wish = Wishes[day / 20 % Wishes.Length];
        if (day % 20 == 0) Game.Research.BeginResearchOfType(Game, wish);
        if (day % 20 != 10 || !LMResearch.HasResearchedType(Game, wish)) return;

        foreach (var city in Game.Cities)
        {
            if (city.Facilities.Count < MostFacilities) LMFacility.Build(Game, city, wish);
            else city.Facilities[day / 20 % MostFacilities].BeginUpgrade(Game);
        }
    }

    private LMMine Mine(int level) => new(Game, Game.Outposts[0], 0.5, -0.5)
    {
        Level = level, ResourceID = LMMineResource.Iron, Elevation = 0.7,
        InitialResourceQuantity = 20_000 * level, ResourceQuantity = 20_000 * level, ResourceScarcity = 0.5,
    };
}
