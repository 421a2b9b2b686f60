using Oravine.Core;

namespace Oravine.Model;

// Chance makes a species that suits its world as it was found.
public sealed partial class LMNatives
{
    private const float MostOxygen = 1_000_000;

    /// <summary>Fills in the species, once and for all. Its villages are founded by the caller.</summary>
    public void PopulateNatives(LMGame game)
    {
        if (hasPopulated) return;

        game.startedWithNatives = hasPopulated = true;

        var chance = game.Surroundings.Chance;
        speciesType = (NativeSpeciesType)chance.TRRand((int)NativeSpeciesType.Unclassifiable);
        speciesName = SpeciesNameOf(game.planetName, isPlural: true);
        speciesScientificName = ScientificName(chance);

        heatTolerance = Around(game.baseHeatNative, chance);
        pressureTolerance = Around(game.airPressureNative, chance);
        oxygenTolerance = Around(game.oxygenContentNative, chance, MostOxygen);
        waterTolerance = Around(game.baseSeaLevelNative, chance, (float)game.elevationRange);
    }

    /// <summary>"Europa" has Europians.</summary>
    public static string SpeciesNameOf(string planetName, bool isPlural)
    {
        var stem = planetName.TrimEnd('a', 'e', 'i', 'o', 'u', 'y');
        return (stem == "" ? planetName : stem) + (isPlural ? "ians" : "ian");
    }

    private static string ScientificName(Chance chance)
    {
        var words = new WordGenerator("species", chance);
        string name;
        do name = $"{words.name().capitalizedString()} {words.name()}";
        while (name.ContainsProfanity());

        return name;
    }

    /// <summary>A fifth to two fifths to both sides.</summary>
    private static Tolerance Around(double native, Chance chance, float most = float.MaxValue)
    {
        var centre = (float)native;
        var reach = chance.TRRandBetween(20, 40) / 100f * centre;
        return new(MathF.Max(0, centre - reach), MathF.Min(centre + reach, most));
    }
}
