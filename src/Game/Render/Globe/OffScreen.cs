using System.Runtime.InteropServices;
using Oravine.Engine;
using Raylib_cs;
using Color = Raylib_cs.Color;

namespace Oravine.Game;

/// <summary>Draws beside the window into a picture. Needs the window's thread.</summary>
public static class OffScreen
{
    /// <summary>Colours come multiplied by their opacity.</summary>
    public static unsafe Texture Paint(int width, int height, Action draw)
    {
        var target = Raylib.LoadRenderTexture(width, height);
        Raylib.BeginTextureMode(target);
        Raylib.ClearBackground(Color.Blank);
        draw();
        Raylib.EndTextureMode();

        var image = Raylib.LoadImageFromTexture(target.Texture);
        var pixels = new byte[width * height * 4];
        Marshal.Copy((nint)image.Data, pixels, 0, pixels.Length);
        Raylib.UnloadImage(image);
        Raylib.UnloadRenderTexture(target);
        return new Texture(width, height, pixels);
    }
}
