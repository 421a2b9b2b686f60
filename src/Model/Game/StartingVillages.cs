using System.Collections.Immutable;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <param name="Name">In English, to be looked up.</param>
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
        var natives = game.Natives;
        natives.PopulateNatives(game);
        natives.SpeciesName = "Homo";
        natives.SpeciesScientificName = "Homininae Hominini";
        natives.SpeciesType = NativeSpeciesType.Mammalian;

        natives.Villages.AddRange(All.Select(start => Village(game, start)));
        natives.OriginalVillageCount = natives.Villages.Count;
        natives.OriginalNativePopulation = natives.TotalPopulation();
    }

    private static LMVillage Village(LMGame game, StartingVillage start)
    {
        var people = game.Surroundings.Chance.TRRandBetween(5000, 10_000);
        return new LMVillage(game, StringForKey(start.Name), start.X, start.Y)
        {
            ReligionType = NativeReligionType.Animism,
            TechLevel = NativeTechnologyLevel.StoneAge,
            Elevation = start.Elevation,
            Population = people,
            OriginalPopulation = people,
        };
    }
}
