using System.Numerics;

namespace Oravine.Game;

/// <summary>The shapes that ships are put together from. Profiles count along z, then away from it.</summary>
internal static class ShipShapes
{
    private const int MostFlatSides = 8;
    private const float SmoothUpTo = 0.766f; // 40 degrees

    // Rods and trusses thinner than this hide nothing.
    private const float Thin = 1;

    // Patterns are as wide as this divides.
    private const float GirthStep = 8;

    public static Solid Make(PlanWord shape)
    {
        var (solid, n) = (new Solid(), shape.Numbers);
        switch (shape.Name)
        {
            case "turn":
                Turn(solid, (int)n[0], Points(n[1..]), isClosed: false);
                break;
            case "loop":
                Turn(solid, (int)n[0], Points(n[1..]), isClosed: true);
                break;
            case "ball":
                return Ball(new(n[0], n[1], n[2]), n[3]);
            case "box":
                Box(solid, new(n[0], n[1], n[2]), new Vector3(n[3], n[4], n[5]) / 2, n.Length > 6 ? n[6] : 1);
                break;
            case "rod":
                var (r, s) = (n[6], n.Length > 7 ? n[7] : n[6]);
                solid.IsThin = MathF.Max(r, s) < Thin;
                Rod(solid, new(n[0], n[1], n[2]), new(n[3], n[4], n[5]), r, s, sides: 6);
                break;
            case "truss":
                solid.IsThin = true;
                Truss(solid, n[0], n[1], n[2], (int)n[3]);
                break;
            case "plate":
                Plate(solid, n[0] / 2, Points(n[1..]));
                break;
            default:
                throw new FormatException($"No ship knows the shape \"{shape.Name}\".");
        }

        return solid;
    }

    /// <param name="profile">Where it runs to the nose, it shows its outside.</param>
    public static Solid Turned(int sides, params Vector2[] profile)
    {
        var solid = new Solid();
        Turn(solid, sides, profile, isClosed: false);
        return solid;
    }

    private static Vector2[] Points(float[] numbers) => [.. numbers.Chunk(2).Select(pair => new Vector2(pair[0], pair[1]))];

    private static void Turn(Solid solid, int sides, Vector2[] profile, bool isClosed)
    {
        var pieces = isClosed ? profile.Length : profile.Length - 1;
        var girth = MathF.Max(1, MathF.Round(MathF.Tau * profile.Max(point => point.Y) / GirthStep)) * GirthStep;
        var normals = Enumerable.Range(0, pieces).Select(NormalOf).ToArray();
        var along = profile[0].X;
        for (var i = 0; i < pieces; i++)
        {
            var (from, to) = (profile[i], profile[(i + 1) % profile.Length]);
            var (before, after) = (Smooth(i, i - 1), Smooth(i, i + 1));
            var end = along + Vector2.Distance(from, to);
            for (var side = 0; side < sides; side++)
            {
                var flat = FaceOf(from, to, side, normals[i]);
                solid.Quad(At(from, before, side, along), At(from, before, side + 1, along), At(to, after, side + 1, end), At(to, after, side, end));

                Solid.Corner At(Vector2 point, Vector2 normal, int corner, float length) =>
                    new(Round(point, corner), flat ?? Round(normal, corner), new(((float)corner / sides - 0.5f) * girth, length));
            }

            along = end;
        }

        Vector3 Round(Vector2 point, float corner)
        {
            var (sine, cosine) = MathF.SinCos(corner * MathF.Tau / sides);
            return new(cosine * point.Y, sine * point.Y, point.X);
        }

        // None where the light goes round smoothly.
        Vector3? FaceOf(Vector2 from, Vector2 to, int side, Vector2 outside)
        {
            if (sides > MostFlatSides) return null;
            var face = Vector3.Cross(Round(to, side + 1) - Round(from, side), Round(to, side) - Round(from, side + 1));
            return Vector3.Normalize(Vector3.Dot(face, Round(outside, side + 0.5f)) < 0 ? -face : face);
        }

        Vector2 NormalOf(int piece)
        {
            var way = profile[(piece + 1) % profile.Length] - profile[piece];
            return Vector2.Normalize(new Vector2(-way.Y, way.X));
        }

        Vector2 Smooth(int piece, int neighbour)
        {
            if (isClosed) neighbour = (neighbour + pieces) % pieces;
            if (neighbour < 0 || neighbour >= pieces || Vector2.Dot(normals[piece], normals[neighbour]) < SmoothUpTo) return normals[piece];
            return Vector2.Normalize(normals[piece] + normals[neighbour]);
        }
    }

    private static Solid Ball(Vector3 at, float radius)
    {
        var (sides, rings) = radius <= 4 ? (12, 6) : (20, 10);
        var profile = new Vector2[rings + 1];
        for (var i = 0; i <= rings; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.PI / rings);
            profile[i] = new Vector2(-cosine, i == rings ? 0 : sine) * radius;
        }

