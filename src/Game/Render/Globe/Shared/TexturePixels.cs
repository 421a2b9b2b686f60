using Oravine.Engine;

namespace Oravine.Game;

internal static class TexturePixels
{
    public static Texture Empty(int width, int height) => new(width, height, new byte[width * height * 4]);

    /// <summary>Parts from 0 to 1. The fourth is a value like the others, no opacity.</summary>
    public static void Set(this Texture texture, int x, int y, float red, float green, float blue, float fourth = 1)
    {
        var i = (y * texture.Width + x) * 4;
        texture.Pixels[i] = Byte(red);
        texture.Pixels[i + 1] = Byte(green);
        texture.Pixels[i + 2] = Byte(blue);
        texture.Pixels[i + 3] = Byte(fourth);
    }

    private static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
