/*
 * Holds the fixed table of facilities and works out from it, once, what each of them does under
 * each difficulty, with and without designed organisms. The static initializers run from top to
 * bottom: the two base tables come first, then Catalogues builds one catalogue per difficulty by
 * way of Catalogue and Adapted, for each of the two kinds of game. After that For only picks a
 * finished catalogue, and LMFacility.InfoForType takes the rule out of it by the number of the
 * type. So the position of a rule in its catalogue is its key.
 */
using System.Collections.Immutable;
using static Oravine.Model.FacilityFigure;
using static Oravine.Model.LMFacilityType;

namespace Oravine.Model;

/// <summary>All facilities that can be built, in the order of their types.</summary>
public static class FacilityRules
{
    /// <summary>
    /// A rule must stand at the index equal to the number of its type, since InfoForType reads
    /// rules[(int)type]; inserting or moving one here alone gives facilities the wrong rules. Types
    /// run in threes by rising tier and in sixes by zone, which FacilityRule counts on: CyanoVats
    /// at index 17 has tier 16 % 3 + 1 = 2 and zone 16 / 6 = 2, so its ResearchPrice is 1000
    /// &lt;&lt; 1 = 2000. Empty at 0 has tier 0 and costs nothing. Go by the signs of the amounts,
    /// not by type names: BiomassDecrease1AlgaeColony adds 8 biomass.
    /// </summary>
    private static readonly ImmutableArray<FacilityRule> All =
    [
        new(Empty, "(Under Construction)", [], ""),
        new(HeatDecrease1CoolingPlant, "Cooling Plant", [new(Heat, -4)],
            "By utilizing supercooled coils and the latest in heat exchange, this facility pulls warmth out of the air "
            + "and the ground and radiates it straight back into space. A single plant barely troubles a thermometer, "
            + "but a hundred of them, humming through the long nights year after year, will take the edge off even the "
            + "most scorching of worlds."),
        new(HeatDecrease2AerostatPlatform, "Aerostat Platform", [new(Heat, -40), new(Money, 3)],
            "While floating cities still remain a dream for another century, floating machines do not. Held aloft by "
            + "nothing but bags of breathable air, these platforms drift above the worst of the weather with their "
            + "mirrored decks turned to the sun, keeping the ground below in the shade. The rare gases they skim from "
            + "the clouds along the way fetch a fair price off-world."),
        new(HeatDecrease3SolarShade, "Solar Shade", [new(Heat, -100), new(Biomass, -20, InBiosphere: Oxygen), new(Money, -5)],
            "It's a concept of unparalleled ambition, but that has never stopped an engineer: a gossamer disc wider "
            + "than a continent, parked between the planet and its sun. Light that never arrives is heat that never has "
            + "to be removed. Whatever is green down here will miss some of its noon, and the tugs that hold the shade "
            + "in place send their bill every month."),
        new(HeatIncrease1HeatingCluster, "Heating Cluster", [new(Heat, 4)],
            "By distributing hundreds and then thousands of windmills, none of them taller than a child, across the "
            + "open plains, we can turn every breeze into warmth. All they drive is a simple heating coil. They need no "
            + "attention and won't stop until the wind does."),
        new(HeatIncrease2Borehole, "Borehole", [new(Heat, 60), new(Pressure, 10)],
            "People tend to think of a planet as a cold stone with some weather on top, but there's fire down there. "
            + "Drill deep enough and it comes up by itself: heat from the mantle to warm the surface, and with it a "
            + "steady breath of ancient gases to thicken the sky. The drilling crews ask only that you don't look down."),
        new(HeatIncrease3OrbitalMirror, "Orbital Mirror", [new(Heat, 120), new(Biomass, -20, InBiosphere: Oxygen), new(Water, -10)],
            "The greatest source of energy in the solar system shines in every direction, and nearly all of it misses "
            + "us. A mirror in high orbit catches some of what would have passed by and lays it on the surface, day and "
            + "night. Ice retreats before it, puddles vanish, and not everything that lives here enjoys the extra light."),
        new(PressureDecrease1SequestrationPlant, "Sequestration Plant", [new(Pressure, -4)],
            "Recent advances in compression and storage technologies have made it possible to put a sky into boxes. "
            + "The plant draws in air, squeezes it until it gives up and turns solid, and buries the blocks in caverns "
            + "far below, where they are welcome to stay."),
        new(PressureDecrease2BiofixtureLab, "Biofixture Lab", [new(Pressure, -40), new(Biomass, 10, InBiosphere: Oxygen)],
            "One way to get rid of CO2 is to let something eat it. The lab breeds microbes that build the carbon into "
            + "their own bodies and take it down with them when they die, so that the air grows lighter and a little "
            + "fresher every season. They work for free and multiply without being asked."),
        new(PressureDecrease3HydrogenProcessor, "Hydrogen Processor", [new(Pressure, -100), new(Water, 20), new(Heat, 10)],
            "Hydrogen is the most plentiful element in the universe, and this facility always has a use for more. Its "
            + "reactors combine it with the heavy gases that weigh on us and leave behind nothing but soot and water, "
            + "which runs off to fill the seas. The reaction does get hot, so expect the neighborhood to become a little "
            + "warmer."),
        new(PressureIncrease1ThermalDust, "Thermal Dust", [new(Pressure, 4)],
            "The darker the color of an object, the more sunlight it keeps. Scattered over ice caps and frozen ground, "
            + "this fine black dust lets the sun do the work: the frost beneath it turns straight into gas, and the "
            + "atmosphere puts on a little weight every spring."),
        new(PressureIncrease2AtmoGenSuite, "AtmoGen Suite", [new(Pressure, 60), new(Oxygen, 10)],
            "At its core, the manipulation of a global atmosphere is chemistry on a very large scale, and this is "
            + "where the recipe is kept. The suite bakes gases out of common rock, blends them to order and releases "
            + "them from a ring of towers, with a generous dash of oxygen on top. Its chief chemist likes to say that "
            + "hers is the only job in which the sky really is the limit."),
        new(PressureIncrease3PocketMine, "Pocket Mine", [new(Pressure, 100), new(Oxygen, 20), new(Money, 2)],
            "Even planets with the thinnest of atmospheres contain a better one, locked away in pockets deep inside "
            + "the crust. Our miners find them by sound, open them one by one and let them vent into the sky. What comes "
            + "out is rich in oxygen, and what lies around the pockets is often rich in ore, which is the part the "
            + "miners write home about."),
        new(OxygenDecrease1O2Filter, "O2 Filter", [new(Oxygen, -4)],
            "It's inelegant, but effective: a facility dedicated to breathing in and never breathing out. Fans the "
            + "size of houses push air through racks of iron filters until these have rusted through. Then somebody "
            + "changes the filters, and it all starts again."),
        new(OxygenDecrease2CarbonFixer, "Carbon Fixer", [new(Oxygen, -40), new(Pressure, 10)],
            "One convenient way of reducing the oxygen percentage is to burn something in it. The fixer feeds carbon "
            + "from nearby deposits to its furnaces around the clock, and what leaves the chimneys makes for a thicker "
            + "sky in which a stray spark is no longer a disaster."),
        new(OxygenDecrease3HydroGenerator, "Hydro Generator", [new(Oxygen, -80), new(Water, 20)],
            "It's an experiment every grade school chemistry student remembers for its bang: hydrogen, oxygen, a "
            + "spark, and water running down the glass. Built to the size of a harbor, and with rather more care, it "
            + "turns a surplus of oxygen into rivers."),
        new(OxygenIncrease1OxygenPlant, "Oxygen Plant", [new(Oxygen, 4)],
            "Even when oxygen isn't present in a planet's air, it's almost certainly there in the ground: nearly half "
            + "the weight of common rock is nothing else. The plant crushes the rock, melts it and runs a current "
            + "through it until the oxygen lets go. The heaps of metal left behind are a nuisance to some and a "
            + "playground to others, but that first free breath will make up for both."),
        new(OxygenIncrease2CyanoVats, "CyanoVats", [new(Oxygen, 60), new(Pressure, -10)],
            "When the Earth was young and life was nothing but a film on the water, one kind of microbe learned to "
            + "live on sunlight and filled the sky with oxygen as it went. We can't wait a billion years for that, so "
            + "we've given its descendants heated vats and all the light they can drink. They take in the heavy air and "
            + "hand it back fresh."),
        new(OxygenIncrease3KelpFarm, "Kelp Farm", [new(Oxygen, 120), new(Biomass, 20, InBiosphere: Water), new(Pressure, -10)],
            "Though not as visible as land-based rainforests, most of the great oxygen makers have always lived under "
            + "water. On these farms kelp grows half a meter a day along miles of rope and breathes out for all of us. "
            + "Divers tend the rows, and swear that one can hear them grow."),
        new(WaterDecrease1GeoCistern, "GeoCistern", [new(Water, -4)],
            "The simplest way to get rid of water is to put it somewhere else. Beneath this modest pumping station "
            + "lies a chain of caverns, sealed with molten glass and large enough to swallow a lake. The water stays "
            + "down there, dark and clean, for the day when somebody may want it back. Until then the shoreline keeps "
            + "creeping outward, and the founders of the next harbor town would do well to wait before they build the "
            + "pier."),
        new(WaterDecrease2ElectrolysisPlant, "Electrolysis Plant", [new(Water, -40), new(Oxygen, 10)],
            "As any schoolchild knows, water is made up of hydrogen and oxygen, and what has been put together can be "
            + "taken apart. The plant drinks from the sea and splits whatever it drinks. The hydrogen is so light that "
            + "it drifts up and out into space, never to rain again; the oxygen stays with us, and so far nobody has "
            + "complained about that."),
        new(WaterDecrease3IceLauncher, "Ice Launcher", [new(Water, -120), new(Pressure, -10), new(Money, 3)],
            "\"Throwing snowballs at God,\" that's how CEO Marguerite Oduya described the first test, and her investors "
            + "loved it. Sea water is frozen into blocks the size of houses, set on a magnetic track that climbs the "
            + "flank of a mountain, and shot clean out of the sky. Shipyards and stations in orbit are happy to buy "
            + "whatever we can throw. The air that escapes with every shot is hardly worth mentioning, although our "
            + "meteorologists insist on mentioning it."),
        new(WaterIncrease1CloudSeeder, "Cloud Seeder", [new(Water, 4)],
            "First pioneered on Earth, cloud seeding involves distributing tiny crystals through damp air, so that the "
            + "vapor has something to hold on to. A few drones and some barrels of salt are all it takes. What used to "
            + "drift by overhead now comes down as rain, and this time it stays."),
        new(WaterIncrease2AquiferNetwork, "Aquifer Network", [new(Water, 40), new(Pressure, 10)],
            "One of the great surprises of astronomy in the age of probes was how much water hides inside dry worlds. "
            + "This network of wells leads the old reservoirs up to the light, fizzing with the gases they have kept, "
            + "and springs run again through valleys that haven't been wet since they were carved."),
        new(WaterIncrease3CometSling, "Comet Sling", [new(Water, 120), new(Money, 8), new(Biomass, -10, InBiosphere: Heat)],
            "Comets are the source of most of Earth's water, or so the story goes, and there are plenty left. A tug "
            + "nudges one off its path, a cable swings it around the planet, and it comes down as a week of very cold "
            + "rain. The metals sifted from its dust pay for the next one. Anything that grows outdoors is advised to "
            + "hold on."),
        new(BiomassDecrease1AlgaeColony, "Algae Colony", [new(Biomass, 8), new(Water, -4)],
            "During the early phases of terraforming, large-scale plantlife doesn't stand a chance, but algae have "
            + "never been choosy. Any warm puddle will do. They spread along the shore as a green shimmer, drink a "
            + "little of the sea, and die in such numbers that the first real mud comes into being. Everything that will "
            + "ever take root here starts with that mud."),
        new(BiomassDecrease2KelpForest, "Kelp Forest", [new(Biomass, 80), new(Oxygen, 30)],
            "Land-based plantlife gets all the glory, but undersea forests do most of the work. Anchored to the rocks "
            + "and reaching for the light, giant kelp shelters a whole world of smaller things and sends up oxygen "
            + "bubble by bubble. Once a forest has taken hold it looks after itself, though our divers keep finding "
            + "reasons to go down and check."),
        new(BiomassDecrease3CoralReef, "Coral Reef", [new(Biomass, 120), new(Population, 20), new(Money, 4, UnpaidOnExpert: true)],
            "Before dying out in the mid-21st century, the great reefs of Earth were home to a quarter of all life in "
            + "the sea. Grown again from frozen samples, they are as bright as ever, and people will cross half the "
            + "solar system to live next to one."),
        new(BiomassIncrease1SoilFarm, "Soil Farm", [new(Biomass, 4)],
            "A few plant species will be able to grow on bare rock, but most are used to better. The farm takes "
            + "sterile dust, adds compost, fungi and earthworms, and turns it all over until it smells right. Truckloads "
            + "of the result leave every morning for the fields of tomorrow. The worms are, by all accounts, the "
            + "best-treated workers on the planet."),
        new(BiomassIncrease2GrassFarm, "Grass Farm", [new(Biomass, 40), new(Water, -10)],
            "Grass is rarely in the spotlight, but it has conquered more ground than any army. Its roots hold the soil "
            + "together, keep the dust out of the air and make the earth ready for whatever wants to grow taller. Here "
            + "it is bred for weak sunlight and cold nights, then sown from the air by the ton. It's thirsty at first; "
            + "after that, all it asks is to be left alone."),
        new(BiomassIncrease3ForestStand, "Forest Stand", [new(Biomass, 100), new(Oxygen, 20), new(Water, -20)],
            "The great forests of Earth developed over the course of millions of years. We have a nursery, a lot of "
            + "fertilizer and far less patience. Fast-growing pines and birches go in first, oaks follow in their shade, "
            + "and within a generation there is birdsong, provided somebody remembers to bring the birds. A forest "
            + "drinks like a river and breathes like an ocean."),
        new(Habitations1HabUnit, "Hab Unit", [new(Habitations, 100)],
            "Until the planet has been terraformed, settlers can only live where they bring their own air along. A Hab "
            + "Unit is a can with bunks, a galley and a single window, and there's always a queue for the window. It "
            + "isn't much, but it's the first light on a dark world."),
        new(Habitations2HabComplex, "Hab Complex", [new(Habitations, 2500), new(Oxygen, 10)],
            "People can only live in tin cans for so long before they start painting the walls. The Complex joins "
            + "hundreds of units into streets with real corners, schools and workshops, and a park under lamps whose "
            + "leaves freshen the air for everybody."),
        new(Habitations3HabDome, "Hab Dome", [new(Habitations, 50000), new(Water, 20), new(Biomass, 10, InBiosphere: Oxygen)],
            "Terraforming an entire world is a long, slow business. Terraforming one valley under glass can be done by "
            + "next summer. Beneath the Dome there are lawns, fountains and weather on a schedule, and tens of thousands "
            + "of people who have stopped counting the years until the rest is done."),
        new(Population1ChildrensCreche, "Children's Creche", [new(Population, 10)],
            "Many potential parents are discouraged from having children by the thought of raising them at the edge of "
            + "nowhere, somewhere between two shifts and an airlock. The Creche takes care of that, with teachers, "
            + "nurses, a kitchen that never closes and a playground where low gravity is part of the fun. Settlers who "
            + "know their little ones in good hands tend to have more of them, and those will be the first to call this "
            + "planet home."),
        new(Population2TransitNetwork, "Transit Network", [new(Population, 80), new(Biomass, -10, InBiosphere: Oxygen)],
            "It's not enough to simply reach land on another world; you have to get to work there, too. Trains in "
            + "sealed tubes tie camps, mines and towns into one place where people want to live, and where their cousins "
            + "soon want to live as well. Now and then a line has to go straight through something green."),
        new(Population3Spaceport, "Spaceport", [new(Population, 120), new(Money, 10, UnpaidOnExpert: true), new(Pressure, 10)],
            "Small colonies and outposts can make do for years with a flat stretch of ground and somebody waving a "
            + "flag. A world that wants to grow needs docks, customs and a decent cup of coffee on arrival. Every ship "
            + "brings new settlers to the Spaceport, and the exhaust of all those engines thickens the air at no extra "
            + "charge."),
    ];

