using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game;

public enum UploadEnd
{
    Done,

    /// <summary>Another device has uploaded what this one doesn't know: the player is asked first.</summary>
    Choose,

    /// <summary>The same, but nobody has tapped: the next start brings both together.</summary>
    Wait,

    /// <summary>All worlds together are more than the archive takes.</summary>
    TooLarge,
    Failed,
}

public enum FetchEnd
{
    Found,
    Nothing,

    /// <summary>Another device is uploading at this moment.</summary>
    OnItsWay,
    Damaged,
    Failed,
}

/// <param name="Set">Lies in a folder of its own until the next fetch. Without any world when nothing was found that opens.</param>
/// <param name="Note">That lay in the cloud with it.</param>
public sealed record FetchedSaves(FetchEnd End, CloudSet? Set = null, UploadNote? Note = null)
{
    /// <summary>When the worlds were uploaded. None when they are older than the note.</summary>
    public DateTime? Uploaded => Note is { } note && note.UploadId == Set?.UploadId && note.Begun != BKDateTime.MinValue ? note.Begun.Value : null;
}

/// <summary>
/// Brings the player's worlds to his account and back. It changes nothing here but what <see cref="DeviceData"/> knows of the cloud. One thing
/// at a time, on the thread that owns the archive or while nobody else does.
/// </summary>
/// <param name="playerID">Travels with the worlds.</param>
public sealed class CloudSaves(
    SaveFolder saves, LMArchiver archive, DeviceSettings device, GameArchive cloud, Func<string> playerID, string version, Clock clock)
    : IDisposable
{
    private const string NoteName = "CloudSave", Travelling = "Travelling";

    private static readonly UploadNote Example = new("", "", BKDateTime.MinValue);

    private readonly Chance chance = Chance.Fresh();
    private Task working = Task.CompletedTask;

    /// <summary>None before the first.</summary>
    public DateTime? LastUpload =>
        device.LoadLong(LMConstants.CloudSaveUploadTimeKey) is > 0 and var ticks ? new DateTime(ticks, DateTimeKind.Utc) : null;

    /// <param name="isTapped">The player waits for it.</param>
    /// <param name="replacesAll">Whatever lies there: he knows that it is of no use.</param>
    public async Task<UploadEnd> Upload(bool isTapped, bool replacesAll = false)
    {
        var last = replacesAll ? await cloud.PullData(Example, NoteName) : await LastNote();
        if (!last.IsAnswered) return UploadEnd.Failed;

        var step = replacesAll ? UploadStep.Upload : UploadNote.Next(last.Record, device.Data, isTapped);
        if (step != UploadStep.Upload) return step == UploadStep.Choose ? UploadEnd.Choose : UploadEnd.Wait;

        var note = UploadNote.After(last.Record, version, chance, clock);
        device.Data.Announce(note.UploadId);
        device.SaveIndex();
        await Task.Run(archive.Flush);
        if (!await cloud.PushData(note, NoteName)) return UploadEnd.Failed;

        var packed = await Pack(note);
        if (packed is not null && !GameArchive.HasRoomFor(packed.Zip))
        {
            Log.Write($"CLOUD: {packed.Zip.Length >> 20} MB are more than the archive takes.");
            return UploadEnd.TooLarge;
        }

        return packed is not null && await cloud.PushArchive(packed.Zip) && await IsStillTheLast(note) ? Agree(packed) : UploadEnd.Failed;
    }

    /// <summary>Tells the player's other devices that the upload announced last doesn't come. Otherwise they wait for it for a while.</summary>
    public async Task GiveUp()
    {
        var (announced, note) = (device.Data.UploadAnnounced, await cloud.PullData(Example, NoteName));
        if (announced != device.Data.UploadSeen && note.Record is { } last && last.UploadId == announced) await cloud.PushData(last.GivenUp, NoteName);
    }

    /// <summary>What lies in the cloud, opened and proved.</summary>
    public async Task<FetchedSaves> Fetch()
    {
        var note = await cloud.PullData(Example, NoteName);
        var isExpected = note.Record is not null || device.Data.HasAgreed;
        if (!note.IsAnswered || await cloud.PullArchive(isExpected) is not { } zip) return new(FetchEnd.Failed);

        var set = zip.Length == 0 ? null : await Work(() => Open(zip));
        device.Data.UploadMissed = "";
        if ((set is not null || zip.Length == 0) && note.Record?.IsOnItsWay(set, clock) == true) return new(FetchEnd.OnItsWay, Note: note.Record);
        if (zip.Length == 0 && note.Record is { } brokenOff) device.Data.UploadMissed = brokenOff.UploadId; // there is nothing of it to know
        return new(set is not null ? FetchEnd.Found : zip.Length == 0 ? FetchEnd.Nothing : FetchEnd.Damaged,
            set ?? CloudSet.Empty(saves.Beside(Folder("In"))), note.Record);
    }

    /// <summary>Whether somebody else has uploaded since this device last knew all. None when nobody answers.</summary>
    public async Task<bool?> HasNews()
    {
        var last = await LastNote();
        return last.IsAnswered ? UploadNote.Next(last.Record, device.Data, isTapped: false) != UploadStep.Upload : null;
    }

    /// <summary>Whatever was on its way when it was last needed.</summary>
    public void Clear() => Log.Guard("Clearing what has travelled", () =>
    {
        if (Directory.Exists(Folder(""))) Directory.Delete(Folder(""), recursive: true);
    });

    /// <summary>Waits for the worker that packs or opens worlds. What he was to do next doesn't happen.</summary>
    public void Dispose() => Task.WaitAny(working);

    /// <summary>
    /// A missing note doesn't mean that nothing lies there, nor does one of an upload that had broken off: by another clock it was just on its
    /// way. Whoever trusts it replaces all, so then the save itself is asked.
    /// </summary>
    private async Task<StoredRecord<UploadNote>> LastNote()
    {
        var note = await cloud.PullData(Example, NoteName);
        if (!note.IsAnswered || note.Record is { } last && last.UploadId != device.Data.UploadMissed) return note;

        var found = await Fetch();
        return new(found.End != FetchEnd.Failed, found.Note ?? (found.End is FetchEnd.Found or FetchEnd.Damaged ? UploadNote.Of(found.Set!) : null));
    }

    private async Task<PackedSet?> Pack(UploadNote note)
    {
        // One that was cut off may still be at work in its own.
        var copy = saves.Beside(Folder(note.UploadId));
        try
        {
            await archive.CopyTo(copy.ArchivePath);
            var player = playerID();
            return await Work(() =>
            {
                var packed = CloudSet.Pack(copy, note.UploadId, player, clock);
                Directory.Delete(copy.ArchivePath, recursive: true);
                return packed;
            });
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Packing worlds for the cloud", error);
            return null;
        }
    }

    private Task<T> Work<T>(Func<T> step)
    {
        var work = Task.Run(step);
        working = work;
        return work;
    }

    private CloudSet? Open(byte[] zip)
    {
        try
        {
            return CloudSet.Open(zip, saves.Beside(Folder("In")));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Opening worlds from the cloud", error);
            return null;
        }
    }

    /// <summary>Two devices may have announced an upload at once. Then the other one's holds.</summary>
    private async Task<bool> IsStillTheLast(UploadNote note) =>
        await cloud.PullData(Example, NoteName) is { Record.UploadId: var last } && last == note.UploadId;

    private UploadEnd Agree(PackedSet packed)
    {
        device.Data.Agree(packed);
        device.Data.IsUploadDue = false;
        device.SaveTogether(() =>
        {
            device.Save(clock.UtcNow.Ticks, LMConstants.CloudSaveUploadTimeKey);
            device.Save(packed.Zip.Length / (float)(1 << 20), LMConstants.LastCloudUploadSizeKey);
        });
        return UploadEnd.Done;
    }

    private string Folder(string name) => Path.Combine(saves.ArchivePath, Travelling, name);
}
