using System.Collections.Immutable;
using System.Numerics;

namespace Oravine.Game;

/// <summary>
/// A way through space. x and y count as those of <see cref="GlobePlace"/>, z towards the viewer, who stands <see cref="Eye"/> away from
/// the globes.
/// </summary>
/// <param name="Seconds">From the first to the last of its points.</param>
public sealed record Course(float Seconds, params ImmutableArray<Vector3> Points)
{
    public const float Eye = 4;

    /// <param name="part">Of the time, from 0 to 1.</param>
    public Vector3 At(float part)
    {
        var way = Math.Clamp(part, 0, 1) * (Points.Length - 1);
        var piece = Math.Min((int)way, Points.Length - 2);
        var (a, b, c, d) = (Point(piece - 1), Point(piece), Point(piece + 1), Point(piece + 2));
        var t = way - piece;

        // A curve that touches all points.
        return 0.5f * (2 * b + t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))));
    }

    public Vector3 Heading(float part)
    {
        const float Step = 0.005f;
        return Vector3.Normalize(At(Math.Min(1, part + Step)) - At(Math.Max(0, part - Step)));
    }

    /// <summary>How large a thing is seen there, against one beside the globes. Nobody sees what is behind him.</summary>
    public static float ScaleAt(Vector3 place) => place.Z < Eye * 0.95f ? Eye / (Eye - place.Z) : 0;

    /// <summary>Beyond the ends it goes on as it came.</summary>
    private Vector3 Point(int number) => number < 0 ? 2 * Points[0] - Points[1]
        : number >= Points.Length ? 2 * Points[^1] - Points[^2]
        : Points[number];
}
