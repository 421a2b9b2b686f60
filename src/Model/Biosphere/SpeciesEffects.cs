using Oravine.Core;

namespace Oravine.Model;

/// <summary>What species do to their planet per game month, in its units.</summary>
public readonly record struct SpeciesEffects(double Heat = 0, double Oxygen = 0, double Population = 0, double Money = 0)
{
    public static SpeciesEffects operator +(SpeciesEffects a, SpeciesEffects b) =>
        new(a.Heat + b.Heat, a.Oxygen + b.Oxygen, a.Population + b.Population, a.Money + b.Money);
}

public sealed partial class LZIdoveism
{
    /// <summary>At its present health, without what the colony pays for it. Natives have long settled with their planet.</summary>
    public SpeciesEffects EffectsOnPlanet(LMGame game)
    {
        var share = CurrentHealth / 100;
        var money = Genome.MoneyGrowth * share * Leaning(game.Politics) * Leaning(-game.Values);
        return new(
            IsAlienOrganism ? 0 : Genome.HeatGrowth * share,
            IsAlienOrganism ? 0 : Genome.OxygenGrowth * share,
            Genome.PopulationGrowth * share * Leaning(-game.Politics),
            IsAlienOrganism ? Math.Max(0, money) : money);
    }

    /// <summary>In thousands per game month, as a loss; to protect and to hunt costs the same.</summary>
    public double ConservationCost() => ConservationCost(Conservation);

    public static double ConservationCost(double conservation) => -LMConstants.LMConservationCost * Math.Abs(conservation);

    private static double Leaning(double policy) => 1 + LMConstants.LMCultureEffectRange * policy;
}
