namespace Oravine.Model;

/// <summary>Puts goods where they belong: into the open game, the account or the wallet of all games.</summary>
/// <param name="openGame">None while the title screen shows.</param>
public sealed class Customer(Surroundings surroundings, SavedGameStatsController games, Func<LMGame?> openGame) : ICustomer
{
    private LMGovernorRoster Roster => surroundings.Account.governorRoster;

    public bool hasCompletedTutorial => openGame()?.hasCompletedTutorial ?? true;

    public string factionIcon => openGame()?.factionIcon() ?? "";

    public DailyRewardController dailyRewards => surroundings.Account.dailyRewards;

    public bool HasEventGame(string planetName) => games.LTEExistsOnPlanet(planetName);

    public void changeLumoraPoints(int amount, bool wasPurchase, bool fromAds)
    {
        if (openGame() is { } game)
        {
            if (wasPurchase) game.lumoraPointsPurchased += amount;
            game.changeLumoraPoints(amount, saveGame: true, fromAds);
            return;
        }

        surroundings.Account.ChangeLumoraPoints(amount, surroundings.Clock);
        surroundings.Settings.SaveIndex();
    }

    public void changeMoney(double thousands, bool sharedWallet)
    {
        if (sharedWallet)
        {
            surroundings.Fleet.fleetData.TotalResources += thousands;
            surroundings.Fleet.SaveByJson();
        }
        else
        {
            openGame()?.changeMoney(thousands);
        }

        openGame()?.saveGame();
    }

    public void changeCultureBonus(int points)
    {
        if (openGame() is { } game) game.cultureBonus += points;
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
        if (openGame() is not { isLTE: true, limitedTimeEvent.leanplumEventId: var id }) return;

        var packs = surroundings.Account.ltePackPurchases;
        packs[id] = packs.GetValueOrDefault(id) + 1;
    }

    /// <summary>Achievements have no rewards yet.</summary>
    public void StorageStatu(int achievement) { }
}
