using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>A store with a customer who writes down what arrives.</summary>
internal sealed class Shop : ICustomer, IScreens, IEvents
{
    public Shop()
    {
        Daily = new DailyRewards(this, this, Settings, new Epoch(Clock), () => Received.Add("a further pack"));
        Purchases = new PurchaseController(this, this, Settings, this, Daily, new Chance(1));
    }

    public ManualClock Clock { get; } = new();
    public MemorySettings Settings { get; } = new();
    public DailyRewards Daily { get; }
    public PurchaseController Purchases { get; }

    public List<string> Received { get; } = [];
    public List<string> Posted { get; } = [];
    public List<Popup> Popups { get; } = [];

    public bool HasCompletedTutorial { get; set; } = true;
    public string FactionIcon => "Faction_1";
    public int LumoraPoints { get; set; } = 100;
    public DailyRewardController DailyRewards { get; } = new();
    public PlayersPlace Place { get; set; } = PlayersPlace.Store;
    public bool IsInformationOpen { get; set; }

    public bool HasEventGame(string planetName) => planetName == "Venus";

    public void ChangeLumoraPoints(int amount, bool wasPurchase, bool fromAds) =>
        Received.Add($"{amount} LP{(wasPurchase ? " bought" : "")}");

    public void ChangeMoney(double thousands) => Received.Add($"{thousands} credits");

    public void ChangeCultureBonus(int points) => Received.Add($"{points} culture");
    public void ChangeShards(int governorType, int cards) => Received.Add($"{cards} of governor {governorType}");
    public void AwardShards(GovernorCards cards) => Received.Add(cards.ToString());
    public void ClearReceipts() => Received.Clear();
    public void CountEventPack() => Received.Add("event pack");
    public void StorageStatu(int achievement) => Received.Add($"achievement {achievement}");

    public void Show(Popup popup) => Popups.Add(popup);
    public void ShowGovernorCardReceipts() => Popups.Add(new Popup("Receipts", ""));
    public void PostNotification(string name) => Posted.Add(name);

    public void LogCustom(string title, Dictionary<string, object>? attributes = null) => Posted.Add(title);
    public void AdjustTrackCustomEvent(string eventName, Dictionary<string, object>? parameters = null) => Posted.Add(eventName);

    public sealed class MemorySettings : SettingsStore
    {
        protected override ArchiveIndex Index { get; } = new();

        protected override void WriteIndex() { }
    }
}
