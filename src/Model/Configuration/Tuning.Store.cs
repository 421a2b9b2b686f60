using System.Text.Json.Serialization;

namespace Oravine.Model;

// What is sold, given away and advertised. Goods are ids as in "LP.50", joined by commas.
public static partial class Tuning
{
    public sealed class Store : ResourceGroup
    {
        public int LimitedTimeEventPackPurchaseLimit { get; init; } = 1; // not read yet
        public string LimitedTimeEventPackItems { get; init; } = "Planets.Earth,LP.700,credits.2000000";
        public int StarterPackPurchaseLimit { get; init; } = 1; // not read yet

        /// <summary>Hours after the first start.</summary>
        public int StarterPackWindow { get; init; } = 48; // not read yet

        public string StarterPackItems { get; init; } = "Planets.Pluto,LP.50,credits.5000000";
        public string ConspiracyPackItems { get; init; } = "mode.flatplanet,Planets.Earth,LP.60,credits.4000000";

        public string DailyLpSku { get; init; } = "dailylp.14";

        /// <summary>In points, and more than its bonus: else it would be an endless source.</summary>
        public int DailyLpPrice { get; init; } = 75;

        public int DailyRewardNumberOfDays { get; init; } = 7;
        public int DailyOnPurchaseBonus { get; init; } = 50;
        public int DailyLpAmount { get; init; } = 5;

        public bool MerchandiseEnabled { get; init; } = true; // not read yet
        public int SocialMediaLpReward { get; init; } = 10; // not read yet
        public bool FrontpageIconEnabled { get; init; } = true;
        public bool FastforwardIapsEnabled { get; init; } = true; // not read yet

        [JsonPropertyName("24_hour_fastforward_pack")]
        public Pack OneDayPack { get; } = new() { Sku = "pack.fastforward.5", Items = "fastforward.24,LP.10" };

        [JsonPropertyName("7_day_fastforward_pack")]
        public Pack SevenDayPack { get; } = new() { Sku = "pack.fastforward.20", Items = "fastforward.168,LP.75" };

        [JsonPropertyName("15_day_fastforward_pack")]
        public Pack FifteenDayPack { get; } = new() { Sku = "pack.fastforward.50", Items = "fastforward.360,LP.650" };

        [JsonPropertyName("30_day_fastforward_pack")]
        public Pack ThirtyDayPack { get; } = new() { Sku = "pack.fastforward.100", Items = "fastforward.720,LP.1350" };

        public Pack[] FastForwardPacks() => [OneDayPack, SevenDayPack, FifteenDayPack, ThirtyDayPack];
    }

    public sealed class Pack : ResourceGroup
    {
        public string Sku { get; init; } = "";
        public string Items { get; init; } = "";
    }

    /// <summary>One product on sale, to be advertised on the game screen while there is one. Not read yet.</summary>
    public sealed class FrontPageSales : ResourceGroup
    {
        public string Sku { get; init; } = "";
        public string SaleIcon { get; init; } = "";
        public string PopupIcon { get; init; } = "";
        public string StartDate { get; init; } = "";
        public string EndDate { get; init; } = "";
    }

    public sealed class IAP : ResourceGroup
    {
        /// <summary>Names of worlds that everybody gets, joined by commas.</summary>
        public string FreePlanets { get; init; } = ""; // not read yet
    }

    /// <summary>What advertisements give.</summary>
    public sealed class Ads : ResourceGroup
    {
        public int AdLpMax { get; init; } = 3;
        public int AdLpMin { get; init; } = 1;
        public int MaxLpFromAdsDaily { get; init; } = 100;

        // In seconds. They cost nothing, so they come seldom.
        public int AdTimeInterval { get; init; } = 1200;
        public int FindTimeInterval { get; init; } = 3600;

        public int BoostPercent { get; init; } = 200; // not read yet
        public int BoostMaximumHours { get; init; } = 12;

        public AdChances Chance { get; } = new()
        {
            FreeLp = 1,
            AdLp = 24,
            BoostMiningcultureCredits = 20,
            BoostMiningCredits = 30,
            BoostCultureCredits = 30,
            BoostBirthrate = 10,
        };

        /// <summary>For what the player asks for by radio.</summary>
        public AdChances RepeatableChance { get; } = new() { BoostMiningcultureCredits = 1 };

        public bool RadioButtonEnabled { get; init; }
    }

    /// <summary>How often each reward is drawn, compared with the others.</summary>
    public sealed class AdChances : ResourceGroup
    {
        public int FreeLp { get; init; }
        public int AdLp { get; init; }
        public int BoostMiningcultureCredits { get; init; }
        public int BoostMiningCredits { get; init; }
        public int BoostCultureCredits { get; init; }
        public int BoostBirthrate { get; init; }
    }

    /// <summary>The picture of the incoming transmission, and which way it flies.</summary>
    public sealed class Rewards : ResourceGroup
    {
        public string IncomingTransmissionShip { get; init; } = "button_no_margin";
        public string TransmissionShipDirection { get; init; } = "going_to"; // not read yet
    }
}
