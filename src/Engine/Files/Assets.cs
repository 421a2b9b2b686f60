using Oravine.Core;

namespace Oravine.Engine;

/// <summary>The files that come with the program, found by name without regard to case, with or without ending.</summary>
public sealed class Assets
{
    private readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);

    public Assets(string folder)
    {
        Folder = folder;
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(folder, file).Replace('\\', '/');
            files.TryAdd(name, file);
            files.TryAdd(Path.ChangeExtension(name, null), file);
        }
    }

    public string Folder { get; }

    /// <summary>Beside the program, or in the project when it runs from there.</summary>
    public static Assets Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            var folder = Path.Combine(at.FullName, "assets");
            if (Directory.Exists(folder)) return new Assets(folder);
        }

        throw new DirectoryNotFoundException("The folder \"assets\" is missing beside the program.");
    }

    /// <summary>"icons", "Icon_Science" or "sounds", "Music/Kasei" gives the file's path; what is missing names itself once in the log.</summary>
    public string? PathOf(string room, string name)
    {
        if (files.TryGetValue($"{room}/{name}", out var path)) return path;
        Log.Once($"There is no \"{name}\" under assets/{room}.");
        return null;
    }
}
