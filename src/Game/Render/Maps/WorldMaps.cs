using Oravine.Engine;
using Oravine.Model;
using static Oravine.Game.TextureNames;

namespace Oravine.Game;

/// <summary>
/// One world's maps, or one game's own: read from their files, or else made and then written. Heights are ready
/// first, and whoever asks for them doesn't wait for the rest. Nothing starts before it is asked for, and what nobody
/// uses any more is read again. What is only made for visitors is called off when they have all left.
/// </summary>
public sealed class WorldMaps
{
    // One world after the other: while it is painted, each takes all processors and more than a hundred megabytes.
    private static readonly SemaphoreSlim Easel = new(1);

    // Three numbers for each point of the ground, which only its painter needs: its tone, how rugged and how white it is.
    private const int PaintersBytes = 3 * sizeof(float);

    private readonly MapShelf shelf;
    private readonly string world;
    private readonly string? gameID;
    private readonly WeakReference<Task<HeightMap>?> heights = new(null);
    private readonly WeakReference<Task<PlanetMaps>?> maps = new(null);
    private UnpaintedWorld? made;
    private Task written = Task.CompletedTask;
    private int visitors;
    private volatile bool isNeeded;

    public WorldMaps(MapShelf shelf, string world, string? gameID) =>
        (this.shelf, this.world, this.gameID) = (shelf, world, gameID);

    public Task<HeightMap> Heights
    {
        get
        {
            isNeeded = true;
            return FoundHeights;
        }
    }

    public Task<PlanetMaps> Maps
    {
        get
        {
            isNeeded = true;
            return FoundMaps;
        }
    }

    /// <summary>Reading them takes a moment, painting them seconds. The slopes are written last.</summary>
    public bool ArePainted => File.Exists(PathOf(Normal, null)) || HasOwn(Normal);

    /// <summary>Done when the files of all maps made so far are.</summary>
    public Task Written => written;

    /// <summary>Whoever comes back later has its maps made anew.</summary>
    private bool HasBeenLeft => Volatile.Read(ref visitors) <= 0 && !isNeeded;

    private Task<HeightMap> FoundHeights => Found(heights, () => Task.Run(FindHeights));
    private Task<PlanetMaps> FoundMaps => Found(maps, () => Task.Run(FindMaps));

    /// <summary>Its maps for somebody who may leave before they are there, and then calls <see cref="Leave"/>.</summary>
    public Task<PlanetMaps> Visit()
    {
        lock (maps)
        {
            visitors++;
            return FoundMaps;
        }
    }

    public void Leave()
    {
        lock (maps) visitors--;
    }

    /// <summary>Gives a game its own ground. The heights come last: they say that the others are there.</summary>
    public static void WriteOwn(MapShelf shelf, string world, string gameID, PlanetMaps maps)
    {
        var heights = GeneratedHeights.FromShares(maps.Width, maps.Height, LavaPlains.Shares(maps));
        Write(Diffuse, new Texture(maps.Width, maps.Height, maps.Colour));
        Write(Normal, new Texture(maps.Width, maps.Height, maps.Slopes));
        Write(Height, Pictures.Of(heights));

        void Write(string map, Texture picture) =>
            shelf.Write(TextureNameForPlanetAndMap(world, map, gameID), picture);
    }

    private static Task<T> Found<T>(WeakReference<Task<T>?> last, Func<Task<T>> find)
    {
        lock (last)
        {
            if (last.TryGetTarget(out var known)) return known;
            var found = find();
            last.SetTarget(found);
            return found;
        }
    }

    private async Task<HeightMap> FindHeights()
    {
        if (Stored(Height) is { } picture) return Pictures.HeightsOf(picture);
        return await InTurn(() =>
        {
            made = UnpaintedWorld.Make(world);
            Write(Height, Pictures.Of(made.Heights));
            return made.Heights;
        });
    }

    private async Task<PlanetMaps> FindMaps()
    {
        var (width, height) = TextureFile.SizeOf(PathOf(Height, HasOwn(Height) ? gameID : null)) ?? SizeOf(await FoundHeights);
        var (colour, slopes) = (Fitting(Diffuse), Fitting(Normal));
        if (colour is null || slopes is null)
        {
            var found = await FoundHeights;
            (colour, slopes) = await InTurn(() => Paint(found, colour, slopes));
        }

        return PlanetMaps.Of(world, colour.Width, colour.Height, colour.Pixels, slopes.Pixels);

        Texture? Fitting(string map) => Stored(map) is { } picture && picture.Width == width && picture.Height == height ? picture : null;
        static (int, int) SizeOf(HeightMap heights) => (heights.Width, heights.Height);
    }

    /// <summary>Adds what is missing.</summary>
    private (Texture Colour, Texture Slopes) Paint(HeightMap found, Texture? colour, Texture? slopes)
    {
        // A picture's heights are too coarse for slopes, so a world is made again; only a game's own ground can't be.
        made ??= UnpaintedWorld.Make(world);
        var ground = HasOwn(Height) || made.Heights.Width != found.Width ? found : made.Heights;
        if (colour is null) Write(Diffuse, colour = new Texture(ground.Width, ground.Height, made.Colours()));
        StopIfLeft();
        if (slopes is null) Write(Normal, slopes = new Texture(ground.Width, ground.Height, Relief.Paint(ground)));
        made = null;
        Leftovers.Add(PaintersBytes * ground.Km.Length);
        return (colour, slopes);
    }

    private async Task<T> InTurn<T>(Func<T> paint)
    {
        await Easel.WaitAsync();
        try
        {
            StopIfLeft();
            return paint();
        }
        finally
        {
            Easel.Release();
        }
    }

    private void StopIfLeft()
    {
        lock (maps)
        lock (heights)
        {
            if (!HasBeenLeft) return;
            maps.SetTarget(null);
            heights.SetTarget(null);
            made = null;
            throw new OperationCanceledException();
        }
    }

    /// <summary>The game's own picture goes before the shared one.</summary>
    private Texture? Stored(string map) =>
        (HasOwn(map) ? TextureFile.Read(PathOf(map, gameID)) : null) ?? TextureFile.Read(PathOf(map, null));

    private bool HasOwn(string map) => !string.IsNullOrEmpty(gameID) && File.Exists(PathOf(map, gameID));

    private void Write(string map, Texture picture)
    {
        lock (heights) written = written.ContinueWith(_ => WriteNow(), TaskScheduler.Default);

        void WriteNow()
        {
            if (!HasBeenLeft) shelf.Write(TextureNameForPlanetAndMap(world, map, null), picture);
            Leftovers.Add(picture.Pixels.Length);
        }
    }

    private string PathOf(string map, string? game) => Path.Combine(shelf.Folder, TextureNameForPlanetAndMap(world, map, game));
}
