using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// Snow all round the viewer: a cube of flakes that he never leaves. They are sent to the card once; the wind moves them all
/// together, and what leaves the cube comes back on its other side.
/// </summary>
public sealed class Snowfall : Scenery
{
    private const int Flakes = 11_000;
    private const float Range = 14, Size = 0.1f, FallSpeed = 2, WindSpeed = 10, WindPace = 0.1f;

    private const float InFrontOfPlanets = -8;

    private static readonly Mesh Cube = Scatter();

    private readonly Material snow = new("snow");
    private Vector3 move;

    protected override void OnCreated()
    {
        Node.Pose.Position = new Vector3(0, 0, InFrontOfPlanets);
        Show();
    }

    protected override void OnStep()
    {
        var moment = (float)(Stage.Time.Now % 3600) * WindPace;
        var wind = new Vector3(Grain.Octave(new(0, moment, 0), 1), 0, Grain.Octave(new(moment, 0, 0), 2)) * (WindSpeed / 2);
        move += (wind - new Vector3(0, FallSpeed, 0)) * Stage.Time.Delta;
        move = new Vector3(Wrapped(move.X), Wrapped(move.Y), Wrapped(move.Z));
        Show();
    }

    protected override void Draw(View view)
    {
        if (view.Shaders?.Find(snow.Shader) is not { } shader) return;
        shader.Begin(snow);
        shader.Use();
        CardMesh.Of(Cube).Draw();
        shader.End();
    }

    private static float Wrapped(float way) => way - MathF.Floor(way / (2 * Range)) * 2 * Range;

    private void Show()
    {
        var window = Stage.Screen.Window;
        snow.Vectors["move"] = new Vector4(move, 0);
        snow.Vectors["cube"] = new Vector4(Range, Size, window.X / Math.Max(1, window.Y), 0);
    }

    /// <summary>The corners of a flake lie on one point; the shader draws them apart, to a triangle round a disc.</summary>
    private static Mesh Scatter()
    {
        var chance = new Random(3);
        var halfWidth = MathF.Sqrt(3) / 2;
        ReadOnlySpan<Vector2> parts = [new(0.5f, 1.5f), new(0.5f - halfWidth, 0), new(0.5f + halfWidth, 0)];
        var corners = new Corner[Flakes * 3];
        var triangles = new ushort[Flakes * 3];
        for (var i = 0; i < corners.Length; i += 3)
        {
            var at = (new Vector3(chance.NextSingle(), chance.NextSingle(), chance.NextSingle()) * 2 - Vector3.One) * Range;
            for (var corner = 0; corner < 3; corner++)
            {
                corners[i + corner] = new Corner(at, -Vector3.UnitZ, parts[corner]);
                triangles[i + corner] = (ushort)(i + corner);
            }
        }

        return new Mesh(corners, triangles);
    }
}
