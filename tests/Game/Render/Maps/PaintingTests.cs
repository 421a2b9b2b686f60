using System.Numerics;
using Oravine.Model;

namespace Oravine.Game.Tests;

public class PaintingTests
{
    [Theory]
    [InlineData(null, "Planet_Mars_Height.png")]
    [InlineData("", "Planet_Mars_Height.png")]
    [InlineData("g", "Planet_Mars_Height_g.png")]
    public void Files_are_named_by_world_map_and_game(string? game, string name) =>
        Assert.Equal(name, TextureNames.TextureNameForPlanetAndMap("Mars", TextureNames.Height, game));

    [Fact]
    public void Half_the_full_size() => Assert.Equal(new Vector2(1024, 512), TextureNames.TextureSizeAtPercentOfFull(0.5f));

    [Fact]
    public void Slopes_lean_away_from_higher_ground_and_carry_the_height()
    {
        float[] shares = [.. Enumerable.Range(0, 64 * 32).Select(i => 0.5f + 0.3f * MathF.Sin(i % 64 * MathF.Tau / 64))];
        var slopes = Relief.Paint(GeneratedHeights.FromShares(64, 32, shares));

        Assert.InRange(slopes[At(0, 16)], 0, 110);        // rises eastwards
        Assert.InRange(slopes[At(32, 16)], 146, 255);     // falls
        Assert.InRange(slopes[At(16, 16)], 124, 132);     // the top
        Assert.Equal(128, slopes[At(5, 16) + 1]);
        Assert.Equal(shares[5], (slopes[At(5, 16) + 2] + slopes[At(5, 16) + 3] / 256f) / 255, 4);

        static int At(int x, int y) => (y * 64 + x) * 4;
    }

    [Fact]
    public void Every_surface_has_its_palette() =>
        Assert.All(Enum.GetValues<Surface>(), surface => Assert.Equal(surface, GroundPalette.Of(surface).Surface));

    [Fact]
    public void Names_that_begin_alike_give_the_same_colours()
    {
        Assert.Equal(GeneratedColours.Of("Axiomea"), GeneratedColours.Of("Axiomeatos"));
        Assert.NotEqual(GeneratedColours.Of("Axiomea"), GeneratedColours.Of("Brinovo"));
    }
}
