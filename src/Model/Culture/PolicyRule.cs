using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Where a policy may lead. All texts are English, to be looked up.</summary>
/// <param name="Word">Beside the policy's bar; <paramref name="Name"/> within a text.</param>
/// <param name="Answer">To the question where the people shall go.</param>
/// <param name="BarredTo">The faction that never leans this way.</param>
public sealed record PolicyPole(string Word, string Name, string Answer, LMFaction? BarredTo = null);

/// <summary>What the people want, as a number from the second pole at -1 to the first at 1.</summary>
/// <param name="Type">For the makers' statistics.</param>
/// <param name="Effects">Takes the share that the first pole brings, then its opposite.</param>
/// <param name="Question">The title over the <paramref name="Summary"/>.</param>
/// <param name="Change">Spends a point unless the academy makes that needless.</param>
public sealed record PolicyRule(
    string Type, string Title, PolicyPole First, PolicyPole Second, string Effects, string Question, string Summary,
    Func<LMGame, double> Value, Action<LMGame, double> Change)
{
    /// <summary>Of the academy's slider.</summary>
    public const int LastMark = 20;

    private const double Step = 0.1, MiddleMark = LastMark / 2;

    /// <summary>Whether the player may move any policy at all. The guide spends the first point elsewhere.</summary>
    public static bool MayAdjust(LMGame game) =>
        game.TutorialStep >= Tutorial.PoliciesFrom && (game.Orbit.HasBuiltAcademy || game.CulturePointsAvailable() >= 1);

    /// <summary>The pole to which the people lean, if any.</summary>
    public PolicyPole? Leaning(LMGame game) => Math.Round(Value(game), 3) switch { > 0 => First, < 0 => Second, _ => null };

    public string EffectsText(LMGame game)
    {
        var share = Value(game) * LMConstants.LMCultureEffectRange * 100;
        return StringForKey(Effects, LMConstants.LMAddPlusIfNecessary(share, 0), LMConstants.LMAddPlusIfNecessary(-share, 0));
    }

    /// <summary>Whether there is a way left to the pole, and the faction goes it.</summary>
    public bool CanLeanTo(LMGame game, PolicyPole pole)
    {
        var distance = pole == First ? Value(game) : -Value(game);
        return distance < 1 && (game.FactionID != pole.BarredTo || distance <= -Step / 2);
    }

    /// <summary>One step towards a pole, for a culture point; with an academy in orbit for nothing.</summary>
    public Purchase LeanTo(LMGame game, PolicyPole pole)
    {
        if (game.Paused || game.TutorialStep < Tutorial.PoliciesFrom || !CanLeanTo(game, pole)) return Purchase.NotPossible;
        if (!MayAdjust(game)) return Purchase.TooExpensive;

        Change(game, pole == First ? Step : -Step);
        game.SaveGame();
        return Purchase.Done;
    }

    /// <summary>On the academy's slider, from 0 at the second pole to <see cref="LastMark"/> at the first.</summary>
    public int Mark(LMGame game) => (int)Math.Round((Value(game) + 1) * MiddleMark);

    /// <summary>Only with an academy in orbit, but then past all that a faction refuses.</summary>
    public Purchase SetMark(LMGame game, int mark)
    {
        if (game.Paused || !game.Orbit.HasBuiltAcademy) return Purchase.NotPossible;
        if (mark == Mark(game)) return Purchase.Done;

        Change(game, Math.Clamp(mark, 0, LastMark) / MiddleMark - 1 - Value(game));
        game.SaveGame();
        return Purchase.Done;
    }
}
