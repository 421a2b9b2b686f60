using Oravine.Core;

namespace Oravine.Model;

// Chance makes a species that suits its world as it was found.
public sealed partial class LMNatives
{
    private const float MostOxygen = 1_000_000;

    /// <summary>Fills in the species, once and for all. Its villages are founded by the caller.</summary>
    public void PopulateNatives(LMGame game)
    {
        if (HasPopulated) return;

        game.StartedWithNatives = HasPopulated = true;

        var chance = game.Surroundings.Chance;
        SpeciesType = (NativeSpeciesType)chance.TRRand((int)NativeSpeciesType.Unclassifiable);
        SpeciesName = SpeciesNameOf(game.PlanetName, isPlural: true);
        SpeciesScientificName = ScientificName(chance);

        HeatTolerance = Around(game.BaseHeatNative, chance);
        PressureTolerance = Around(game.AirPressureNative, chance);
        OxygenTolerance = Around(game.OxygenContentNative, chance, MostOxygen);
        WaterTolerance = Around(game.BaseSeaLevelNative, chance, (float)game.ElevationRange);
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
        do name = $"{words.Name().CapitalizedString()} {words.Name()}";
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
