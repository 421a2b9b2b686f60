using Oravine.Core;

namespace Oravine.Model;

/// <summary>A village of the natives.</summary>
public sealed partial class LMVillage : LMSite
{
    public LMVillage() { }

    /// <summary>A village with a culture of its own.</summary>
    /// <param name="xPos">Of the map's width from its left edge; <paramref name="yPos"/> of its height from the top.</param>
    public LMVillage(LMGame game, string name, double xPos, double yPos) : base(game, name, xPos, yPos)
    {
        var chance = game.Surroundings.Chance;
        techLevel = (NativeTechnologyLevel)chance.TRRandBetween(1, 5);
        aggressionLevel = (NativeAggressionLevel)chance.TRRandBetween(-2, 2);
        religionType = (NativeReligionType)chance.TRRandBetween(0, 7);
        socialStructure = (NativeSocialStructure)chance.TRRandBetween(0, 4);
        governmentStructure = (NativeGovernmentStructure)chance.TRRandBetween(0, 8);
        population = originalPopulation = chance.TRRandBetween(100, 250) / 10f * MathF.Pow(10, (int)techLevel);
    }

    /// <summary>Multiplies growth and trade.</summary>
    public NativeTechnologyLevel techLevel { get; set; } = NativeTechnologyLevel.StoneAge;

    public NativeAggressionLevel aggressionLevel { get; set; }
    public NativeReligionType religionType { get; set; }
    public NativeSocialStructure socialStructure { get; set; }
    public NativeGovernmentStructure governmentStructure { get; set; }

    public double population { get; set; }
    public double originalPopulation { get; set; }

    /// <summary>0..1, before the climate spoils it.</summary>
    public float baseHappiness { get; set; } = 0.5f;

    /// <summary>0..1: how well the colonists know the village.</summary>
    public float familiarity { get; set; }

    /// <summary>The game's year of the first contact.</summary>
    public long firstContacted { get; set; }

    public bool hasBeenScouted { get; set; }
    public bool hasBeenContacted { get; set; }
    public bool hasPeaceTreaty { get; set; }
    public bool hasTradeTreaty { get; set; }

    /// <summary>Under it the climate does no harm.</summary>
    public bool hasDome { get; set; }

    public bool hasPlague { get; set; }

    /// <summary>Those that are over, the oldest first.</summary>
    public List<LMNativeMission> missions { get; set; } = [];

    public LMNativeMission? currentMission { get; set; }
}
