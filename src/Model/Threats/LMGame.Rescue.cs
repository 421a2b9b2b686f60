using Oravine.Core;

namespace Oravine.Model;

// What the player does against an asteroid.
public sealed partial class LMGame
{
    /// <summary>The asteroid would be here first.</summary>
    public bool IsTooLate(RescuePlan plan) => WorldkillerTimer.SecondsLeft() < plan.Seconds;

    /// <summary>Nobody asks for money for a mission that comes too late.</summary>
    public Price PriceOfRescue(RescuePlan plan) => IsTooLate(plan) ? Price.Free : plan.Price;

    /// <summary>Pays and sends the mission, or changes nothing and says why.</summary>
    public Purchase LaunchRescue(RescuePlan plan, Price? agreed = null)
    {
        var isDue = Orbit.HasBuiltShield && WorldkillerTimer.IsActive() && !WorldkillerRescueTimer.IsActive();
        if (Paused || !isDue || !plan.IsComplete) return Purchase.NotPossible;

        var answer = PriceOfRescue(plan).Pay(this, agreed);
        if (answer != Purchase.Done) return answer;

        WorldkillerRescueChance = plan.Chance;
        WorldkillerRescueTimer = new TRCountdown(plan.Seconds, () => WorldkillerRescueMission(), inputRepeats: false);
        WorldkillerRescueTimer.StartCountdown();
        SaveGame();
        return Purchase.Done;
    }

    /// <summary>Nothing of its price comes back.</summary>
    public Purchase AbortRescue()
    {
        if (Paused || !WorldkillerRescueTimer.IsActive()) return Purchase.NotPossible;

        WorldkillerRescueTimer.StopCountdown();
        SaveGame();
        return Purchase.Done;
    }

    /// <summary>In Lumora Points.</summary>
    public Price PriceOfHurriedRescue() => new PaidTimer(0, WorldkillerRescueTimer).HurryPrice(this);

    /// <summary>Pays and lets the mission arrive at once, or changes nothing and says why.</summary>
    /// <param name="completionBlock">Runs once the player has read how it ended.</param>
    public Purchase HurryRescue(Price? agreed = null, Action? completionBlock = null)
    {
        if (Paused || !WorldkillerRescueTimer.IsActive()) return Purchase.NotPossible;

        var price = PriceOfHurriedRescue();
        var answer = price.Pay(this, agreed);
        if (answer != Purchase.Done) return answer;

        this.ReportDeal("hurry_worldkiller_mission", item: null, price);
        WorldkillerRescueMission(completionBlock);
        SaveGame();
        return Purchase.Done;
    }
}
