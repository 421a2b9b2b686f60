/*
 * Measures how open a point on a ship's surface is by sending rays out from it and counting those
 * that hit nothing near. The constructor sorts the triangles into a grid of cubes, so that a ray
 * tests just those listed in the cells it steps into. After that nothing here changes, which lets
 * ShipModel.Join call At from several threads at once.
 */
using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>How much of the sky each place of a ship sees. What lies deep between other parts gets little of its light.</summary>
internal sealed class Openness
{
    private const int Rays = 16;
    private const float Reach = 40, Start = 0.6f, Least = 0.25f, CellSize = 10, Stride = CellSize / 2;

    private static readonly Vector3[] Directions = [.. Enumerable.Range(0, Rays).Select(Direction)];

    private readonly List<(Vector3 A, Vector3 B, Vector3 C)> triangles = [];
    private readonly Dictionary<(int X, int Y, int Z), List<int>> cells = [];

    public Openness(IEnumerable<Solid> solids)
    {
        foreach (var solid in solids)
        {
            // Thin parts hide nothing; Join gives their own corners a fixed openness.
            if (solid.IsThin) continue;
            var (corners, order) = (solid.Corners, solid.Triangles);
            for (var i = 0; i < order.Count; i += 3) Add(corners[order[i]].At, corners[order[i + 1]].At, corners[order[i + 2]].At);
        }
    }

    /// <summary>From a quarter to 1.</summary>
    public float At(Vector3 place, Vector3 normal)
    {
        // The normal must have length 1. Where it runs nearly along y, a cross product with y
        // would shrink towards zero, so x steps in.
        var side = Vector3.Normalize(Vector3.Cross(MathF.Abs(normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, normal));
        var (up, from, free) = (Vector3.Cross(normal, side), place + Start * normal, 0);
        foreach (var way in Directions)
        {
            if (!IsHidden(new Ray(from, way.X * side + way.Y * up + way.Z * normal))) free++;
        }

        // With 8 of 16 rays free: 0.25 + 0.75 * 8 / 16 = 0.625.
        return Least + (1 - Least) * free / Rays;
    }

    /// <summary>Even all round, and the closer to the normal the denser.</summary>
    private static Vector3 Direction(int number)
    {
        const float GoldenAngle = 2.39996f;
        // Falls from 0.98 for ray 0 to 0.18 for ray 15, so no ray dips below the surface.
        var (height, around) = (MathF.Sqrt(1 - (number + 0.5f) / Rays), number * GoldenAngle);
        var away = MathF.Sqrt(1 - height * height);
        return new(away * MathF.Cos(around), away * MathF.Sin(around), height);
    }

    private bool IsHidden(Ray ray)
    {
        (int, int, int)? last = null;
        for (var way = 0f; way <= Reach; way += Stride)
        {
            var cell = CellOf(ray.From + way * ray.Direction);
            if (cell == last) continue;
            last = cell;
            if (!cells.TryGetValue(cell, out var here)) continue;
            foreach (var number in here)
            {
                var (a, b, c) = triangles[number];
                if (ray.Meets(a, b, c) is { Distance: <= Reach }) return true;
            }
        }

        return false;
    }

    private void Add(Vector3 a, Vector3 b, Vector3 c)
    {
        var (low, high) = (CellOf(Vector3.Min(a, Vector3.Min(b, c))), CellOf(Vector3.Max(a, Vector3.Max(b, c))));
        for (var x = low.X; x <= high.X; x++)
        for (var y = low.Y; y <= high.Y; y++)
        for (var z = low.Z; z <= high.Z; z++)
        {
            if (!cells.TryGetValue((x, y, z), out var here)) cells[(x, y, z)] = here = [];
            // The count before the triangle is added is its number, so this must run before the
            // Add below.
            here.Add(triangles.Count);
        }

        triangles.Add((a, b, c));
    }

    /// <summary>
    /// Rounded down, not towards zero: -3 falls into cell -1, where a bare cast would put it into
    /// cell 0 beside 3.
    /// </summary>
    private static (int X, int Y, int Z) CellOf(Vector3 at) =>
        ((int)MathF.Floor(at.X / CellSize), (int)MathF.Floor(at.Y / CellSize), (int)MathF.Floor(at.Z / CellSize));
}
