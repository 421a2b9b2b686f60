using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>A sum at the foot of a page, as the player reads it.</summary>
/// <param name="Unit">Follows the amount without a space of its own.</param>
/// <param name="IsUnitLit">Not for one that the player takes for granted.</param>
public sealed record StatsSum(string Caption, string Amount, string Unit = "", bool IsUnitLit = true);

/// <summary>Lies over a sheet that means nothing yet, and says why.</summary>
public sealed record StatsCover(string Text, bool LeadsToBiosphere = false);

/// <summary>
/// A figure of the planet with all that changes it, as it is at this moment. Making one changes nothing in the game, so
/// a page makes a new one after every tick and finds its lines again by their keys.
/// </summary>
public sealed partial record StatsSheet
{
    public required StatsPageRule Page { get; init; }

    // Above the lists, as the player reads it.
    public required string LeftHeading { get; init; }
    public string RightHeading { get; } = StringForKey("INCREASE");

    public required ImmutableArray<StatsRow> Left { get; init; }
    public required ImmutableArray<StatsRow> Right { get; init; }

    /// <summary>The first and the last sum at the foot. Between them stands the growth.</summary>
    public required StatsSum Current { get; init; }
    public required StatsSum Goal { get; init; }

    /// <summary>What the page is about.</summary>
    public required string Help { get; init; }

    /// <summary>Beside the title: how much of the water is liquid.</summary>
    public string Note { get; init; } = "";

    public StatsCover? Cover { get; init; }
    public bool IsPaused { get; init; }

    /// <summary>All that counts, and nothing else; none where the figure can't go any further.</summary>
    public required GrowthRate Growth { get; init; }

    /// <param name="chosen">The unit that the player chose last, on whatever page.</param>
    public StatsSum GrowthIn(TimeRatio chosen)
    {
        var (amount, unit) = IsPaused ? (StringForKey("(paused)"), "") : Growth.Text(chosen);
        return new(StringForKey("growth"), amount, unit, IsUnitLit: Growth.Unit(chosen) != chosen);
    }

    /// <param name="page">One with lists, from the temperature to the money.</param>
    public static StatsSheet Of(LMGame game, StatsPage page)
    {
        var rule = page.Rule();
        if (rule.Figure is not { } figure) throw new ArgumentOutOfRangeException(nameof(page), page, "This page has no lists.");

        var lines = new SheetWriter(game, figure);
        lines.WriteState();
        lines.WriteGrowth();
        var growth = lines.Left.Rows.Concat(lines.Right.Rows).Sum(row => row.Counts ? row.Amount : 0);
        var (current, goal) = Sums(game, rule);
        return new StatsSheet
        {
            Page = rule,
            LeftHeading = StringForKey(figure == FacilityFigure.Population ? "HABITATIONS" : "DECREASE"),
            Left = [.. lines.Left.Rows],
            Right = [.. lines.Right.Rows],
            Growth = new(game.Possible(growth, figure), IsMoney: figure == FacilityFigure.Money),
            Current = current,
            Goal = goal,
            Help = StringForKey(page == StatsPage.Money && game.Difficulty == LMGameDifficulty.Beginner ? MoneyWithoutUpkeep : rule.Help),
            Note = page == StatsPage.Water ? StateOfWater(game) : "",
            Cover = CoverOf(game, page),
            IsPaused = game.Paused,
        };
    }

    private static (StatsSum Current, StatsSum Goal) Sums(LMGame game, StatsPageRule rule)
    {
        switch (rule.Page)
        {
            case StatsPage.Population:
                return (new(StringForKey("habitations"), LMConstants.LMFormatPopulation(game.Habitations())),
                    new(StringForKey("population"), LMConstants.LMFormatPopulation(game.Population())));
            case StatsPage.Money:
                return (new(StringForKey("current"), LMConstants.LMFormatCurrency(game.Money)), new("", ""));
            default:
                var (zone, unit) = ((LMFacilityZone)rule.Figure!, StringForKey(rule.Unit));
                return (new(StringForKey("current"), NumberText.Of(game.ValueForZone(zone)), unit),
                    new(StringForKey(rule.Page == StatsPage.Biomass ? "maximum" : "goal"),
                        NumberText.Of(game.FactionGoalStats(zone, game.FactionID)), unit));
        }
    }
}
