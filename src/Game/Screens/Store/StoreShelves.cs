using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What lies on the pages of the store just now.</summary>
public sealed class StoreShelves(Stage stage, Surroundings surroundings, PurchaseController purchases)
{
    private readonly CreditExchange exchange = new(purchases);
    private readonly DailyPack dailyPack = new(purchases);
    private readonly GovernorDeals deals = new(surroundings, purchases);

    private static Tuning.Governors Rules => OVRemoteResources.Instance.Governors;

    public IReadOnlyList<StoreCard> Of(StorePage page) => page switch
    {
        StorePage.Credits => [.. CreditCards, .. DailyPoints()],
        StorePage.Governors => [.. Governors()],
        StorePage.LumoraPoints => [.. PointShelf.Cards()],
        _ => [],
    };

    /// <summary>Always the same.</summary>
    private StoreCard[] CreditCards => field ??= [.. CreditExchange.Tiers.Select((tier, i) => Credits(tier, light: 0.1f + 0.1f * i))];

    private StoreCard Credits(CreditTier tier, float light) => new(
        $"+{LMConstants.LMFormatCurrency(tier.Credits)}", LMConstants.LMFormatLumoraPoints(tier.Points), tier.Picture,
        Deal(() => tier.Price, price => StringForKey(
                "Would you like to exchange %@ LP for %@?", NumberText.Of(price.Amount), LMConstants.LMFormatCurrency(tier.Credits)),
            agreed => exchange.Buy(tier, agreed),
            tooPoor: "I'm sorry to remind you, but you simply don't have enough Lumora Points to request a loan of that size.")) { Light = light };

    /// <summary>Who has such a boost already is offered more days when it ends.</summary>
    private IEnumerable<StoreCard> DailyPoints()
    {
        if (purchases.Customer.DailyRewards.UpcomingDeliveries.Count > 0) yield break;

        yield return new StoreCard(LMLocalization.Language.Upper(StringForKey("Daily Reward")), StringForKey("For %@ days", NumberText.Of(DailyPack.Days)),
            "PointPack_Card", Deal(() => DailyPack.Price, AskForDailyPoints, dailyPack.Buy))
        {
            Note = () => StringForKey("Today: %@\nThen every day: %@", DailyPack.FirstDay, DailyPack.LaterDay), Light = 0.2f,
        };
    }

    private static string AskForDailyPoints(Price price) => StringForKey(
        "Would you like to get %@ now, and %@ on each of the next %@ days on which you play, for %@?",
        DailyPack.FirstDay, DailyPack.LaterDay, NumberText.Of(DailyPack.Days - 1), price.ToString());

    private IEnumerable<StoreCard> Governors()
    {
        if (deals.CanTakeFreePack()) yield return Pack(GovernorDeals.DailyPack, "Free Daily Pack", light: 0);
        if (deals.CanWatchForPack()) yield return Pack(GovernorDeals.DailyPack, "Free Daily Pack", light: 0) with
        {
            Button = new PlainButton(StringForKey("Watch Transmission"), WatchForPack),
        };
        if (Rules.Pack2.Enabled) yield return Pack(2, "Silver Card Pack", light: 0.15f);
        if (Rules.Pack3.Enabled) yield return Pack(3, "Gold Card Pack", light: 0.3f);
        if (deals.Today() is { } today) yield return OfTheDay(today);
    }

    private StoreCard Pack(int pack, string title, float light)
    {
        var rule = Rules.Pack(pack)!;
        return new StoreCard(LMLocalization.Language.Upper(StringForKey(title)), StringForKey("%@ Governor Cards", NumberText.Of(rule.Cards)),
            $"GovernorPack_{pack}", Deal(() => GovernorDeals.PriceOf(pack),
                price => StringForKey("Would you like to exchange %@ LP for Governor cards?", NumberText.Of(price.Amount)),
                agreed => deals.BuyPack(pack, agreed), done: pack == GovernorDeals.DailyPack ? TellOfUnlocking : null))
        {
            Note = () => Guarantee(rule.Guaranteed), Info = () => Chances(rule.Ratio), Light = light,
        };
    }

    private void WatchForPack()
    {
        // Behind the film the store waits, open at this page.
        if (stage.Scenes.Active == nameof(StorePageViewController)) stage.ShowStore(StorePage.Governors);
        deals.WatchForPack();
    }

    /// <summary>The question names him and his price. If midnight has passed meanwhile, it is asked anew.</summary>
    private StoreCard OfTheDay(DailyCards today)
    {
        var asked = today;
        var governor = today.Governor;
        return new StoreCard(LMLocalization.Language.Upper(StringForKey(governor.Rule.Name)),
            today.Cards == 1 ? StringForKey("+1 Governor Card") : StringForKey("+%@ Governor Cards", NumberText.Of(today.Cards)), governor.Portrait(),
            Deal(() => (asked = deals.Today() ?? asked).Price,
                price => StringForKey("Would you like to exchange %@ LP for %@?", NumberText.Of(price.Amount), CardsOf(asked)),
                agreed => deals.BuyDailyCards(asked with { Price = agreed })))
        {
            Note = () => governor.EffectString(LMLocalization.Language.ListComma, includeNumbers: false), Ends = deals.DayEnds, Light = 0.2f,
        };
    }

    private static string CardsOf(DailyCards cards) => ProductNames.NameForProductID(
        $"governor.{(int)cards.Governor.Type}.{cards.Cards}", _ => StringForKey(cards.Governor.Rule.Name));

    private void TellOfUnlocking() => stage.ShowTutorialStep(TutorialStep.GovernorUnlock, "Unlocking Governors",
    [
        "Congratulations, you've got some Governors ready to unlock!",
        "Tap on them to open the detail screen, and hit Unlock to reveal the Governor's details.",
    ]);

    /// <summary>Points can be spent while the game stands still.</summary>
    private OfferButton Deal(Func<Price> price, Func<Price, string> question, Func<Price, Purchase> buy,
        string tooPoor = "I'm sorry to remind you, but you simply don't have enough Lumora Points for that.", Action? done = null) =>
        new(new(StringForKey("Are You Sure?"), purchases.Customer.FactionIcon, price, question, buy)
        {
            IsForPausedGames = true, TooExpensive = (_, _) => StringForKey(tooPoor), Done = done,
        });

    private static string Guarantee(Tuning.Tiers certain)
    {
        if (certain.Rare + certain.Epic + certain.Legendary == 0) return "";

        string[] parts = [Part("%@ Rare", certain.Rare), Part("%@ Epic", certain.Epic), Part("%@ Legendary", certain.Legendary)];
        var text = LMLocalization.Language.List(parts.Where(part => part != ""));
        return StringForKey("Guaranteed %@!", text);

        static string Part(string key, int count) => count > 0 ? StringForKey(key, NumberText.Of(count)) : "";
    }

    private static string Chances(Tuning.Tiers ratio)
    {
        var all = Math.Max(1, ratio.Common + ratio.Rare + ratio.Epic + ratio.Legendary);
        var text = StringForKey("Per Card:\n- %@%% Chance for Common\n- %@%% Chance for Rare\n- %@%% Chance for Epic",
            Percent(ratio.Common), Percent(ratio.Rare), Percent(ratio.Epic));
        var missing = LMGovernorRoster.ExcludedGovernors().Distinct().Select(type => StringForKey(type.Rule().Name)).ToArray();
        return missing.Length == 0 ? text : $"{text}\n\n{StringForKey("Not included: ")}{LMLocalization.Language.List(missing)}";

        string Percent(int weight) => NumberText.Of(100.0 * weight / all, 1);
    }
}
