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

    public void Dispose()
    {
        OnCard?.Dispose();
        OnCard = null;
    }
}
