using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>What the graphics card holds of a texture.</summary>
internal sealed class CardTexture : IDisposable
{
    private readonly int version;

    private unsafe CardTexture(Texture texture)
    {
        version = texture.Version;
        fixed (byte* pixels = texture.Pixels)
            Id = Rlgl.LoadTexture(pixels, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        int levels;
        Rlgl.GenTextureMipmaps(Id, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, &levels);

        // The nearest level instead of a blend of two looks the same and is a quarter faster.
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);

        // Maps of the whole planet go round, but not over the poles.
        var isMap = texture.Width != texture.Height;
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_REPEAT);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, isMap ? Rlgl.TEXTURE_WRAP_CLAMP : Rlgl.TEXTURE_WRAP_REPEAT);
    }

    public uint Id { get; }

    public static CardTexture Of(Texture texture)
    {
        if (texture.OnCard is CardTexture card && card.version == texture.Version) return card;
        texture.OnCard?.Dispose();
        card = new CardTexture(texture);
        texture.OnCard = card;
        return card;
    }

    public void Dispose() => Rlgl.UnloadTexture(Id);
}
