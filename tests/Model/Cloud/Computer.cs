using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>One of a player's computers, with a folder of its own. It goes on from what lies there whenever it is opened.</summary>
internal sealed class Computer : IDisposable
{
    private const int FewTicks = 20;

    private readonly ManualClock clock;
    private readonly Chance chance;

    public Computer(ManualClock clock, Chance chance)
    {
        (this.clock, this.chance) = (clock, chance);
        Open();
        Surroundings.Fleet.SaveByJson();
        Archive.SaveIndex();
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("worlds").FullName;
    public LMArchiver Archive { get; private set; } = null!;
    public Surroundings Surroundings { get; private set; } = null!;
    public DeviceSettings Device { get; private set; } = null!;
    public EarlierSet? Earlier { get; private set; }

    public LMData Account => Archive.LoadAll();
    public List<string> Worlds => [.. Account.GameIDEntries];
    public WorldPurses Purses => new(new SavedGameStatsController(Archive), Surroundings.Fleet, () => null);
    public Customer Customer => new(Surroundings, new SavedGameStatsController(Archive), () => null);
    public SaveFolder Saves => new(Folder, clock, new Encryption());
    public string[] EarlierFolders => Directory.GetDirectories(Folder, "Earlier*");

    /// <summary>What the games in the folder hold, whoever is listed.</summary>
    public CloudSet Set()
    {
        Archive.Flush();
        return CloudSet.Read(Saves);
    }

    public LMGame Begin(string world, double money = 0)
    {
        var game = new LMGame(Surroundings, world) { HasStarted = true, Money = money };
        game.SaveGame();
        return game;
    }

    public LMGame Load(string id)
    {
        var game = Archive.LoadGame(id)!.Game;
        game.Attach(Surroundings);
        return game;
    }

    /// <summary>A little while, in which the world earns something.</summary>
    public void Play(string id, double earned = 0, int ticks = FewTicks)
    {
        var game = Load(id);
        clock.Advance(TimeSpan.FromSeconds(2 * ticks));
        game.IncrementResources(ticks, ticks);
        game.Money += earned;
        game.SaveGame();
    }

    public void Delete(string id)
    {
        Archive.DeleteGame(id);
        Surroundings.Fleet.DeleteSaveGameDate(null, id);
    }

    /// <summary>For money, for a code or as a prize.</summary>
    public bool Receive(LMReceipt receipt) => Desk().Pay(() => Account.Take(receipt), [.. receipt.Rewards()]);

    public bool Receive(AchievementRule achievement)
    {
        Account.AchievementsReached.Add(achievement.Number);
        return Desk().Receive(achievement);
    }

    public PackedSet Pack(string uploadId)
    {
        var copy = Path.Combine(Folder, "Upload");
        Archive.CopyTo(copy).GetAwaiter().GetResult();
        var packed = CloudSet.Pack(Saves.Beside(copy), uploadId, "player", clock);
        Directory.Delete(copy, recursive: true);
        return packed;
    }

    /// <summary>What was fetched from the cloud; none if it is damaged.</summary>
    public CloudSet? Fetch(byte[] zip) => CloudSet.Open(zip, Saves.Beside(Path.Combine(Folder, "Fetched")));

    /// <summary>Takes over what the other one has now, as if it had been uploaded.</summary>
    public bool Take(Computer other, CloudOption option = CloudOption.CombineData)
    {
        var uploaded = other.Pack($"upload {clock.UtcNow:O}");
        other.Device.Data.Agree(uploaded);
        other.Device.SaveIndex();
        return Take(Fetch(uploaded.Zip)!, option);
    }

    public bool Take(CloudSet cloud, CloudOption option, UploadNote? note = null)
    {
        Archive.SaveIndex();
        Archive.Dispose();
        var hasTaken = new CloudExchange(Saves, clock).Take(cloud, option, note);
        Open();
        return hasTaken;
    }

    public Dictionary<string, byte[]> Files()
    {
        Archive.Flush();
        return Directory.GetFiles(Folder).ToDictionary(file => Path.GetFileName(file), File.ReadAllBytes);
    }

    /// <summary>The program was killed: of the files written since then, some never reached the disk.</summary>
    public void Crash(Dictionary<string, byte[]> older)
    {
        var newer = Files();
        Archive.Dispose();
        foreach (var name in newer.Keys.Where(_ => chance.Integer(0, 2) == 0))
        {
            if (older.TryGetValue(name, out var content)) File.WriteAllBytes(Path.Combine(Folder, name), content);
            else File.Delete(Path.Combine(Folder, name));
        }

        Open();
    }

    /// <summary>A file with all its copies.</summary>
    public void Lose(string id)
    {
        Archive.SaveIndex();
        Archive.Dispose();
        foreach (var file in Saves.FilesOf(id).ToArray()) File.Delete(file);
        Open();
    }

    public void Dispose()
    {
        Archive.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    private void Open()
    {
        Earlier = new CloudExchange(Saves, clock).FinishHalfDone();
        Archive = new(Saves, clock, () => Folder);
        foreach (var id in Worlds.Where(id => Archive.LoadGame(id) is null)) Account.RemoveGame(id); // begun, but never on the disk
        Surroundings = new()
        {
            Clock = clock,
            Chance = chance,
            Settings = Archive,
            Account = Archive.LoadAll(),
            Fleet = new FleetDataSaveLoad(Archive),
            SaveGame = game => Archive.Save(game, game.GameID),
            Deliver = (goods, isTold) => Shop().DeliverProduct(goods, isPurchase: false, isTold),
        };
        Device = new(Archive);
        new SavedGameStatsController(Archive, Surroundings.Fleet).FinishDeletions();
    }

    private RewardDesk Desk() => new(Surroundings, Shop());

    private PurchaseController Shop()
    {
        var customer = Customer;
        var daily = new DailyRewards(customer, Surroundings.Screens, Archive, Surroundings.Epoch, () => { });
        return new(customer, Surroundings.Screens, Archive, Surroundings.Events, daily, chance);
    }
}
