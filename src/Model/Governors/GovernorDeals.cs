using Oravine.Core;

namespace Oravine.Model;

/// <summary>What the governor of the day's cards cost now, and who that is: on a new day it is another one.</summary>
public sealed record DailyCards(LMGovernor Governor, int Cards, Price Price);

/// <summary>Where governor cards come from: a free pack every day, packs for points, and one governor's own cards.</summary>
public sealed class GovernorDeals(Surroundings surroundings, PurchaseController purchases)
{
    /// <summary>This pack alone can be had for nothing, but only so many times a day.</summary>
    public const int DailyPack = 1;

    private static Tuning.Governors Rules => OVRemoteResources.Instance.Governors;

    private LMGovernorRoster Roster => surroundings.Account.GovernorRoster;
    private Epoch Epoch => surroundings.Epoch;
    private string Day => Epoch.CurrentDateString();

    /// <summary>Until midnight the governor of the day stays, unless he was chosen by hand.</summary>
    public DateTime? DayEnds => Rules.Daily.GovernorOverride < 0 ? Epoch.OnDevice(Epoch.Now().Date.AddDays(1)) : null;

    public static Price PriceOf(int pack) => Price.Points(Rules.Pack(pack)?.PriceLp ?? 0);

    public bool CanTakeFreePack() => CanTakeDailyPack(Rules.Pack1DailyForFree);

    /// <summary>Once the free packs are gone, there are some more for films.</summary>
    public bool CanWatchForPack() => surroundings.Films.CanPlay && purchases.Customer.HasCompletedTutorial && !CanTakeFreePack()
        && CanTakeDailyPack(Rules.Pack1DailyForFree + Rules.Pack1DailyForAd);

    /// <summary>Delivers its cards, shows them, and counts a free pack in the same write.</summary>
    public Purchase BuyPack(int pack, Price agreed)
    {
        if (pack == DailyPack ? !CanTakeFreePack() : Rules.Pack(pack) is not { Enabled: true }) return Purchase.NotPossible;

        return purchases.Till.Sell(PriceOf(pack), agreed, () =>
        {
            if (pack == DailyPack) NoteFreePack();
            purchases.DeliverProduct($"pack.governor.{pack}", isPurchase: true);
        });
    }

    /// <summary>Plays a film and hands over the pack, if the player has seen it to its end.</summary>
    public void WatchForPack() => surroundings.Films.Play(isSeen =>
    {
        if (!isSeen || !CanWatchForPack() && !CanTakeFreePack()) return;

        purchases.Till.Sell(Price.Free, Price.Free, () =>
        {
            NoteFreePack();
            purchases.DeliverProduct($"pack.governor.{DailyPack}", isPurchase: true);
        });
    });

    /// <summary>None while nobody is on offer.</summary>
    public DailyCards? Today()
    {
        if (!Rules.Daily.Enabled) return null;

        BeginDay();
        var count = Rules.Daily.CardCount;
        return new(LMGovernor.GovernorForType(Roster, Roster.DailyDealGovernorType), count, Price.Points(Roster.LpPerCard * count));
    }

    /// <summary>Each purchase makes the next one dearer.</summary>
    /// <param name="agreed">Whom the player has read of, and at which price.</param>
    public Purchase BuyDailyCards(DailyCards agreed)
    {
        if (Today() is not { } today) return Purchase.NotPossible;
        if (today.Governor != agreed.Governor) return Purchase.PriceChanged;

        return purchases.Till.Sell(today.Price, agreed.Price, () =>
        {
            today.Governor.ChangeShards(today.Cards);
            Roster.LpPerCard += PriceRule(today.Governor).Increase;
            Roster.ClearReceipts();
            Roster.LogCardReceipt(today.Governor, today.Cards);
            surroundings.Screens.ShowGovernorCardReceipts();
        });
    }

    private bool CanTakeDailyPack(int perDay)
    {
        BeginDay();
        var rested = (surroundings.Clock.LocalNow - Roster.LastFreePackTime.Value).Duration();
        return Rules.Pack1.Enabled && Roster.FreePacksRedeemedToday < perDay && rested.TotalMinutes > Rules.Pack1CooldownMinutes;
    }

    private void NoteFreePack()
    {
        Roster.FreePacksRedeemedToday++;
        Roster.LastFreePackDate = Day;
        Roster.LastFreePackTime = BKDateTime.Now(surroundings.Clock);
    }

    /// <summary>Whatever the clock says is another day brings a new pack and a new governor.</summary>
    private void BeginDay()
    {
        var (day, chosen) = (Day, Rules.Daily.GovernorOverride);
        if (Roster.LastFreePackDate != day && Roster.FreePacksRedeemedToday > 0)
            (Roster.FreePacksRedeemedToday, Roster.LastFreePackTime) = (0, BKDateTime.MinValue);
        if (Roster.LastDailyDealDate == day && chosen < 0) return;

        Roster.Repopulate();
        if (chosen >= 0) Roster.DailyDealGovernorType = (LMGovernorType)chosen;
        else if (DrawGovernor() is { } drawn) Roster.DailyDealGovernorType = drawn.Type;
        Roster.LpPerCard = PriceRule(LMGovernor.GovernorForType(Roster, Roster.DailyDealGovernorType)).Price;
        Roster.LastDailyDealDate = day;
        surroundings.Settings.SaveIndex();
    }

    /// <summary>Nobody comes twice running. None when the weights leave nobody else.</summary>
    private LMGovernor? DrawGovernor()
    {
        var chance = surroundings.Chance;
        var tiers = new WeightedRandom<List<LMGovernor>>(chance);
        for (var tier = LMGovernorTier.Common; tier < LMGovernorTier.Count; tier++)
        {
            var others = Roster.Drawable(tier).FindAll(governor => governor.Type != Roster.DailyDealGovernorType);
            if (others.Count > 0) tiers.Add(others, Weight(tier));
        }

        return tiers.OptionCount > 0 ? tiers.Result().RandomObject(chance) : null;
    }

    private static int Weight(LMGovernorTier tier) => tier switch
    {
        LMGovernorTier.Common => Rules.Daily.Ratio.Common,
        LMGovernorTier.Rare => Rules.Daily.Ratio.Rare,
        LMGovernorTier.Epic => Rules.Daily.Ratio.Epic,
        _ => Rules.Daily.Ratio.Legendary,
    };

    private static Tuning.RisingPrice PriceRule(LMGovernor governor) => governor.Tier switch
    {
        LMGovernorTier.Rare => Rules.Daily.Rare,
        LMGovernorTier.Epic => Rules.Daily.Epic,
        LMGovernorTier.Legendary => Rules.Daily.Legendary,
        _ => Rules.Daily.Common,
    };
}
