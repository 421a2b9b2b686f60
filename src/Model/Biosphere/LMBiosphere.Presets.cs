using Oravine.Core;

namespace Oravine.Model;

// What lives on a world before the player comes.
public sealed partial class LMBiosphere
{
    /// <summary>
    /// Gives a new game species in place of a single biomass, those of its world among them. To be called before it starts, once faction
    /// and difficulty are chosen.
    /// </summary>
    public static void Begin(LMGame game)
    {
        game.IsUsingBiospheres = true;
        game.Biosphere = new LMBiosphere();
        game.SeaLevel(forceRefresh: true);
        if (!KnowsBiospheres(game)) game.TutorialStep = TutorialStep.WelcomeToBiosphere;

        if (game.PlanetName is "Earth" or "Lethe") game.Biosphere.SetupEarthlikeBiosphereOnWorld(game);
        else if (game.IsInBundle(LMWorldBundle.HistoricalEarths)) game.Biosphere.SetupHistoricalEarthBiosphereOnWorld(game);
        else if (WorldRules.Of(game.PlanetName) is null && game.CanSupportFlora()) game.Biosphere.SetupRandomBiosphereOnWorld(game);

        // Otherwise the first day would celebrate what was always there.
        (game.CouldSupportFlora, game.CouldSupportFauna) = (game.CanSupportFlora(), game.CanSupportFauna());
    }

    public void SetupEarthlikeBiosphereOnWorld(LMGame game)
    {
        RemoveAllOrganisms();
        Settle(game, PresetSpecies.Earth);
        foreach (var organism in AllOrganisms()) organism.CurrentHealth = 100;
    }

    /// <summary>The ages of the Earth: whatever lives there is native.</summary>
    public void SetupHistoricalEarthBiosphereOnWorld(LMGame game)
    {
        RemoveAllOrganisms();
        var room = Room(game);
        switch (game.PlanetName)
        {
            case "Vaalbara":
                Settle(game, Earthly("Stromatolite"));
                break;
            case "Rodinia":
                Settle(game, PresetSpecies.Earth.Where(
                    species => species is { Terrain: LZIdoveismTerrainType.Sea, Tier: LZIdoveismTier.Micro }));
                break;
            case "Cambria":
                PopulateTerrain(game, LZIdoveismTerrainType.Sea, room, room, room / 2, room / 4, isAncient: true);
                break;
            case "Cretacea" or "Dania":
                Settle(game, [.. BeforeLandAnimals(), .. Earthly("Ant"), .. PresetSpecies.Dinosaurs]);
                if (game.PlanetName == "Dania") Cull(game, AllOrganisms(), percent: 40);
                Settle(game, PresetSpecies.Survivors);
                break;
            case "Chibania":
                Settle(game, [.. BeforeLandAnimals(), .. Earthly("Ant", "Bee", "Deer", "Horse", "Bird of Prey", "Beetle", "Bear", "Snake")]);
                Settle(game, PresetSpecies.IceAge);
                break;
            case "Ultima":
                PopulateTerrain(game, LZIdoveismTerrainType.Sea, room, room, room / 2, room / 4, isAncient: true);
                PopulateTerrain(game, LZIdoveismTerrainType.Land, room, room, room / 2, room / 4, isAncient: true);
                Cull(game, AllOrganismsForTerrain(LZIdoveismTerrainType.Land, includeNativeSpecies: true), percent: 30);
                break;
        }

        foreach (var organism in AllOrganisms())
        {
            organism.BecomeNative(game);
            organism.CurrentHealth = 100;
        }
    }

    /// <summary>A made-up world has life of its own, the more the larger it is.</summary>
    public void SetupRandomBiosphereOnWorld(LMGame game)
    {
        RemoveAllOrganisms();
        var room = Room(game);
        foreach (var terrain in (LZIdoveismTerrainType[])[LZIdoveismTerrainType.Sea, LZIdoveismTerrainType.Land])
            PopulateTerrain(game, terrain, 2 * room, (int)Math.Round(1.5 * room), room, room / 2);

        // Each was drawn as if for the Earth. At home many do better, and villages need their plants from the first day.
        foreach (var organism in AllOrganisms())
            organism.CurrentHealth = Math.Max(organism.CurrentHealth, organism.Forecast(game).Projected);
    }

    /// <summary>Draws native species and keeps those that can live here.</summary>
    /// <param name="isAncient">
    /// Life has had ages to get used to this world. Elsewhere only what would suit the Earth takes hold, and a hostile world may have none.
    /// </param>
    public void PopulateBiosphere(LMGame game, LZIdoveismTerrainType terrainType, LZIdoveismTier tier, int attempts, bool isAncient = false)
    {
        var chance = game.Surroundings.Chance;
        var words = new WordGenerator("species", chance);
        var phyla = GeneFamilies.PhylaOf(GeneFamilies.KingdomFor(terrainType, tier));
        var attributes = GeneFamilies.AttributeGenesForTier(tier, removeToleranceAttributes: true);
        for (; attempts > 0; attempts--)
        {
            var name = Profanity.Decent(() => words.Name().CapitalizedString());
            var organism = new LZIdoveism(game, name, terrainType, tier, phyla[chance.TRRand(phyla.Count - 1)],
                attributes.RandomObject(chance), attributes.RandomObject(chance), attributes.RandomObject(chance));
            if (isAncient) organism.BecomeNative(game);
            var health = organism.TotalProjectedHealth(game);
            if (health <= 0) continue;

            organism.BecomeNative(game);
            AddOrganism(organism);
            organism.CurrentHealth = health;
        }
    }

    private void PopulateTerrain(
        LMGame game, LZIdoveismTerrainType terrain, int micros, int plants, int herbivores, int carnivores, bool isAncient = false)
    {
        PopulateBiosphere(game, terrain, LZIdoveismTier.Micro, micros, isAncient);
        PopulateBiosphere(game, terrain, LZIdoveismTier.Plant, plants, isAncient);
        PopulateBiosphere(game, terrain, LZIdoveismTier.Herbivore, herbivores, isAncient);
        PopulateBiosphere(game, terrain, LZIdoveismTier.Carnivore, carnivores, isAncient);
    }

    private void Settle(LMGame game, IEnumerable<PresetSpecies> species)
    {
        foreach (var row in species) AddOrganism(row.Organism(game));
    }

    private void Cull(LMGame game, List<LZIdoveism> organisms, int percent)
    {
        foreach (var organism in organisms)
        {
            if (game.Surroundings.Chance.TRRandPercent(percent)) RemoveOrganism(organism);
        }
    }

    /// <summary>10 on a tiny world to 49 on a huge one.</summary>
    private static int Room(LMGame game) =>
        (int)(LMConstants.LMGameMaximumBiomass((int)game.PlanetSize) / LMConstants.LMGameBiosphereRatioDivisor);

    private static IEnumerable<PresetSpecies> Earthly(params string[] names) =>
        PresetSpecies.Earth.Where(species => names.Contains(species.Name));

    private static IEnumerable<PresetSpecies> BeforeLandAnimals() =>
        PresetSpecies.Earth.Where(species => species.Terrain == LZIdoveismTerrainType.Sea || species.Tier < LZIdoveismTier.Herbivore);

    private static bool KnowsBiospheres(LMGame game) =>
        game.Surroundings.Settings.LoadBool(LMConstants.LMHasGoneThroughBioSphereTutorial)
        || game.Surroundings.Account.VictoryHistory.HasAchievedVictoryWithBiosphere();
}