    /// <summary>In games with designed organisms these take the places of the facilities that grow biomass.</summary>
    private static readonly ImmutableArray<FacilityRule> OfBiospheres =
    [
        new(BiomassDecrease1AlgaeColony, "Tidal Enclave", [new(AquaticSpecies, 1)],
            "Establishing a new aquatic species on a barren world begins at the edge of the water, where the tide "
            + "comes and goes and nothing stays the same for long. In these walled pools young organisms meet cold, "
            + "sunlight, salt and each other, a little more of it every day. What survives here will survive anywhere "
            + "along the coast. When the gates finally open, there is usually a small crowd on the dike to see them off."),
        new(BiomassDecrease2KelpForest, "Deep-Sea Collective", [new(AquaticSpecies, 2), new(Oxygen, 10)],
            "Once an aquatic ecosystem begins to take hold, somebody ought to go down and see how it's doing. "
            + "Scientists from all over the planet share this cluster of stations on the ocean floor, where they watch "
            + "the newcomers settle in, help out wherever the food chain is missing a link, and tend the gardens that "
            + "keep the deep supplied with oxygen."),
        new(BiomassDecrease3CoralReef, "Reef Institute", [new(AquaticSpecies, 3), new(Population, 10), new(Water, 20)],
            "The cultivation of a stable aquatic biosphere is like conducting an orchestra in which every player is "
            + "hungry. The Institute has grown a reef of its own to practice on: a living city of nooks and towers, "
            + "where dozens of species learn to put up with one another before they're given the ocean. Families move "
            + "here to work on it, and the springs that feed its lagoons spill over into the sea. Diving lessons are "
            + "free for anybody who stays a year."),
        new(BiomassIncrease1SoilFarm, "Automated Nursery", [new(TerrestrialSpecies, 1)],
            "Designing organisms is only half the challenge of bringing life to a world. The other half is getting "
            + "them through their first winter. In the Nursery, machines feed, water and count the seedlings and "
            + "hatchlings day and night and never lose their patience. It's the only kindergarten on the planet whose "
            + "pupils are expected to run wild."),
        new(BiomassIncrease2GrassFarm, "EcoSimulator", [new(TerrestrialSpecies, 2), new(Heat, 10)],
            "Using adaptive software and the latest supercomputer technology, the EcoSimulator lets a whole continent "
            + "grow, flourish and go wrong in the time it takes to have lunch. Mistakes made in here cost nothing, and "
            + "the species that come out ahead are given a place outside. Its machine halls run so hot that you can feel "
            + "them for miles, which the frogs next door consider their best feature."),
        new(BiomassIncrease3ForestStand, "Zoological Society", [new(TerrestrialSpecies, 3), new(Pressure, 20), new(Water, -20)],
            "Ultimately, the single most important factor in any ecosystem is whether somebody cares about it. The "
            + "Society brings together keepers, breeders, rangers and a great many children with binoculars, and finds "
            + "room for new species on land that others have written off. Its reserves drink a good deal of water. In "
            + "return, their woods and wetlands give the air some body and the rest of us something to look at."),
    ];

