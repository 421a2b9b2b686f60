using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The resource maps of all outposts, as grey pictures beside those of the planets.</summary>
public sealed class ResourceMapFiles(string folder) : IResourceMaps
{
    public float[]? Read(string fileName)
    {
        if (TextureFile.Read(Path.Combine(folder, fileName)) is not { } picture) return null;
        var richness = new float[picture.Width * picture.Height];
        for (var i = 0; i < richness.Length; i++) richness[i] = picture.Pixels[Flipped(i, picture.Width, picture.Height) * 4 + 1] / 255f;
        return richness;
    }

    public void Write(string fileName, float[] richness) =>
        TextureFile.Write(Path.Combine(folder, fileName), Picture(richness, ResourceMap.Size));

    public static Texture Picture(float[] richness, int side)
    {
        var pixels = new byte[richness.Length * 4];
        for (var i = 0; i < richness.Length; i++)
        {
            var pixel = pixels.AsSpan(Flipped(i, side, side) * 4, 4);
            pixel.Fill((byte)MathF.Round(richness[i] * 255));
            pixel[3] = 255;
        }

        return new Texture(side, side, pixels, repeats: false);
    }

    /// <summary>Textures begin with their lowest row.</summary>
    private static int Flipped(int i, int width, int height) => (height - 1 - i / width) * width + i % width;
}
