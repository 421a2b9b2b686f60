using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>A mild world with a city and villages whose people the planet suits well.</summary>
internal sealed class Valley
{
    public Valley(int villages = 1)
    {
        Game = World.Game();
        (Game.AirPressure, Game.OxygenContent, Game.Biomass) = (100_000, 210_000, LMConstants.LMGameMaximumBiomass((int)Game.PlanetSize));
        Game.BaseHeat = 300_000 - Game.NaturalHeatFromPressure();
        Game.BaseSeaLevel = Game.ElevationRange * 0.4;
        (Game.BaseHeatNative, Game.AirPressureNative) = (Game.Heat(), Game.AirPressure);
        (Game.OxygenContentNative, Game.BaseSeaLevelNative) = (Game.OxygenContent, Game.SeaLevel());
        (Game.CouldSupportFlora, Game.CouldSupportFauna) = (true, true);
        Game.Cities.Add(new LMCity { SiteID = "city", Name = "Corwick", Elevation = 0.9, Population = 1000 });
        Wallet = 100_000;
        World.Surroundings.Account.LumoraPoints = 1000;

        Game.Natives.PopulateNatives(Game);
        for (var i = 0; i < villages; i++) Add($"Village {i}");
    }

    public TestWorld World { get; } = new();
    public LMGame Game { get; private set; }
    public LMVillage Village => Game.Natives.Villages[0];

    public double Wallet
    {
        get => World.Surroundings.Fleet.FleetData.TotalResources;
        set => World.Surroundings.Fleet.FleetData.TotalResources = value;
    }

    public IEnumerable<string?> News => Game.NotificationHistory.Select(entry => entry.ValueForKey("title"));

    /// <summary>An Iron Age village of a thousand people, already met and on fair terms.</summary>
    public LMVillage Add(string name)
    {
        var village = new LMVillage(Game, name, 0.1 * Game.Natives.Villages.Count, 0.5)
        {
            TechLevel = NativeTechnologyLevel.IronAge, AggressionLevel = NativeAggressionLevel.Neutral,
            ReligionType = NativeReligionType.Animism, Population = 1000, OriginalPopulation = 1000,
            Familiarity = 0.5f, BaseHappiness = 0.6f, HasBeenScouted = true, HasBeenContacted = true,
        };
        Game.Natives.Villages.Add(village);
        return village;
    }

    public LMNativeMission Offered(string title, LMVillage? village = null) => new NativeMissionOffer(Game, village ?? Village)
        .Sections().SelectMany(section => section.Missions).Single(mission => mission.Title == title);

    /// <summary>Sends it and lets it end in the wanted way.</summary>
    public LMNativeMission Send(LMNativeMission mission, bool succeeds)
    {
        mission.ChanceOfSuccess = succeeds ? 100 : 0;
        Assert.Equal(Purchase.Done, mission.BeginMission(Game));
        Assert.Equal(Purchase.Done, mission.HurryMission(Game));
        return mission;
    }

    public void Pass(int days)
    {
        World.Wait(2.0 * days);
        Game.IncrementResources(days, days);
    }

    public void Reopen() => Game = World.Reopened(Game);
}
