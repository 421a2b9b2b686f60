namespace Oravine.Model;

/// <summary>Whom goods are delivered to: the open game and the account behind it.</summary>
public interface ICustomer
{
    /// <summary>Also true while no game is open.</summary>
    bool HasCompletedTutorial { get; }

    /// <summary>The picture of the open game's faction.</summary>
    string FactionIcon { get; }

    int LumoraPoints { get; }

    DailyRewardController DailyRewards { get; }

    /// <summary>Whether a saved game of a limited-time event plays on this world.</summary>
    bool HasEventGame(string planetName);

    /// <summary>Changes the account's balance and saves. What was purchased is also counted in the game.</summary>
    void ChangeLumoraPoints(int amount, bool wasPurchase, bool fromAds);

    /// <summary>Adds to the wallet that all games share, and saves.</summary>
    void ChangeMoney(double thousands);

    void ChangeCultureBonus(int points);

    /// <summary>Every card given is remembered until the receipts are cleared.</summary>
    void ChangeShards(int governorType, int cards);

    void AwardShards(GovernorCards cards);
    void ClearReceipts();

    /// <summary>In a game of a limited-time event, one more of the event's packs was delivered.</summary>
    void CountEventPack();

    /// <summary>Makes an achievement's reward available.</summary>
    void StorageStatu(int achievement);
}
