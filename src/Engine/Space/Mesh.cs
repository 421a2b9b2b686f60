using System.Numerics;

namespace Oravine.Engine;

public readonly record struct Corner(Vector3 At, Vector3 Normal, Vector2 Part);

/// <summary>Triangles in space. From their front side their corners run anticlockwise.</summary>
public sealed class Mesh(Corner[] corners, ushort[] triangles) : IDisposable
{
    public ReadOnlySpan<Corner> Corners => corners;
    public ReadOnlySpan<ushort> Triangles => triangles;
    public IDisposable? OnCard { get; set; }

    /// <summary>One wide and high, seen by a camera that looks along z.</summary>
    public static Mesh Quad { get; } = new(
        [
            new(new(-0.5f, -0.5f, 0), -Vector3.UnitZ, new(0, 0)),
            new(new(-0.5f, 0.5f, 0), -Vector3.UnitZ, new(0, 1)),
            new(new(0.5f, 0.5f, 0), -Vector3.UnitZ, new(1, 1)),
            new(new(0.5f, -0.5f, 0), -Vector3.UnitZ, new(1, 0)),
        ],
        [0, 2, 1, 0, 3, 2]);

    /// <summary>Radius 0.5. A map of the world goes round it, its middle towards -z and its upper edge at the top.</summary>
    public static Mesh Sphere { get; } = Ball(rings: 48);

    public void Dispose()
    {
        OnCard?.Dispose();
        OnCard = null;
    }

    private static Mesh Ball(int rings)
    {
        var columns = rings * 2;
        var corners = new Corner[(rings + 1) * (columns + 1)];
        for (var i = 0; i < corners.Length; i++)
        {
            var part = new Vector2((float)(i % (columns + 1)) / columns, (float)(i / (columns + 1)) / rings);
            var (around, up) = ((part.X - 0.5f) * MathF.Tau, (part.Y - 0.5f) * MathF.PI);
            var normal = new Vector3(
                MathF.Cos(up) * MathF.Sin(around), MathF.Sin(up), -MathF.Cos(up) * MathF.Cos(around));
            corners[i] = new Corner(normal / 2, normal, part);
        }

        var triangles = new List<ushort>(rings * columns * 6);
        for (var ring = 0; ring < rings; ring++)
        {
            for (var column = 0; column < columns; column++)
            {
                var low = ring * (columns + 1) + column;
                var high = low + columns + 1;
                triangles.AddRange([(ushort)low, (ushort)(high + 1), (ushort)high]);
                triangles.AddRange([(ushort)low, (ushort)(low + 1), (ushort)(high + 1)]);
            }
        }

        return new Mesh(corners, [.. triangles]);
    }
}
