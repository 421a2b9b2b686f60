using Oravine.Core;

namespace Oravine.Model.Tests;

public class GeneratedHeightsTests
{
    [Fact]
    public void The_first_seven_letters_decide_the_ground()
    {
        var (one, same, other) = (GeneratedHeights.Make("Axiomea"), GeneratedHeights.Make("Axiomeatos"), GeneratedHeights.Make("Axionea"));

        Assert.Equal(one.Share, same.Share);
        Assert.NotEqual(one.Share, other.Share);
        Assert.Equal(one.Width, 2 * one.Height);
        Assert.All(one.Share, share => Assert.InRange(share, 0, 1));
    }

    [Fact]
    public void A_crater_changes_only_its_own_square_and_a_mountain_wraps_round_the_edge()
    {
        var ground = new GreyMap(32, 16, [.. Enumerable.Repeat(0.5f, 32 * 16)]);
        GenerateCratersAndMountains.CombineTexture(ground, GenerateCratersAndMountains.GenerateCrator(8), (4, 4), shouldUseMax: false);

        var outside = Enumerable.Range(0, ground.Values.Length).Where(i => i % 32 is < 4 or > 11 || i / 32 is < 4 or > 11);
        Assert.All(outside, i => Assert.Equal(0.5f, ground.Values[i]));
        Assert.True(ground.Values[8 * 32 + 8] < 0.5f);

        GenerateCratersAndMountains.CombineTexture(ground, GenerateCratersAndMountains.GenerateMTN(6), (29, 13), shouldUseMax: true);

        Assert.True(ground.Values[15 * 32 + 31] > 0.5f);
        Assert.True(ground.Values[15 * 32] > 0.5f);
        Assert.Equal(0.5f, ground.Values[0]);
    }

    [Fact]
    public void Features_never_leave_the_map()
    {
        for (var seed = 0; seed < 20; seed++)
        {
            var ground = new GreyMap(64, 32, new float[64 * 32]);
            new GenerateCratersAndMountains(new Chance(seed)).CreateCraters(ground);
            Assert.All(ground.Values, value => Assert.InRange(value, 0, 1));
        }
    }
}
