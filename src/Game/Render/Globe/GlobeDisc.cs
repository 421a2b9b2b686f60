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
    private const int Corners = 96; // three times a power of two

    // Of a flat planet, in radii.
    private const float PlateThickness = 0.07f;

    /// <summary>The sides of a ring lie nearer than its corners: so far out these must be for the whole circle to be inside.</summary>
    public static readonly float Around = 1 / MathF.Cos(MathF.PI / Corners);

    /// <summary>Keeps to what is seen: a dear shader never runs for pixels beside the disc.</summary>
    /// <param name="radii">From the innermost ring to the outermost.</param>
    public void Draw(CardShader shader, Material material, Vector4 tint, params ReadOnlySpan<float> radii)
    {
        var isWhole = radii is [0, _];
        shader.Begin(material);
        Rlgl.Begin(isWhole ? DrawMode.Triangles : DrawMode.Quads);
        Rlgl.Color4f(tint.X, tint.Y, tint.Z, tint.W);
        if (isWhole) Whole(radii[1]);
        else Rings(radii);
        Rlgl.End();
        shader.End();
    }

    /// <summary>What is seen of a plate's side.</summary>
    public void DrawSide(CardShader shader, Material material, float opacity, params ReadOnlySpan<float> radii)
    {
        if (PlateTurn is not { } turn || turn == 0) return;
        var shade = 0.3f * opacity;
        var behind = this with { Centre = Centre - new Vector2(PlateThickness * MathF.Sin(turn / Sphere.Degrees) * Radius, 0) };
        behind.Draw(shader, material, new Vector4(shade, shade, shade, opacity), radii);
    }

    private void Rings(ReadOnlySpan<float> radii)
    {
        for (var i = 0; i < Corners; i++)
        for (var ring = 1; ring < radii.Length; ring++)
        {
            Corner(i, radii[ring - 1]);
            Corner(i, radii[ring]);
            Corner(i + 1, radii[ring]);
            Corner(i + 1, radii[ring - 1]);
        }
    }

    /// <summary>
    /// A large triangle, and smaller and smaller ones round it. Software renderers shade whole blocks of pixels, and those on a border
    /// between two triangles twice: slices from the middle would have three times as much border.
    /// </summary>
    private void Whole(float radius)
    {
        Triangle(0, Corners / 3, 2 * Corners / 3, radius);
        for (var side = Corners / 3; side > 1; side /= 2)
        for (var i = 0; i < Corners; i += side) Triangle(i, i + side / 2, i + side, radius);
    }

    private void Triangle(int a, int b, int c, float radius)
    {
        Corner(a, radius);
        Corner(b, radius);
        Corner(c, radius);
    }

    private void Corner(int i, float radius)
    {
        var place = radius * new Vector2(MathF.Cos(i * MathF.Tau / Corners), MathF.Sin(i * MathF.Tau / Corners));
        var width = MathF.Cos((PlateTurn ?? 0) / Sphere.Degrees);
        Rlgl.TexCoord2f(place.X, place.Y);
        Rlgl.Vertex2f(Centre.X + width * Radius * place.X, Centre.Y - Radius * place.Y);
    }
}
