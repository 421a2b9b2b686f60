/*
 * Shapes a world as high ground south of a wavy line and low plains north of it: Shape blends each
 * column by its distance from EdgeAt's line, bent by noise that GroundRow.Start must have filled
 * first.
 */
using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <summary>Old highlands south of a winding edge, younger plains north of it.</summary>
/// <param name="edge">Its latitude every 15 degrees eastwards from 180° west.</param>
public sealed class Highlands(params float[] edge) : Terrain
{
    internal override void Shape(GroundRow row)
    {
        var p = row.Latitude;
        for (var i = 0; i < row.Width; i++)
        {
            var (a, b, c, r, k) = (row.A[i], row.B[i], row.C[i], row.R[i], row.K[i]);
            var v = 1 - Step(-7.5f, 6.5f, p + 8 * c + 2.5f * a + 1.6f * r - EdgeAt(row.Longitude[i] + 5 * b));
            // The factor v * (1 - v) is 0 in pure plain and pure highland, so ridged noise breaks
            // up only the slope between them.
            v = Math.Clamp(v + 1.2f * v * (1 - v) * (Step(0.3f, 0.52f, k) - 0.45f), 0, 1);

            var plain = -4 - 0.75f * Step(40, 75, p) + 0.7f * c + 0.3f * a;
            var highland = 1.1f + 0.9f * Step(0, -45, p) + 0.5f * b;
            row.Km[i] = Mix(plain, highland, v);
            row.Rugged[i] = v;
        }
    }

    internal override float CraterShare(float longitude, float latitude) => latitude < EdgeAt(longitude) - 2 ? 1 : 0.06f;

    private float EdgeAt(float longitude)
    {
        // Adding the length keeps At(i - 1) from a negative index. With 24 entries, which close
        // the circle, -170° gives 24.67: between entries 0 and 1.
        var place = (longitude + 180) / 15 + edge.Length;
        var i = (int)place;
        var t = place - i;
        var (before, from, to, after) = (At(i - 1), At(i), At(i + 1), At(i + 2));
        var bend = 2 * before - 5 * from + 4 * to - after + t * (3 * (from - to) + after - before);
        return from + 0.5f * t * (to - before + t * bend);

        float At(int index) => edge[index % edge.Length];
    }
}
