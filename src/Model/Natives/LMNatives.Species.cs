using Oravine.Core;

namespace Oravine.Model;

// What they are like: chance makes a species that suits its world as it was found, and the planet changes.
public sealed partial class LMNatives
{
    private const float MostOxygen = 1_000_000;

    /// <summary>Fills in the species, once and for all, and founds its villages where there is ground for them.</summary>
    public void PopulateNatives(LMGame game, bool shouldAddVillages = false)
    {
        if (HasPopulated) return;

        TakeSpecies(DrawSpecies(game));
        game.StartedWithNatives = true;
        if (!shouldAddVillages) return;

        for (var left = game.Surroundings.Chance.Integer(1, 4) * (int)game.PlanetSize; left > 0; left--)
        {
            if (AddVillage(game) is null) break;
        }

        OriginalVillageCount = Villages.Count;
        OriginalNativePopulation = TotalPopulation();
    }

    /// <summary>A species without a village, which the game doesn't know of yet.</summary>
    public static LMNatives DrawSpecies(LMGame game)
    {
        var chance = game.Surroundings.Chance;
        return new LMNatives
        {
            HasPopulated = true,
            SpeciesType = (NativeSpeciesType)chance.TRRand((int)NativeSpeciesType.Unclassifiable),
            SpeciesName = SpeciesNameOf(game.PlanetName, isPlural: true),
            SpeciesScientificName = WordGenerator.ScientificName(chance),
            HeatTolerance = Around(game.BaseHeatNative, chance),
            PressureTolerance = Around(game.AirPressureNative, chance),
            OxygenTolerance = Around(game.OxygenContentNative, chance, MostOxygen),
            WaterTolerance = Around(game.BaseSeaLevelNative, chance, (float)game.ElevationRange),
        };
    }

    /// <summary>Makes another record's species this world's own. Villages stay as they are.</summary>
    public void TakeSpecies(LMNatives other)
    {
        (HasPopulated, SpeciesType) = (other.HasPopulated, other.SpeciesType);
        (SpeciesName, SpeciesScientificName) = (other.SpeciesName, other.SpeciesScientificName);
        (HeatTolerance, PressureTolerance) = (other.HeatTolerance, other.PressureTolerance);
        (OxygenTolerance, WaterTolerance) = (other.OxygenTolerance, other.WaterTolerance);
    }

    /// <summary>The same people as the first game on their world found them, for another one.</summary>
    public LMNatives FreshCopy(Chance chance)
    {
        var copy = new LMNatives { OriginalVillageCount = OriginalVillageCount, OriginalNativePopulation = OriginalNativePopulation };
        copy.TakeSpecies(this);
        copy.Villages.AddRange(Villages.Concat(ExtinctVillages).Select(village => village.FreshCopy(chance)));
        return copy;
    }

    /// <summary>"Europa" has Europians.</summary>
    public static string SpeciesNameOf(string planetName, bool isPlural)
    {
        var stem = planetName.TrimEnd('a', 'e', 'i', 'o', 'u', 'y');
        return (stem == "" ? planetName : stem) + (isPlural ? "ians" : "ian");
    }

    public Tolerance ToleranceOf(LMFacilityZone zone) => zone switch
    {
        LMFacilityZone.Heat => HeatTolerance,
        LMFacilityZone.Pressure => PressureTolerance,
        LMFacilityZone.Oxygen => OxygenTolerance,
        LMFacilityZone.Water => WaterTolerance,
        _ => throw new ArgumentOutOfRangeException(nameof(zone), zone, "Natives bear no such thing"),
    };

    /// <summary>1 in the middle of what they can bear, 0 at its ends, and less beyond.</summary>
    public float ToleranceScore(LMGame game, LMFacilityZone zone)
    {
        var (lowest, highest) = ToleranceOf(zone);
        var place = (float)((game.ValueForZone(zone) - lowest) / ((double)highest - lowest));
        return 1 - MathF.Abs(2 * place - 1);
    }

    /// <summary>That of the zone which suits them least, and 0 once a single one is beyond bearing.</summary>
    public float TotalToleranceScore(LMGame game)
    {
        var total = 1f;
        for (var zone = LMFacilityZone.Heat; zone <= LMFacilityZone.Water; zone++)
        {
            var score = ToleranceScore(game, zone);
            if (!(score > 0)) return 0; // nor is it a number where a species can bear one value only

            total = MathF.Min(total, score);
        }

        return total;
    }

    /// <summary>A fifth to two fifths to both sides.</summary>
    private static Tolerance Around(double native, Chance chance, float most = float.MaxValue)
    {
        var centre = (float)native;
        var reach = chance.TRRandBetween(20, 40) / 100f * centre;
        return new(MathF.Max(0, centre - reach), MathF.Min(centre + reach, most));
    }
}
