using Oravine.Core;

namespace Oravine.Model;

/// <summary>Names that players may not give. Only whole names are refused, and only in exactly that spelling.</summary>
/// <param name="list">Divided by commas. Spaces and line breaks around a name don't count.</param>
public sealed class ShieldingThesaurus(string list)
{
    private readonly HashSet<string> sentiWords =
        [.. list.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>Without the file nothing is refused.</summary>
    public static ShieldingThesaurus Read(string path)
    {
        try
        {
            return new ShieldingThesaurus(File.ReadAllText(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Reading the names that are refused", error);
            return new ShieldingThesaurus("");
        }
    }

    public bool IsSensitiveWords(string name) => sentiWords.Contains(name);
}
