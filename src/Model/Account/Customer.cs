namespace Oravine.Model;

/// <summary>Puts goods where they belong: into the open game, the account or the wallet of all games.</summary>
/// <param name="openGame">None while the title screen shows.</param>
public sealed class Customer(Surroundings surroundings, SavedGameStatsController games, Func<LMGame?> openGame) : ICustomer
{
    private LMGovernorRoster Roster => surroundings.Account.GovernorRoster;

    public bool HasCompletedTutorial => openGame()?.HasCompletedTutorial ?? true;

    public string FactionIcon => openGame()?.FactionIcon() ?? "";

    public int LumoraPoints => surroundings.Account.LumoraPoints;

    public DailyRewardController DailyRewards => surroundings.Account.DailyRewards;

    public bool HasEventGame(string planetName) => games.LTEExistsOnPlanet(planetName);

    public void ChangeLumoraPoints(int amount, bool wasPurchase, bool fromAds)
    {
        if (openGame() is { } game)
        {
            if (wasPurchase) game.LumoraPointsPurchased += amount;
            game.ChangeLumoraPoints(amount, saveGame: true, fromAds);
            return;
        }

        surroundings.Account.ChangeLumoraPoints(amount, surroundings.Clock);
        surroundings.Settings.SaveIndex();
    }

    /// <summary>Account and wallet are two files: both note the sum, and the next start sees whether one of them missed it.</summary>
    public void ChangeMoney(double thousands)
    {
        surroundings.Account.CreditsBought += thousands;
        surroundings.Fleet.FleetData.CreditsBought += thousands;
        new Purse(surroundings).Add(thousands);
        surroundings.Fleet.SaveByJson();
        openGame()?.SaveGame();
        surroundings.Settings.SaveIndex();
    }

    public void ChangeCultureBonus(int points)
    {
        if (openGame() is { } game) game.CultureBonus += points;
    }

    public void ChangeShards(int governorType, int cards)
    {
        var governor = LMGovernor.GovernorForType(Roster, (LMGovernorType)governorType);
        governor.ChangeShards(cards);
        Roster.LogCardReceipt(governor, cards);
    }

    public void AwardShards(GovernorCards cards) => Roster.AwardShards(cards, surroundings.Chance);

    public void ClearReceipts() => Roster.ClearReceipts();

    public void CountEventPack()
    {
        if (openGame() is not { IsLTE: true, LimitedTimeEvent.LeanplumEventId: var id }) return;

        var packs = surroundings.Account.LtePackPurchases;
        packs[id] = packs.GetValueOrDefault(id) + 1;
    }

    public void StorageStatu(int achievement) => surroundings.RewardAchievement(achievement);
}
