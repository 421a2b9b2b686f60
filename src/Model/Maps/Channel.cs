/*
 * Cuts a channel into the ground one row at a time, in flat coordinates round the middle of its
 * points. The first call of Shape has Measure turn the points into stretches, which are kept for
 * later rows. For each point in reach, Nearest gives the distance from the line and the share of
 * the way along it; Shape turns these into depth, tone and, with a RimTone, a bright edge.
 */
using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <summary>A canyon or an old river bed along a line of places. Its floor falls evenly from one end to the other.</summary>
/// <param name="HalfWidth">In degrees; it swells and narrows by itself.</param>
/// <param name="Softness">0.3 for cliffs, 1 for worn banks.</param>
public sealed class Channel(float HalfWidth, float FirstKm, float LastKm, float Softness, params (float Longitude, float Latitude)[] points)
{
    /// <summary>
    /// The middle of the box round the points, not their mean. A line across 180° must run on, as
    /// from 170 to 190: 170 and -170 would put the middle at 0.
    /// </summary>
    private readonly Place middle = new(
        (points.Min(p => p.Longitude) + points.Max(p => p.Longitude)) / 2,
        (points.Min(p => p.Latitude) + points.Max(p => p.Latitude)) / 2);

    private Stretch[]? stretches;

    private readonly record struct Stretch(float X, float Y, float AlongX, float AlongY, float Start, float Share);

    /// <summary>How much brighter the fresh ice of its broken edges is than the ground.</summary>
    public float RimTone { get; init; }

    internal void Shape(GroundRow row)
    {
        var line = stretches ??= Measure();
        // 1.8 is the greatest swelling of the width below. The other factor lies 0.2 or more
        // beyond where rim or bank fades out, since the noise in aside can draw points nearer: by
        // 0.18 where K is 0.
        var bank = HalfWidth * 1.8f * (RimTone > 0 ? 2.2f : 1.2f + 0.55f * Softness);
        var worn = Softness >= 0.7f;
        var reach = points.Max(p => middle.DistanceTo(p.Longitude, p.Latitude)) + bank + 3;
        foreach (var (i, x, y) in row.Around(middle, reach))
        {
            var (a, b, r, k) = (row.A[i], row.B[i], row.R[i], row.K[i]);
            var (distance, along) = Nearest(line, x + 1.5f * b + 0.5f * r, y + 1.5f * a + 0.35f * r);
            if (distance > bank) continue;

            var width = HalfWidth * Math.Clamp(1 + 0.75f * row.T[i] + 0.5f * a, 0.45f, 1.8f);
            var aside = distance / width + 0.55f * (k - 0.33f);
            var inside = 1 - Step(1 - 0.9f * Softness, 1 + 0.55f * Softness, aside);
            var floor = Mix(FirstKm, LastKm, along) + 0.35f * r + (k - 0.3f) * (worn ? 0.5f : 1.6f);
            // Only ever lowers the ground, so a channel that crosses a deeper one doesn't fill it
            // up.
            if (floor < row.Km[i]) row.Km[i] = Mix(row.Km[i], floor, inside);
            row.Tone[i] -= inside * (worn ? 0.05f * (1 - along) : 0.13f);
            if (RimTone > 0) row.Tone[i] += RimTone * (1 - inside) * (1 - Step(0.9f, 1.9f, aside)) * Math.Clamp(0.5f + 1.6f * row.T[i], 0, 1);
        }
    }

    private Stretch[] Measure()
    {
        var places = points.Select(p => middle.To(p.Longitude, p.Latitude)).ToArray();
        var lengths = places.Zip(places.Skip(1), (p, q) => MathF.Sqrt((q.X - p.X) * (q.X - p.X) + (q.Y - p.Y) * (q.Y - p.Y))).ToArray();
        var whole = lengths.Sum();
        // Lengths of 30 and 10 give starts of 0 and 0.75 and shares of 0.75 and 0.25, so halfway
        // along the second stretch is 0.875 of the whole.
        return [.. lengths.Select((length, i) => new Stretch(
            places[i].X, places[i].Y, places[i + 1].X - places[i].X, places[i + 1].Y - places[i].Y,
            lengths.Take(i).Sum() / whole, length / whole))];
    }

    private static (float Distance, float Along) Nearest(Stretch[] line, float x, float y)
    {
        var (nearest, along) = (float.MaxValue, 0f);
        foreach (var s in line)
        {
            var (dx, dy) = (x - s.X, y - s.Y);
            // Held to the stretch itself, so that past the end of the line the distance is that to
            // its last point and the channel ends round.
            var t = Math.Clamp((dx * s.AlongX + dy * s.AlongY) / (s.AlongX * s.AlongX + s.AlongY * s.AlongY), 0, 1);
            (dx, dy) = (dx - t * s.AlongX, dy - t * s.AlongY);
            var square = dx * dx + dy * dy;
            if (square < nearest) (nearest, along) = (square, s.Start + t * s.Share);
        }

        return (MathF.Sqrt(nearest), along);
    }
}