    /// <summary>
    /// Must stay below All: static fields are initialized in the order of the text, and from
    /// further up Catalogue would read an ImmutableArray that is still default, which throws as
    /// soon as it is enumerated and leaves the whole class unusable with a
    /// TypeInitializationException. The work is done once, and each call of For returns the same
    /// rules again, so lookups made every tick build no new ones. InBiosphere plays no part here:
    /// the Solar Shade keeps Heat -100, Biomass -20 and Money -5 at any difficulty.
    /// </summary>
    private static readonly ImmutableArray<FacilityRule>[] Plain = Catalogues(withBiospheres: false);
    /// <summary>
    /// Needs OfBiospheres initialized as well as All, so it has to stay below both. A type keeps
    /// its index here, whichever rule fills it: at 25 stands the Tidal Enclave with AquaticSpecies
    /// 1, where Plain has the Algae Colony with Biomass 8 and Water -4. No Biomass effect is left
    /// in these catalogues, because the six biomass types are replaced and the other facilities
    /// name an InBiosphere figure for theirs. A new facility that changes biomass must do one or
    /// the other, or Biomass comes back into games with designed organisms.
    /// </summary>
    private static readonly ImmutableArray<FacilityRule>[] WithBiospheres = Catalogues(withBiospheres: true);

    /// <summary>What can be built in games of this kind, by the number of the type.</summary>
    public static ImmutableArray<FacilityRule> For(LMGameDifficulty difficulty, bool withBiospheres) =>
        (withBiospheres ? WithBiospheres : Plain)[(int)difficulty];

