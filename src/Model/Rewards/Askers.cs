using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>
/// Who the player was when he asked the publisher for what isn't here yet. His id follows his worlds from one computer to the next, but what he
/// is owed stays with the id that he had.
/// </summary>
public sealed class Askers(DeviceSettings device)
{
    private string Account => device.Data.CloudAccount;

    /// <param name="matter">What he asks for.</param>
    public void Note(string matter, string playerID)
    {
        var notes = Notes(matter);
        if (!notes.Contains((playerID, Account))) Save(matter, [.. notes, (playerID, Account)]);
    }

    /// <summary>Whether there may be something to come.</summary>
    public bool IsWaiting(string matter) => Notes(matter).Exists(IsHis);

    /// <summary>His ids, the one of today last. Who has asked with another account gets it when he signs in again.</summary>
    public ImmutableArray<string> Of(string matter, string playerID) =>
    [
        .. Notes(matter).Where(IsHis).Select(note => note.PlayerID).Append(playerID).Distinct(),
    ];

    /// <summary>He has it. What others wait for stays.</summary>
    /// <returns>Whether nobody waits any more.</returns>
    public bool Forget(string matter)
    {
        var others = Notes(matter).FindAll(note => !IsHis(note));
        if (others.Count == 0) device.Delete(matter);
        else Save(matter, others);
        return others.Count == 0;
    }

    /// <summary>What was asked for before anybody had signed in goes with the worlds that were played then.</summary>
    private bool IsHis((string PlayerID, string Account) note) =>
        note.Account == Account || note.Account == "" && (device.Data.FirstOwner == "" || device.Data.FirstOwner == Account);

    private void Save(string matter, List<(string PlayerID, string Account)> notes) =>
        device.Save(string.Join(' ', notes.Select(note => $"{note.PlayerID}/{note.Account}")), matter);

    private List<(string PlayerID, string Account)> Notes(string matter) =>
    [
        .. (device.Load(matter) ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(note => note.Split('/')).Select(parts => (parts[0], parts[^1])),
    ];
}
