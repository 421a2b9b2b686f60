using System.Collections.Immutable;
using static Oravine.Model.GeneFigure;
using static Oravine.Model.LZIdoveismGeneType;

namespace Oravine.Model;

/// <summary>Every gene that life can be made of.</summary>
public static class GeneRules
{
    public static readonly ImmutableArray<GeneRule> All =
    [
        Kingdom(KingdomSeaMicros, "Aquatic Microorganism", "Bio_Archaea"),
        Kingdom(KingdomSeaPlants, "Aquatic Algae", "Bio_Seaweed"),
        Kingdom(KingdomSeaAnimals, "Aquatic Animal", "Bio_Fish"),
        Kingdom(KingdomLandMicros, "Terrestrial Microorganism", "Bio_Protozoa"),
        Kingdom(KingdomLandPlants, "Terrestrial Plant", "Bio_Tree"),
        Kingdom(KingdomLandAnimals, "Terrestrial Animal", "Bio_Mammal"),

        new(PhylumSeaMicroArchaea, "Archaea", "Bio_Archaea",
            "Remnants of some of the oldest life forms on Earth, archaea are single-celled organisms that settle where nothing else "
            + "will: in boiling springs, in brine and deep inside the rock. They have outlasted every catastrophe that our home world "
            + "had to offer, and they make fine pioneers on a world that isn't finished yet.",
            (AllTolerances, 0.15)),
        new(PhylumSeaMicroCyanobacteria, "Cyanobacteria", "Bio_Cyanobacteria",
            "Cyanobacteria were some of the earliest photosynthetic bacteria, and without them nobody would be here to read this. For "
            + "hundreds of millions of years they breathed out oxygen, a poison to most of what lived at the time, until the air of the "
            + "young Earth had changed for good. They are perfectly willing to do it again.",
            (OxygenGrowth, 1)),
        new(PhylumSeaMicroDiatom, "Diatom", "Bio_Diatom",
            "Diatoms are a group of unicellular algae, enclosed in shells of glass finer than any jeweler could cut. They drift through "
            + "the upper waters in such numbers that a large part of the sea feeds on them, directly or by way of somebody else's "
            + "stomach.",
            (SupportOffered, 0.5)),
        new(PhylumSeaMicroPlankton, "Plankton", "Bio_Plankton",
            "A catch-all term for a wide variety of tiny creatures that have one thing in common: they go where the current takes them. "
            + "What they lack in ambition they make up for in numbers, and whoever grazes among them will find the table laid again the "
            + "next morning.",
            (Birthrate, 0.5)),
        new(PhylumSeaPlantStonewort, "Stonewort", "Bio_FireAlgae",
            "Named for their tendency to become encrusted with lime, stoneworts are algae that look like underwater horsetails. They "
            + "were among the first to try their luck in ponds and shallow lakes, and a falling water level worries them less than stale "
            + "air does.",
            (LowWaterTolerance, 0.15), (LowOxygenTolerance, -0.15)),
        new(PhylumSeaPlantGreenAlgae, "Green Algae", "Bio_GreenAlgae",
            "One of the most common groups of algae, from single cells to broad leaves of sea lettuce. All plants on land descend from "
            + "green algae that once ventured ashore. Those that stayed behind turn sunlight into oxygen just as well, and color every "
            + "puddle that is left alone for long enough.",
            (OxygenGrowth, 2)),
        new(PhylumSeaPlantKelp, "Kelp", "Bio_Kelp",
            "A type of brown algae, kelp can grow half a meter in a single day. Anchored to the rocks, it rises towards the light in "
            + "swaying forests as tall as a ten-story building, in which fish hide, otters sleep and a great deal of oxygen is made.",
            (Birthrate, 0.5), (OxygenGrowth, 2)),
        new(PhylumSeaPlantSeaweed, "Seaweed", "Bio_Seaweed",
            "An overarching term for a wide variety of large algae that line the coasts in red, brown and green. Twice a day the tide "
            + "leaves them high and dry, and twice a day it takes them back. Little that a young ocean can do will come as a surprise to "
            + "them.",
            (AllTolerances, 0.1)),
        new(PhylumSeaAnimalCoral, "Coral", "Bio_Coral",
            "Corals are aquatic invertebrates which tend to grow in colonies, each generation building on the skeletons of the last. "
            + "Their reefs draw divers from everywhere, but the builders are easily upset: a little too warm, and they turn as white as "
            + "bone.",
            (TempTolerance, -0.5), (PressureTolerance, -0.5), (OxygenTolerance, -0.5), (Birthrate, -0.5), (MoneyGrowth, 5)),
        new(PhylumSeaAnimalCrustacean, "Crustacean", "Bio_Crustacean",
            "Crustaceans are a category of arthropod which include crabs, lobsters and shrimp, most of them armored and in a bad mood. "
            + "They tidy up the sea floor and take well to being farmed, which has helped many a coastal settlement through its first "
            + "winters.",
            (PopulationGrowth, 2)),
        new(PhylumSeaAnimalFish, "Fish", "Bio_Fish",
            "Fish are a type of cold-blooded, gill-bearing aquatic vertebrate, and the oldest animals with a backbone. Most of them lay "
            + "thousands of eggs and leave the rest to luck, so a healthy school will feed its hunters and a fishing town besides.",
            (Birthrate, 0.5), (PopulationGrowth, 1)),
        new(PhylumSeaAnimalMammal, "Mammal", "Bio_Dolphin",
            "Marine mammals are close cousins to their terrestrial counterparts whose ancestors grew tired of walking. They breathe air, "
            + "keep themselves warm and teach their young, so that whales, dolphins and seals are at home from the tropics to the ice.",
            (AllTolerances, 0.1)),
        new(PhylumSeaAnimalReptile, "Reptile", "Bio_SeaReptile",
            "Marine reptiles are reptiles which have become secondarily adapted to life in the water: their ancestors left the sea, had "
            + "a look around on land and went back. Turtles, sea snakes and marine iguanas are all that is left on Earth of a family "
            + "that once ruled the oceans. They carry the sun's warmth with them on their dives and run out of it in cold water.",
            (HighTempTolerance, 0.15), (LowTempTolerance, -0.15)),

        new(PhylumLandMicroActinobacteria, "Actinobacteria", "Bio_Actinobacteria",
            "Actinobacteria are a type of Gram-positive bacteria that grow in fine threads, much like a fungus. They break down whatever "
            + "falls to the ground and turn it into soil, and the smell of earth after rain is theirs. Wherever something is meant to "
            + "grow, it pays to send them ahead.",
            (SupportOffered, 0.5)),
        new(PhylumLandMicroLichen, "Lichen", "Bio_Lichen",
            "A lichen is a composite organism that arises when a fungus takes in algae as lodgers: one provides the house, the other the "
            + "food. Together they live on bare rock, where neither would last a week alone, and slowly crumble it to the first pinch of "
            + "soil. Few partnerships have been tested under such a variety of conditions.",
            (AllTolerances, 0.1)),
        new(PhylumLandMicroFungus, "Fungus", "Bio_Fungus",
            "A fungus is one of a number of organisms that are neither plant nor animal, though more closely related to us than to any "
            + "lettuce. The mushroom is only its fruit. The rest runs underground for miles, digests what has died and hands it on to "
            + "the roots, as long as the soil stays moist.",
            (SupportOffered, 0.5), (LowWaterTolerance, -0.15)),
        new(PhylumLandMicroProtozoa, "Protozoa", "Bio_Protozoa",
            "Protozoa are unicellular eukaryotic organisms, traditionally defined as those that behave like animals: they move, they "
            + "hunt and they have a healthy appetite for bacteria. When times are good, one becomes two before lunch.",
            (Birthrate, 0.5)),
        new(PhylumLandPlantGrass, "Grass", "Bio_Grass",
            "Grasses, also known as Poaceae or Gramineae, are among the youngest families of plants and by far the most successful. "
            + "Wheat, rice, maize and bamboo are all grasses. They can be trampled, grazed and mown and come back every time, and there "
            + "has never been a civilization that didn't live on them in one way or another.",
            (PopulationGrowth, 2), (MoneyGrowth, 1)),
        new(PhylumLandPlantMoss, "Moss", "Bio_Moss",
            "Mosses are small flowerless plants that typically grow in dense cushions where it is shady and damp. They have no real "
            + "roots and drink with their leaves. A hard frost merely puts them to sleep, but a drought is another matter.",
            (LowTempTolerance, 0.15), (LowWaterTolerance, -0.15)),
        new(PhylumLandPlantShrub, "Shrub", "Bio_Shrub",
            "A shrub or bush is a small to medium-sized woody plant with several stems instead of a single trunk. It asks for little, "
            + "grows back when it is eaten and spreads across a slope within a few seasons. Long before the first forest stands, its "
            + "thickets hold the ground together and give the smaller animals somewhere to hide.",
            (Birthrate, 0.5), (SupportRequired, -0.25)),
        new(PhylumLandPlantTree, "Tree", "Bio_Tree",
            "A tree is a perennial plant with an elongated trunk, which lifts its leaves above those of everybody else. It takes a great "
            + "deal of fertile ground to raise one. In return, a single crown is pantry, nursery and shelter to hundreds of other "
            + "creatures, and one of the finest oxygen works that nature has come up with.",
            (SupportRequired, 0.5), (SupportOffered, 0.5), (OxygenGrowth, 2)),
        new(PhylumLandAnimalAmphibian, "Amphibian", "Bio_Frog",
            "Amphibians are ectothermic, tetrapod vertebrate animals, typically starting life in the water with gills and moving ashore "
            + "once they have grown legs. Frogs, newts and salamanders breathe partly through their skin. They love it warm and wet, and "
            + "a dry spell can be the end of them.",
            (HighTempTolerance, 0.15), (LowWaterTolerance, -0.15)),
        new(PhylumLandAnimalBird, "Bird", "Bio_Bird",
            "Birds are a group of endothermic vertebrates, characterised by feathers, a beak and strong opinions about territory. They "
            + "are the last of the dinosaurs, and the only ones to have mastered the air. Their hollow bones and tireless lungs make the "
            + "most of a thick atmosphere, but where the air is thin, even the best wings beat in vain.",
            (HighPressureTolerance, 0.15), (LowPressureTolerance, -0.15)),
        new(PhylumLandAnimalInsect, "Insect", "Bio_Insect",
            "Insects are a class of invertebrates with a body in three parts, six legs and, as a rule, no idea when to stop. More than "
            + "half of all known species are insects. They pollinate, they gnaw, they carry away what others leave behind, and they are "
            + "soon replaced, however many of them are eaten. That is just as well, since one of them alone makes a very small meal.",
            (Birthrate, 1), (SupportOffered, -0.5)),
        new(PhylumLandAnimalMammal, "Mammal", "Bio_Mammal",
            "Mammals are a type of endothermic amniotes distinguished by fur, by milk and by the care they take of their young. Their "
            + "own warmth makes them independent of the weather, so they live in deserts and on ice, in burrows and treetops. They also "
            + "produced the only species known to terraform planets.",
            (AllTolerances, 0.1), (Birthrate, 0.5)),
        new(PhylumLandAnimalReptile, "Reptile", "Bio_LandReptile",
            "Reptiles are a group of tetrapods closely related to the birds, although a tortoise would be the last to show it. Their "
            + "scales keep the water in, and their eggs need no pond. A reptile lets the sun do the heating, so it eats little and feels "
            + "best where others look for shade.",
            (HighTempTolerance, 0.15), (HighPressureTolerance, 0.15)),

        Attribute(AttributeHightTempTolerance, "Heat Adapted",
            "Organisms with this gene feature special adaptations making them better suited for hot climates, and correspondingly worse "
            + "at coping with the cold.",
            (HighTempTolerance, 0.3), (LowTempTolerance, -0.3)),
        Attribute(AttributeLowTempTolerance, "Cold Adapted",
            "Organisms with this gene feature special adaptations making them better suited for cold climates, and correspondingly worse "
            + "at coping with the heat.",
            (LowTempTolerance, 0.3), (HighTempTolerance, -0.3)),
        Attribute(AttributeHighPressureTolerance, "High Pressure Adapted",
            "Organisms with this gene feature special adaptations making them better suited for dense atmospheres. Where the air is "
            + "thin, they soon run out of breath.",
            (HighPressureTolerance, 0.3), (LowPressureTolerance, -0.3)),
        Attribute(AttributeLowPressureTolerance, "Low Pressure Adapted",
            "Organisms with this gene feature special adaptations making them better suited for thin atmospheres. Dense air weighs "
            + "heavily on them.",
            (LowPressureTolerance, 0.3), (HighPressureTolerance, -0.3)),
        Attribute(AttributeHighOxygenTolerance, "High Oxygen Adapted",
            "Organisms with this gene feature special adaptations making them better suited for air that is rich in oxygen. With less of "
            + "it, they tire quickly.",
            (HighOxygenTolerance, 0.3), (LowOxygenTolerance, -0.3)),
        Attribute(AttributeLowOxygenTolerance, "Low Oxygen Adapted",
            "Organisms with this gene feature special adaptations making them better suited for air that is poor in oxygen. Too much of "
            + "it does them harm.",
            (LowOxygenTolerance, 0.3), (HighOxygenTolerance, -0.3)),
        Attribute(AttributeHighWaterTolerance, "Humidity Adapted",
            "Organisms with this gene feature special adaptations making them better suited for worlds with high seas and heavy rains. "
            + "Drought hits them harder than others.",
            (HighWaterTolerance, 0.3), (LowWaterTolerance, -0.3)),
        Attribute(AttributeLowWaterTolerance, "Aridity Adapted",
            "Organisms with this gene feature special adaptations making them better suited for worlds with low seas and rare rains. Too "
            + "much water doesn't agree with them.",
            (LowWaterTolerance, 0.3), (HighWaterTolerance, -0.3)),
        Attribute(AttributeLarge, "Large",
            "Organisms with this gene are uncommonly large for their kind. There is more of them to go around, but it takes more to keep "
            + "them fed.",
            (SupportOffered, 0.5), (SupportRequired, 0.5)),
        Attribute(AttributeSmall, "Small",
            "Organisms with this gene are uncommonly small for their kind. They are content with little, and little is what they have to "
            + "offer.",
            (SupportRequired, -0.5), (SupportOffered, -0.5)),
        Attribute(AttributeHighMetabolism, "High Metabolism",
            "Species with high metabolism reproduce at a significantly higher rate, and are hungry again an hour after dinner.",
            (Birthrate, 1), (SupportRequired, 0.5)),
        Attribute(AttributeLowMetabolism, "Low Metabolism",
            "Species with low metabolism require less support to survive, but they are in no hurry to raise a family either.",
            (SupportRequired, -0.5), (Birthrate, -0.5)),
        Attribute(AttributeExothermic, "Exothermic",
            "Evolution favors efficiency, but in pursuit of warming a frozen world our engineers have bred it out again. Exothermic "
            + "organisms burn far more than they need and give off the rest as heat. On a warm day they become their own worst enemy.",
            (HeatGrowth, 1), (HighTempTolerance, -0.3)),
        Attribute(AttributeDomesticated, "Domesticated",
            "Domesticated organisms are those that serve purposes for people: they feed them, clothe them or keep them company. "
            + "Settlements flourish around them, though stables, fences and veterinarians have to be paid for.",
            (PopulationGrowth, 2), (MoneyGrowth, -2)),
        Attribute(AttributeBeautiful, "Beautiful",
            "A species known for its beauty will be visited, photographed and printed on mugs, and all of that brings in money. The "
            + "species itself is rather particular about its partners, so its numbers grow slowly.",
            (MoneyGrowth, 1), (Birthrate, -0.5)),
        Attribute(AttributePoisonous, "Poisonous",
            "Poisonous organisms tend to be better-suited for the chemistry of oxygen-rich air. Their neighbors learn to leave them "
            + "alone, though for some settlers the lesson comes too late.",
            (HighOxygenTolerance, 0.3), (PopulationGrowth, -1)),
        Attribute(AttributeInvasive, "Invasive",
            "An invasive species is one without natural predators in its new home, and it makes the most of that. It spreads faster than "
            + "anybody can draw it on a map, while farms, harbors and parks spend a fortune on keeping it out.",
            (Birthrate, 1), (MoneyGrowth, -2)),
        Attribute(AttributeNocturnal, "Nocturnal",
            "An organism adapted for nocturnal life gains a quiet world for itself: fewer enemies, fewer rivals and plenty of time for "
            + "courtship. The price is paid on cold nights, when it is out and about while the others stay warm.",
            (Birthrate, 1), (LowTempTolerance, -0.3)),
        Attribute(AttributeDelicate, "Delicate",
            "A delicate organism provides a boost to the economy, since collectors and gardeners pay well for what is hard to keep. Any "
            + "change in its surroundings may be one too many.",
            (MoneyGrowth, 3), (AllTolerances, -0.3)),
        Attribute(AttributeExtremophile, "Extremophile",
            "An extremophile organism is one that can survive conditions that would kill almost anything else: heat, frost, pressure, "
            + "drought and foul air. So much armor leaves little that is worth eating, which is why ecosystems begin with extremophiles, "
            + "but aren't built on them.",
            (SupportOffered, -0.7), (AllTolerances, 0.3)),
        Attribute(AttributeInfectious, "Infectious",
            "(Microorganisms Only) An infectious microorganism is one that lets others do the traveling. It multiplies rapidly from host "
            + "to host, and some of those hosts are your settlers.",
            (Birthrate, 1), (PopulationGrowth, -1)),
        Attribute(AttributeNitrogenFixing, "Nitrogen-Fixing",
            "(Microorganisms Only) Nitrogen is a critical component in everything that lives, but most organisms can't take it from the "
            + "air. Microbes with this gene can, and feed it to all that grows around them. They need air of a certain density to work "
            + "with.",
            (SupportOffered, 0.5), (LowPressureTolerance, -0.3)),
        Attribute(AttributeAirborne, "Airborne",
            "(Microorganisms Only) Airborne microorganisms gain an increase to their birthrate, since every breeze carries them to new "
            + "ground. An atmosphere that is too thin to bear them ends the journey early.",
            (Birthrate, 1), (LowPressureTolerance, -0.3)),
        Attribute(AttributeCashCrop, "Cash Crop",
            "(Plants/Algae Only) A cash crop is an organism that is grown to be sold: cotton, coffee, vanilla or agar. Its fields bring "
            + "good money year after year, provided that somebody remembers to water them.",
            (MoneyGrowth, 2), (LowWaterTolerance, -0.3)),
        Attribute(AttributeFruitBearing, "Fruit-Bearing",
            "(Plants/Algae Only) Fruit-bearing plants produce edible seeds, fruits, nuts or berries, and everybody comes to the harvest, "
            + "from beetles to settlers. To put so much sugar into the world, they take a lot out of the soil.",
            (PopulationGrowth, 2), (SupportOffered, 0.5), (SupportRequired, 0.5)),
        Attribute(AttributeDeciduous, "Deciduous",
            "(Plants/Algae Only) Deciduous plants lose their leaves seasonally, and sleep through the cold with nothing left to freeze. "
            + "In spring they have to grow all of them anew, and for that they need to breathe deeply.",
            (LowTempTolerance, 0.3), (LowOxygenTolerance, -0.3)),
        Attribute(AttributePhotosynthetic, "Photosynthetic",
            "(Plants/Algae Only) Many plant and algae species are photosynthetic, but those with this gene make a profession of it and "
            + "give off more oxygen than their relatives. Air that holds plenty of it already slows them down.",
            (OxygenGrowth, 1), (HighOxygenTolerance, -0.3)),
        Attribute(AttributeFlowering, "Flowering",
            "(Plants/Algae Only) Flowering plants produce colorful growths as an invitation to bees, birds and the wind. The seeds "
            + "travel far, but such splendor has to be fed.",
            (Birthrate, 1), (SupportRequired, 0.5)),
        Attribute(AttributeSocialBehavior, "Social Behavior",
            "(Animals Only) Animals exhibiting social behavior spend their lives in herds, packs or swarms. Many eyes watch over the "
            + "young, and where one of them is found, there is enough for a whole family of hunters. So many mouths in one place need "
            + "rich pastures.",
            (Birthrate, 1), (SupportOffered, 0.5), (SupportRequired, 0.5)),
        Attribute(AttributeFlying, "Flying",
            "(Animals Only) Flying animals require more air pressure to stay aloft. Whoever has it under the wings finds safe nests and "
            + "distant partners easily.",
            (Birthrate, 1), (LowPressureTolerance, -0.3)),
        Attribute(AttributePairBonding, "Pair Bonding",
            "(Animals Only) Pair bonding animals form strong bonds that often last for life. They raise few young, but raise them well, "
            + "and these grow into strong adults. Whoever hunts them seldom goes hungry, as long as there are enough couples.",
            (SupportOffered, 0.5), (Birthrate, -0.5)),
        Attribute(AttributeScavenger, "Scavenger",
            "(Animals Only) Scavenger animals gain a significant portion of their food from what others have left behind. They need far "
            + "less than their relatives who look for a fresh meal every day. A life spent waiting for leftovers leaves little time for "
            + "a family, though.",
            (SupportRequired, -0.5), (Birthrate, -0.5)),

        new(Empty, "(Empty)", GeneRule.UsualIcon, ""),
    ];

    public static GeneRule Rule(this LZIdoveismGeneType gene) => All[(int)(gene is < 0 or > Empty ? Empty : gene)];

    private static GeneRule Kingdom(LZIdoveismGeneType type, string name, string icon) => new(type, name, icon, "");

    private static GeneRule Attribute(
        LZIdoveismGeneType type, string name, string story, params ImmutableArray<GeneEffect> effects) =>
        new(type, name, GeneRule.UsualIcon, story, effects);
}
