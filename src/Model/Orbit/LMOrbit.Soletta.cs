using System.Globalization;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// The soletta steers the planet's heat towards a goal, in millikelvin.
public sealed partial class LMOrbit
{
    private const int LowestGoal = 187_000, HighestGoal = 387_000, UsualGoal = 287_000;

    // Far from the goal a tenth of the gap closes each game month, near it all of it, and then it is good enough.
    private const double Near = 0.5, GoodEnough = 0.05;

    /// <summary>Where it works against others the heat comes to rest beside the goal. How far from it depends a little on how long the steps are.</summary>
    private const double Balance = 0.02;

    private const double FarShare = LMConstants.LMOrbitSolettaPercentPerMinute / LMConstants.LMGameIncrementCountPerMin;
    private const double NearShare = 1 / LMConstants.LMGameIncrementCountPerMin;

    /// <summary>The temperature comes to rest by itself.</summary>
    internal bool IsRegulating => HasBuiltSoletta && IsSolettaOn();

    /// <summary>The player may switch off what he has built.</summary>
    public bool IsSolettaOn() => SolettaGoal > 1;

    /// <summary>The change of heat per game month.</summary>
    public double SolettaOutput(LMGame game)
    {
        var gap = SolettaGoal - game.Heat();
        if (!IsRegulating || Math.Abs(gap) <= GoodEnough) return 0;

        var output = Math.Abs(gap) > Near ? LMConstants.LMOrbitSolettaPercentPerMinute * gap : gap;
        var others = game.DirectGrowth(LMFacilityZone.Heat) + game.HeatChangeFromPressureChange();
        return Math.Abs(output + others) < Balance * Math.Abs(others) ? -others : output;
    }

    public void IncrementSolettaWithCount(LMGame game, int iterationCount) =>
        game.ChangeHeat(SolettaChange(game.Heat(), iterationCount));

    /// <summary>What so many ticks do to a temperature, as if each took its own step.</summary>
    private double SolettaChange(double heat, int iterationCount)
    {
        if (!IsRegulating) return 0;

        var gap = SolettaGoal - heat;
        var (left, ticks) = Closed(gap, FarShare, Near, iterationCount);
        (left, _) = Closed(left, NearShare, GoodEnough, ticks);
        return gap - left;
    }

    /// <summary>What is left of the gap, and of the ticks, once the gap is no wider than the limit or time is up.</summary>
    private static (double Gap, int Ticks) Closed(double gap, double share, double limit, int ticks)
    {
        if (Math.Abs(gap) <= limit) return (gap, ticks);

        var needed = Math.Ceiling(Math.Log(limit / Math.Abs(gap)) / Math.Log(1 - share));
        var taken = (int)Math.Min(needed, ticks);
        return (gap * Math.Pow(1 - share, taken), ticks - taken);
    }

    /// <summary>From 0 to 1. A goal that the slider can't reach lies at its nearer end.</summary>
    public static float GetSliderValueForSolettaGoalValue(double solettaGoal) =>
        Math.Clamp((float)(solettaGoal - LowestGoal) / (HighestGoal - LowestGoal), 0, 1);

    public float SolettaCurrentSliderValue() => GetSliderValueForSolettaGoalValue(SolettaGoal);

    /// <summary>What the slider means; 0 is off.</summary>
    public static double GetSolettaGoalForSliderValue(float value) =>
        value < 0.001f ? 0 : value * (HighestGoal - LowestGoal) + LowestGoal;

    /// <summary>For a slider that the player has let go of: what it passed on its way was no goal, and left where it was it sets none.</summary>
    public void SolettaSliderChanged(LMGame game, float value)
    {
        if (value != SolettaCurrentSliderValue()) SteerTowards(game, GetSolettaGoalForSliderValue(value));
    }

    /// <summary>Switches it off, or on again with the goal that it had.</summary>
    public void SwitchSoletta(LMGame game) =>
        SteerTowards(game, IsSolettaOn() ? 0 : LastSolettaGoal > 1 ? LastSolettaGoal : UsualGoal);

    public string SolettaGoalText() => SolettaGoalText(SolettaGoal);

    public static string SolettaGoalText(double goal) => goal > 1 ? NumberText.Of(goal) : StringForKey("Disabled");

    /// <summary>Takes the goal that the player typed, however he grouped its digits. The answer tells what was wrong with it, if anything.</summary>
    public string? OnEndEdit(LMGame game, string text)
    {
        if (text == SolettaGoalText()) return null;

        var plain = string.Concat(text.Where(letter => !char.IsWhiteSpace(letter) && letter is not (',' or '.')));
        if (!int.TryParse(plain, NumberStyles.Integer, CultureInfo.InvariantCulture, out var goal) || goal > HighestGoal)
            return StringForKey("You must enter a value between 187,000 and 387,000.");

        SteerTowards(game, goal < LowestGoal ? 0 : goal);
        return goal < LowestGoal ? StringForKey("Value is less than 187,000 mK. Soletta will be Disabled.") : null;
    }

    private void SteerTowards(LMGame game, double goal)
    {
        if (goal <= 1 && IsSolettaOn()) LastSolettaGoal = SolettaGoal;
        SolettaGoal = goal;
        game.SaveGame();
    }

    /// <summary>A new soletta first holds the temperature where it is, and ends the warming of old Earth.</summary>
    private void TakeOverClimate(LMGame game)
    {
        SolettaGoal = game.Heat();
        if (game.PlanetName == "Earth" && game.Effects.EntryWithNameInAnyLanguage("Climate Change") is { } warming)
            game.Effects.Effects.Remove(warming);
    }
}
