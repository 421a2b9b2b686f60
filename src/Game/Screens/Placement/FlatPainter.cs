/*
 * Draws one rectangle through the planet shader into an off-screen target and copies the result
 * into an ordinary texture. Paint fills the one material with levels, maps and the wanted part,
 * draws, reads the pixels back and frees the target. The shaders are made at the first call and
 * serve later ones until Dispose.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Oravine.Engine;
using Oravine.Model;
using Raylib_cs;
using Material = Oravine.Engine.Material;
using Rect = Oravine.Engine.Rect;

namespace Oravine.Game;

/// <summary>Paints flat maps with the globe's own shader, so that both always agree. Needs the window's thread.</summary>
internal sealed class FlatPainter : IDisposable
{
    private const float LargestSide = 4096;

    private readonly Material material = new("planet");
    private CardShaders? shaders;

    /// <param name="part">Of the map, from its lower left corner.</param>
    /// <param name="size">In pixels.</param>
    public Texture? Paint(Assets assets, PlanetLevels levels, WorldTextures world, SharedMaps shared, Rect part, Vector2 size, bool isNight)
    {
        shaders ??= new CardShaders(assets);
        // Without a shader nothing has been allocated yet, so the caller gets null and there is
        // nothing to free.
        if (shaders.Find(material.Shader) is not { } shader) return null;
        material.Show(levels, isNight);
        material.Show(world, shared);
        material.Vectors["part"] = new(part.X, part.Y, part.Width, part.Height);

        // Shrinks both sides by one factor and so keeps the proportions: 8192 by 4096 becomes 4096
        // by 2048. Smaller sizes are multiplied by 1.
        size *= Math.Min(1, LargestSide / Math.Max(size.X, size.Y));
        var target = Raylib.LoadRenderTexture((int)MathF.Round(size.X), (int)MathF.Round(size.Y));
        Raylib.BeginTextureMode(target);
        shader.Begin(material);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4f(1, 1, 1, 1);
        // The corners run counterclockwise on the screen, since y counts down here; in the other
        // direction the quad would be culled as a back face.
        Corner(0, 0);
        Corner(0, 1);
        Corner(1, 1);
        Corner(1, 0);
        Rlgl.End();
        shader.End();
        Raylib.EndTextureMode();

        // The pixels must be copied out before the target is unloaded, for its texture goes with
        // it.
        var picture = Read(target.Texture);
        Raylib.UnloadRenderTexture(target);
        return picture;

        void Corner(float x, float y)
        {
            Rlgl.TexCoord2f(x, y);
            Rlgl.Vertex2f(x * target.Texture.Width, y * target.Texture.Height);
        }
    }

    public void Dispose()
    {
        // Shaders can be released only while the window's graphics context exists.
        if (GameWindow.IsHere) shaders?.Dispose();
    }

    private static unsafe Texture Read(Texture2D source)
    {
        var image = Raylib.LoadImageFromTexture(source);
        // Four bytes for each pixel, as a render texture holds them; the copy below relies on this
        // length.
        var pixels = new byte[image.Width * image.Height * 4];
        Marshal.Copy((nint)image.Data, pixels, 0, pixels.Length);
        Raylib.UnloadImage(image);
        return new Texture(source.Width, source.Height, pixels);
    }
}
