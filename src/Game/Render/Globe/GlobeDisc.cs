using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using Material = Oravine.Engine.Material;

namespace Oravine.Game;

/// <summary>
/// The outline of a planet or a star, in units of the current projection. A plate that is turned aside is narrower. Needs the window's thread.
/// </summary>
internal readonly record struct GlobeDisc(Vector2 Centre, float Radius, float? PlateTurn)
{
    private const int Corners = 96;

    // Of a flat planet, in radii.
    private const float PlateThickness = 0.07f;

    /// <summary>The sides of a ring lie nearer than its corners: so far out these must be for the whole circle to be inside.</summary>
    public static readonly float Around = 1 / MathF.Cos(MathF.PI / Corners);

    /// <summary>Keeps to what is seen: a dear shader never runs for pixels beside the disc.</summary>
    /// <param name="radii">From the innermost ring to the outermost.</param>
    public void Draw(CardShader shader, Material material, Vector4 tint, params ReadOnlySpan<float> radii)
    {
        var (centre, size) = (Centre, new Vector2(MathF.Cos((PlateTurn ?? 0) / Sphere.Degrees), 1) * Radius);
        shader.Begin(material);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4f(tint.X, tint.Y, tint.Z, tint.W);
        for (var i = 0; i < Corners; i++)
        for (var ring = 1; ring < radii.Length; ring++)
        {
            var (from, to) = (Direction(i), Direction(i + 1));
            Corner(from * radii[ring - 1]);
            Corner(from * radii[ring]);
            Corner(to * radii[ring]);
            Corner(to * radii[ring - 1]);
        }

        Rlgl.End();
        shader.End();

        static Vector2 Direction(int i) => new(MathF.Cos(i * MathF.Tau / Corners), MathF.Sin(i * MathF.Tau / Corners));

        void Corner(Vector2 place)
        {
            Rlgl.TexCoord2f(place.X, place.Y);
            Rlgl.Vertex2f(centre.X + size.X * place.X, centre.Y - size.Y * place.Y);
        }
    }

    /// <summary>What is seen of a plate's side.</summary>
    public void DrawSide(CardShader shader, Material material, float opacity, params ReadOnlySpan<float> radii)
    {
        if (PlateTurn is not { } turn) return;
        var shade = 0.3f * opacity;
        var behind = this with { Centre = Centre - new Vector2(PlateThickness * MathF.Sin(turn / Sphere.Degrees) * Radius, 0) };
        behind.Draw(shader, material, new Vector4(shade, shade, shade, opacity), radii);
    }
}
