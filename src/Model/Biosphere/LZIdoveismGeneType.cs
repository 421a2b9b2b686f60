namespace Oravine.Model;

/// <summary>
/// What a species is made of: a kingdom, a phylum and three attributes, the last of which only some kinds of life can
/// have. Saved by number.
/// </summary>
public enum LZIdoveismGeneType
{
    KingdomSeaMicros, KingdomSeaPlants, KingdomSeaAnimals, KingdomLandMicros, KingdomLandPlants, KingdomLandAnimals,

    PhylumSeaMicroArchaea, PhylumSeaMicroCyanobacteria, PhylumSeaMicroDiatom, PhylumSeaMicroPlankton,
    PhylumSeaPlantStonewort, PhylumSeaPlantGreenAlgae, PhylumSeaPlantKelp, PhylumSeaPlantSeaweed,
    PhylumSeaAnimalCoral, PhylumSeaAnimalCrustacean, PhylumSeaAnimalFish, PhylumSeaAnimalMammal,
    PhylumSeaAnimalReptile,

    PhylumLandMicroActinobacteria, PhylumLandMicroLichen, PhylumLandMicroFungus, PhylumLandMicroProtozoa,
    PhylumLandPlantGrass, PhylumLandPlantMoss, PhylumLandPlantShrub, PhylumLandPlantTree, PhylumLandAnimalAmphibian,
    PhylumLandAnimalBird, PhylumLandAnimalInsect, PhylumLandAnimalMammal, PhylumLandAnimalReptile,

    AttributeHightTempTolerance, AttributeLowTempTolerance, AttributeHighPressureTolerance,
    AttributeLowPressureTolerance, AttributeHighOxygenTolerance, AttributeLowOxygenTolerance,
    AttributeHighWaterTolerance, AttributeLowWaterTolerance, AttributeLarge, AttributeSmall, AttributeHighMetabolism,
    AttributeLowMetabolism, AttributeExothermic, AttributeDomesticated, AttributeBeautiful, AttributePoisonous,
    AttributeInvasive, AttributeNocturnal, AttributeDelicate, AttributeExtremophile,

    AttributeInfectious, AttributeNitrogenFixing, AttributeAirborne,

    AttributeCashCrop, AttributeFruitBearing, AttributeDeciduous, AttributePhotosynthetic, AttributeFlowering,

    AttributeSocialBehavior, AttributeFlying, AttributePairBonding, AttributeScavenger,

    /// <summary>Nothing chosen yet.</summary>
    Empty,
}
