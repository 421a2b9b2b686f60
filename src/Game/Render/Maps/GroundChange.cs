using Oravine.Core;
using Oravine.Model;
using static Oravine.Game.TextureNames;

namespace Oravine.Game;

/// <summary>When a new version of the program shapes a world anew, games that have begun there keep the ground they stand on.</summary>
public static class GroundChange
{
    private const string SettingKey = "GroundVersion";

    /// <summary>At the start of the program, before any map is read.</summary>
    /// <param name="gameIDs">Each a world's name, "-" and 32 letters and digits.</param>
    public static void Apply(SettingsStore settings, string folder, IReadOnlyCollection<string> gameIDs)
    {
        var known = settings.Exists(SettingKey) ? settings.LoadInt(SettingKey) : GroundRules.Version;
        if (settings.Exists(SettingKey) && known == GroundRules.Version) return;

        try
        {
            foreach (var rule in GroundRules.All.Where(rule => rule.Version > known)) Keep(rule.World, folder, gameIDs);
            settings.Save(GroundRules.Version, SettingKey);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The version stays as it was, and the next start tries again.
            Log.Error(nameof(GroundChange), error);
        }
    }

    /// <summary>Copies the world's shared maps to the names of its games, then lets go of them.</summary>
    public static void Keep(string world, string folder, IEnumerable<string> gameIDs)
    {
        string[] files = [.. new[] { Diffuse, Height, Normal }.Where(map => File.Exists(Shared(map)))];
        foreach (var game in gameIDs.Where(id => id[..Math.Max(0, id.LastIndexOf('-'))] == world))
        foreach (var map in files)
        {
            var own = Path.Combine(folder, TextureNameForPlanetAndMap(world, map, game));
            if (!File.Exists(own)) WholeFile.Write(own, File.ReadAllBytes(Shared(map)));
        }

        foreach (var map in files) File.Delete(Shared(map));

        string Shared(string map) => Path.Combine(folder, TextureNameForPlanetAndMap(world, map, null));
    }
}
