using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Paints settlements as spots of light on a map of the whole planet.</summary>
public static class CityLights
{
    // A smaller light would vanish between two pixels, so its inner tenth shines in full.
    private const float SmallRadius = 0.005f;

    /// <summary>
    /// First channel: the lamps of <paramref name="streets"/> that the spots uncover. Second: the spots themselves. Third: the
    /// same lamps where they are fires. None if <paramref name="isOutdated"/> says so on the way.
    /// </summary>
    public static Texture? Paint(Lamps streets, IEnumerable<SiteLight> sites, float planetScale, Func<bool>? isOutdated = null)
    {
        var (width, height) = (streets.Width, streets.Height);
        var shining = sites.Where(site => RadiusOf(site) > 0).ToArray();
        if (shining.Length == 0) return TexturePixels.Empty(1, 1);

        var (strongest, fires) = (new float[width * height], new float[width * height]);
        foreach (var site in shining)
        {
            if (isOutdated?.Invoke() == true) return null;
            Shine(site.IsFire ? fires : strongest, (float)site.X, 1 - (float)site.Y, RadiusOf(site));
        }

        var lights = TexturePixels.Empty(width, height);
        lights.IsOnlyDrawn = true;
        for (var i = 0; i < strongest.Length; i++)
        {
            lights.Pixels[i * 4] = (byte)(strongest[i] * streets.Light[i] + 0.5f);
            lights.Pixels[i * 4 + 1] = (byte)(strongest[i] * 255 + 0.5f);
            lights.Pixels[i * 4 + 2] = (byte)(fires[i] * streets.Light[i] + 0.5f);
        }
        return lights.MakeSmallerCopies();

        float RadiusOf(SiteLight site) => (2 - planetScale) * site.Strength;

        // Only the rectangle that the light can reach; over the map's left or right edge it goes on at the other one.
        void Shine(float[] map, float cityX, float cityY, float radius)
        {
            var half = Math.Min(radius / 2, 0.5f);
            var (left, right) = ((int)MathF.Floor((cityX - half) * width), (int)MathF.Ceiling((cityX + half) * width));
            var low = Math.Max(0, (int)MathF.Floor((cityY - radius) * height));
            var high = Math.Min(height - 1, (int)MathF.Ceiling((cityY + radius) * height));
            for (var y = low; y <= high; y++)
            for (var x = left; x <= right; x++)
            {
                var light = ColorForDistanceFromCity((float)x / width, (float)y / height, cityX, cityY, radius);
                ref var pixel = ref map[y * width + (x % width + width) % width];
                pixel = MathF.Max(pixel, light);
            }
        }
    }

    /// <summary>From 1 at the centre to 0 at <paramref name="minDistance"/>. A map is twice as wide as high.</summary>
    public static float ColorForDistanceFromCity(float pixelX, float pixelY, float cityX, float cityY, float minDistance)
    {
        var (dx, dy) = (2 * (cityX - pixelX), cityY - pixelY);
        var distance = MathF.Sqrt(dx * dx + dy * dy);
        if (distance >= minDistance) return 0;
        var light = 1 - distance / minDistance;
        return minDistance < SmallRadius && light > 0.9f ? 1 : light;
    }
}
