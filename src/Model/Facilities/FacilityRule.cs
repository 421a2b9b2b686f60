using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>What a facility changes. The order is that of every list of effects.</summary>
public enum FacilityFigure
{
    Heat, Pressure, Oxygen, Water, Biomass, AquaticSpecies, TerrestrialSpecies, Habitations, Population, Money,
}

/// <param name="Amount">Of a facility at its first level: per game month, but habitations and species as they stand.</param>
/// <param name="InBiosphere">What the effect goes to instead in games with designed organisms.</param>
/// <param name="UnpaidOnExpert">Experts get nothing for it.</param>
public sealed record FacilityEffect(
    FacilityFigure Figure, float Amount, FacilityFigure? InBiosphere = null, bool UnpaidOnExpert = false);

/// <param name="Name">In English, to be looked up, like the <paramref name="Summary"/>.</param>
public sealed record FacilityRule(LMFacilityType Type, string Name, ImmutableArray<FacilityEffect> Effects, string Summary)
{
    public LMFacilityZone Zone => LMFacility.ZoneIDForType(Type);

    /// <summary>1 to 3; 0 while there is only a building site.</summary>
    public int Tier => ((int)Type - 1) % 3 + 1;

    // In thousands of credits and in seconds, each tier twice the one before.

    public int ResearchPrice => ForTier(1000);
    public int ResearchTime => ForTier(2880);
    public int BuildPrice => ForTier(250);
    public int BuildTime => ForTier(1800);

    // Every tick asks for every figure of every facility.
    private readonly float[] amounts =
    [
        .. from figure in Enum.GetValues<FacilityFigure>()
           select Effects.Where(effect => effect.Figure == figure).Sum(effect => effect.Amount),
    ];

    public float Amount(FacilityFigure figure) => amounts[(int)figure];

    private int ForTier(int first) => Tier == 0 ? 0 : first << (Tier - 1);
}
