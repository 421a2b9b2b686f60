using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using Material = Oravine.Engine.Material;

namespace Oravine.Game;

/// <summary>Flat pictures among the planets, in window pixels from the upper left. Needs the window's thread.</summary>
internal static class SkyBrush
{
    private static readonly Vector3 Blue = new(0.7f, 0.79f, 1);

    /// <summary>With its colours multiplied by their opacity; where that is 0 they only add light.</summary>
    public static void Picture(Texture picture, Vector2 middle, Vector2 size, float strength = 1) =>
        Picture(CardTexture.Of(picture).Id, new Rect(0, 0, 1, 1), middle, size, strength);

    /// <param name="part">Of the texture, from its first row and column on.</param>
    public static void Picture(uint texture, Rect part, Vector2 middle, Vector2 size, float strength)
    {
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.SetTexture(texture);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4f(strength, strength, strength, strength);
        Corner(0, 1);
        Corner(0, 0);
        Corner(1, 0);
        Corner(1, 1);
        Rlgl.End();
        Rlgl.SetTexture(0);
        Raylib.EndBlendMode();

        void Corner(float x, float y)
        {
            Rlgl.TexCoord2f(part.X + x * part.Width, part.Y + y * part.Height);
            Rlgl.Vertex2f(middle.X + (x - 0.5f) * size.X, middle.Y - (y - 0.5f) * size.Y);
        }
    }

    /// <summary>Lets a shader fill a rectangle. Its points are told from a centre, to the right and up, in so many pixels.</summary>
    public static void Shine(CardShader shader, Material material, Vector2 upperLeft, Vector2 lowerRight, Vector2 centre, float unit)
    {
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        shader.Begin(material);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4f(1, 1, 1, 1);
        Corner(upperLeft.X, upperLeft.Y);
        Corner(upperLeft.X, lowerRight.Y);
        Corner(lowerRight.X, lowerRight.Y);
        Corner(lowerRight.X, upperLeft.Y);
        Rlgl.End();
        shader.End();
        Raylib.EndBlendMode();

        void Corner(float x, float y)
        {
            Rlgl.TexCoord2f((x - centre.X) / unit, (centre.Y - y) / unit);
            Rlgl.Vertex2f(x, y);
        }
    }

    /// <summary>Darkens between two columns, at the right one by another degree than at the left one.</summary>
    public static void Shade(float left, float right, float height, float atLeft, float atRight)
    {
        var (from, to) = (Night(atLeft), Night(atRight));
        Raylib.BeginBlendMode(BlendMode.Multiplied);
        Raylib.DrawRectangleGradientEx(new Rectangle(left, 0, right - left, height), from, from, to, to);
        Raylib.EndBlendMode();
    }

    /// <summary>The same between two rows.</summary>
    public static void ShadeDown(float top, float bottom, float width, float atTop, float atBottom)
    {
        var (from, to) = (Night(atTop), Night(atBottom));
        Raylib.BeginBlendMode(BlendMode.Multiplied);
        Raylib.DrawRectangleGradientEx(new Rectangle(0, top, width, bottom - top), from, to, to, from);
        Raylib.EndBlendMode();
    }

    /// <summary>What is left of white: first it turns blue, for grey ground looks like fog behind words.</summary>
    private static Raylib_cs.Color Night(float degree)
    {
        var left = (1 - degree) * Vector3.Lerp(Vector3.One, Blue, Math.Min(1, 2 * degree));
        return new(left.X, left.Y, left.Z, 1f);
    }
}
