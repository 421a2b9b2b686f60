using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>Colonies in every state in which an event may find them. All names are Chinese.</summary>
internal static class PreparedColonies
{
    public static readonly string[] All =
    [
        "young", "empty", "poor", "learned", "hot", "first", "hidden", "living", "event",
        .. Enum.GetValues<LMFaction>().Where(faction => faction.Rule() is not null).Select(faction => $"{faction}"),
        "inhabited", "Earth", "Lethe",
    ];

    public static (TestWorld World, LMGame Game) Make(string kind)
    {
        var world = new TestWorld();
        var planet = kind switch { "hidden" => "Vaalbara", "hot" => "Io", "Earth" or "Lethe" => kind, _ => "Mars" };
        var game = world.Game(planet);
        game.HasStarted = false; // spares a save for every building
        game.SetupPlanetSpecifics();
        game.Cities.Clear(); // of Earth's own, whose names aren't Chinese
        game.SetFaction(Enum.TryParse<LMFaction>(kind, out var faction) ? faction : LMFaction.UNSA);
        world.Surroundings.Fleet.FleetData.TotalResources = 1_000_000;
        Found(game, "晨港", people: 100);
        if (kind != "young") Grow(world, game);
        switch (kind)
        {
            case "empty":
                foreach (var city in game.Cities.Concat(game.Orbit.Moons)) city.Population = 0;
                break;
            case "poor":
                world.Surroundings.Fleet.FleetData.TotalResources = 0;
                (game.CultureSpent, game.Independence) = (1000, 0.1);
                break;
            case "learned":
                game.Research.Projects.Clear();
                game.ResearchLog = [.. Enumerable.Range(1, (int)LMFacilityType.Count - 1).Select(type => (LMFacilityType)type)];
                break;
            case "hot":
                (game.BaseHeat, game.AirPressure) = (2_500_000, 3_000_000);
                break;
            case "first":
                (game.Difficulty, game.TutorialStep, game.Independence) = (LMGameDifficulty.Beginner, TutorialStep.GoodLuck, 0.1);
                break;
            case "hidden":
                game.IsUsingBiospheres = true;
                game.Biosphere.LandPlants.Add(new LZIdoveism { Name = "高苇" });
                break;
            case "living": Enliven(game); break;
            case "inhabited": Inhabit(game); break;
            case "event":
                var offer = EventDefinition.Read(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "event.txt")));
                (game.IsLTE, game.LimitedTimeEvent) = (true, offer.Begin(world.Surroundings).LimitedTimeEvent);
                game.LimitedTimeEvent!.EndDate = new(world.Clock.UtcNow.AddYears(1));
                break;
        }

        game.HasStarted = true;
        world.Wait(60); // until no figure of before is fresh
        return (world, game);
    }

    /// <summary>A mild world with large cities, a moon, mines, research and everything else that can be struck.</summary>
    private static void Grow(TestWorld world, LMGame game)
    {
        world.Settings.Save(true, LMConstants.LMFlatEarthEnabled);
        (game.Difficulty, game.Independence) = (LMGameDifficulty.Expert, 0.5);
        (game.BaseHeat, game.AirPressure, game.OxygenContent) = (282_400, 100_000, 210_000);
        (game.BaseSeaLevel, game.Biomass) = (game.IdealSeaLevel, 400_000);
        foreach (var name in new[] { "北城", "南城", "东城", "西城", "中城" }) Found(game, name, people: 9_000_000_000);
        game.Orbit.Moons.Add(new LMMoon(game, "小月", LMPlanetSize.Tiny) { Population = 50_000 });

        var city = game.Cities[1];
        city.Facilities[0].IsDisabled = true;
        foreach (var governed in game.Cities) governed.GovernorID = LMGovernorType.Common1;
        for (var i = 0; i < 50; i++) city.Effects.AddEntryWithEffects(game, LMLocalization.StringForKey("Organized Crime"), new("population", "-5"));

        for (var i = 0; i < 20; i++)
        {
            var outpost = new LMOutpost(game, $"据点{i}", 0.1, 0.5);
            game.Outposts.Add(outpost);
            for (var resource = LMMineResource.Carbon; resource < LMMineResource.Count; resource++)
                outpost.Modules.Add(new LMMine(game, outpost, 0.5, -0.5) { ResourceID = resource, ResourceQuantity = 1e6, ResourceScarcity = 0.5 });
        }

        for (var type = LMFacilityType.HeatDecrease1CoolingPlant; type <= LMFacilityType.PressureDecrease3HydrogenProcessor; type++)
            game.Research.BeginResearch(type, 1000);
    }

    /// <summary>With grass, those who graze on it, and flowers of which the last one is thought to be gone.</summary>
    private static void Enliven(LMGame game)
    {
        game.IsUsingBiospheres = true;
        Add("土菌", LZIdoveismTier.Micro, LZIdoveismGeneType.PhylumLandMicroFungus);
        Add("青草", LZIdoveismTier.Plant, LZIdoveismGeneType.PhylumLandPlantGrass);
        Add("小鹿", LZIdoveismTier.Herbivore, LZIdoveismGeneType.PhylumLandAnimalMammal);
        game.Biosphere.RemoveOrganism(Add("野花", LZIdoveismTier.Plant, LZIdoveismGeneType.PhylumLandPlantShrub));

        LZIdoveism Add(string name, LZIdoveismTier tier, LZIdoveismGeneType phylum)
        {
            const LZIdoveismGeneType small = LZIdoveismGeneType.AttributeSmall;
            var species = new LZIdoveism(game, name, LZIdoveismTerrainType.Land, tier, phylum, small, small, small);
            game.Biosphere.AddOrganism(species);
            species.CurrentHealth = 100;
            return species;
        }
    }

    /// <summary>By people whom the planet suits: friends, strangers, the sick and the angry.</summary>
    private static void Inhabit(LMGame game)
    {
        (game.BaseHeatNative, game.AirPressureNative) = (game.Heat(), game.AirPressure);
        (game.OxygenContentNative, game.BaseSeaLevelNative) = (game.OxygenContent, game.SeaLevel(forceRefresh: true));
        game.Natives.PopulateNatives(game);
        foreach (var city in game.Cities) city.Population = 1000; // larger ones leave no room
        Add("高苇村", happiness: 1, familiarity: 1).HasDome = true;
        Add("风谷", happiness: 0.5f, familiarity: 0.4f).HasPlague = true;
        Add("盐阶", happiness: 0, familiarity: 0.4f);
        Add("远岸", happiness: 0.5f, familiarity: 0);

        LMVillage Add(string name, float happiness, float familiarity)
        {
            var village = new LMVillage(game, name, 0.2, 0.4)
            {
                BaseHappiness = happiness, Familiarity = familiarity, HasBeenContacted = familiarity > 0,
                TechLevel = NativeTechnologyLevel.IronAge, AggressionLevel = NativeAggressionLevel.Neutral,
            };
            game.Natives.Villages.Add(village);
            return village;
        }
    }

    private static void Found(LMGame game, string name, double people)
    {
        var city = new LMCity(game, name, 0.3, 0.5) { Population = people, Habitations = people };
        game.Cities.Add(city);
        for (var type = LMFacilityType.HeatDecrease1CoolingPlant; type <= LMFacilityType.OxygenDecrease1O2Filter; type++)
            city.AddFacilityOfLevel(game, type, (int)type % 5 + 1);
    }
}
