using static Oravine.Model.LZIdoveismGeneType;

namespace Oravine.Model;

/// <summary>Which genes go together.</summary>
public static class GeneFamilies
{
    private static readonly LZIdoveismGeneType[] TooHardForChance =
    [
        AttributeExothermic, AttributePoisonous, AttributeNocturnal, AttributeNitrogenFixing, AttributeCashCrop, AttributeDeciduous,
        AttributePhotosynthetic, AttributeFlying,
    ];

    /// <summary>Animals share one, whatever they eat.</summary>
    public static LZIdoveismGeneType KingdomFor(LZIdoveismTerrainType terrain, LZIdoveismTier tier) => (terrain, tier) switch
    {
        (LZIdoveismTerrainType.Sea, LZIdoveismTier.Micro) => KingdomSeaMicros,
        (LZIdoveismTerrainType.Sea, LZIdoveismTier.Plant) => KingdomSeaPlants,
        (LZIdoveismTerrainType.Sea, _) => KingdomSeaAnimals,
        (_, LZIdoveismTier.Micro) => KingdomLandMicros,
        (_, LZIdoveismTier.Plant) => KingdomLandPlants,
        _ => KingdomLandAnimals,
    };

    public static List<LZIdoveismGeneType> PhylaOf(LZIdoveismGeneType kingdom) => kingdom switch
    {
        KingdomSeaMicros => Range(PhylumSeaMicroArchaea, PhylumSeaMicroPlankton),
        KingdomSeaPlants => Range(PhylumSeaPlantStonewort, PhylumSeaPlantSeaweed),
        KingdomSeaAnimals => Range(PhylumSeaAnimalCoral, PhylumSeaAnimalReptile),
        KingdomLandMicros => Range(PhylumLandMicroActinobacteria, PhylumLandMicroProtozoa),
        KingdomLandPlants => Range(PhylumLandPlantGrass, PhylumLandPlantTree),
        KingdomLandAnimals => Range(PhylumLandAnimalAmphibian, PhylumLandAnimalReptile),
        _ => [],
    };

    /// <param name="removeToleranceAttributes">Leaves out what seldom makes a species that can live: chance doesn't look at the planet.</param>
    public static List<LZIdoveismGeneType> AttributeGenesForTier(LZIdoveismTier tier, bool removeToleranceAttributes = false)
    {
        var own = tier switch
        {
            LZIdoveismTier.Micro => Range(AttributeInfectious, AttributeAirborne),
            LZIdoveismTier.Plant => Range(AttributeCashCrop, AttributeFlowering),
            _ => Range(AttributeSocialBehavior, AttributeScavenger),
        };
        return removeToleranceAttributes
            ? [.. Range(AttributeLarge, AttributeExtremophile).Concat(own).Except(TooHardForChance)]
            : [.. Range(AttributeHightTempTolerance, AttributeExtremophile), .. own];
    }

    private static List<LZIdoveismGeneType> Range(LZIdoveismGeneType first, LZIdoveismGeneType last) =>
        [.. Enumerable.Range((int)first, last - first + 1).Select(gene => (LZIdoveismGeneType)gene)];
}
