using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public enum Livability { Barren, Habitable, Paradise }

/// <param name="Text">As the player reads it.</param>
public sealed record EstimatedFigure(LMFacilityZone Zone, double Value, Livability Livability, string Text);

/// <summary>What the planet will be like after some of the player's hours, and what it costs not to wait for them.</summary>
public sealed class FastForwardEstimate
{
    private const int MinutesPerHour = 60;

    private readonly LMGame game;
    private readonly int hours;

    public FastForwardEstimate(LMGame game, int hours)
    {
        (this.game, this.hours) = (game, hours);
        Figures = Estimate();
    }

    public static int MostHours => OVRemoteResources.Instance.FastForward.MaxHours;

    /// <summary>One for each zone.</summary>
    public ImmutableArray<EstimatedFigure> Figures { get; }

    public Price Price => Price.Points(game.FastForwardLPCost(hours));

    /// <summary>Whether the game's time can be moved on at all.</summary>
    public static bool IsOffered(LMGame game) => !game.Paused && (game.IsLTE
        ? game.LimitedTimeEvent?.Rules is not { IsFastForwardAllowed: false }
        : OVRemoteResources.Instance.FastForward.FastforwardEnabled);

    /// <summary>The name of the offer, or the free hours that the player has.</summary>
    public static string CaptionOf(LMGame game) => game.Surroundings.Settings.LoadInt(LMConstants.LMFastForwardTokens) is > 0 and var free
        ? StringForKey("%@ Free Hours", NumberText.Of(free))
        : StringForKey("Fast-Forward");

    /// <summary>Pays and moves on, or changes nothing and says why.</summary>
    /// <param name="agreed">What the player has read.</param>
    public Purchase Accept(Price? agreed = null)
    {
        if (!IsOffered(game)) return Purchase.NotPossible;

        var paid = Price.Pay(game, agreed);
        if (paid == Purchase.Done) game.FastForward(hours, watchedAd: false);
        return paid;
    }

    /// <summary>Only what acts by itself is carried on; the warmth of thicker air and the melting of ice follow from the new planet.</summary>
    private ImmutableArray<EstimatedFigure> Estimate()
    {
        var minutes = hours * MinutesPerHour;
        var pressure = Math.Max(0, game.AirPressure + game.PressureGrowthStatus() * minutes);
        var heat = game.BaseHeat + LMGame.NaturalHeatFromPressure(pressure)
            + game.DirectGrowth(LMFacilityZone.Heat) * minutes;
        heat = Math.Max(0, heat + game.Orbit.SolettaChange(heat, hours * LMGame.TicksPerHour));
        var oxygen = Math.Clamp(game.OxygenContent + game.OxygenGrowthStatus() * minutes, 0, 1_000_000);
        var allWater = Math.Max(0, game.BaseSeaLevel + game.DirectGrowth(LMFacilityZone.Water) * minutes);
        var sea = LMGame.SeaLevel(heat, pressure, allWater);

        var most = LMConstants.LMGameMaximumBiomass((int)game.PlanetSize);
        var hasPlants = game.CanSupportFlora(heat, pressure, oxygen, sea);
        var biomass = hasPlants ? Math.Clamp(game.Biomass + game.BiomassGrowthStatus() * minutes, 0, most) : 0;
        var biomassRatio = game.IsUsingBiospheres ? game.BiomassRatio() : biomass / most;

        var isHabitable = game.CanSupportFauna(heat, pressure, oxygen, sea, biomassRatio);
        var people = game.AllCitiesAndMoons(onlySettledMoons: true).Sum(city => city.PredictedPopulationAfterHours(game, hours, isHabitable));

        return
        [
            Figure(LMFacilityZone.Heat, heat, heat),
            Figure(LMFacilityZone.Pressure, pressure, pressure),
            Figure(LMFacilityZone.Oxygen, oxygen, oxygen),
            Figure(LMFacilityZone.Water, sea, sea),
            game.IsUsingBiospheres
                ? new EstimatedFigure(LMFacilityZone.Biomass, biomass, Livability.Habitable, StringForKey("Biospheres Enabled"))
                : Figure(LMFacilityZone.Biomass, biomass, biomassRatio),
            new EstimatedFigure(LMFacilityZone.Population, people, Livability.Habitable, NumberText.Of(people)),
        ];
    }

    /// <param name="share">By which a paradise is known: of biomass, the part of all that the world can bear.</param>
    private EstimatedFigure Figure(LMFacilityZone zone, double value, double share) => new(zone, value,
        game.IsZoneParadise(share, zone) ? Livability.Paradise : game.IsZoneHabitable(value, zone) ? Livability.Habitable : Livability.Barren,
        NumberText.Of(value));
}
