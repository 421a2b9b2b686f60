using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class WorldMapsTests : IDisposable
{
    private const string World = "Axiomea";
    private const string Game = World + "-1234";

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task A_world_read_from_its_files_is_the_one_that_was_painted()
    {
        var (made, heights) = await Painted();
        var again = new WorldMaps(new MapShelf(folder), World, Game);
        var (maps, read) = (await again.Maps, await again.Heights);

        Assert.Equal(made.Colour, maps.Colour);
        Assert.Equal(made.Slopes, maps.Slopes);
        Assert.Equal(heights.ElevationAt(0.3, 0.4), read.ElevationAt(0.3, 0.4));
    }

    [Fact]
    public async Task Damaged_and_missing_files_are_made_again()
    {
        var (made, _) = await Painted();
        File.WriteAllText(PathOf(TextureNames.Diffuse), "no picture");
        File.Delete(PathOf(TextureNames.Normal));

        var again = new WorldMaps(new MapShelf(folder), World, null);
        var maps = await again.Maps;
        await again.Written;

        Assert.Equal(made.Colour, maps.Colour);
        Assert.Equal(made.Slopes, maps.Slopes);
        Assert.True(File.Exists(PathOf(TextureNames.Normal)));
        Assert.True(new FileInfo(PathOf(TextureNames.Diffuse)).Length > 1000);
    }

    [Fact]
    public async Task What_is_painted_for_visitors_is_called_off_when_the_last_one_leaves()
    {
        var maps = new WorldMaps(new MapShelf(folder), "Mars", null);
        var first = maps.Visit();
        Assert.Same(first, maps.Visit());
        maps.Leave();
        maps.Leave();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => first);

        var second = maps.Visit();
        _ = maps.Maps;
        maps.Leave();
        Assert.Equal(2048, (await second).Width);
        await maps.Written;
        Assert.Equal(3, Directory.GetFiles(folder).Length);
    }

    [Fact]
    public async Task A_game_keeps_its_ground_when_its_world_is_shaped_anew()
    {
        var (_, before) = await Painted();
        var height = File.ReadAllBytes(PathOf(TextureNames.Height));

        GroundChange.Keep(World, folder, [Game, "Axio-1234"]);

        Assert.False(File.Exists(PathOf(TextureNames.Height)));
        Assert.Equal(height, File.ReadAllBytes(PathOf(TextureNames.Height, Game)));
        Assert.Equal(3, Directory.GetFiles(folder).Length);

        TextureFile.Write(PathOf(TextureNames.Height), Pictures.Of(GeneratedHeights.FromShares(4, 2, new float[8])));
        Assert.Equal(before.ElevationAt(0.3, 0.4), (await new WorldMaps(new MapShelf(folder), World, Game).Heights).ElevationAt(0.3, 0.4));
        Assert.Equal(0, (await new WorldMaps(new MapShelf(folder), World, "").Heights).ElevationAt(0.3, 0.4));
    }

    private async Task<(PlanetMaps, HeightMap)> Painted()
    {
        var first = new WorldMaps(new MapShelf(folder), World, null);
        var made = (await first.Maps, await first.Heights);
        await first.Written;
        return made;
    }

    private string PathOf(string map, string? game = null) => Path.Combine(folder, TextureNames.TextureNameForPlanetAndMap(World, map, game));
}
