using System.Buffers;
using System.Text.RegularExpressions;

namespace Oravine.Core;

/// <summary>
/// What the files of records are called. The empty id is the index's, "data.dat"; one such as "FleetInfo.json" is a name
/// already; all others are games'. Of those a file bears only the letters at the end, which no other game has: worlds
/// are called whatever players like.
/// </summary>
internal sealed partial class SaveNames(string folder)
{
    private const int OwnLetters = 32;

    private static readonly string[] Ends = ["", "_backup", "_backup_1", "_backup_2", "_backup_3"];
    private static readonly SearchValues<char> Forbidden = SearchValues.Create("/\\:*?\"<>|\0");

    public const int Copies = 4;

    public static string Own(string id) => Clean(id.Length > OwnLetters ? id[^OwnLetters..] : id);

    public static bool IsGame(string id) => id != "" && !IsFileName(Own(id));

    public string Data(string id) => Named(Own(id), "");

    /// <param name="generation">0 for the newest.</param>
    public string Copy(string id, int generation) => Named(Own(id), Ends[generation + 1]);

    public string Temp(string id) => Path.Combine(
        folder, string.Join('_', new[] { "data_temp", Own(id), Chance.Fresh().StringOfLength(8) }.Where(part => part != "")) + ".dat");

    /// <summary>Every file that may hold the record, the newest first. Older versions put the whole id into the name.</summary>
    public IEnumerable<(string File, bool IsCopy)> All(string id) =>
        from name in new[] { Own(id), Clean(id) }.Distinct()
        from end in Ends
        select (Named(name, end), end != "");

    /// <summary>Gives files of older versions their present names, the newest first: whatever happens, it is found first.</summary>
    public void Renew(string id)
    {
        foreach (var end in Ends)
        {
            var (old, present) = (Named(Clean(id), end), Named(Own(id), end));
            if (old != present && File.Exists(old) && !File.Exists(present)) File.Move(old, present);
        }
    }

    /// <summary>The files of all games with the id that each name tells, the one written last at the end.</summary>
    public IEnumerable<(string Id, FileInfo File, bool IsCopy)> Games() => !Directory.Exists(folder) ? [] :
        from file in new DirectoryInfo(folder).EnumerateFiles("data_*.dat")
        let parts = GameFile().Match(file.Name)
        where parts.Success
        orderby file.LastWriteTimeUtc
        select (parts.Groups["id"].Value, file, parts.Groups["copy"].Success);

    /// <summary>What interrupted writes left behind.</summary>
    public IEnumerable<FileInfo> Remains() => !Directory.Exists(folder) ? [] :
        new DirectoryInfo(folder).EnumerateFiles("data_temp_*.dat").Where(file => !GameFile().IsMatch(file.Name));

    private string Named(string name, string end) => Path.Combine(folder, IsFileName(name)
        ? Path.GetFileNameWithoutExtension(name) + end + Path.GetExtension(name)
        : (name == "" ? "data" : $"data_{name}") + end + ".dat");

    private static bool IsFileName(string name) => name.Length < OwnLetters && Path.HasExtension(name);

    private static string Clean(string id) =>
        id.AsSpan().ContainsAny(Forbidden) ? string.Concat(id.Select(c => Forbidden.Contains(c) ? '-' : c)) : id;

    /// <summary>Neither the index's copies nor a write under way.</summary>
    [GeneratedRegex(@"^data_(?!backup(_\d)?\.dat$|temp_(.*_)?[A-Za-z0-9]{8}\.dat$)(?<id>.+?)(?<copy>_backup(_\d)?)?\.dat$", RegexOptions.Singleline)]
    private static partial Regex GameFile();
}
