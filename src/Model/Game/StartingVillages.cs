using System.Collections.Immutable;

namespace Oravine.Model;

public sealed record StartingVillage(string Name, double X, double Y, double Elevation);

/// <summary>The people of Chibania, an Earth on which several kinds of humans still live.</summary>
public static class StartingVillages
{
    private static readonly ImmutableArray<StartingVillage> All =
    [
        new("Neanderthals", 0.55228, 0.23775, 0.63137),
        new("Denisovans", 0.84907, 0.33391, 0.61960),
        new("Sapiens", 0.55279, 0.49879, 0.64313),
    ];

    public static void Found(LMGame game)
    {
        var natives = game.natives;
        natives.PopulateNatives(game);
        natives.speciesName = "Homo";
        natives.speciesScientificName = "Homininae Hominini";
        natives.speciesType = NativeSpeciesType.Mammalian;

        natives.villages.AddRange(All.Select(start => Village(game, start)));
        natives.originalVillageCount = natives.villages.Count;
        natives.originalNativePopulation = natives.totalPopulation();
    }

    private static LMVillage Village(LMGame game, StartingVillage start)
    {
        var people = game.Surroundings.Chance.TRRandBetween(5000, 10_000);
        return new LMVillage(game, start.Name, start.X, start.Y)
        {
            religionType = NativeReligionType.Animism,
            techLevel = NativeTechnologyLevel.StoneAge,
            elevation = start.Elevation,
            population = people,
            originalPopulation = people,
        };
    }
}
