using System.Diagnostics;
using Oravine.Core;

namespace Oravine.Engine;

/// <summary>Why no game can be played in a folder.</summary>
public enum FolderTrouble { None, InUse, NotWritable }

/// <summary>
/// Where the player's worlds and settings are kept, by one running game at a time. The variable ORAVINE_FOLDER
/// moves it.
/// </summary>
public sealed class PlayerFolder : IDisposable
{
    private const string MovedBy = "ORAVINE_FOLDER";

    /// <summary>Lies there while a game whose window is closed has something left to do.</summary>
    private const string Closing = "closing";

    private static readonly TimeSpan LongestClosing = TimeSpan.FromSeconds(15), Pause = TimeSpan.FromMilliseconds(100);

    private readonly FileStream hold;

    private PlayerFolder(string path, FileStream hold)
    {
        Path = path;
        this.hold = hold;
    }

    public string Path { get; }

    public string In(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>The folder that is meant when no other is named.</summary>
    public static string Place => Moved ?? Usual;

    /// <summary>None while another game holds it, or when nothing can be written there. Waits for one that is just closing.</summary>
    public static PlayerFolder? Open(out FolderTrouble trouble, string? path = null)
    {
        path ??= Place;
        var patience = Stopwatch.StartNew();
        var folder = TryOpen(out trouble, path);
        while (trouble == FolderTrouble.InUse && IsClosing(path) && patience.Elapsed < LongestClosing)
        {
            Thread.Sleep(Pause);
            folder = TryOpen(out trouble, path);
        }

        if (folder is not null) Log.Guard("Opening", () => File.Delete(folder.In(Closing)));
        return folder;
    }

    /// <summary>Whether a game whose window is closed has something left to do there.</summary>
    public static bool IsClosing(string? path = null) => File.Exists(System.IO.Path.Combine(path ?? Place, Closing));

    /// <summary>The player sees nothing of this game any more. If he opens it again, the new one waits.</summary>
    public void CloseSoon() => Log.Guard("Closing", () => File.Create(In(Closing)).Dispose());

    private static PlayerFolder? TryOpen(out FolderTrouble trouble, string path)
    {
        var isWritable = false;
        try
        {
            // An old file may still be there and open, though nothing new can be written any more.
            Make(path);
            File.Create(System.IO.Path.Combine(path, System.IO.Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
            isWritable = true;

            var hold = new FileStream(
                System.IO.Path.Combine(path, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            trouble = FolderTrouble.None;
            return new PlayerFolder(System.IO.Path.GetFullPath(path), hold);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            trouble = isWritable && error is IOException ? FolderTrouble.InUse : FolderTrouble.NotWritable;
            if (trouble == FolderTrouble.NotWritable) Log.Error("Opening the player's folder", error);
            return null;
        }
    }

    /// <summary>Other users of the computer have no business there. One that the player has made himself and named may be shared.</summary>
    private static void Make(string path)
    {
        var isShared = Directory.Exists(path) && path != Usual;
        Directory.CreateDirectory(path);
        if (!isShared) Log.Guard("Closing the player's folder to others", () => WholeFile.Hide(path));
    }

    /// <summary>Puts a photo into the user's Pictures folder and says where; none when it can't be written.</summary>
    public static string? SavePhoto(ReadOnlySpan<byte> png, DateTime taken, string? album = null)
    {
        album ??= Album;
        try
        {
            Directory.CreateDirectory(album);
            var name = $"Oravine {taken:yyyy-MM-dd HH.mm.ss}";
            var file = System.IO.Path.Combine(album, $"{name}.png");
            for (var more = 2; File.Exists(file); more++) file = System.IO.Path.Combine(album, $"{name} ({more}).png");
            WholeFile.Write(file, png);
            return file;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Saving a photo", error);
            return null;
        }
    }

    /// <summary>The photos that were taken last, the newest first.</summary>
    public static IReadOnlyList<string> Photos(int most)
    {
        try
        {
            var album = new DirectoryInfo(Album);
            if (!album.Exists) return [];
            return [.. album.EnumerateFiles("*.png").OrderByDescending(file => file.LastWriteTimeUtc).Take(most).Select(file => file.FullName)];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Looking for photos", error);
            return [];
        }
    }

    public void Dispose() => hold.Dispose();

    private static string? Moved => Environment.GetEnvironmentVariable(MovedBy) is { Length: > 0 } moved ? moved : null;

    /// <summary>Photos move along with the folder.</summary>
    private static string Album => Moved is null
        && Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.Create) is { Length: > 0 } pictures
            ? System.IO.Path.Combine(pictures, "Oravine")
            : System.IO.Path.Combine(Place, "Pictures");

    private static string Usual => System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Oravine");
}
