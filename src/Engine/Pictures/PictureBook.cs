using System.Collections.Concurrent;
using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Oravine.Core;
using SkiaSharp;

namespace Oravine.Engine;

/// <summary>
/// Pictures by name or drawing, each made at the size in pixels at which it is shown. Ask for them in every frame:
/// what nobody asked for lately makes room for others.
/// </summary>
public sealed class PictureBook(Assets assets)
{
    private const long UsualRoom = 32 << 20;

    private static readonly string[] Rooms = ["icons", "portraits"];

    private readonly record struct Key(string Name, int Width, int Height, int Stroke);

    private sealed class Entry
    {
        public Picture? Picture { get; set; }
        public long LastAsked { get; set; }
    }

    private readonly Dictionary<string, PictureFile?> files = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<Key, Entry> entries = [];
    private readonly Dictionary<string, Entry> lastMade = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentQueue<(Key Key, Picture? Picture)> made = new();
    private readonly Dictionary<string, string[]> compositions = new(StringComparer.OrdinalIgnoreCase);
    private Dictionary<string, string>? paths;
    private long bytes;
    private int underway;

    /// <summary>Bytes of pixels to keep. More only while all of them are shown.</summary>
    public long Room { get; set; } = UsualRoom;

    /// <summary>What was asked for within this time is still shown, and stays.</summary>
    public TimeSpan Lately { get; set; } = TimeSpan.FromSeconds(2);

    /// <summary>Large pictures are being made on other threads.</summary>
    public bool IsBusy => underway > 0;

    /// <summary>Gives a name to several pictures of one shape, laid over each other. The lowest comes first.</summary>
    public void Compose(string name, params string[] layers) => compositions[name] = layers;

    /// <summary>In canvas units, as it was drawn; null if there is no such picture.</summary>
    public Vector2? SizeOf(string name) => FileOf(name)?.Size;

    /// <summary>
    /// A picture from the icons or portraits. Null if it is missing, and until a large one is ready; the scale is that
    /// of pixels to canvas units.
    /// </summary>
    public Picture? Get(string name, int width, int height, float scale)
    {
        if (FileOf(name) is not { } file) return null;
        while (made.TryDequeue(out var result)) Keep(result.Key, result.Picture);

        // 30 / size, in hundredths.
        var stroke = file.IsIcon ? Math.Clamp((int)(3000 * scale / Math.Max(width, height)), 10, 150) : 0;
        var key = new Key(name, width, height, stroke);
        if (Find(key, out var picture)) return picture ?? LastOf(name);

        entries[key] = new Entry { LastAsked = Stopwatch.GetTimestamp() };
        if (file.IsLarge) MakeAside(file, key);
        else Keep(key, Make(file, key));
        return entries[key].Picture ?? LastOf(name);
    }

    /// <summary>Draws in pixels, once for each key and size.</summary>
    public Picture Drawn(string key, int width, int height, Action<SKCanvas> draw)
    {
        var drawing = new Key(key, width, height, -1);
        if (Find(drawing, out var known)) return known!;
        var picture = Rasterise(width, height, draw);
        entries[drawing] = new Entry { LastAsked = Stopwatch.GetTimestamp() };
        Keep(drawing, picture);
        return picture;
    }

    /// <summary>The same in canvas units.</summary>
    public Picture Drawn(Drawing drawing, int width, int height, Vector2 size) =>
        Find(new Key(drawing.Key, width, height, -1), out var known) ? known! : DrawnAnew(drawing, width, height, size);

    private Picture DrawnAnew(Drawing drawing, int width, int height, Vector2 size) =>
        Drawn(drawing.Key, width, height, canvas =>
        {
            canvas.Scale(width / size.X, height / size.Y);
            drawing.Draw(canvas, size);
        });

    private Dictionary<string, string> Paths
    {
        get
        {
            if (paths is not null) return paths;
            paths = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
            foreach (var room in Rooms.Select(r => Path.Combine(assets.Folder, r)).Where(Directory.Exists))
                foreach (var file in Directory.EnumerateFiles(room)) paths.TryAdd(Path.GetFileNameWithoutExtension(file), file);
            return paths;
        }
    }

    private PictureFile? FileOf(string name)
    {
        if (files.TryGetValue(name, out var file)) return file;
        try
        {
            if (Paths.TryGetValue(name, out var path)) file = new PictureFile(path);
            else if (compositions.TryGetValue(name, out var layers)) file = new PictureFile([.. layers.Select(FileOf).OfType<PictureFile>()]);
            else Log.Once($"There is no picture named \"{name}\".");
        }
        catch (Exception error)
        {
            Log.Error($"Picture {name}", error);
        }

        return files[name] = file;
    }

    private bool Find(Key key, out Picture? picture)
    {
        picture = null;
        if (!entries.TryGetValue(key, out var entry)) return false;
        entry.LastAsked = Stopwatch.GetTimestamp();
        picture = entry.Picture;
        return true;
    }

    /// <summary>Another size of it is better than a hole.</summary>
    private Picture? LastOf(string name)
    {
        if (!lastMade.TryGetValue(name, out var entry)) return null;
        entry.LastAsked = Stopwatch.GetTimestamp();
        return entry.Picture;
    }

    private void MakeAside(PictureFile file, Key key)
    {
        Interlocked.Increment(ref underway);
        Task.Run(() =>
        {
            made.Enqueue((key, Make(file, key)));
            Interlocked.Decrement(ref underway);
        });
    }

    private static Picture? Make(PictureFile file, Key key)
    {
        try
        {
            return Rasterise(key.Width, key.Height, canvas => file.Draw(canvas, key.Width, key.Height, key.Stroke / 100f));
        }
        catch (Exception error)
        {
            Log.Error($"Picture {key.Name}", error);
            return null;
        }
    }

    private static Picture Rasterise(int width, int height, Action<SKCanvas> draw)
    {
        var pixels = GC.AllocateArray<byte>(width * height * 4, pinned: true);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul),
            Marshal.UnsafeAddrOfPinnedArrayElement(pixels, 0), width * 4);
        draw(surface.Canvas);
        return new Picture(width, height, pixels);
    }

    private void Keep(Key key, Picture? picture)
    {
        if (picture is null || !entries.TryGetValue(key, out var entry)) return;
        entry.Picture = picture;
        bytes += picture.Pixels.Length;
        if (key.Stroke >= 0) lastMade[key.Name] = entry;
        if (bytes > Room) MakeRoom();
    }

    private void MakeRoom()
    {
        foreach (var (key, entry) in entries.OrderBy(e => e.Value.LastAsked).ToArray())
        {
            if (bytes <= Room || Stopwatch.GetElapsedTime(entry.LastAsked) < Lately) return;
            if (entry.Picture is not { } picture) continue;
            entries.Remove(key);
            if (lastMade.GetValueOrDefault(key.Name) == entry) lastMade.Remove(key.Name);
            bytes -= picture.Pixels.Length;
            picture.Dispose();
        }
    }
}
