using System.Text;

namespace Oravine.Core;

/// <summary>A few lines of text with a meaning each, always as many as there are defaults.</summary>
public sealed class StateFile(string path, IReadOnlyList<string> defaults, Encryption? cipher = null)
{
    public bool Exists => File.Exists(path);

    /// <summary>Defaults stand in for what is missing; nothing is written.</summary>
    public string[] Read()
    {
        var bytes = WholeFile.Read(path);
        if (bytes is not null && cipher is not null) bytes = cipher.Decipher(bytes);

        var lines = Encoding.UTF8.GetString(bytes ?? []).TrimStart('\uFEFF').ReplaceLineEndings("\n").Split('\n');
        return [.. defaults.Select((value, i) => i < lines.Length && lines[i].Length > 0 ? lines[i] : value)];
    }

    public bool Write(IReadOnlyList<string> lines)
    {
        if (lines.Count != defaults.Count) throw new ArgumentException($"{Path.GetFileName(path)} has {defaults.Count} lines, not {lines.Count}.");

        try
        {
            var bytes = Encoding.UTF8.GetBytes(string.Concat(lines.Select(line => line.ReplaceLineEndings(" ") + "\n")));
            WholeFile.Write(path, cipher is null ? bytes : cipher.Encipher(bytes));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Saving {Path.GetFileName(path)}", error);
            return false;
        }
    }

    public void Delete() => File.Delete(path);
}
