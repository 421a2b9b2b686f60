namespace Oravine.Game.Tests;

public sealed class LavaPlainsTests : IDisposable
{
    private const string World = "Axiomea";
    private const int Width = 64, Height = 32;

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly PlanetTextures textures;

    public LavaPlainsTests() => textures = new PlanetTextures(folder);

    public void Dispose()
    {
        textures.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.4f)]
    [InlineData(1)]
    public void Lava_shapes_only_the_ground_below_its_level(float lava)
    {
        var before = Slope();
        var heights = LavaPlains.Shares(before);

        var after = LavaPlains.Cool(before, lava, seed: 1);

        var cooled = LavaPlains.Shares(after);
        for (var i = 0; i < heights.Length; i++)
        {
            var isSame = heights[i] >= lava && lava < 1;
            Assert.Equal(isSame, after.Colour[i * 4] == 200);
            if (isSame) Assert.Equal(heights[i], cooled[i]);
            else Assert.InRange(cooled[i], 0, lava + 0.001f);
        }
    }

    [Fact]
    public async Task One_games_lava_leaves_the_others_ground_alone()
    {
        var shared = textures.Of(World, World + "-1");
        Assert.Same(shared, textures.Of(World, World + "-2"));

        var earlier = textures.CoolLava(World, World + "-1", 0.4);
        await textures.CoolLava(World, World + "-1", 1);

        Assert.True(earlier.IsCompletedSuccessfully);
        Assert.Same(shared, textures.Of(World, World + "-2"));
        var (own, common) = (await textures.Of(World, World + "-1").Maps, await shared.Maps);
        Assert.NotEqual(common.Colour, own.Colour);
        Assert.All(Enumerable.Range(0, own.Width * own.Height), i => Assert.InRange(own.Colour[i * 4], 25, 102));
    }

    [Fact]
    public void A_game_notes_its_lava_between_frames_once_the_ground_is_written()
    {
        using var colony = new Colony();
        var (game, maps) = (colony.Game, colony.App.Services.Planets.Maps);
        game.BaseHeat = 1_800_000;

        game.Surroundings.Ground.LavaChanged(game);
        Assert.True(SpinWait.SpinUntil(() => maps.Of("Mars") != maps.Of("Mars", game.GameID), TimeSpan.FromSeconds(30)));
        Assert.Equal(0, game.HighestLavaPercentage);

        Assert.True(SpinWait.SpinUntil(HasNoted, TimeSpan.FromSeconds(30)));

        bool HasNoted()
        {
            colony.Hand.Wait(0.02);
            return game.HighestLavaPercentage > 0;
        }
    }

    /// <summary>Bright ground that rises from the west to the east.</summary>
    private static PlanetMaps Slope()
    {
        var maps = new PlanetMaps(Width, Height, new byte[Width * Height * 4], new byte[Width * Height * 4]);
        Array.Fill(maps.Colour, (byte)200);
        for (var i = 0; i < Width * Height; i++) maps.Slopes[i * 4 + 2] = (byte)(i % Width * 255 / (Width - 1));
        return maps;
    }
}
