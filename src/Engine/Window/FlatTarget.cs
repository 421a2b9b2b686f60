using Raylib_cs;

namespace Oravine.Engine;

/// <summary>
/// Something to draw into beside the window. Half as large as the library's own, which also remembers how deep each
/// pixel lies, and smooth where it is laid down larger. Needs the window's thread.
/// </summary>
public static class FlatTarget
{
    public static unsafe RenderTexture2D Load(int width, int height)
    {
        const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
        var target = new RenderTexture2D
        {
            Id = Rlgl.LoadFramebuffer(),
            Texture = new Texture2D
            {
                Id = Rlgl.LoadTexture(null, width, height, Format, 1), Width = width, Height = height, Mipmaps = 1, Format = Format,
            },
        };
        Rlgl.EnableFramebuffer(target.Id);
        Rlgl.FramebufferAttach(
            target.Id, target.Texture.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.DisableFramebuffer();
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
        return target;
    }

    /// <summary>A closed window has taken it along.</summary>
    public static void Unload(ref RenderTexture2D target)
    {
        if (target.Id != 0 && GameWindow.IsHere) Raylib.UnloadRenderTexture(target);
        target = default;
    }
}
