/*
 * Adds polar ice to one row of ground at a time: noise frays the latitude, the frayed latitude
 * sets height, tone and whiteness, and rows nearer the equator than 65 degrees stay as they are.
 */
using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <summary>Layered ice at both poles, cut by spiral troughs in the north, with dark dunes round it.</summary>
internal static class PolarCaps
{
    public static void Shape(GroundRow row)
    {
        var p = row.Latitude;
        if (MathF.Abs(p) < 65) return;

        for (var i = 0; i < row.Width; i++)
        {
            var (a, b, r) = (row.A[i], row.B[i], row.R[i]);
            var north = p + 2.5f * a + 1.2f * r;
            var south = -p + 3 * b + 1.5f * r;
            var cap = Step(78, 81.5f, north);
            // Longitude enters three whole times per turn, so the sine meets itself at 180 and
            // -180 degrees without a seam; another factor must be whole too.
            var spiral = MathF.Sin(2.3f * (90 - p) - 3 * row.Longitude[i] * MathF.PI / 180 + 3 * a);

            row.Km[i] += 2.3f * cap * Step(78, 88, north) + 1.4f * Step(76, 87, south) - 0.25f * cap * Step(0.45f, 0.95f, spiral);
            row.Tone[i] -= 0.3f * Step(73, 77, north) * (1 - cap);
            row.White[i] = MathF.Max(
                cap * (1 - 0.75f * Step(0.62f, 0.95f, spiral) * (1 - Step(86.5f, 89, p))),
                Step(84.2f, 86, south + 1.5f * a));
        }
    }
}
