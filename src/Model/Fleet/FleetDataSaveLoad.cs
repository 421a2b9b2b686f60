namespace Oravine.Model;

/// <summary>The wallet that all games share, with a record for each of them. Read at once, so nobody finds it empty.</summary>
public sealed partial class FleetDataSaveLoad
{
    private readonly LMArchiver? archive;
    private readonly List<FleetRecord> records = [];
    private double savedWallet;

    /// <param name="archive">Without one, nothing outlasts the run.</param>
    public FleetDataSaveLoad(LMArchiver? archive = null)
    {
        this.archive = archive;
        LoadData();
    }

    public FleetData FleetData { get; private set; } = new();

    public IReadOnlyList<FleetRecord> Records => records;

    /// <summary>Also after others have replaced the files.</summary>
    public void LoadData()
    {
        FleetData = archive?.LoadFleet() ?? new();
        if (archive is not null) Settle(archive.LoadAll());
        savedWallet = FleetData.TotalResources;

        records.Clear();
        records.AddRange(FleetData.Records());
    }

    /// <summary>The game's own record, a new one if it had none.</summary>
    public FleetRecord RecordOf(LMGame game)
    {
        foreach (var record in records)
        {
            if (record.GameID == game.GameID) return record;
        }

        var added = new FleetRecord(game.GameID, game.Surroundings.Clock.UtcNow);
        records.Add(added);
        return added;
    }

    /// <summary>In one camp a game stands still for good.</summary>
    public bool HoldsStill(LMGame game)
    {
        foreach (var record in records)
        {
            if (record.Camp == FleetCamp.Horizon && record.GameID == game.GameID) return true;
        }

        return false;
    }

    /// <summary>All that was ever fetched from a game's purse, at least as far as the game itself knows.</summary>
    public double FetchedFrom(string gameID, double asSaved) => FleetData.MoneyFetched.GetValueOrDefault(gameID, asSaved);

    /// <summary>Takes out of the purse what was fetched without the game's file hearing of it. The days since then earn it their own share.</summary>
    public void Settle(LMGame game)
    {
        var fetched = FetchedFrom(game.GameID, game.MoneyFetched);
        game.Money += game.MoneyFetched - fetched;
        game.MoneyFetched = fetched;
    }

    /// <summary>
    /// A crash may have let one of the two files miss credits that were delivered: the wallet follows the account, which holds what
    /// they were given for. A file that was lost knows of none at all, and takes over what the other one says.
    /// </summary>
    private void Settle(LMData account)
    {
        account.CreditsBought ??= FleetData.CreditsBought ?? 0;
        FleetData.CreditsBought ??= account.CreditsBought;
        FleetData.TotalResources = Math.Max(0, FleetData.TotalResources + account.CreditsBought.Value - FleetData.CreditsBought.Value);
        FleetData.CreditsBought = account.CreditsBought;
    }

    /// <summary>For every save of a game, too: its record changes with each tick. Debts are forgiven here.</summary>
    public void SaveByJson()
    {
        var wallet = FleetData.TotalResources;
        FleetData.TotalResources = double.IsFinite(wallet) ? Math.Max(0, wallet) : savedWallet;
        if (archive is not null && FleetData.TotalResources != savedWallet) FleetData.WalletChange = archive.UtcNow;
        savedWallet = FleetData.TotalResources;
        FleetData.PlanetNameAppID = [.. records.SelectMany(record => record.Texts())];
        archive?.Save(FleetData);
    }

    /// <summary>For a deleted game. The open one keeps its record.</summary>
    public void DeleteSaveGameDate(LMGame? currentGame, string gameID)
    {
        if (gameID == currentGame?.GameID) return;

        FleetData.Events.RemoveAll(one => one.GameID == gameID);
        if (records.RemoveAll(record => record.GameID == gameID) > 0) SaveByJson();
    }
}
