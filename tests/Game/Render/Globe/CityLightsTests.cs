namespace Oravine.Game.Tests;

public class CityLightsTests
{
    private const int Width = 64, Height = 32;

    private static readonly Lamps White = new(Width, Height, [.. Enumerable.Repeat((byte)255, Width * Height)]);

    [Fact]
    public void Settlements_shine_by_their_people_and_mines()
    {
        Assert.Equal(0, SiteLight.City(0, 0, 9).Strength);
        Assert.Equal(0.003494f, SiteLight.City(0, 0, 10).Strength, 1e-6f);
        Assert.Equal(0.01816f, SiteLight.City(0, 0, 1000).Strength, 1e-5f);
        Assert.Equal(SiteLight.City(0, 0, 1000).Strength / 2, SiteLight.Village(0, 0, 1000).Strength, 1e-6f);
        Assert.Equal(0.003f, SiteLight.Outpost(0, 0, 3).Strength, 1e-6f);
    }

    [Fact]
    public void The_strongest_light_wins_and_goes_on_over_the_maps_side()
    {
        SiteLight[] sites = [new(0.01, 0.5, 0.3f), new(0.2, 0.4, 0.2f), new(0.97, 0.02, 0.25f)];
        var lights = CityLights.Paint(White, sites, planetScale: 1)!;

        for (var y = 0; y < Height; y++)
        for (var x = 0; x < Width; x++)
        {
            // The same asked of every pixel for every light, round the planet in both directions.
            var strongest = sites.Max(site => new[] { -1, 0, 1 }.Max(round => CityLights.ColorForDistanceFromCity(
                (float)x / Width + round, (float)y / Height, (float)site.X, 1 - (float)site.Y, site.Strength)));
            Assert.Equal(strongest * 255, lights.Pixels[(y * Width + x) * 4], 0.51);
        }
    }

    [Fact]
    public void Villages_burn_fires_beside_the_lamps_of_cities()
    {
        var lights = CityLights.Paint(White, [SiteLight.City(0.25, 0.5, 1e30), SiteLight.Village(0.75, 0.5, 1e30)], planetScale: 1)!;

        Assert.Equal([255, 255, 0], At(x: 0.25));
        Assert.Equal([0, 0, 255], At(x: 0.75));

        IEnumerable<byte> At(double x) => lights.Pixels.Skip((Height / 2 * Width + (int)(x * Width)) * 4).Take(3);
    }

    [Fact]
    public void Nothing_shines_on_giants_and_outdated_work_ends()
    {
        SiteLight[] sites = [new(0.5, 0.5, 0.3f)];

        Assert.DoesNotContain(CityLights.Paint(White, sites, planetScale: 2)!.Pixels, part => part != 0);
        Assert.Null(CityLights.Paint(White, sites, planetScale: 1, isOutdated: () => true));
    }
}
