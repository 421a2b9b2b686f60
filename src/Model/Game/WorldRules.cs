/*
 * Holds the starting conditions of the named worlds as one fixed table and finds a row again by
 * its name. The table is built once, when the class is first used, partly through the record's
 * constructor directly and partly through Ice, which fills in what the frozen worlds have in
 * common. A dictionary is then made from the finished table, and Of reads only that dictionary, so
 * table and lookup cannot drift apart while the program runs. Nothing changes after that, and
 * callers share the same WorldRule objects. A name that is not in the table gives null, which
 * callers have to expect.
 */
using System.Collections.Frozen;
using System.Collections.Immutable;
using static Oravine.Model.LMFacilityType;
using static Oravine.Model.LMPlanetSize;

namespace Oravine.Model;

/// <summary>The 45 worlds as the first settlers find them.</summary>
public static class WorldRules
{
    /// <summary>
    /// Most columns are plain doubles, so the compiler does not notice two swapped numbers. Mars
    /// reads as heat 218,000, air 610, oxygen 1,740, water 100,000, biomass 0, height range
    /// 3,000,000 and ideal sea level 600,000. Ice rows leave out water and biomass: for Europa, Ice
    /// computes a sea level of 1,200,000 * 1.5 = 1,800,000 and sets biomass to 0. They also get the
    /// heating cluster as research unless the row names another, as Asintmah does. A row without
    /// StartYear begins in 2247, while Earth sets null on purpose. Vaalbara's -3,600,000,000 does
    /// not fit an int, hence the long.
    /// </summary>
    public static readonly ImmutableArray<WorldRule> All =
    [
        // Heat, air, oxygen, water, biomass, height range, ideal sea level; ice worlds without water and biomass.
        new("Mercury", Small, 720_000, 0, 0, 0, 0, 1_000_000, 431_372, HeatDecrease1CoolingPlant) { StartYear = 2061 },
        new("Venus", Normal, 322_800, 9_000_000, 0, 0, 0, 1_400_000, 300_000, PressureDecrease1SequestrationPlant) { StartYear = 2061 },
        new("Earth", Normal, 282_400, 100_000, 210_000, 1_436_781, 750_000, 2_000_000, 1_250_000) { CultureSpent = 30, StartYear = null },
        new("Moon", Tiny, 274_500, 0, 0, 0, 0, 1_810_000, 724_054, HeatIncrease1HeatingCluster) { StartYear = 2035 },
        new("Mars", Small, 218_000, 610, 1740, 100_000, 0, 3_000_000, 600_000, HeatIncrease1HeatingCluster) { StartYear = 2035 },
        new("Io", Tiny, 110_000, 0, 0, 0, 0, 1_820_000, 613_340, HeatIncrease1HeatingCluster),
        Ice("Europa", Tiny, 102_000, 1, 1_000_000, 1_200_000, 330_000),
        Ice("Ganymede", Small, 110_000, 0, 0, 2_100_000, 935_000),
        Ice("Callisto", Tiny, 134_000, 0, 0, 1_900_000, 342_000),
        Ice("Tethys", Tiny, 86_000, 0, 0, 200_000, 60_400),
        Ice("Dione", Tiny, 87_000, 0, 0, 150_000, 63_600),
        Ice("Rhea", Tiny, 76_000, 0, 0, 700_000, 241_500),
        Ice("Titan", Small, 86_952, 146_700, 0, 335_000, 214_065),
        Ice("Iapetus", Tiny, 110_000, 0, 0, 2_000_000, 424_000),
        Ice("Miranda", Tiny, 60_000, 0, 0, 900_000, 317_700),
        Ice("Ariel", Tiny, 60_000, 0, 0, 800_000, 426_400),
        Ice("Umbriel", Tiny, 75_000, 0, 0, 750_000, 267_750),
        Ice("Titania", Tiny, 70_000, 0, 0, 1_200_000, 447_600),
        Ice("Oberon", Tiny, 75_000, 0, 0, 1_100_000, 168_300),
        Ice("Triton", Tiny, 38_000, 0, 0, 1_250_000, 548_750),
        Ice("Ceres", Tiny, 168_000, 0, 0, 900_000, 462_600),
        Ice("Pluto", Tiny, 44_000, 1, 0, 1_500_000, 717_000),
        Ice("Charon", Tiny, 53_000, 0, 0, 800_000, 351_200),
        new("Makemake", Tiny, 38_000, 0, 0, 0, 0, 1_100_000, 388_300, HeatIncrease1HeatingCluster),
        new("Eris", Tiny, 34_000, 0, 0, 0, 0, 1_400_000, 669_200, HeatIncrease1HeatingCluster),
        Ice("Sedna", Tiny, 12_000, 0, 0, 750_000, 358_500),
        new("Damu", Normal, 400_100, 0, 0, 0, 0, 2_700_000, 891_000, HeatDecrease1CoolingPlant),
        new("Aja", Normal, 341_900, 220_000, 0, 1_339_939, 0, 2_300_000, 639_400, PressureDecrease1SequestrationPlant),
        new("Huanca", Small, 288_000, 15_000, 490_000, 852_954, 0, 1_800_000, 756_000, Population1ChildrensCreche),
        new("Ruaumoko", Normal, 294_000, 150_000, 227_000, 2_550_000, 0, 2_900_000, 1_711_000, WaterDecrease2ElectrolysisPlant),
        Ice("Asintmah", Normal, 219_000, 31_000, 190_000, 2_200_000, 1_078_000, WaterDecrease2ElectrolysisPlant),
        new("Ostara", Normal, 198_600, 5_400_000, 340_000, 0, 0, 1_800_000, 874_800, PressureDecrease1SequestrationPlant),
        Ice("Aranyani", Small, 168_000, 0, 0, 1_600_000, 560_000),
        new("Vaalbara", Normal, 303_000, 1_950_000, 800, 16_388_227, 0, 1_750_000, 915_000, HeatDecrease1CoolingPlant) { StartYear = -3_600_000_000 },
        new("Rodinia", Normal, 203_000, 136_000, 47_000, 1_652_275, 0, 1_750_000, 373_000, HeatIncrease1HeatingCluster) { StartYear = -1_300_000_000 },
        new("Cambria", Normal, 310_000, 157_000, 320_000, 973_498, 0, 1_750_000, 500_000, BiomassDecrease1AlgaeColony) { StartYear = -541_000_000 },
        new("Cretacea", Normal, 290_000, 127_000, 253_000, 594_858, 900_000, 1_500_000, 500_000, HeatDecrease1CoolingPlant) { StartYear = -66_000_000 },
        new("Dania", Normal, 250_000, 185_000, 253_000, 992_096, 400_000, 1_500_000, 500_000, PressureDecrease1SequestrationPlant) { StartYear = -65_000_000 },
        new("Chibania", Normal, 264_000, 94_000, 210_000, 1_752_368, 900_000, 2_000_000, 1_250_000, HeatIncrease1HeatingCluster) { StartYear = -781_000 },
        new("Ultima", Normal, 310_000, 56_000, 315_000, 1_050_814, 558_000, 1_800_000, 250_000, OxygenDecrease1O2Filter) { StartYear = 250_000_000 },
        new("Bacchus", Normal, 240_000, 0, 0, 0, 0, 1_750_000, 700_000, HeatIncrease1HeatingCluster),
        new("Pontus", Large, 334_700, 75_000, 0, 5_052_037, 0, 3_500_000, 1_370_000, WaterDecrease2ElectrolysisPlant),
        new("Lethe", Small, 279_127, 105_629, 209_127, 750_847, 391_764, 1_500_000, 630_000),
        new("Ragnarok", Huge, 350_000, 2_350_000, 0, 0, 0, 5_000_000, 2_650_000, PressureDecrease1SequestrationPlant),
        new("Boreas", Normal, 109_831, 3781, 452_946, 900_000, 0, 1_500_000, 650_000, HeatIncrease1HeatingCluster),
    ];

    /// <summary>
    /// Must stay below All, because static fields are initialised in the order they are written;
    /// placed above it, this would read an array not yet created and the class would fail to load.
    /// Names have to be unique, since a second row with the same name makes building the dictionary
    /// throw, and that too surfaces on the first use of the class. Keys are compared exactly,
    /// including case: Of("Mars") finds its row, Of("mars") gives null, and a null name throws
    /// instead of giving null.
    /// </summary>
    private static readonly FrozenDictionary<string, WorldRule> ByName = All.ToFrozenDictionary(world => world.Name);

    /// <summary>None for a world that chance has made.</summary>
    public static WorldRule? Of(string planetName) => ByName.GetValueOrDefault(planetName);

    /// <summary>Frozen through and through, under more ice than the highest mountain is high.</summary>
    private static WorldRule Ice(
        string name, LMPlanetSize size, double heat, double air, double oxygen, double elevationRange, double idealSeaLevel,
        LMFacilityType research = HeatIncrease1HeatingCluster) =>
        new(name, size, heat, air, oxygen, elevationRange * 1.5, 0, elevationRange, idealSeaLevel, research) { IsIceWorld = true };
}
