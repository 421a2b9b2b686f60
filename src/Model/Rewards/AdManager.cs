/*
 * Takes an offer from the draw to the reward. Draw picks a reward by weighted chance and fixes its
 * amount, Question puts it to the player in a popup, and the accepting button calls Accept with
 * that same offer. Accept counts the video, lengthens a boost or delivers points, then saves and
 * reports. The boosts live in the game as seconds remaining, which RandomAdReward reads again to
 * leave out those that are nearly full.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <param name="Amount">Of points; 0 for boosts.</param>
public sealed record AdOffer(AdReward Reward, int Amount);

/// <summary>Draws what strangers offer the colony, and gives it to the player who accepts.</summary>
public sealed class AdManager(LMGame game, PurchaseController purchases)
{
    private const int BoostSeconds = 3600, AlmostFull = BoostSeconds / 2, RareGift = 10, GiftsInAll = 99;

    private static readonly ImmutableArray<int> Milestones = [15, 30, 50, 100];

    /// <summary>
    /// Read anew at each use, so changed tuning applies from the next draw without a new AdManager.
    /// </summary>
    private static Tuning.Ads Rules => OVRemoteResources.Instance.Ads;

    private static int LongestBoost => Rules.BoostMaximumHours * 3600;

    /// <summary>How long a boost may last at most.</summary>
    public static TimeSpan Longest => TimeSpan.FromSeconds(LongestBoost);

    private Chance Chance => game.Surroundings.Chance;

    public AdOffer Draw(AdLocation location)
    {
        var reward = RandomAdReward(location);
        // A mine boost would do nothing without a mine, so points are offered in its place. This
        // comes before the amount is drawn, so that the amount fits the new reward.
        if (reward == AdReward.CreditBoostMines && game.RandomMine() is null) reward = AdReward.AdLPs;
        return new AdOffer(reward, reward switch
        {
            AdReward.FreeLPs => Chance.Integer(0, GiftsInAll) < RareGift ? Chance.TRRandBetween(10, 30) : Chance.TRRandBetween(1, 3),
            AdReward.AdLPs => Math.Max(1, Chance.TRRandBetween(Rules.AdLpMin, Rules.AdLpMax)),
            _ => 0,
        });
    }

    public Popup Question(AdOffer offer, AdLocation location)
    {
        var rule = offer.Reward.Rule();
        var opening = location == AdLocation.IncomingTransmission
            ? StringForKey("We have detected a transmission from a ship en route to %@.", game.LocalizedPlanetName())
            : StringForKey("We have detected a transmission from a community on a neighboring world.");
        return new Popup(StringForKey("Incoming Transmission"), $"{opening}\n\n{StringForKey(rule.Offer, "&value")}", rule.Picture,
            rule.IsBoost ? Percent(offer.Reward) : offer.Amount,
            new PopupButton(StringForKey(rule.Accept), () => Accept(offer)), new PopupButton(StringForKey("Decline")))
        {
            ClosesBeside = false, EscapeCloses = true,
        };
    }

    /// <summary>What the game still has of such a boost, in seconds. None for other gifts.</summary>
    public int? SecondsLeft(AdReward reward) => reward switch
    {
        AdReward.CreditBoostMines => game.MineBoostSecondsRemaining,
        AdReward.CreditBoostCulture => game.CultureBoostSecondsRemaining,
        AdReward.CreditBoostBoth => Math.Max(game.MineBoostSecondsRemaining, game.CultureBoostSecondsRemaining),
        AdReward.BirthrateBoost => game.BirthrateBoostSecondsRemaining,
        _ => null,
    };

    /// <summary>Nobody is offered more than he can use, unless there is nothing else.</summary>
    public AdReward RandomAdReward(AdLocation location)
    {
        // Comes before LpAdsToday is compared with the daily limit below, so that the comparison
        // sees the refreshed count.
        game.RefreshLPPerDayTracker();
        var isCalled = location == AdLocation.RadioButton;
        var chances = isCalled ? Rules.RepeatableChance : Rules.Chance;
        var options = new WeightedRandom<AdReward>(Chance);
        if (game.LpAdsToday < Rules.MaxLpFromAdsDaily)
        {
            options.Add(AdReward.FreeLPs, chances.FreeLp);
            options.Add(AdReward.AdLPs, chances.AdLp);
        }

        AddBoosts(isAnyWelcome: isCalled);
        // Reached with nothing collected when points are used up for the day and the boosts are
        // nearly full. The limit is then lifted, so the player still gets an offer.
        if (options.OptionCount == 0) AddBoosts(isAnyWelcome: true);
        return options.OptionCount == 0 ? AdReward.CreditBoostBoth : options.Result();

        void AddBoosts(bool isAnyWelcome)
        {
            // Leaves out a boost that would gain half an hour or less. With a maximum of 4 hours
            // the limit is 14400 - 1800 = 12600 seconds: at 12599 an added hour is cut at 14400
            // and still brings 1801, at 12600 the boost isn't offered.
            var most = isAnyWelcome ? int.MaxValue : LongestBoost - AlmostFull;
            if (game.MineBoostSecondsRemaining < most)
            {
                options.Add(AdReward.CreditBoostBoth, chances.BoostMiningcultureCredits);
                options.Add(AdReward.CreditBoostMines, chances.BoostMiningCredits);
            }

            if (game.CultureBoostSecondsRemaining < most) options.Add(AdReward.CreditBoostCulture, chances.BoostCultureCredits);
            if (game.BirthrateBoostSecondsRemaining < most) options.Add(AdReward.BirthrateBoost, chances.BoostBirthrate);
        }
    }

    public void Accept(AdOffer offer)
    {
        // A gift of free points asks for no video, so it skips the count, the popup and the
        // tracking event, but is saved like the rest.
        var isGift = offer.Reward == AdReward.FreeLPs;
        if (!isGift) Count();
        if (offer.Reward.Rule().IsBoost) Boost(offer.Reward);
        else purchases.DeliverLumoraPointsWasPurchase(offer.Amount, wasPurchase: !isGift, wasFromAd: true, allowPopup: !isGift);

        // Follows the reward, so that mine values cached before a boost are dropped, and precedes
        // the save, which then stores the new state.
        game.ClearMineValueCaches();
        game.SaveGame();
        if (isGift) return;

        game.Surroundings.Events.AdjustTrackCustomEvent("orva.update", new()
        {
            ["action"] = "ad_watched",
            ["reward_type"] = offer.Reward.ToString(),
            ["reward_amount"] = offer.Reward.Rule().IsBoost ? Percent(offer.Reward) / 100 : offer.Amount,
        });
    }

    private void Count()
    {
        game.VideosWatched++;
        var (settings, events) = (game.Surroundings.Settings, game.Surroundings.Events);
        // This count lives in the settings and goes on across games, whereas VideosWatched belongs
        // to the current one. The milestones go by this one.
        var count = settings.LoadInt(LMConstants.LMVideosWatchedUDKey) + 1;
        settings.Save(count, LMConstants.LMVideosWatchedUDKey);
        foreach (var milestone in Milestones)
        {
            if (count == milestone) events.LogCustom($"{milestone}_ad_{(milestone == Milestones[0] ? "view" : "views")}_first");
        }

        // Logs each multiple, beside the single "_first" event above. At a count of 30 that makes
        // "30_ad_views_first", then "15_ad_view" and "30_ad_view".
        foreach (var milestone in Milestones)
        {
            if (count % milestone == 0) events.LogCustom($"{milestone}_ad_view");
        }
    }

    private void Boost(AdReward reward)
    {
        if (reward is AdReward.CreditBoostMines or AdReward.CreditBoostBoth) game.MineBoostSecondsRemaining = Longer(game.MineBoostSecondsRemaining);
        if (reward is AdReward.CreditBoostCulture or AdReward.CreditBoostBoth) game.CultureBoostSecondsRemaining = Longer(game.CultureBoostSecondsRemaining);
        if (reward == AdReward.BirthrateBoost) game.BirthrateBoostSecondsRemaining = Longer(game.BirthrateBoostSecondsRemaining);

        // Shown after the timers were raised, so SecondsLeft names the new total and not just the
        // hour added.
        game.Surroundings.Screens.Show(new Popup(StringForKey("Boost Received"), StringForKey(reward.Rule().Received,
            NumberText.Of(Percent(reward)), TRConstants.StringWithDurationAndStyle(SecondsLeft(reward) ?? 0, TRDurationStringStyle.Abbreviated, hideZeroes: true))));

        // Adds an hour up to the maximum: with 4 hours allowed, 13000 + 3600 = 16600 becomes
        // 14400. The maximum must not be negative, or Clamp throws.
        static int Longer(int seconds) => Math.Clamp(seconds + BoostSeconds, 0, LongestBoost);
    }

    /// <summary>
    /// The switch binds tighter than the multiplication, so the chosen factor is multiplied by 100:
    /// 0.5 gives 50. CreditBoostBoth falls to the last case and shows the culture factor. Point
    /// rewards would land there too, so callers ask only for boosts.
    /// </summary>
    private double Percent(AdReward reward) => 100 * reward switch
    {
        AdReward.CreditBoostMines => game.MineBoostFactor,
        AdReward.BirthrateBoost => game.BirthrateBoostFactor,
        _ => game.CultureBoostFactor,
    };
}
