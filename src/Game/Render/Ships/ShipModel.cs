using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <param name="Radius">Of a lamp, or of the fire in a nozzle.</param>
public readonly record struct ShipGlow(Vector3 At, float Radius);

/// <summary>A ship as it is drawn: 200 units long, x to the right, y up, z to the nose.</summary>
/// <param name="Mesh">Its normals are as long as their places are open to the sky. Parts of the texture tell material and pattern.</param>
public sealed record ShipModel(
    string Name, Vector3 Accent, Mesh Mesh, IReadOnlyList<ShipGlow> Lamps, IReadOnlyList<ShipGlow> Nozzles)
{
    public const float Length = 200;

    // How the mesh tells materials apart.
    private const float PerMaterial = 1000, Middle = 500;

    private const float OpennessOfThinThings = 0.85f;

    // Of its lights, in their radii.
    private const float Halo = 9, Flame = 10;

    private static readonly Vector2[]
        Bell = [new(-0.3f, 0), new(-1.2f, 0.66f), new(-2, 0.93f), new(-2, 1), new(-1.2f, 0.75f), new(0, 0.4f)],
        Fire = [new(-1.1f, 0), new(-1.1f, 0.62f)];

    /// <summary>The corners of a box round all of it, flames and halos included.</summary>
    public IReadOnlyList<Vector3> Box { get; } = BoxRound(
        [.. Mesh.Corners.ToArray().Select(corner => (corner.At, corner.At)), .. Lamps.Concat(Nozzles).Select(Lit)]);

    /// <summary>Takes up to a second: for workers.</summary>
    public static ShipModel Build(ShipPlan plan)
    {
        var (lamps, nozzles) = (new List<ShipGlow>(), new List<ShipGlow>());
        List<(ShipMaterial Material, Solid Solid)> parts = [];
        foreach (var (material, shape, steps) in plan.Parts)
        {
            if (shape.Name != "bell")
            {
                Add(material, ShipShapes.Make(shape), steps);
                continue;
            }

            var (at, radius) = (new PlanWord("to", shape.Numbers[..3]), shape.Numbers[3]);
            Add(ShipMaterial.Dark, ShipShapes.Turned(14, Scaled(Bell)), [at, .. steps]);
            Add(ShipMaterial.Fire, ShipShapes.Turned(12, Scaled(Fire)), [at, .. steps]);

            Vector2[] Scaled(Vector2[] profile) => [.. profile.Select(point => point * radius)];
        }

        return new(plan.Name, plan.Accent, Join(parts), lamps, nozzles);

        void Add(ShipMaterial material, Solid solid, IEnumerable<PlanWord> steps)
        {
            foreach (var copy in solid.After(steps))
            {
                parts.Add((material, copy));
                if (material is not (ShipMaterial.Lamp or ShipMaterial.Fire)) continue;
                var (low, high) = (copy.Corners[0].At, copy.Corners[0].At);
                foreach (var corner in copy.Corners) (low, high) = (Vector3.Min(low, corner.At), Vector3.Max(high, corner.At));
                (material == ShipMaterial.Lamp ? lamps : nozzles).Add(new((low + high) / 2, (high.X - low.X) / 2));
            }
        }
    }

    private static Mesh Join(List<(ShipMaterial Material, Solid Solid)> parts)
    {
        var sky = new Openness(parts.Select(part => part.Solid));
        var corners = new Corner[parts.Sum(part => part.Solid.Corners.Count)];
        var triangles = new List<ushort>();
        var first = 0;
        foreach (var (material, solid) in parts)
        {
            var start = first;
            Parallel.For(0, solid.Corners.Count, i =>
            {
                var (at, normal, part) = solid.Corners[i];
                var open = solid.IsThin ? OpennessOfThinThings : sky.At(at, normal);
                corners[start + i] = new Corner(at, normal * open, part with { X = (int)material * PerMaterial + Middle + part.X });
            });
            foreach (var corner in solid.Triangles) triangles.Add((ushort)(start + corner));
            first += solid.Corners.Count;
        }

        return new Mesh(corners, [.. triangles]);
    }

    private static (Vector3 Low, Vector3 High) Lit(ShipGlow glow) =>
        (glow.At - new Vector3(Halo, Halo, Flame) * glow.Radius, glow.At + new Vector3(Halo) * glow.Radius);

    private static Vector3[] BoxRound((Vector3 Low, Vector3 High)[] things)
    {
        var (low, high) = things[0];
        foreach (var thing in things) (low, high) = (Vector3.Min(low, thing.Low), Vector3.Max(high, thing.High));
        return
        [
            .. from x in new[] { low.X, high.X }
               from y in new[] { low.Y, high.Y }
               from z in new[] { low.Z, high.Z }
               select new Vector3(x, y, z),
        ];
    }
}
