using Oravine.Core;

namespace Oravine.Model;

/// <summary>The settings of this computer, in a file of their own.</summary>
public sealed class DeviceSettings : SettingsStore
{
    private readonly LMArchiver archive;

    public DeviceSettings(LMArchiver archive)
    {
        this.archive = archive;
        Data = archive.LoadRecord<DeviceData>(DeviceData.File) ?? new();
        Data.TakeOver(archive.LoadAll());
        if (!Data.HasDealtWithCloud) return;
        if (archive.LoadAll().DeviceIDs.Count > 0 && archive.LoadRecord<FleetData>(LMArchiver.FleetFile) is not null) return;

        // No copy of the account or of the wallet could be read. What the cloud has of it must come back, and not be replaced by an empty one.
        Data.StandAs(new());
        SaveIndex();
    }

    /// <summary>Changes last from the next <see cref="SettingsStore.SaveIndex"/> on.</summary>
    public DeviceData Data { get; }

    public override void Erase(string identifier)
    {
        base.Erase(identifier);
        _ = archive.ForgetFormer(DeviceData.File); // nobody waits for the disk
    }

    protected override ArchiveIndex Index => Data;

    protected override void WriteIndex() => archive.SaveRecord(Data, DeviceData.File);
}
