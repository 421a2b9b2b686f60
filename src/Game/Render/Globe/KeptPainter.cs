using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using Material = Oravine.Engine.Material;

namespace Oravine.Game;

/// <summary>A planet that was drawn beside the window, and how it stood there. The centre counts from the upper left.</summary>
public readonly record struct KeptGlobe(Texture2D Texture, Quaternion Turn, Vector2 Centre, float Radius);

/// <summary>Draws planets from earlier pictures, turned as they stand now. Cheap enough for every frame. Needs the window's thread.</summary>
public sealed class KeptPainter(Func<string, string> source) : IDisposable
{
    /// <summary>Pictures of plates hold what comes round the edge soon.</summary>
    public const float PlateReach = 1.15f;

    // Between the rings places are only found by their corners.
    private const int Rings = 12;

    private readonly Material material = new("kept");
    private readonly float[] radii = new float[Rings + 1];
    private CardShader? globe, plate;

    /// <param name="share">How far the older picture has passed into the newer one.</param>
    public void Draw(in GlobeLook look, in KeptGlobe before, in KeptGlobe now, float share, Vector2 centre, float radius, float opacity)
    {
        var shader = look.PlateTurn is null ? globe ??= Load("") : plate ??= Load("#define FLAT\n");
        material.Numbers["share"] = share;
        material.Numbers["plateReach"] = PlateReach;
        material.Show(KeptInputs.Before, look, before);
        material.Show(KeptInputs.Now, look, now);

        // The edge itself doesn't turn. The nearer to it, the closer the rings.
        var edge = 1 - 1.5f / radius;
        for (var i = 0; i <= Rings; i++) radii[i] = edge * MathF.Sin(i * MathF.PI / 2 / Rings);
        var disc = new GlobeDisc(centre, radius, look.PlateTurn);

        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        material.Numbers["reach"] = edge;
        disc.DrawSide(shader, material, opacity, radii);
        disc.Draw(shader, material, new Vector4(opacity), radii);
        material.Numbers["reach"] = 0;
        disc.Draw(shader, material, new Vector4(opacity), edge, GlobePainter.GlowReach);
        Raylib.EndBlendMode();
    }

    public void Dispose()
    {
        globe?.Dispose();
        plate?.Dispose();
    }

    private CardShader Load(string switches) => new(switches + source("planet-kept.vert"), source("planet-kept.frag"));
}
