using Oravine.Core;

namespace Oravine.Model;

/// <summary>Everything kept between runs: the account with the settings and generated worlds, the games and the fleet's record.</summary>
public sealed class LMArchiver(SaveFolder folder, Clock clock, Func<string> deviceID)
    : Archive<LMData, LMSavedGameSummary, LMSavedGame>(folder, clock, deviceID)
{
    public const string FleetFile = "FleetInfo.json";

    private readonly SaveFolder files = folder;
    private readonly Clock time = clock;

    internal BKDateTime UtcNow => BKDateTime.UtcNow(time);

    public void Save(LMGeneratedWorld value, string identifier)
    {
        LoadAll().Add(identifier, value);
        SaveIndex();
    }

    public LMGeneratedWorld? LoadWorld(string identifier) => LoadAll().WorldForKey(identifier);

    public List<LMGeneratedWorld> AllWorlds() => LoadAll().WorldEntries.ConvertAll(entry => entry.Value);

    public List<string> AllGeneratedWorldNames() => LoadAll().WorldEntries.ConvertAll(entry => entry.Key);

    public void DeleteGeneratedWorld(string identifier)
    {
        LoadAll().RemoveWorld(identifier);
        LoadAll().MarkDeleted(identifier);
        SaveIndex();
    }

    public void Save(FleetData value) => SaveRecord(value, FleetFile);

    /// <summary>All that travels to the player's other computers, as it is between two saves, into an empty folder.</summary>
    public Task CopyTo(string copy) => CopyTo(copy, FleetFile);

    /// <summary>None at the first start, or when no copy can be read; then the file is put aside, not written over.</summary>
    public FleetData? LoadFleet()
    {
        if (LoadRecord<FleetData>(FleetFile) is { } fleet) return fleet;

        if (files.SetAside(FleetFile) || CountGames() > 0) Report(ArchiveTrouble.WalletLost);
        return null;
    }
}
