using Oravine.Core;

namespace Oravine.Game;

/// <summary>Pictures that no game needs any more, among those that planets and mines keep on disk.</summary>
/// <param name="worlds">All that somebody may still see.</param>
/// <param name="deletedGames">Ids. What belongs to a game that merely can't be read stays.</param>
public sealed class UnneededMaps(IReadOnlySet<string> worlds, IReadOnlySet<string> deletedGames)
{
    private const int WorldPart = 1, GamePart = 3;

    /// <summary>Younger ones may belong to a world that is just being made.</summary>
    private static readonly TimeSpan LeastAge = TimeSpan.FromMinutes(30);

    public void Remove(string folder, DateTime utcNow)
    {
        if (!Directory.Exists(folder)) return;
        try
        {
            foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*_*_*.png"))
            {
                if (utcNow - file.LastWriteTimeUtc > LeastAge && IsUnneeded(file.Name)) file.Delete();
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // They only take room, and the next clearing tries again.
            Log.Error(nameof(UnneededMaps), error);
        }
    }

    /// <param name="fileName">As "Planet_Mars_Height.png", or with a game's id at its end.</param>
    public bool IsUnneeded(string fileName)
    {
        var parts = Path.GetFileNameWithoutExtension(fileName).Split('_');
        return parts[0] == "Planet" && !worlds.Contains(parts[WorldPart])
            || parts.Length > GamePart && deletedGames.Contains(parts[GamePart]);
    }
}
