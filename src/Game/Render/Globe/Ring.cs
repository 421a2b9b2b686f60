using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using Material = Oravine.Engine.Material;

namespace Oravine.Game;

/// <summary>
/// A ring round a point, or a whole disc. It gives shaders their place in radii, y upwards, and keeps to what is seen: a dear surface
/// never runs for pixels beside it.
/// </summary>
internal static class Ring
{
    private const int Corners = 96;

    /// <summary>The sides lie nearer than the corners: so much farther out a ring has to begin and end.</summary>
    public static readonly float Outwards = 1 / MathF.Cos(MathF.PI / Corners);

    /// <param name="inner">In radii, like <paramref name="outer"/>.</param>
    public static void Draw(CardShader shader, Material material, Vector2 centre, Vector2 radii, float inner, float outer, Vector4 tint)
    {
        shader.Begin(material);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4f(tint.X, tint.Y, tint.Z, tint.W);
        for (var i = 0; i < Corners; i++)
        {
            var (from, to) = (Direction(i), Direction(i + 1));
            Corner(from * inner);
            Corner(from * outer);
            Corner(to * outer);
            Corner(to * inner);
        }

        Rlgl.End();
        shader.End();

        static Vector2 Direction(int i) => new(MathF.Cos(i * MathF.Tau / Corners), MathF.Sin(i * MathF.Tau / Corners));

        void Corner(Vector2 place)
        {
            Rlgl.TexCoord2f(place.X, place.Y);
            Rlgl.Vertex2f(centre.X + radii.X * place.X, centre.Y - radii.Y * place.Y);
        }
    }
}
