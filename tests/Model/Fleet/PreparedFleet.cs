using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>A paradise with its fleet, in a folder of its own.</summary>
internal sealed class PreparedFleet : IDisposable
{
    // Where the row of texts in the fleet's file holds what.
    public const int
        Camp = 3, VanguardLocked = 4, CreatorLocked = 5, WatcherLocked = 6, VanguardLevel = 7, CreatorLevel = 8, WatcherLevel = 9,
        VanguardDamage = 10, CreatorDamage = 11, VanguardAway = 14, WatcherAway = 15, VanguardMission = 17, VanguardHome = 18,
        WatcherMission = 20, WatcherHome = 21, VanguardUpgrade = 22, CreatorUpgrade = 23, Style = 25, RaidsFrom = 26;

    private const int Open = 1, HoursBetweenRaids = 12;

    /// <param name="at">Texts and dates by their places; all else is as it was on the first day.</param>
    public PreparedFleet(double money, params (int Place, object Value)[] at)
    {
        Game = Disk.Game();
        Game.Money = money;
        var data = Game.Surroundings.Fleet.FleetData;
        string[] row = [.. new FleetRecord(Game.GameID, Disk.Clock.UtcNow).Texts()];
        row[Open] = "true";
        foreach (var (place, value) in at) row[place] = value is DateTime date ? StoredText.Of(date) : $"{value}";
        (data.PlanetNameAppID, data.RaidDay, data.RaidHours) = ([.. row], Game.Surroundings.Epoch.CurrentDateString(), HoursBetweenRaids);
        Disk.Archive.Save(data);
        Game.Surroundings.Fleet.LoadData();
        Game.SaveGame();
    }

    public Disk Disk { get; } = new();
    public LMGame Game { get; private set; }
    public WorldFleet Fleet => new(Game);
    public FleetRecord Record => Fleet.Record;
    public FleetData Data => Game.Surroundings.Fleet.FleetData;
    public int Points => Game.Surroundings.Account.LumoraPoints;
    public FleetEvent Last => Data.Events[^1];

    /// <summary>All that the settlement may change.</summary>
    public string State => string.Join('|',
        [.. Record.Texts(), Game.Money, Data.TotalResources, Points, Data.Events.Count, Data.Events.Count(one => one.IsNews)]);

    /// <summary>As when the program was closed, or was killed and left the files so.</summary>
    public void Reopen(Action<string>? files = null)
    {
        var id = Game.GameID;
        Disk.Reopen();
        files?.Invoke(Disk.Folder);
        Disk.Reopen();
        var surroundings = Disk.Surroundings();
        Game = Disk.Archive.LoadGame(id)!.Game;
        Game.Attach(surroundings);
    }

    public void Dispose() => Disk.Dispose();
}
