using Oravine.Core;

namespace Oravine.Model;

/// <summary>Worlds that nobody has seen before. A name decides everything about its world, as it does about its ground.</summary>
public static class MadeUpWorlds
{
    /// <param name="taken">Names that worlds have already.</param>
    public static string NewName(Chance chance, IReadOnlyCollection<string> taken)
    {
        string name;
        do name = Word(chance);
        while (taken.Contains(name));

        return name;
    }

    /// <summary>The order of the draws must stay, or known names would get other worlds.</summary>
    public static LMGeneratedWorld Of(string name)
    {
        var chance = GeneratedHeights.ChanceOf(name);
        var size = chance.TRRandBetween(1, 5);
        var relief = (double)size * chance.TRRandBetween(500_000, 2_000_000);
        var world = new LMGeneratedWorld
        {
            PlanetName = name,
            PlanetSize = (LMPlanetSize)size,
            ElevationRange = relief,
            IdealSeaLevel = relief * (chance.TRRandBetween(30, 70) / 100f),
            BaseHeat = chance.TRRandBetween(150_000, 450_000),
            RetrogradeRotation = chance.TRRandPercent(10),
        };

        if (chance.TRRandPercent(25)) Enliven(world, chance);
        else Bare(world, chance);

        for (var left = chance.TRRandBetween(0, size); left > 0; left--)
            world.Moons.Add(new LMMoon { Name = Word(chance), Size = (LMPlanetSize)chance.TRRandBetween(1, size) });

        return world;
    }

    /// <summary>Air, seas, plants, and on every other such world somebody who lives there.</summary>
    private static void Enliven(LMGeneratedWorld world, Chance chance)
    {
        world.BaseHeat = chance.TRRandBetween(220_000, 355_000);
        world.AirPressure = chance.TRRandPercent(50) ? chance.TRRandBetween(20_000, 80_000) : chance.TRRandBetween(120_000, 180_000);
        world.OxygenContent = chance.TRRandPercent(50) ? chance.TRRandBetween(100_000, 180_000) : chance.TRRandBetween(240_000, 320_000);
        world.BaseSeaLevel = chance.TRRandBetween(0.3f * world.IdealSeaLevel, 1.5 * world.IdealSeaLevel) / LMGame.SeaLevelHeatModifier(world.Heat());
        world.Biomass = LMConstants.LMGameMaximumBiomass((int)world.PlanetSize);
        world.HasNatives = chance.TRRandPercent(50);
    }

    /// <summary>Large worlds rather keep some air.</summary>
    private static void Bare(LMGeneratedWorld world, Chance chance)
    {
        if (chance.TRRandPercent(5)) world.BaseHeat = chance.TRRandBetween(1_500_000, 1_800_000);
        if (!chance.TRRandPercent(11 * (int)world.PlanetSize)) return;

        world.AirPressure = chance.TRRandPercent(20) ? chance.TRRandBetween(1_000_000, 10_000_000) : chance.TRRandBetween(1000, 200_000);
        world.OxygenContent = chance.TRRandPercent(20) ? chance.TRRandBetween(400_000, 1_000_000) : chance.TRRandBetween(0, 100_000);
        if (chance.TRRandPercent(25)) world.BaseSeaLevel = world.ElevationRange * (chance.TRRandBetween(10, 90) / 100f);
    }

    private static string Word(Chance chance)
    {
        var word = Profanity.Decent(new WordGenerator("names", chance).Name);
        return char.ToUpperInvariant(word[0]) + word[1..];
    }
}
