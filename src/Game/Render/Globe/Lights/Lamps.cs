using Oravine.Engine;

namespace Oravine.Game;

/// <summary>How bright the lamps of a planet's streets are, laid out like its other maps.</summary>
public sealed record Lamps(int Width, int Height, byte[] Light)
{
    /// <summary>Those of a picture, of which the first channel counts.</summary>
    public static Lamps Of(Texture picture)
    {
        var light = new byte[picture.Width * picture.Height];
        for (var i = 0; i < light.Length; i++) light[i] = picture.Pixels[i * 4];
        return new Lamps(picture.Width, picture.Height, light);
    }
}
