/*
 * Plays the random events that a limited-time event defines as data. A single deck entry,
 * lteRootEvent, stands for all of them: Draw goes through the definitions in random order, and
 * Play turns the first that comes up into a result text, a gain and an effect. Every helper gives
 * null where its change would come to nothing, and Draw then tries the next definition. Amounts
 * are settled while drawing, so that the text and the later change agree.
 */
using System.Collections.Frozen;
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What the maker of a limited-time event lets happen on its world.</summary>
internal static class TimedEvents
{
    /// <summary>
    /// The place is worked out from the game: with three definitions it gets 3, and outside a
    /// limited-time event, or with none loaded, 0.
    /// </summary>
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("lteRootEvent", new DeckPlace(game => game.IsLTE ? game.LimitedTimeEvent?.RandomEvents.Count ?? 0 : 0), Draw),
    ];

    /// <summary>
    /// These must match the method names and subjects in the definitions letter for letter. They
    /// are constants so that the switches can use them as patterns.
    /// </summary>
    private const string Destruction = "lteFacilityDestroyed", StatChange = "lteStatChange", Population = "population", Money = "money";

    /// <summary>
    /// Keyed by the subject of a definition. A stat added here is accepted by CanPlay and handled
    /// by Play without further changes.
    /// </summary>
    private static readonly FrozenDictionary<string, Stat> Stats = new Dictionary<string, Stat>
    {
        ["heat"] = new(game => game.BaseHeat, (game, n) => game.ChangeHeat(n), "Our temperature has changed by %@ mk."),
        ["pressure"] = new(game => game.AirPressure, (game, n) => game.ChangeAirPressure(n), "Our pressure has changed by %@ Pa."),
        ["oxygen"] = new(game => game.OxygenContent, (game, n) => game.ChangeOxygenRatio(n), "Our oxygen has changed by %@ ppm."),
        ["water"] = new(game => game.BaseSeaLevel, (game, n) => game.ChangeSeaLevel(n), "Our hydrosphere has changed by %@ cm."),
        ["biomass"] = new(game => game.Biomass, (game, n) => game.ChangeBiomass(n), "Our biomass has changed by %@ Mt.")
        {
            NeedsFlora = true,
        },
    }.ToFrozenDictionary();

    /// <summary>
    /// Value is read only to limit a loss, Change adds the settled amount, and Text has one %@ for
    /// that amount.
    /// </summary>
    private sealed record Stat(Func<LMGame, double> Value, Action<LMGame, double> Change, string Text)
    {
        public bool NeedsFlora { get; init; }
    }

    /// <summary>
    /// Judges a definition without a game, and has to accept the same names as Play. Destruction
    /// counts facilities, so its range may start at 0 but not below, and must reach above 0.
    /// </summary>
    public static bool CanPlay(LMLimitedTimeEventRandomEvent happening) => happening.EventMethodName switch
    {
        Destruction => happening is { EffectMin: >= 0, EffectMax: > 0 },
        StatChange => happening.Subject() is Population or Money || Stats.ContainsKey(happening.Subject()),
        _ => false,
    };

    /// <summary>The first of them that comes up and applies.</summary>
    private static Happening? Draw(LMGame game, Chance chance)
    {
        if (game.LimitedTimeEvent is not { } running) return null;

        // Shuffled so that the order in the data favors none: of two definitions at 100 percent,
        // either may come first and end the search.
        foreach (var defined in running.RandomEvents.ShuffledCopy(chance))
        {
            if (!chance.TRRandPercent(defined.PercentChance)) continue;
            // An amount of 0 would change nothing, so this definition is passed over and the next
            // gets its turn.
            if (chance.TRRandBetween(defined.EffectMin, defined.EffectMax) is not (not 0 and var amount)) continue;
            // The pattern fails on null, so a definition that doesn't apply lets the loop go on.
            if (Play(game, chance, defined, amount) is var (result, gain, effect))
            {
                return new(StringForKey(running.Title), $"{StringForKey(defined.FlavorText)}\n\n{result}")
                {
                    IsLarge = true, Gain = gain, Effect = effect,
                };
            }
        }

        return null;
    }

    private static (string Result, Gain Gain, Action? Effect)? Play(
        LMGame game, Chance chance, LMLimitedTimeEventRandomEvent defined, int amount) => (defined.EventMethodName, defined.Subject()) switch
        {
            (Destruction, _) => Destroy(game, chance, amount),
            (StatChange, Population) => ChangePopulation(game, chance, amount),
            (StatChange, Money) => ChangeMoney(game, amount),
            (StatChange, var name) when Stats.TryGetValue(name, out var stat) => Change(game, stat, amount),
            _ => null,
        };

    private static (string, Gain, Action?)? Destroy(LMGame game, Chance chance, int amount)
    {
        // Take stops at what there is: an amount of 5 with 3 facilities destroys 3. The list fixes
        // the choice, so the facilities named are the ones removed.
        var lost = game.AllFacilities().ShuffledCopy(chance).Take(amount).ToList();
        if (lost.Count == 0) return null;

        var heading = lost.Count == 1
            ? StringForKey("One of our facilities has been destroyed:")
            : StringForKey("%@ of our facilities have been destroyed:", NumberText.Of(lost.Count));
        var names = lost.Select(facility => "\n- " + StringForKey("Level %@ %@ in %@",
            TRConstants.StringWithRomanNumeral(facility.Level), facility.Name(game), facility.CityName(game)));
        // Concat reads the names now, while the facilities still stand in their cities; the
        // removal waits in the effect.
        return (heading + string.Concat(names), default, () => lost.ForEach(facility => facility.RemoveFromCity(game)));
    }

    private static (string, Gain, Action?)? Change(LMGame game, Stat stat, int amount)
    {
        if (stat.NeedsFlora && !game.CanSupportFlora()) return null;
        // A loss of 50 from a value of 30.7 becomes 30, and from 0.4 it becomes 0, which drops the
        // event.
        if (Limited(amount, stat.Value(game)) is not (not 0 and var change)) return null;

        return (StringForKey(stat.Text, NumberText.Of(change)), default, () => stat.Change(game, change));
    }

    /// <summary>
    /// A loss that would empty the city is replaced by a half, a third or a quarter of its people:
    /// a city of 900 that should lose 1200 loses 450, 300 or 225.
    /// </summary>
    private static (string, Gain, Action?)? ChangePopulation(LMGame game, Chance chance, int amount)
    {
        if (game.RandomCity(includeMoons: true) is not { } city) return null;
        // Without support for fauna, people live only in habitations, so growth is refused once
        // fewer than about one place is free: 99 people in 100 habitations get none. Losses skip
        // this test.
        if (amount > 0 && !game.CanSupportFauna() && city.Population >= city.Habitations - 1) return null;

        // A city may suffer, but isn't wiped out.
        double change = amount < 0 && city.Population <= -amount ? Math.Round(-city.Population / chance.TRRandBetween(2, 4)) : amount;
        // An empty city comes to 0 here, and so does a single inhabitant divided by 2, since 0.5
        // rounds to the even 0.
        if (change == 0) return null;

        return (StringForKey("Our population in %@ has changed by %@.", city.Name, LMConstants.LMFormatPopulation(change)), default,
            () => city.ChangePopulation(change));
    }

    private static (string, Gain, Action?)? ChangeMoney(LMGame game, int amount)
    {
        // The amount is converted before it is limited, so that it is compared with the balance in
        // the same unit as the gain below.
        var change = Limited(amount / LMConstants.LMCurrencyModifier, Purse.Shared(game).Balance);
        // Money travels as a Gain and leaves the effect null, the reverse of the other helpers.
        return change == 0
            ? null
            : (StringForKey("Our cash reserves have changed by %@.", LMConstants.LMFormatCurrencyWithPlus(change)), new Gain(Credits: change), null);
    }

    /// <summary>Nothing loses more than there is, and what is empty loses nothing.</summary>
    private static double Limited(double change, double value) => change < 0 ? Math.Max(change, -Math.Floor(Math.Max(0, value))) : change;
}
