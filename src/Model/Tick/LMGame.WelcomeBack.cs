using System.Text.Json.Serialization;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Whoever returns finds what the colonies earned meanwhile, and collects it into the wallet of all games.
public sealed partial class LMGame
{
    /// <summary>Neither a beginner nor whoever is about to begin another game.</summary>
    private bool IsWelcome => TutorialStep >= TutorialStep.GoodLuck && Surroundings.Screens.Place != PlayersPlace.NewGame;

    private Popup? welcome;
    private bool isWatchingForWelcome;

    /// <summary>Random events wait until the player has collected.</summary>
    [JsonIgnore] public bool HasPassedWelcomeBack { get; set; } = true;

    /// <param name="earned">By this planet, in this step.</param>
    /// <param name="purse">What it owned before.</param>
    private void WelcomeBack(double earned, double purse, int ticks, DateTime lastTick)
    {
        var isBack = ticks >= ShortestAbsence;
        var unpaid = isBack ? earned * UnpaidShare(lastTick) : earned;
        var others = GetUnclaimedWelcomeBackMoneyPlanetAll();
        if (HasCompletedTutorial) RecordIncome(earned / ticks);

        if (!IsWelcome) return;

        if (isBack) UnclaimedWelcomeBackMoney = Math.Max(0, UnclaimedWelcomeBackMoney + others) + unpaid;
        if (isBack && UnclaimedWelcomeBackMoney <= 0 && -unpaid * LMConstants.LMCurrencyModifier >= 1) TellOfLoss(purse - Money);
        if (UnclaimedWelcomeBackMoney <= 0 || isWatchingForWelcome || welcome is not null && Surroundings.Notices.IsOpen(welcome)) return;

        // Who goes there to multiply his income is greeted again when he is back.
        if (!isBack && Surroundings.Screens.Place == PlayersPlace.Store) return;

        HasPassedWelcomeBack = false;
        ShowWelcome(unpaid + others, isNews: isBack);
    }

    /// <summary>What the player's other planets earned since this one was last open, in thousands.</summary>
    public double GetUnclaimedWelcomeBackMoneyPlanetAll()
    {
        var fleet = Surroundings.Fleet;
        var own = fleet.RecordOf(this);
        if (own.LastTick == default) return 0;

        var minutes = (Surroundings.Clock.UtcNow - NotYetLived(own.LastTick)).TotalMinutes;
        if (minutes <= 1) return 0;

        var income = 0.0;
        foreach (var record in fleet.Records) income += record == own ? 0 : record.Income;
        return minutes * income;
    }

    /// <summary>The player may have been welcomed back in another copy of this game, on another computer, since this one was left.</summary>
    private double UnpaidShare(DateTime lastTick)
    {
        var (now, paidUntil) = (Surroundings.Clock.UtcNow, lastTick);
        foreach (var record in Surroundings.Fleet.Records)
        {
            if (record.GameID == GameID && record.LastTick > paidUntil) paidUntil = record.LastTick;
        }

        return paidUntil == lastTick ? 1 : Math.Clamp((now - paidUntil) / (now - lastTick), 0, 1);
    }

    private void RecordIncome(double perTick)
    {
        var record = Surroundings.Fleet.RecordOf(this);
        record.Income = Math.Max(0, perTick);
        record.LastTick = Surroundings.Clock.UtcNow;
    }

    /// <summary>There is nothing to collect, and a reason why.</summary>
    /// <param name="lost">By the planet's purse: settlers who go on spending can't lose more than it held.</param>
    private void TellOfLoss(double lost)
    {
        // The purse was empty for a while, and has filled again.
        if (lost * LMConstants.LMCurrencyModifier < 1 && Money * LMConstants.LMCurrencyModifier >= 1) return;

        var text = lost * LMConstants.LMCurrencyModifier >= 1
            ? StringForKey("Your settlers on %@ are spending more money than they're making! While you were gone, they lost %@!\n\nTo see where your "
                + "credits are going, check the Money section of the Stats page, using the top left blue button.",
                LocalizedPlanetName(), LMConstants.LMFormatCurrency(lost))
            : StringForKey("Your settlers on %@ are spending more money than they're making! The planet's own purse is empty.\n\nTo see where your "
                + "credits are going, check the Money section of the Stats page, using the top left button.", LocalizedPlanetName());
        AddNotificationPopup(StringForKey("Welcome Back"), text, FactionIcon(), shouldShowFlare: false, shouldTintIcon: false, shouldShowPopup: true);
    }

