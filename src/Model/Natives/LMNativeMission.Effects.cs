namespace Oravine.Model;

public sealed partial class LMNativeMission
{
    private const float LearntFromFailure = 0.01f;

    private void Succeed(LMGame game, LMVillage village)
    {
        CountNatives(village);
        village.ChangeHappiness(SuccessHappiness);
        Purse.Shared(game).Earn(SuccessCredits);
        if (SuccessLumoraPoints != 0) game.ChangeLumoraPoints(SuccessLumoraPoints, saveGame: false);
        game.CultureBonus += SuccessCulturePoints;
        game.Natives.ChangeGlobalHappiness(SuccessGlobalHappiness);
        village.ChangePopulation(SuccessNativesPopChange);
        village.ChangeFamiliarity(SuccessFamiliarity);
        Target(game)?.ChangePopulation(SuccessForeignNativePopChange);
        village.ChangeAggression(SuccessAggressionChange);
        village.ChangeTechLevel(SuccessTechLevelChange);

        village.HasDome = (village.HasDome || AddsDome) && !RemovesDome;
        village.HasPeaceTreaty = (village.HasPeaceTreaty || AddsPeaceTreaty) && !BreaksPeaceTreaty;
        village.HasTradeTreaty |= AddsTradeTreaty;
        village.HasPlague = (village.HasPlague || AddsPlague) && !RemovesPlague;
        if (DestroysVillage) village.Remove(game);
    }

    private void Fail(LMGame game, LMVillage village)
    {
        village.ChangeHappiness(FailureHappiness);
        if (game.RandomCity(includeMoons: true) is { } city)
        {
            city.ChangePopulation(FailureHumanPopChange);
            game.TellIfAbandoned(city, isExplained: true);
        }

        game.Natives.ChangeGlobalHappiness(FailureGlobalHappiness);
        village.ChangeFamiliarity(LearntFromFailure);
    }

    /// <summary>Who kills or drives out a whole village meets those who live there now, not those who did when he planned it.</summary>
    internal void CountNatives(LMVillage village)
    {
        if (Rule is not { EmptiesVillage: true }) return;

        SuccessNativesPopChange = -village.Population;
        if (TargetVillageID != "") SuccessForeignNativePopChange = village.Population;
    }

    private LMVillage? Target(LMGame game) => TargetVillageID == "" ? null : game.Natives.VillageForID(TargetVillageID);
}