        return Turned(sides, profile).After([new PlanWord("to", [at.X, at.Y, at.Z])]).Single();
    }

    private static void Box(Solid solid, Vector3 middle, Vector3 half, float nose)
    {
        Face(new(-1, -1, -1), Vector3.UnitX, Vector3.UnitY);
        Face(new(-1, -1, 1), Vector3.UnitX, Vector3.UnitY);
        Face(new(-1, -1, -1), Vector3.UnitZ, Vector3.UnitY);
        Face(new(1, -1, -1), Vector3.UnitZ, Vector3.UnitY);
        Face(new(-1, -1, -1), Vector3.UnitZ, Vector3.UnitX);
        Face(new(-1, 1, -1), Vector3.UnitZ, Vector3.UnitX);

        void Face(Vector3 corner, Vector3 across, Vector3 up)
        {
            Vector3 a = At(corner), b = At(corner + 2 * across), c = At(corner + 2 * (across + up)), d = At(corner + 2 * up);
            var (width, height) = (Vector3.Distance(a, b), Vector3.Distance(a, d));
            var normal = Vector3.Normalize(Vector3.Cross(b - a, d - a));
            if (Vector3.Dot(normal, corner + across + up) < 0) normal = -normal;
            solid.Quad(new(a, normal, default), new(b, normal, new(width, 0)), new(c, normal, new(width, height)), new(d, normal, new(0, height)));
        }

        Vector3 At(Vector3 corner) => middle + corner * half * (corner.Z > 0 ? new Vector3(nose, nose, 1) : Vector3.One);
    }

    private static void Rod(Solid solid, Vector3 from, Vector3 to, float radius, float radiusThere, int sides)
    {
        const float ClosedFrom = 1.5f;
        var (length, ahead) = (Vector3.Distance(from, to), Vector3.Normalize(to - from));
        Vector2[] profile = radius > ClosedFrom
            ? [new(0, 0), new(0, radius), new(length, radiusThere), new(length, 0)]
            : [new(0, radius), new(length, radiusThere)];
        var upright = Turned(sides, profile);

        var side = Vector3.Normalize(Vector3.Cross(MathF.Abs(ahead.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, ahead));
        var up = Vector3.Cross(ahead, side);
        foreach (var (at, normal, part) in upright.Corners) solid.Corners.Add(new(from + Turn(at), Turn(normal), part));
        var first = solid.Corners.Count - upright.Corners.Count;
        foreach (var corner in upright.Triangles) solid.Triangles.Add(first + corner);

        Vector3 Turn(Vector3 way) => way.X * side + way.Y * up + way.Z * ahead;
    }

    private static void Truss(Solid solid, float from, float to, float reach, int bays)
    {
        var (thick, step) = (reach / 14, (to - from) / bays);
        for (var side = 0; side < 4; side++)
        {
            var (left, right) = (Beam(side), Beam(side + 1));
            Rod(solid, new(left, from), new(left, to), thick, thick, sides: 4);
            for (var bay = 0; bay < bays; bay++)
            {
                var (near, far) = (from + bay * step, from + (bay + 1) * step);
                var (begin, end) = bay % 2 == 0 ? (left, right) : (right, left);
                Rod(solid, new(begin, near), new(end, far), 0.7f * thick, 0.7f * thick, sides: 3);
                Rod(solid, new(left, far), new(right, far), 0.7f * thick, 0.7f * thick, sides: 3);
            }
        }

        Vector2 Beam(int side) => reach * new Vector2(side % 4 is 0 or 3 ? 1 : -1, side % 4 < 2 ? 1 : -1);
    }

    private static void Plate(Solid solid, float half, Vector2[] outline)
    {
        Side(half);
        Side(-half);
        var area = 0f;
        for (var i = 0; i < outline.Length; i++) area += Cross(outline[i], outline[(i + 1) % outline.Length]);
        for (var i = 0; i < outline.Length; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Length]);
            var way = Vector2.Normalize(to - from) * MathF.Sign(area);
            var (normal, length) = (new Vector3(way.Y, 0, -way.X), Vector2.Distance(from, to));
            solid.Quad(new(new(from.X, -half, from.Y), normal, default), new(new(to.X, -half, to.Y), normal, new(length, 0)),
                new(new(to.X, half, to.Y), normal, new(length, 2 * half)), new(new(from.X, half, from.Y), normal, new(0, 2 * half)));
        }

        void Side(float y)
        {
            var first = solid.Corners.Count;
            foreach (var point in outline) solid.Corners.Add(new(new(point.X, y, point.Y), new(0, MathF.Sign(y), 0), point));
            for (var i = 1; i + 1 < outline.Length; i++) solid.Triangle(first, first + i, first + i + 1);
        }

        static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }
}
