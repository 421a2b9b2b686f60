using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>Flat pictures among the planets, in window pixels from the upper left. Needs the window's thread.</summary>
internal static class SkyBrush
{
    /// <summary>With its colours multiplied by their opacity; where that is 0 they only add light.</summary>
    public static void Picture(Texture picture, Vector2 middle, Vector2 size, float strength = 1)
    {
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.SetTexture(CardTexture.Of(picture).Id);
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
            Rlgl.TexCoord2f(x, y);
            Rlgl.Vertex2f(middle.X + (x - 0.5f) * size.X, middle.Y - (y - 0.5f) * size.Y);
        }
    }

    /// <summary>Darkens between two columns, at the right one by another degree than at the left one.</summary>
    public static void Shade(float left, float right, float height, float atLeft, float atRight)
    {
        var (from, to) = (Black(atLeft), Black(atRight));
        Raylib.DrawRectangleGradientEx(new Rectangle(left, 0, right - left, height), from, from, to, to);
    }

    /// <summary>The same between two rows.</summary>
    public static void ShadeDown(float top, float bottom, float width, float atTop, float atBottom)
    {
        var (from, to) = (Black(atTop), Black(atBottom));
        Raylib.DrawRectangleGradientEx(new Rectangle(0, top, width, bottom - top), from, to, to, from);
    }

    private static Raylib_cs.Color Black(float degree) => new(0, 0, 0, (int)(255 * degree));
}