    /// <param name="earned">In this absence, by all worlds.</param>
    private void ShowWelcome(double earned, bool isNews)
    {
        var credits = LMConstants.LMCredits("&value");
        var text = Surroundings.Fleet.Records.Any(record => record.GameID != GameID && record.Income > 0)
            ? StringForKey("While you were gone, your worlds earned %@!", credits)
            : StringForKey(Population() >= 1 ? "While you were gone, your citizens on %@ earned %@!" : "While you were gone, %@ earned %@!",
                LocalizedPlanetName(), credits);
        welcome = new Popup(StringForKey("Welcome Back"), text, FactionIcon(), UnclaimedWelcomeBackMoney * LMConstants.LMCurrencyModifier,
            [new PopupButton(StringForKey("Collect"), () => Collect()), .. Boosts()])
        {
            // Closed without an answer, it would be back at the next tick.
            ClosesBeside = false, EscapeActs = true,
        };
        Surroundings.Notices.Show(welcome, isTinted: false);
        Surroundings.Notices.ShowFlare(seconds: 1);
        if (!isNews) return;

        AddNotificationPopup(welcome.Title, text.Replace("&value", NumberText.Of(earned * LMConstants.LMCurrencyModifier)), "",
            shouldShowFlare: false, shouldTintIcon: false, shouldShowPopup: false);
    }

    /// <summary>What multiplies the income: premium points, for those who have them, and a film, where there are any.</summary>
    private IEnumerable<PopupButton> Boosts()
    {
        var rules = OVRemoteResources.Instance.WelcomeBack;
        var (cost, factor) = (rules.LpCost, rules.LpMultiplier);
        var takesPoints = rules.WelcomeBackOptions is "lp" or "both";
        var hasPoints = Surroundings.Account.LumoraPoints >= cost;
        if (takesPoints && hasPoints)
        {
            yield return new PopupButton(StringForKey("%@ LP for %@x", NumberText.Of(cost), Times(factor)), () =>
            {
                // The points may have gone elsewhere meanwhile.
                var canPay = Surroundings.Account.LumoraPoints >= cost && UnclaimedWelcomeBackMoney > 0;
                if (canPay) ChangeLumoraPoints(-cost);
                Collect(canPay ? factor : 1);
            });
        }

        if (takesPoints && !hasPoints && Surroundings.ShowPointStore is { } show)
            yield return new PopupButton(StringForKey("Get More Lumora Points"), show);

        if (rules.WelcomeBackOptions is "ad" or "both" && Surroundings.Films.CanPlay)
            yield return new PopupButton(StringForKey("Transmission for %@x", Times(rules.AdMultiplier)), WatchForWelcome);

        static string Times(float factor) => NumberText.Of(factor, factor % 1 == 0 ? 0 : 1);
    }

    /// <summary>Whoever leaves the film is greeted anew at the next tick.</summary>
    private void WatchForWelcome()
    {
        isWatchingForWelcome = true;
        Surroundings.Films.Play(isSeen =>
        {
            isWatchingForWelcome = false;
            if (isSeen) Collect(OVRemoteResources.Instance.WelcomeBack.AdMultiplier);
        });
    }

    private void Collect(double factor = 1)
    {
        Purse.Shared(this).Earn(UnclaimedWelcomeBackMoney * factor);
        UnclaimedWelcomeBackMoney = 0;
        HasPassedWelcomeBack = true;
        Eris.BringNextEventNear();
        SaveGame();
    }
}
