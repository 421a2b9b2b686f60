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
        if (!notes.Exists(note => note.PlayerID == playerID)) device.Save(string.Join(' ', [.. notes.Select(Write), Write((playerID, Account))]), matter);
    }

    /// <summary>His ids, the one of today last. Who has asked with another account gets it when he signs in again.</summary>
    public ImmutableArray<string> Of(string matter, string playerID) =>
    [
        .. Notes(matter).Where(note => note.Account == "" || note.Account == Account).Select(note => note.PlayerID).Append(playerID).Distinct(),
    ];

    public void Forget(string matter) => device.Delete(matter);

    private static string Write((string PlayerID, string Account) note) => $"{note.PlayerID}/{note.Account}";

    private List<(string PlayerID, string Account)> Notes(string matter) =>
    [
        .. (device.Load(matter) ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(note => note.Split('/')).Select(parts => (parts[0], parts[^1])),
    ];
}
