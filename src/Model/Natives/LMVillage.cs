namespace Oravine.Model;

/// <summary>A village of the natives.</summary>
public sealed partial class LMVillage : LMSite
{
    public LMVillage() { }

    /// <summary>A village with a culture of its own. Without a name it gets one that nobody has heard before.</summary>
    /// <param name="xPos">Of the map's width from its left edge; <paramref name="yPos"/> of its height from the top.</param>
    public LMVillage(LMGame game, string? name, double xPos, double yPos) : base(game, name, xPos, yPos)
    {
        var chance = game.Surroundings.Chance;
        TechLevel = (NativeTechnologyLevel)chance.TRRandBetween(1, 5);
        AggressionLevel = (NativeAggressionLevel)chance.TRRandBetween(-2, 2);
        ReligionType = (NativeReligionType)chance.TRRandBetween(0, 7);
        SocialStructure = (NativeSocialStructure)chance.TRRandBetween(0, 4);
        GovernmentStructure = (NativeGovernmentStructure)chance.TRRandBetween(0, 8);
        Population = OriginalPopulation = chance.TRRandBetween(100, 250) / 10f * MathF.Pow(10, (int)TechLevel);
    }

    /// <summary>Multiplies growth and trade.</summary>
    public NativeTechnologyLevel TechLevel { get; set; } = NativeTechnologyLevel.StoneAge;

    public NativeAggressionLevel AggressionLevel { get; set; }
    public NativeReligionType ReligionType { get; set; }
    public NativeSocialStructure SocialStructure { get; set; }
    public NativeGovernmentStructure GovernmentStructure { get; set; }

    public double Population { get; set; }
    public double OriginalPopulation { get; set; }

    /// <summary>0..1, before the climate spoils it.</summary>
    public float BaseHappiness { get; set; } = 0.5f;

    /// <summary>0..1: how well the colonists know the village.</summary>
    public float Familiarity { get; set; }

    /// <summary>The game's year of the first contact.</summary>
    public long FirstContacted { get; set; }

    public bool HasBeenScouted { get; set; }
    public bool HasBeenContacted { get; set; }
    public bool HasPeaceTreaty { get; set; }
    public bool HasTradeTreaty { get; set; }

    /// <summary>Under it the climate does no harm.</summary>
    public bool HasDome { get; set; }

    public bool HasPlague { get; set; }

    /// <summary>Those that are over, the oldest first.</summary>
    public List<LMNativeMission> Missions { get; set; } = [];

    public LMNativeMission? CurrentMission { get; set; }
}
