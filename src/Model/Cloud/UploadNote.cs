using System.Globalization;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>What a device may do about an upload.</summary>
public enum UploadStep
{
    Upload,

    /// <summary>The cloud holds what this device hasn't seen, or the worlds here are another account's: the player is asked first.</summary>
    Choose,

    /// <summary>Nobody has tapped for it: the next resync brings both together.</summary>
    Wait,
}

/// <summary>The small record that is written to the cloud before every upload. It numbers them, so that no device replaces what it has never seen.</summary>
/// <param name="Version">The program's version and a number that grows with each upload.</param>
/// <param name="UploadId">Also lies in the zip: whoever opens that sees whether the announced one has arrived.</param>
/// <param name="Begun">In UTC. The minimum once it was given up.</param>
public sealed record UploadNote(string Version, string UploadId, BKDateTime Begun)
{
    /// <summary>After this time an upload that was announced doesn't arrive any more.</summary>
    private static readonly TimeSpan LongestUpload = TimeSpan.FromMinutes(15);

    /// <param name="last">None while there is none in the cloud.</param>
    public static UploadNote After(UploadNote? last, string programVersion, Chance chance, Clock clock) =>
        new(NextVersion(last?.Version ?? "", programVersion), chance.StringOfLength(32), BKDateTime.UtcNow(clock));

    /// <summary>What a save tells of its own upload, where the note is gone.</summary>
    public static UploadNote Of(CloudSet fetched) => new("", fetched.UploadId, BKDateTime.MinValue);

    /// <summary>The announced upload broke off, and nobody has to wait for it.</summary>
    public UploadNote GivenUp => this with { Begun = BKDateTime.MinValue };

    /// <summary>What to do now.</summary>
    /// <param name="last">The note in the cloud. None only if no save lies there either: a note alone may be lost.</param>
    /// <param name="isTapped">Whether the player has asked for the upload himself.</param>
    public static UploadStep Next(UploadNote? last, DeviceData device, bool isTapped)
    {
        var knowsAll = !device.IsPutOff && !device.HasOthersWorlds && (last is null || device.Knows(last.UploadId));
        return knowsAll ? UploadStep.Upload : isTapped ? UploadStep.Choose : UploadStep.Wait;
    }

    /// <summary>
    /// The zip that was fetched is older than the note. Either the announced one is still on its way, and it is too early to take anything over,
    /// or it never arrived, and what was fetched is all there is.
    /// </summary>
    /// <param name="fetched">None when nothing lies there yet.</param>
    public bool IsOnItsWay(CloudSet? fetched, Clock clock) =>
        fetched?.UploadId != UploadId && (clock.UtcNow - Begun.Value).Duration() < LongestUpload;

    /// <summary>The program's version and one more than the last time; 1 for a new version.</summary>
    public static string NextVersion(string last, string programVersion)
    {
        var number = last.StartsWith($"{programVersion}.", StringComparison.Ordinal) ? StoredText.ToInt(last[(programVersion.Length + 1)..]) : 0;
        return string.Create(CultureInfo.InvariantCulture, $"{programVersion}.{number + 1}");
    }
}
