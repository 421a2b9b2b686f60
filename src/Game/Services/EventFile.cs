using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The limited-time event that players may begin: one comes with the game, and a player's folder may hold another.</summary>
internal static class EventFile
{
    private const string Name = "event.txt";

    /// <summary>The file in the first folder that has one. Without a file, or with a slip in it, there is no event.</summary>
    public static EventDefinition? Read(int year, params string[] folders)
    {
        var file = folders.Select(folder => Path.Combine(folder, Name)).FirstOrDefault(File.Exists);
        try
        {
            return file is null ? null : EventDefinition.Read(File.ReadAllText(file), year);
        }
        catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
        {
            Log.Write($"LTE: There is no event, for \"{file}\" has a slip. {error.Message}");
            return null;
        }
    }
}
