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
        if (!Data.HasAgreed && Data.UploadAnnounced == "") return; // it meets the cloud for the first time

        var hasAccount = archive.LoadAll().DeviceIDs.Count > 0 || archive.LoadRecord<LMData>("") is not null; // from an empty cloud come no ids
        var hasWallet = archive.LoadRecord<FleetData>(LMArchiver.FleetFile) is not null;
        if (hasAccount && hasWallet) return;

        // No copy of it could be read. What the cloud has of it must come back, and not be replaced by an empty one.
        Data.StandAs(new() { HasNewAccount = !hasAccount, HasNewWallet = !hasWallet });
        SaveIndex();
    }

    /// <summary>Changes last from the next <see cref="SettingsStore.SaveIndex"/> on.</summary>
    public DeviceData Data { get; }

    /// <summary>A world that can't be read any more comes back from the cloud, as if another computer had sent it, before anything replaces it.</summary>
    public void ForgetUpload()
    {
        if (!Data.HasAgreed) return;
        (Data.UploadSeen, Data.UploadAnnounced) = ("forgotten", "");
        SaveIndex();
    }

    public override void Erase(string identifier)
    {
        base.Erase(identifier);
        _ = archive.ForgetFormer(DeviceData.File); // nobody waits for the disk
    }

    protected override ArchiveIndex Index => Data;

    protected override void WriteIndex() => archive.SaveRecord(Data, DeviceData.File);
}
