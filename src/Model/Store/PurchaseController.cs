using Oravine.Core;

namespace Oravine.Model;

/// <summary>Hands out every good of the game. Goods are named by dotted ids such as "LP.50" or "pack.governor.2".</summary>
public sealed class PurchaseController(
    ICustomer customer, IScreens screens, SettingsStore settings, IEvents events, DailyRewards dailyRewards, Chance chance)
{
    private const string HistoryKey = "LMPurchaseHistoryUDKey";
    private const string FlatPlanetKey = "LMPurchaseFlatPlanetMode";
    private const int GoldPack = 3, GoldPackAchievement = 1;

    private static Tuning.Store Store => OVRemoteResources.Instance.Store;

    public UnlockedWorlds Worlds { get; } = new(customer, screens, settings);
    public Till Till { get; } = new(customer, settings);

    /// <summary>Whom it delivers to.</summary>
    public ICustomer Customer => customer;

    /// <summary>
    /// Delivers one id, or several joined by commas. A faulty id ends the delivery; what came before it stays delivered.
    /// </summary>
    /// <param name="isTold">Whether the player reads elsewhere what he gets.</param>
    public void DeliverProduct(string productID, bool isPurchase, bool isTold = false)
    {
        try
        {
            DeliverList(productID, isPurchase, isTold);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Log.Error($"Delivering {productID}", error);
        }
    }

    public void DeliverLumoraPointsWasPurchase(int amount, bool wasPurchase, bool wasFromAd, bool allowPopup)
    {
        customer.ChangeLumoraPoints(amount, wasPurchase, wasFromAd);
        if (!allowPopup || amount <= 0 || screens.IsInformationOpen || !customer.HasCompletedTutorial) return;

        ShowCountingPopup(
            LMLocalization.StringForKey("Lumora Points Obtained"),
            LMLocalization.StringForKey(
                "Congratulations! You have successfully obtained %d Lumora Points. They're all logged and ready to use on whatever you'd like.",
                "&value"),
            amount);
    }

    /// <param name="amount">In thousands, as all money.</param>
    public void DeliverCredits(double amount, bool showPopup)
    {
        if (showPopup && customer.HasCompletedTutorial)
        {
            ShowCountingPopup(
                LMLocalization.StringForKey("Credits Obtained"),
                LMLocalization.StringForKey(
                    "Congratulations! You have successfully obtained %@. They're all logged and ready to use on whatever you'd like.",
                    LMConstants.LMCredits("&value")),
                amount * LMConstants.LMCurrencyModifier);
        }

        customer.ChangeMoney(amount);
    }

    public void DeliverFastForwardHours(int amount, bool showPopup)
    {
        if (showPopup && customer.HasCompletedTutorial)
        {
            ShowCountingPopup(
                LMLocalization.StringForKey("Fast-Forward Hours Added"),
                LMLocalization.StringForKey(
                    "Congratulations! You just added %@ fast-forward hours. I'll have it transfered to our primary holdings immediately.",
                    "&value"),
                amount);
        }

        ChangeFastForwardHours(amount);
    }

    /// <summary>Draws a governor of any tier but the highest for each lot of cards.</summary>
    public void DeliverGovernors(int lots, int cards)
    {
        customer.ClearReceipts();
        for (; lots > 0; lots--) customer.ChangeShards((int)GovernorPack.DrawGovernor(chance), cards);
        screens.ShowGovernorCardReceipts();
    }

    public void ChangeFastForwardHours(int amount) =>
        settings.Save(Math.Max(0, settings.LoadInt(LMConstants.LMFastForwardTokens) + amount), LMConstants.LMFastForwardTokens);

    private void DeliverList(string productIDs, bool isPurchase, bool isTold = false)
    {
        foreach (var id in productIDs.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var productID = id == "Planets.AllAccess" ? "Planets.All" : id;
            Log.Write($"Delivering: {productID} (isPurchase: {isPurchase})");
            Deliver(productID, isPurchase, isTold);
            if (isPurchase) Record(productID);
        }
    }

    private void Deliver(string productID, bool isPurchase, bool isTold)
    {
        var parts = productID.Split('.');
        var anyCase = parts[0].ToLowerInvariant();

        switch (anyCase is "lp" or "credits" or "fastforward" ? anyCase : parts[0])
        {
            case "lp":
                DeliverLumoraPointsWasPurchase(Number(1), isPurchase, wasFromAd: false, allowPopup: !isTold);
                break;
            case "credits":
                DeliverCredits(Number(1) / 1000, showPopup: !isTold);
                break;
            case "fastforward":
                DeliverFastForwardHours(Number(1), showPopup: !isTold);
                break;
            case "culturepoints":
                customer.ChangeCultureBonus(Number(1));
                break;
            case "governor":
                customer.ChangeShards(Number(1), Number(2));
                screens.ShowGovernorCardReceipts();
                break;
            case "governorcards":
                customer.AwardShards(Cards(Part(1), Number(2)));
                break;
            case "pack" when Part(1) == "governor":
                DeliverGovernorPack(Part(2));
                break;
            case "pack":
                DeliverPack(productID, Part(1));
                break;
            case "mode":
                UnlockFlatPlanets();
                break;
            case "dailylp":
                DeliverDailyPack(isPurchase);
                break;
            default:
                if (parts.Length > 1) UnlockWorlds(anyCase, parts[1]);
                screens.PostNotification(LMConstants.LMNotificationAvailablePlanetsChanged);
                break;
        }

        string Part(int index) =>
            index < parts.Length ? parts[index] : throw new FormatException($"Something is missing in {productID}");

        int Number(int index) => Part(index).IntValue();
    }

    private static GovernorCards Cards(string tier, int count) => tier switch
    {
        "legendary" => new(0, 0, 0, count),
        "epic" => new(0, 0, count, 0),
        "rare" => new(0, count, 0, 0),
        _ => new(count, 0, 0, 0),
    };

    private void DeliverPack(string productID, string pack)
    {
        switch (pack)
        {
            case "starterpack":
                DeliverItems(Store.StarterPackItems);
                events.LogCustom("starter_pack_purchase");
                break;
            case "conspiracypack":
                DeliverItems(Store.ConspiracyPackItems);
                break;
            case "lte":
                customer.CountEventPack();
                DeliverItems(Store.LimitedTimeEventPackItems);
                break;
            case "fastforward":
                if (Store.FastForwardPacks().FirstOrDefault(hours => hours.Sku == productID) is { } bought) DeliverItems(bought.Items);
                else Log.Write($"Could not find sku for product id: {productID}");
                break;
        }
    }

    private void DeliverItems(string items) => DeliverList(items, isPurchase: true);

    private void DeliverGovernorPack(string number)
    {
        customer.ClearReceipts();
        if (number is not ("1" or "2" or "3")) return;

        var pack = number.IntValue();
        if (pack == GoldPack) customer.StorageStatu(GoldPackAchievement);

        var cards = GovernorPack.Draw(pack, chance);
        if (cards == default) return;

        customer.AwardShards(cards);
        screens.ShowGovernorCardReceipts();
    }

    private void UnlockFlatPlanets()
    {
        if (settings.LoadBool(FlatPlanetKey)) return;

        settings.Save(true, FlatPlanetKey);
        screens.Show(new Popup(
            LMLocalization.StringForKey("Flat Planet Mode"),
            LMLocalization.StringForKey(
                "Congratulations! You have successfully unlocked Flat Planet Mode!\n\nTo use it, click the toggle button from View Planet screen of any world."),
            "Button_FlatPlanet"));
    }

    private void DeliverDailyPack(bool isPurchase)
    {
        var bonus = Store.DailyOnPurchaseBonus;
        dailyRewards.AddDailyRewards(Store.DailyLpAmount, Store.DailyRewardNumberOfDays, bonus);
        if (bonus > 0) DeliverLumoraPointsWasPurchase(bonus, isPurchase, wasFromAd: false, allowPopup: false);
    }

    private void UnlockWorlds(string kind, string name)
    {
        switch (kind)
        {
            case "planets" when name == "All":
                Worlds.AddAllPlanets();
                break;
            case "planets":
                Worlds.AddPlanet(name);
                break;
            case "generator":
                Worlds.AddPlanetAndShowPopup(name, showPopup: false, alwaysShowPopup: false);
                break;
            case "bundle" when WorldBundles.All.FirstOrDefault(bundle => bundle.Key == name) is { } bundle:
                Worlds.AddPlanetsFromBundleAtIndex((int)bundle.Id);
                break;
        }
    }

    /// <summary>Notes that it was bought.</summary>
    internal void Record(string productID)
    {
        settings.Save([.. settings.LoadList(HistoryKey) ?? [], productID], HistoryKey);
        screens.PostNotification(LMConstants.LMNotificationPurchaseComplete);
    }

    private void ShowCountingPopup(string title, string text, double amount) =>
        screens.Show(new Popup(title, text, customer.FactionIcon, amount));
}