    /// <summary>
    /// The place of a catalogue in the array has to be the number of its difficulty, because For
    /// casts the difficulty to an index. Enum.GetValues returns the values in ascending order, so
    /// that holds as long as LMGameDifficulty counts up from 0 without gaps or two names for one
    /// number. With values 0, 1 and 3, say, the catalogue of 3 would land at index 2 and For would
    /// fail with an IndexOutOfRangeException. A difficulty added at the end gets its catalogue by
    /// itself, with unchanged amounts until Adapted has a case for it.
    /// </summary>
    private static ImmutableArray<FacilityRule>[] Catalogues(bool withBiospheres) =>
        [.. Enum.GetValues<LMGameDifficulty>().Select(difficulty => Catalogue(difficulty, withBiospheres))];

    /// <summary>
    /// Walks All, not OfBiospheres, so the order and length of the result are those of All, and a
    /// replacement is found by its Type wherever it stands; one whose type is missing from All is
    /// never used, and of two for one type the first wins. Each rule is built with new rather than
    /// copied using with, because a copy takes over the private amounts array as it is: the Hab
    /// Unit of a beginner would list 200 habitations in Effects while Amount(Habitations) still
    /// said 100. The constructor sums the adapted effects afresh.
    /// </summary>
    private static ImmutableArray<FacilityRule> Catalogue(LMGameDifficulty difficulty, bool withBiospheres) =>
    [
        .. from plain in All
           let rule = withBiospheres ? OfBiospheres.FirstOrDefault(other => other.Type == plain.Type) ?? plain : plain
           let effects = rule.Effects.Select(effect => Adapted(effect, difficulty, withBiospheres))
           select new FacilityRule(rule.Type, rule.Name, [.. effects], rule.Summary),
    ];

    /// <summary>
    /// The switch reads the effect as it was given, so the new Figure has no influence on the
    /// Amount. A redirected effect keeps its number and sign: with biospheres the Comet Sling's
    /// Biomass -10 becomes Heat -10, and if the target were already in the list, FacilityRule would
    /// add the two up. Beginners get twice the habitations, 5000 instead of 2500 for the Hab
    /// Complex. On Expert the Spaceport's Money 10 becomes 0, but the effect stays in Effects, so
    /// code that lists them still meets it. Unlike FacilityRule, this record has no field computed
    /// from others, so with is enough.
    /// </summary>
    private static FacilityEffect Adapted(FacilityEffect effect, LMGameDifficulty difficulty, bool withBiospheres) => effect with
    {
        Figure = withBiospheres && effect.InBiosphere is { } other ? other : effect.Figure,
        Amount = difficulty switch
        {
            LMGameDifficulty.Beginner when effect.Figure == Habitations => effect.Amount * 2,
            LMGameDifficulty.Expert when effect.UnpaidOnExpert => 0,
            _ => effect.Amount,
        },
    };
}
