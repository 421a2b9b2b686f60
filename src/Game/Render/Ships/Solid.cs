using System.Numerics;

namespace Oravine.Game;

/// <summary>Triangles that are still being put together.</summary>
internal sealed class Solid
{
    /// <param name="Part">Where on its part it lies, in units, for the pattern of the material.</param>
    public readonly record struct Corner(Vector3 At, Vector3 Normal, Vector2 Part);

    public List<Corner> Corners { get; } = [];
    public List<int> Triangles { get; } = [];

    /// <summary>Too thin to throw a shade on others.</summary>
    public bool IsThin { get; set; }

    /// <summary>Four corners round a face.</summary>
    public void Quad(Corner a, Corner b, Corner c, Corner d)
    {
        var first = Corners.Count;
        Corners.AddRange([a, b, c, d]);
        Triangle(first, first + 1, first + 2);
        Triangle(first, first + 2, first + 3);
    }

    /// <summary>Whatever its order, it is turned to run anticlockwise against its normals.</summary>
    public void Triangle(int a, int b, int c)
    {
        var face = Vector3.Cross(Corners[b].At - Corners[a].At, Corners[c].At - Corners[a].At);
        if (face.LengthSquared() < 1e-8f) return;

        var isTurned = Vector3.Dot(face, Corners[a].Normal + Corners[b].Normal + Corners[c].Normal) < 0;
        Triangles.AddRange(isTurned ? [a, c, b] : [a, b, c]);
    }

    public void Add(Solid other)
    {
        var first = Corners.Count;
        Corners.AddRange(other.Corners);
        foreach (var corner in other.Triangles) Triangles.Add(first + corner);
    }

    /// <summary>All copies that the steps make of it.</summary>
    public IEnumerable<Solid> After(IEnumerable<PlanWord> steps)
    {
        List<Matrix4x4> copies = [Matrix4x4.Identity];
        foreach (var step in steps) copies = [.. copies.SelectMany(copy => Of(step).Select(move => copy * move))];
        return copies.Select(Moved);
    }

    private static IEnumerable<Matrix4x4> Of(PlanWord step)
    {
        var n = step.Numbers;
        return step.Name switch
        {
            "rx" => [Matrix4x4.CreateRotationX(n[0] / Sphere.Degrees)],
            "ry" => [Matrix4x4.CreateRotationY(n[0] / Sphere.Degrees)],
            "rz" => [Matrix4x4.CreateRotationZ(n[0] / Sphere.Degrees)],
            "size" => [Matrix4x4.CreateScale(n[0], n[1], n[2])],
            "to" => [Matrix4x4.CreateTranslation(n[0], n[1], n[2])],
            "round" => Enumerable.Range(0, (int)n[0])
                .Select(i => Matrix4x4.CreateRotationZ(((n.Length > 1 ? n[1] : 0) + 360f * i / (int)n[0]) / Sphere.Degrees)),
            "row" => Enumerable.Range(0, (int)n[0]).Select(i => Matrix4x4.CreateTranslation(i * n[1], i * n[2], i * n[3])),
            "mirror" => [Matrix4x4.Identity, Matrix4x4.CreateScale(-1, 1, 1)],
            _ => throw new FormatException($"No ship knows the step \"{step.Name}\"."),
        };
    }

    private Solid Moved(Matrix4x4 move)
    {
        var moved = new Solid { IsThin = IsThin };
        Matrix4x4.Invert(move, out var back);
        var normals = Matrix4x4.Transpose(back);
        foreach (var (at, normal, part) in Corners)
            moved.Corners.Add(new(Vector3.Transform(at, move), Vector3.Normalize(Vector3.TransformNormal(normal, normals)), part));
        for (var i = 0; i < Triangles.Count; i += 3) moved.Triangle(Triangles[i], Triangles[i + 1], Triangles[i + 2]);
        return moved;
    }
}
