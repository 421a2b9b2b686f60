using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// How a village lives from day to day, and what may end it.
public sealed partial class LMVillage : IPartOfGame
{
    private const double TradeShare = 0.00001f;
    private const float LeastHappinessForTrade = 0.3f;
    private const double LeastBiomass = 0.3;
    private const int PlagueFactor = -3;

    /// <summary>Thousands of credits per game month, while there is a trade treaty.</summary>
    public double TradeTreatyRevenue() => Population * TradeShare * (int)TechLevel;

    /// <summary>Natives per game month.</summary>
    public double NaturalPopulationGrowthRate() =>
        Population * LMConstants.LMNativePopulationNaturalGrowthRate * (int)TechLevel * (HasPlague ? PlagueFactor : 1);

    /// <summary>0..1, as the village feels it: only a dome keeps a strange climate out.</summary>
    public float Happiness(LMGame game) => Happiness(game.Natives.TotalToleranceScore(game));

    public float Happiness(float tolerance) => HasDome ? BaseHappiness : BaseHappiness * tolerance;

    public void ChangePopulation(double amount) => Population = Math.Max(0, Population + amount);
    public void ChangeHappiness(float amount) => BaseHappiness = Math.Clamp(BaseHappiness + amount, 0, 1);
    public void ChangeFamiliarity(float amount) => Familiarity = Math.Clamp(Familiarity + amount, 0, 1);

    public void ChangeTechLevel(int steps) => TechLevel =
        (NativeTechnologyLevel)Math.Clamp((int)TechLevel + steps, (int)NativeTechnologyLevel.StoneAge, (int)NativeTechnologyLevel.Industrial);

    public void ChangeAggression(int steps) => AggressionLevel = (NativeAggressionLevel)Math.Clamp(
        (int)AggressionLevel + steps, (int)NativeAggressionLevel.Pacifist, (int)NativeAggressionLevel.Hyperaggressive);

    /// <summary>Whether it is destroyed, or nobody lives there any more.</summary>
    public bool IsLost(LMGame game) => Population < 1 || !game.Natives.Villages.Contains(this);

    /// <param name="tolerance">How well the planet suits the species today.</param>
    public void IncrementWithCount(LMGame game, int days, float tolerance)
    {
        CurrentMission?.MissionTimer.IncrementWithCount(days);
        if (!game.Natives.Villages.Contains(this)) return; // the mission has destroyed it

        var months = days / LMConstants.LMGameIncrementCountPerMin;
        if (HasTradeTreaty)
        {
            Purse.Shared(game).Earn(TradeTreatyRevenue() * months);
            HasTradeTreaty = Happiness(tolerance) >= LeastHappinessForTrade;
        }

        ChangePopulation(NaturalPopulationGrowthRate() * months);
        if (Elevation < game.LavaRatio())
        {
            Lose(game, "Village Melted", StringForKey(
                "The native village of %@ has been submerged beneath lava on the melting surface of %@! %@ natives were killed, and the "
                + "village has been completely destroyed.", Name, game.LocalizedPlanetName(), LMConstants.LMFormatPopulation(Population)));
        }
        else if (HeightAboveSeaLevel(game) < 0)
        {
            Lose(game, "Village Drowned", StringForKey(
                "The native village of %@ has been submerged beneath the rising sea levels of %@! Evacuations were underway, but %@ "
                + "natives were unable to escape in time, and were killed. The village has been completely destroyed.",
                Name, game.LocalizedPlanetName(), LMConstants.LMFormatPopulation(Population)));
        }
        else if (Population < 1 || !HasDome && (tolerance <= 0 || game.BiomassRatio() <= LeastBiomass))
        {
            Lose(game, "Village Abandoned", AbandonedText());
            game.Surroundings.Events.LogCustom("NATIVES: Village Abandoned");
        }
    }

    /// <summary>Takes it out of the living villages for good. Whoever was on a mission there comes home, or goes elsewhere.</summary>
    public void Remove(LMGame game)
    {
        var natives = game.Natives;
        if (!natives.Villages.Remove(this)) return;

        natives.ExtinctVillages.AddIfAbsent(this);
        CurrentMission?.GiveUp(game);
        foreach (var village in natives.Villages) village.CurrentMission?.LeadElsewhere(game, lost: this);
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationNativesMissionChanged);
    }

    public void Attach(LMGame game)
    {
        // Older files hold an empty record where no mission is under way.
        if (CurrentMission?.MissionTimer.IsActive() == false) CurrentMission = null;
        CurrentMission?.Attach(game);
    }

    /// <param name="title">In English, to be looked up.</param>
    private void Lose(LMGame game, string title, string text)
    {
        game.AddNotificationPopup(
            StringForKey(title), text, "Icon_Natives", shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: true);
        Remove(game);
    }

    private string AbandonedText() => StringForKey(
        "The village of %@ has been abandoned.\n\nOnce a thriving community of %@ natives, every single villager has either died or been "
        + "driven off. The village is now a ghost town, and already fading into history.",
        Name, LMConstants.LMFormatPopulation(OriginalPopulation));
}
