using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Maps as pictures to look at or to keep.</summary>
public static class Pictures
{
    /// <summary>Black is the lowest ground, white the highest.</summary>
    public static Texture Of(HeightMap map)
    {
        var pixels = new byte[map.Share.Length * 4];
        for (var i = 0; i < map.Share.Length; i++)
        {
            pixels.AsSpan(i * 4, 3).Fill((byte)(HeightMap.InSteps(map.Share[i]) >> 8));
            pixels[i * 4 + 3] = 255;
        }

        return new Texture(map.Width, map.Height, pixels);
    }

    public static HeightMap HeightsOf(Texture picture)
    {
        var shares = new float[picture.Width * picture.Height];
        for (var i = 0; i < shares.Length; i++) shares[i] = picture.Pixels[i * 4] / 255f;
        return GeneratedHeights.FromShares(picture.Width, picture.Height, shares);
    }

    /// <summary>The bare ground's colours without what only the globe's shader reads.</summary>
    public static Texture Of(PlanetMaps maps)
    {
        var pixels = maps.Colour.ToArray();
        for (var i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        return new Texture(maps.Width, maps.Height, pixels);
    }
}
