using Oravine.Engine;
using static Oravine.Game.TextureNames;

namespace Oravine.Game.Tests;

/// <summary>
/// Every program paints the ground of its world first, and that keeps all cores busy. Where nobody looks at the ground it finds
/// a small Mars on the disk instead.
/// </summary>
internal static class SmallMars
{
    private const string World = "Mars";
    private const int Width = 256;

    private static readonly Lazy<(string Name, byte[] Picture)[]> Files = new(Paint);

    /// <summary>A new player's folder.</summary>
    public static string InNewFolder()
    {
        var folder = Directory.CreateTempSubdirectory("oravine").FullName;
        LayInto(folder);
        WithoutEvent(folder);
        return folder;
    }

    /// <summary>The one that comes with the game would invite in the middle of each test.</summary>
    public static void WithoutEvent(string folder) => File.WriteAllText(Path.Combine(folder, "event.txt"), "");

    public static void LayInto(string folder)
    {
        var textures = Directory.CreateDirectory(Path.Combine(folder, "Textures")).FullName;
        foreach (var (name, picture) in Files.Value) File.WriteAllBytes(Path.Combine(textures, name), picture);
    }

    private static (string, byte[])[] Paint()
    {
        var folder = Directory.CreateTempSubdirectory("oravine");
        var made = UnpaintedWorld.Make(World, Width);
        var (width, height) = (made.Heights.Width, made.Heights.Height);
        Keep(Height, Pictures.Of(made.Heights));
        Keep(Diffuse, new Texture(width, height, made.Colours()));
        Keep(Normal, new Texture(width, height, Relief.Paint(made.Heights)));
        var files = folder.GetFiles().Select(file => (file.Name, File.ReadAllBytes(file.FullName))).ToArray();
        folder.Delete(recursive: true);
        return files;

        void Keep(string map, Texture picture) =>
            TextureFile.Write(Path.Combine(folder.FullName, TextureNameForPlanetAndMap(World, map, gameID: null)), picture);
    }
}
