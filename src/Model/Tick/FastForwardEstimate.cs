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
        ? StringForKey(free == 1 ? "%@ Free Hour" : "%@ Free Hours", NumberText.Of(free))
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

    private ImmutableArray<EstimatedFigure> Estimate()
    {
        var then = game.After(hours);
        var people = then.Population();
        return
        [
            Figure(LMFacilityZone.Heat, then.Heat(), then.Heat()),
            Figure(LMFacilityZone.Pressure, then.AirPressure, then.AirPressure),
            Figure(LMFacilityZone.Oxygen, then.OxygenContent, then.OxygenContent),
            Figure(LMFacilityZone.Water, then.SeaLevel(), then.SeaLevel()),
            game.IsUsingBiospheres
                ? new EstimatedFigure(LMFacilityZone.Biomass, then.Biomass, Livability.Habitable, StringForKey("Biospheres Enabled"))
                : Figure(LMFacilityZone.Biomass, then.Biomass, then.BiomassRatio()),
            new EstimatedFigure(LMFacilityZone.Population, people, Livability.Habitable, NumberText.Of(people)),
        ];
    }

    /// <param name="share">By which a paradise is known: of biomass, the part of all that the world can bear.</param>
    private EstimatedFigure Figure(LMFacilityZone zone, double value, double share) => new(zone, value,
        game.IsZoneParadise(share, zone) ? Livability.Paradise : game.IsZoneHabitable(value, zone) ? Livability.Habitable : Livability.Barren,
        NumberText.Of(value));
}
