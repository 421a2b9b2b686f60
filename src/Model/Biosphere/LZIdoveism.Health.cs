using Oravine.Core;

namespace Oravine.Model;

/// <summary>What the health of a species comes to, and from what.</summary>
/// <param name="Modifiers">1 unless fate, or too many or too few predators, have a say.</param>
public readonly record struct HealthForecast(double Tolerance, double Support, double Modifiers, double Conservation)
{
    /// <summary>In percent, as is <see cref="Projected"/>.</summary>
    public double Natural => Tolerance * Support * Modifiers * 100;

    public double Projected => Math.Max(0, Natural * (1 + Conservation));
}

// How a species fares.
public sealed partial class LZIdoveism
{
    private const double MostSupport = 2, PredationRange = 0.75;

    /// <summary>As it was last read; none for a species that doesn't live yet, or was just loaded.</summary>
    private double? projectedHealth;

    /// <summary>Where the health is going. For living species this is read anew once a game month, so that they get some grace.</summary>
    public double TotalProjectedHealth(LMGame game) => projectedHealth ?? Forecast(game).Projected;

    /// <summary>Always computed anew. A species that isn't among the living yet counts as the newcomer it would be.</summary>
    public HealthForecast Forecast(LMGame game) => Forecast(game, HabitatIn(game));

    public HealthForecast Forecast(LMGame game, in Habitat habitat) => new(
        TotalToleranceScore(habitat), TotalSupportScore(habitat),
        1 + Effects.TotalEffectForZone(game, "health") + PredationPenalty(game, habitat), Conservation);

    /// <summary>Its terrain as the species finds it, or will find it.</summary>
    public Habitat HabitatIn(LMGame game)
    {
        var habitat = game.Biosphere.HabitatFor(game, TerrainType());
        return game.Biosphere.IsAlive(this) ? habitat : habitat.With(this);
    }

    /// <summary>The kind it feeds on. Microbes need nobody.</summary>
    public Support SupportRequired() => Tier == LZIdoveismTier.Micro ? default : Support.From(Tier - 1, Genome.SupportRequired);

    /// <summary>What it gets of what its terrain offers: its share, and twice its need at most.</summary>
    public Support SupportMet(in Habitat habitat) => SupportRequired() * TotalSupportScore(habitat);

    public Support SupportOfferedBase() => Support.From(Tier, Genome.SupportOffered);

    public Support SupportOffered() => Support.From(Tier, OfferAt(CurrentHealth));

    internal double OfferAt(double health) => Genome.SupportOffered * (1 + Conservation) * health / 100;

    /// <summary>Up to 2 for a species that finds more than enough.</summary>
    public double TotalSupportScore(in Habitat habitat)
    {
        if (Tier == LZIdoveismTier.Micro) return 1;

        var food = Tier - 1;
        return Genome.SupportRequired > 0
            ? Math.Min(MostSupport, habitat.SupportOffered.Of(food) / habitat.SupportRequired.Of(food))
            : 0;
    }

    /// <summary>For experts only: a species that nobody eats thrives, one that too many eat suffers.</summary>
    public double PredationPenalty(LMGame game, in Habitat habitat)
    {
        if (game.Difficulty != LMGameDifficulty.Expert) return 0;

        var (offered, required) = (habitat.SupportOffered.Of(Tier), habitat.SupportRequired.Of(Tier));
        if (required == 0) return PredationRange;
        if (offered == 0) return 0;

        var balance = TRConstants.TRMinMax(0, 2 - required / offered, 2) - 1;
        return TRConstants.TRRoundByFactor((float)(balance * PredationRange), 0.01f);
    }

    /// <summary>In percent per game month: how fast the health follows the projected one.</summary>
    public double GrowthRate(LMGame game) => Genome.Birthrate * CultureFactor(game);

    public static double CultureFactor(LMGame game) =>
        (1 + LMConstants.LMCultureEffectRange * game.Environmentalism) * (1 - LMConstants.LMCultureEffectRange * game.Economy);

    /// <summary>For events. Nothing can be worse than dead.</summary>
    public void ChangeCurrentHealth(double amount) => CurrentHealth = Math.Max(0, CurrentHealth + amount);

    /// <summary>Sets what the colony does for the species, or against it, where the player let go of the slider.</summary>
    public void Conserve(LMGame game, double slider)
    {
        Conservation = ConservationRow.Snapped(slider);
        if (!game.Biosphere.IsAlive(this)) return;

        projectedHealth = Forecast(game).Projected;
        game.SaveChange();
    }

    /// <returns>What it does to the planet: nothing where it can't live.</returns>
    internal SpeciesEffects IncrementWithCount(LMGame game, in Habitat habitat, int days, bool readsAnew)
    {
        if (HeatTolerance.Y == 0) UpdateTolerances(game);
        readsAnew |= projectedHealth is null;
        var projected = readsAnew ? Forecast(game, habitat).Projected : projectedHealth!.Value;
        projectedHealth = projected;
        if (projected == 0 || !readsAnew && TotalToleranceScore(habitat) == 0)
        {
            CurrentHealth = 0;
            return default;
        }

        var most = GrowthRate(game) / LMConstants.LMGameIncrementCountPerMin * days;
        CurrentHealth += Math.Clamp(projected - CurrentHealth, -most, most);
        return EffectsOnPlanet(game) + new SpeciesEffects(Money: ConservationCost());
    }

    /// <summary>For a species that comes or goes.</summary>
    internal void ForgetProjection() => projectedHealth = null;
}
