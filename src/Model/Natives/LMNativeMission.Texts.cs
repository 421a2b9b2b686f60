using Oravine.Core;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// How screens tell of it, in the player's language.
public sealed partial class LMNativeMission
{
    /// <summary>A mission with a better chance can't fail.</summary>
    private const int Certain = 99;

    public string LocalizedTitle => StringForKey(Title);

    /// <summary>The name of a picture.</summary>
    public string MissionIcon => $"NativeMission_{Type}";

    public bool CanFail => ChanceOfSuccess <= Certain;

    /// <summary>Whether chance and outcome can't be foretold: nobody has seen yet how these people live.</summary>
    public bool IsUncertain(LMGame game) => Type != NativeMissionType.Stealth && Village(game) is { HasBeenScouted: false };

    /// <summary>What is planned, and once it is over, what came of it.</summary>
    /// <param name="shouldIncludeDescription">Otherwise the plan only stands in for a missing result.</param>
    public string FullDescription(LMGame game, bool shouldIncludeDescription)
    {
        var plan = Rule is { } rule ? Filled(game, rule.Description, rule.Words) : Description;
        if (!IsComplete) return plan;

        var result = ResultText(game);
        var story = result == "" ? plan : shouldIncludeDescription ? $"{plan}\n\n{result}" : result;
        return $"{story}\n\n{Outcome(game)}";
    }

    private string Outcome(LMGame game)
    {
        var happiness = DidSucceed ? SuccessHappiness : FailureHappiness;
        if (happiness == 0) return StringForKey(DidSucceed ? "The mission was a success!" : "The mission has failed.");

        return StringForKey(DidSucceed
            ? "The mission was a success! Overall happiness among the natives of %@ has changed by %@%%."
            : "The mission has failed. Overall happiness among the natives of %@ has changed by %@%%.",
            NameOf(game, VillageID), Percent(happiness));
    }

    /// <summary>All that a success brings, in one line.</summary>
    public string SuccessResult(LMGame game)
    {
        if (IsUncertain(game)) return StringForKey("???");

        var effects = LMLocalization.Language.List(Changes().Concat(SuccessFigures(game)));
        return effects == "" ? StringForKey("Secretly Observe Village") : effects;
    }

    /// <summary>What a failure costs; it may be nothing.</summary>
    public string FailureResult(LMGame game) => IsUncertain(game) ? StringForKey("???") : LMLocalization.Language.List(FailureFigures());

    /// <summary>What did come of it; nothing before its end.</summary>
    public string FinalResult(LMGame game) => !IsComplete ? "" : DidSucceed ? SuccessResult(game) : FailureResult(game);

    private IEnumerable<string> Changes()
    {
        if (ScoutsVillage) yield return StringForKey("Secretly Observe Village");
        if (AddsDome) yield return StringForKey("Adds Protective Dome");
        if (RemovesDome) yield return StringForKey("Removes Protective Dome");
        if (AddsPeaceTreaty) yield return StringForKey("Adds Peace Treaty");
        if (BreaksPeaceTreaty) yield return StringForKey("Breaks Peace Treaty");
        if (AddsTradeTreaty) yield return StringForKey("Adds Trade Treaty");
        if (AddsPlague) yield return StringForKey("Adds Plague");
        if (RemovesPlague) yield return StringForKey("Removes Plague");
        if (SuccessTechLevelChange > 0) yield return StringForKey("Increases Local Infrastructure");
        if (SuccessTechLevelChange < 0) yield return StringForKey("Reduces Local Infrastructure");
        if (SuccessAggressionChange > 0) yield return StringForKey("Increases Local Aggressiveness");
        if (SuccessAggressionChange < 0) yield return StringForKey("Reduces Local Aggressiveness");
    }

    private IEnumerable<string> SuccessFigures(LMGame game)
    {
        if (SuccessHappiness != 0) yield return StringForKey("%@%% Happiness", Percent(SuccessHappiness));
        if (SuccessGlobalHappiness != 0) yield return StringForKey("%@%% Global Happiness", Percent(SuccessGlobalHappiness));
        if (SuccessNativesPopChange != 0) yield return People(game, SuccessNativesPopChange, VillageID);
        if (SuccessForeignNativePopChange != 0) yield return People(game, SuccessForeignNativePopChange, TargetVillageID);
        if (SuccessCredits != 0) yield return LMFormatCurrencyWithPlus(SuccessCredits);
        if (SuccessLumoraPoints != 0) yield return LMFormatLumoraPoints(SuccessLumoraPoints);
        if (SuccessCulturePoints == 1) yield return $"+1 {StringForKey("Culture Point")}";
        else if (SuccessCulturePoints != 0) yield return $"{NumberText.WithPlus(SuccessCulturePoints)} {StringForKey("Culture Points")}";
        if (SuccessFamiliarity > 0) yield return StringForKey("%@%% Familiarity", Percent(SuccessFamiliarity));
    }

    private IEnumerable<string> FailureFigures()
    {
        if (FailureHappiness != 0) yield return StringForKey("%@%% Happiness", Percent(FailureHappiness));
        if (FailureGlobalHappiness != 0) yield return StringForKey("%@%% Global Happiness", Percent(FailureGlobalHappiness));
        if (FailureHumanPopChange != 0) yield return StringForKey("%@ Human Pop.", NumberText.WithPlus(FailureHumanPopChange));
    }

    private string ResultText(LMGame game) => Rule is { } rule
        ? Filled(game, DidSucceed ? rule.SuccessText : rule.FailureText, [NativeMissionWord.Village])
        : DidSucceed ? ResultSuccess : ResultFailure;

    private string Filled(LMGame game, string text, IEnumerable<NativeMissionWord> words) =>
        StringForKey(text, [.. words.Select(word => Named(game, word))]);

    private string Named(LMGame game, NativeMissionWord word) => word switch
    {
        NativeMissionWord.Village => NameOf(game, VillageID),
        NativeMissionWord.Target => NameOf(game, TargetVillageID),
        NativeMissionWord.Planet => game.LocalizedPlanetName(),
        NativeMissionWord.TechLevel => TechLevel.Localized(),
        NativeMissionWord.NewTechLevel => (TechLevel + SuccessTechLevelChange).Localized(),
        NativeMissionWord.Aggression => AggressionLevel.Localized(),
        _ => (AggressionLevel + SuccessAggressionChange).Localized(),
    };

    private static string People(LMGame game, double change, string villageID) =>
        StringForKey("%@ %@ Pop.", NumberText.WithPlus(change), NameOf(game, villageID));

    private static string NameOf(LMGame game, string villageID) => game.Natives.VillageForID(villageID)?.Name ?? "";

    private static string Percent(float share) => NumberText.WithPlus(share * 100);
}
