/*
 * Holds tables of ready-made species and turns an entry into an organism of a given game. An entry
 * is plain data: terrain, tier, English name, phylum and three attributes. The tables are built
 * once, when the type is initialised, and are immutable, so games can share them. Nothing is
 * translated at that point: Organism looks up the name when called, so the language of that moment
 * counts. It then passes the values to the LZIdoveism constructor in another order than the
 * record's, with the name ahead of terrain and tier.
 */
using System.Collections.Immutable;
using static Oravine.Core.LMLocalization;
using static Oravine.Model.LZIdoveismGeneType;
using static Oravine.Model.LZIdoveismTerrainType;
using static Oravine.Model.LZIdoveismTier;

namespace Oravine.Model;

/// <summary>A species that lives on some world before the player comes.</summary>
/// <param name="Name">In English, to be looked up.</param>
public sealed record PresetSpecies(
    LZIdoveismTerrainType Terrain, LZIdoveismTier Tier, string Name, LZIdoveismGeneType Phylum,
    LZIdoveismGeneType Attribute1, LZIdoveismGeneType Attribute2, LZIdoveismGeneType Attribute3)
{
    /// <summary>
    /// Sorted by terrain, then by tier from Micro up to Carnivore. This is the one table with
    /// microbes and plants, so it alone covers all three kinds of Support. Terrain and tier can't
    /// be read from the phylum: Frankia lives on Land with PhylumSeaMicroArchaea, and
    /// PhylumLandAnimalMammal serves both Deer and Wolf. An attribute may be repeated, up to three
    /// times as with Psychrophiles. Phylum and attributes share one type, so the compiler won't
    /// notice if they are swapped; the phylum must come first. Names are lookup keys and must match
    /// the translations letter for letter.
    /// </summary>
    public static readonly ImmutableArray<PresetSpecies> Earth =
    [
        new(Sea, Micro, "Psychrophiles", PhylumSeaMicroArchaea, AttributeLowTempTolerance, AttributeLowTempTolerance, AttributeLowTempTolerance),
        new(Sea, Micro, "Thermophiles",
            PhylumSeaMicroArchaea, AttributeHightTempTolerance, AttributeHightTempTolerance, AttributeHightTempTolerance),
        new(Sea, Micro, "Anabaena", PhylumSeaMicroCyanobacteria, AttributeNitrogenFixing, AttributeNitrogenFixing, AttributeNitrogenFixing),
        new(Sea, Micro, "Lyngbya", PhylumSeaMicroCyanobacteria, AttributeLarge, AttributeInfectious, AttributeInfectious),
        new(Sea, Micro, "Oscillatoria", PhylumSeaMicroCyanobacteria, AttributeLarge, AttributeLarge, AttributeBeautiful),
        new(Sea, Micro, "Stromatolite", PhylumSeaMicroCyanobacteria, AttributeLarge, AttributeLowOxygenTolerance, AttributeLarge),
        new(Sea, Micro, "Coscinodiscophyceae", PhylumSeaMicroDiatom, AttributeLowMetabolism, AttributeLowMetabolism, AttributeLowMetabolism),
        new(Sea, Micro, "Large Diatom", PhylumSeaMicroDiatom, AttributeLarge, AttributeLarge, AttributeHighMetabolism),
        new(Sea, Micro, "Pennales", PhylumSeaMicroDiatom, AttributeHighMetabolism, AttributeHighMetabolism, AttributeHighMetabolism),
        new(Sea, Micro, "Large Plankton", PhylumSeaMicroPlankton, AttributeHighMetabolism, AttributeLarge, AttributeLarge),
        new(Sea, Micro, "Phytoplankton", PhylumSeaMicroPlankton, AttributeHighMetabolism, AttributePhotosynthetic, AttributePhotosynthetic),
        new(Sea, Micro, "Zooplankton", PhylumSeaMicroPlankton, AttributeHighMetabolism, AttributeLarge, AttributeHighMetabolism),

        new(Sea, Plant, "Stonewort", PhylumSeaPlantStonewort, AttributeSmall, AttributeLowTempTolerance, AttributeHighWaterTolerance),
        new(Sea, Plant, "Chlorella", PhylumSeaPlantGreenAlgae, AttributePhotosynthetic, AttributePhotosynthetic, AttributeSmall),
        new(Sea, Plant, "Green Algae", PhylumSeaPlantGreenAlgae, AttributeSmall, AttributeHighMetabolism, AttributePhotosynthetic),
        new(Sea, Plant, "Killer Algae", PhylumSeaPlantGreenAlgae, AttributeSmall, AttributeInvasive, AttributeInvasive),
        new(Sea, Plant, "Marimo", PhylumSeaPlantGreenAlgae, AttributeLowTempTolerance, AttributeBeautiful, AttributeDelicate),
        new(Sea, Plant, "Watermelon Snow", PhylumSeaPlantGreenAlgae, AttributeBeautiful, AttributeLowTempTolerance, AttributeLowTempTolerance),
        new(Sea, Plant, "Giant Kelp", PhylumSeaPlantKelp, AttributeLarge, AttributeLarge, AttributeLarge),
        new(Sea, Plant, "Macrocystis", PhylumSeaPlantKelp, AttributeHighMetabolism, AttributeHighMetabolism, AttributeHighMetabolism),
        new(Sea, Plant, "Sargassum", PhylumSeaPlantKelp, AttributeHighMetabolism, AttributeLarge, AttributeHightTempTolerance),
        new(Sea, Plant, "Seaweed", PhylumSeaPlantSeaweed, AttributeHighMetabolism, AttributeInvasive, AttributeDomesticated),
        new(Sea, Plant, "Wakame", PhylumSeaPlantSeaweed, AttributeLowTempTolerance, AttributeInvasive, AttributeFruitBearing),

        new(Sea, Herbivore, "Soft Coral", PhylumSeaAnimalCoral, AttributeBeautiful, AttributeDelicate, AttributeDelicate),
        new(Sea, Herbivore, "Stony Coral", PhylumSeaAnimalCoral, AttributeBeautiful, AttributeBeautiful, AttributeDelicate),
        new(Sea, Herbivore, "Shrimp", PhylumSeaAnimalCrustacean, AttributeSmall, AttributeDomesticated, AttributeDomesticated),
        new(Sea, Herbivore, "Parrotfish", PhylumSeaAnimalFish, AttributeLarge, AttributeBeautiful, AttributeBeautiful),
        new(Sea, Herbivore, "Reef Fish", PhylumSeaAnimalFish, AttributeSmall, AttributeBeautiful, AttributeHightTempTolerance),
        new(Sea, Herbivore, "Manatee", PhylumSeaAnimalMammal, AttributeLarge, AttributeLowMetabolism, AttributeLarge),
        new(Sea, Herbivore, "Whale", PhylumSeaAnimalMammal, AttributeLarge, AttributeLarge, AttributeLarge),
        new(Sea, Herbivore, "Sea Turtle", PhylumSeaAnimalReptile, AttributeLarge, AttributeLowMetabolism, AttributeBeautiful),

        new(Sea, Carnivore, "Spider Crab", PhylumSeaAnimalCrustacean, AttributeLarge, AttributeLarge, AttributeScavenger),
        new(Sea, Carnivore, "Salmon", PhylumSeaAnimalFish, AttributeSocialBehavior, AttributeLarge, AttributeDomesticated),
        new(Sea, Carnivore, "Tuna", PhylumSeaAnimalFish, AttributeLarge, AttributeLarge, AttributeDomesticated),
        new(Sea, Carnivore, "Seal", PhylumSeaAnimalMammal, AttributeLowTempTolerance, AttributeLowTempTolerance, AttributeSocialBehavior),
        new(Sea, Carnivore, "Shark", PhylumSeaAnimalMammal, AttributeLarge, AttributeSocialBehavior, AttributeHighMetabolism),
        new(Sea, Carnivore, "Crocodile", PhylumSeaAnimalReptile, AttributeHightTempTolerance, AttributeHightTempTolerance, AttributeLarge),

        new(Land, Micro, "Frankia", PhylumSeaMicroArchaea, AttributeNitrogenFixing, AttributeNitrogenFixing, AttributeNitrogenFixing),
        new(Land, Micro, "Nocardia", PhylumSeaMicroArchaea, AttributeLarge, AttributeInfectious, AttributeAirborne),
        new(Land, Micro, "Soil Bacteria", PhylumSeaMicroArchaea, AttributeLarge, AttributeNitrogenFixing, AttributeNitrogenFixing),
        new(Land, Micro, "Streptomyces", PhylumSeaMicroArchaea, AttributeNitrogenFixing, AttributeAirborne, AttributeInfectious),
        new(Land, Micro, "Arctic Lichen", PhylumLandMicroLichen, AttributeLowTempTolerance, AttributeLowTempTolerance, AttributeSmall),
        new(Land, Micro, "Crustose", PhylumLandMicroLichen, AttributeLarge, AttributeBeautiful, AttributeBeautiful),
        new(Land, Micro, "Tree Lichen", PhylumLandMicroLichen, AttributeLowTempTolerance, AttributeLowMetabolism, AttributeBeautiful),
        new(Land, Micro, "Black Mold", PhylumLandMicroFungus, AttributePoisonous, AttributePoisonous, AttributeInvasive),
        new(Land, Micro, "Bracket Fungus", PhylumLandMicroFungus, AttributeLarge, AttributeNitrogenFixing, AttributeBeautiful),
        new(Land, Micro, "Honey Mushroom", PhylumLandMicroFungus, AttributeLarge, AttributeLarge, AttributeLarge),
        new(Land, Micro, "Yeast", PhylumLandMicroFungus, AttributeHighMetabolism, AttributeDomesticated, AttributeDomesticated),
        new(Land, Micro, "Malaria", PhylumLandMicroProtozoa, AttributePoisonous, AttributeInfectious, AttributePoisonous),

        new(Land, Plant, "Bamboo", PhylumLandPlantGrass, AttributeLarge, AttributeLarge, AttributeHighMetabolism),
        new(Land, Plant, "Cereal Grains", PhylumLandPlantGrass, AttributeDomesticated, AttributeCashCrop, AttributeFruitBearing),
        new(Land, Plant, "Lawn Grass", PhylumLandPlantGrass, AttributeSmall, AttributeDomesticated, AttributeDomesticated),
        new(Land, Plant, "Tussock", PhylumLandPlantGrass, AttributeLowTempTolerance, AttributeLarge, AttributeLarge),
        new(Land, Plant, "Sheet Moss", PhylumLandPlantMoss, AttributeHighMetabolism, AttributeSmall, AttributeDomesticated),
        new(Land, Plant, "Tree Moss", PhylumLandPlantMoss, AttributeHighWaterTolerance, AttributeLowTempTolerance, AttributeBeautiful),
        new(Land, Plant, "Flowerbush", PhylumLandPlantShrub, AttributeFlowering, AttributeBeautiful, AttributeCashCrop),
        new(Land, Plant, "Hedge", PhylumLandPlantShrub, AttributeLarge, AttributeDomesticated, AttributeCashCrop),
        new(Land, Plant, "Ivy", PhylumLandPlantShrub, AttributeDomesticated, AttributeInvasive, AttributeFlowering),
        new(Land, Plant, "Maple", PhylumLandPlantTree, AttributeDeciduous, AttributeLarge, AttributeBeautiful),
        new(Land, Plant, "Palm", PhylumLandPlantTree, AttributeHightTempTolerance, AttributeHighWaterTolerance, AttributeFruitBearing),
        new(Land, Plant, "Pine", PhylumLandPlantTree, AttributeLowTempTolerance, AttributeLowTempTolerance, AttributeCashCrop),
        new(Land, Plant, "Redwood", PhylumLandPlantTree, AttributeLarge, AttributeLarge, AttributeLarge),

        new(Land, Herbivore, "Parrot", PhylumLandAnimalBird, AttributeBeautiful, AttributeBeautiful, AttributeBeautiful),
        new(Land, Herbivore, "Ant", PhylumLandAnimalInsect, AttributeSmall, AttributeSocialBehavior, AttributeSocialBehavior),
        new(Land, Herbivore, "Bee", PhylumLandAnimalInsect, AttributeSmall, AttributeFlying, AttributeSocialBehavior),
        new(Land, Herbivore, "Beaver", PhylumLandAnimalMammal, AttributeHighWaterTolerance, AttributeHighWaterTolerance, AttributePairBonding),
        new(Land, Herbivore, "Camel",
            PhylumLandAnimalMammal, AttributeHightTempTolerance, AttributeLowWaterTolerance, AttributeLowWaterTolerance),
        new(Land, Herbivore, "Deer", PhylumLandAnimalMammal, AttributeLowTempTolerance, AttributeSocialBehavior, AttributeBeautiful),
        new(Land, Herbivore, "Elephant", PhylumLandAnimalMammal, AttributeLarge, AttributeLarge, AttributeLarge),
        new(Land, Herbivore, "Horse", PhylumLandAnimalMammal, AttributeLarge, AttributeDomesticated, AttributeBeautiful),
        new(Land, Herbivore, "Iguana",
            PhylumLandAnimalReptile, AttributeHightTempTolerance, AttributeLowMetabolism, AttributeHighWaterTolerance),

        new(Land, Carnivore, "Tree Frog", PhylumLandAnimalAmphibian, AttributeSmall, AttributeBeautiful, AttributePoisonous),
        new(Land, Carnivore, "Bird of Prey", PhylumLandAnimalBird, AttributeLarge, AttributeFlying, AttributeBeautiful),
        new(Land, Carnivore, "Beetle", PhylumLandAnimalInsect, AttributeSmall, AttributeBeautiful, AttributeInvasive),
        new(Land, Carnivore, "Bear", PhylumLandAnimalMammal, AttributeLowTempTolerance, AttributeLowTempTolerance, AttributeLarge),
        new(Land, Carnivore, "Big Cat", PhylumLandAnimalMammal, AttributeHightTempTolerance, AttributeLarge, AttributeSocialBehavior),
        new(Land, Carnivore, "Wolf", PhylumLandAnimalMammal, AttributeLowTempTolerance, AttributeSocialBehavior, AttributeNocturnal),
        new(Land, Carnivore, "Snake", PhylumLandAnimalReptile, AttributeSmall, AttributeBeautiful, AttributePoisonous),
    ];

    /// <summary>
    /// Animals alone, with reptile phyla throughout; Ichthyosaur is the one sea dweller.
    /// Support.From gives herbivores and carnivores the Animal kind, so this table by itself brings
    /// no Micro or Plant Support to a world. Entries may share their genes: Triceratops,
    /// Maiasaurus, Alamosaurus and Argentinosaurus differ in nothing but the name, and Ichthyosaur
    /// has the very genes of Earth's Crocodile. A species must therefore be told apart by its name,
    /// not by its genes. The mammals of Survivors are kept in their own table, so code that walks
    /// this one doesn't meet them.
    /// </summary>
    public static readonly ImmutableArray<PresetSpecies> Dinosaurs =
    [
        new(Sea, Carnivore, "Ichthyosaur", PhylumSeaAnimalReptile, AttributeHightTempTolerance, AttributeHightTempTolerance, AttributeLarge),
        new(Land, Herbivore, "Triceratops", PhylumLandAnimalReptile, AttributeLarge, AttributeSocialBehavior, AttributeSocialBehavior),
        new(Land, Herbivore, "Maiasaurus", PhylumLandAnimalReptile, AttributeLarge, AttributeSocialBehavior, AttributeSocialBehavior),
        new(Land, Herbivore, "Dreadnoughtus", PhylumLandAnimalReptile, AttributeLarge, AttributeLarge, AttributeLarge),
        new(Land, Herbivore, "Protoceratops", PhylumLandAnimalReptile, AttributeSmall, AttributePairBonding, AttributeScavenger),
        new(Land, Herbivore, "Saltasaurus", PhylumLandAnimalReptile, AttributeLarge, AttributeLarge, AttributeLowMetabolism),
        new(Land, Herbivore, "Alamosaurus", PhylumLandAnimalReptile, AttributeLarge, AttributeSocialBehavior, AttributeSocialBehavior),
        new(Land, Herbivore, "Argentinosaurus", PhylumLandAnimalReptile, AttributeLarge, AttributeSocialBehavior, AttributeSocialBehavior),
        new(Land, Carnivore, "Tyranosaurus Rex", PhylumLandAnimalReptile, AttributeLarge, AttributeLarge, AttributeLarge),
        new(Land, Carnivore, "Velociraptor", PhylumLandAnimalReptile, AttributeLarge, AttributeSocialBehavior, AttributeSocialBehavior),
        new(Land, Carnivore, "Deinonychus", PhylumLandAnimalReptile, AttributeSmall, AttributeSocialBehavior, AttributeSocialBehavior),
        new(Land, Carnivore, "Giganotosaurus", PhylumLandAnimalReptile, AttributeLarge, AttributeLarge, AttributeSocialBehavior),
        new(Land, Carnivore, "Carcharodontosaurus", PhylumLandAnimalReptile, AttributeLarge, AttributeLarge, AttributeBeautiful),
        new(Land, Carnivore, "Utahraptor", PhylumLandAnimalReptile, AttributeSmall, AttributeBeautiful, AttributeSocialBehavior),
        new(Land, Carnivore, "Archaeopteryx", PhylumLandAnimalReptile, AttributeSmall, AttributeBeautiful, AttributeFlying),
        new(Land, Carnivore, "Pterodactylus", PhylumLandAnimalReptile, AttributeLarge, AttributeLarge, AttributeFlying),
        new(Land, Carnivore, "Compsognathus", PhylumLandAnimalReptile, AttributeSmall, AttributeSmall, AttributeSmall),
    ];

    /// <summary>They saw the dinosaurs die.</summary>
    public static readonly ImmutableArray<PresetSpecies> Survivors =
    [
        new(Land, Carnivore, "Repenomamus", PhylumLandAnimalMammal, AttributeSmall, AttributeSmall, AttributeSmall),
        new(Land, Carnivore, "Cronopio", PhylumLandAnimalMammal, AttributeSmall, AttributeSmall, AttributeHighMetabolism),
    ];

    /// <summary>
    /// Land mammals without exception, five herbivores followed by two carnivores, so plants and
    /// microbes have to come from elsewhere. The name of the table promises nothing about cold:
    /// Woolly Mammoth, Saber-toothed tiger and Dire Wolf carry AttributeLowTempTolerance, but
    /// Glyptodon has AttributeHightTempTolerance. Mastodon has the same genes as Earth's Elephant,
    /// three times AttributeLarge, and is distinct from it just by name. Saber-toothed tiger and
    /// Dire Wolf hold the same three attributes in a different order, and as records compare
    /// position by position, such a difference counts.
    /// </summary>
    public static readonly ImmutableArray<PresetSpecies> IceAge =
    [
        new(Land, Herbivore, "Giant Beaver", PhylumLandAnimalMammal, AttributeHighWaterTolerance, AttributeHighWaterTolerance, AttributeLarge),
        new(Land, Herbivore, "Ground Sloth", PhylumLandAnimalMammal, AttributeLowMetabolism, AttributeLowMetabolism, AttributeLarge),
        new(Land, Herbivore, "Mastodon", PhylumLandAnimalMammal, AttributeLarge, AttributeLarge, AttributeLarge),
        new(Land, Herbivore, "Woolly Mammoth", PhylumLandAnimalMammal, AttributeLarge, AttributeLarge, AttributeLowTempTolerance),
        new(Land, Herbivore, "Glyptodon",
            PhylumLandAnimalMammal, AttributeHightTempTolerance, AttributeLowMetabolism, AttributeLowWaterTolerance),
        new(Land, Carnivore, "Saber-toothed tiger", PhylumLandAnimalMammal, AttributeLowTempTolerance, AttributeLarge, AttributeSocialBehavior),
        new(Land, Carnivore, "Dire Wolf", PhylumLandAnimalMammal, AttributeLowTempTolerance, AttributeSocialBehavior, AttributeLarge),
    ];

    /// <summary>Named in the player's language.</summary>
    public LZIdoveism Organism(LMGame game) =>
        new(game, StringForKey(Name), Terrain, Tier, Phylum, Attribute1, Attribute2, Attribute3);
}
