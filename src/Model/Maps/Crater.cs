/*
 * Adds one crater to a row of ground: a floor, a wall up to the rim at r = 1, and a skirt that
 * runs out at r = 2. Every change of height is added to what is there, so craters that overlap
 * pile up.
 */
using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <param name="Km">Its diameter.</param>
/// <param name="Fresh">1 as if struck yesterday, lower the more it is worn.</param>
public readonly record struct Crater(float Longitude, float Latitude, float Km, float Fresh = 0.55f)
{
    internal void Shape(GroundRow row, float kmPerDegree, float freshTone)
    {
        var place = new Place(Longitude, Latitude);
        var radius = Km / 2 / kmPerDegree;
        // In km: a crater of 100 km with Fresh 0.55 gets about 1.03, so its floor sinks 0.8 and
        // its rim rises 0.31.
        var depth = 0.27f * MathF.Pow(Km, 0.42f) * Fresh;
        var hasPeak = Km > 41 && Fresh > 0.5f;
        var floorTone = Fresh > 0.62f ? freshTone : 0.035f;
        foreach (var (i, x, y) in row.Around(place, radius * 2.2f))
        {
            var r = MathF.Sqrt(x * x + y * y) / radius * (1 + 0.1f * row.R[i]);
            if (r >= 2) continue;

            if (r >= 1)
            {
                // At r = 1 this gives 0.3 of the depth, just as the wall does, so the rim has no
                // step.
                row.Km[i] += 0.3f * depth * (2 - r) * (2 - r) * (2 - r);
                continue;
            }

            var wall = Step(0.55f, 1, r);
            row.Km[i] += Mix(-0.78f * depth, 0.3f * depth, wall);
            row.Tone[i] += (1 - wall) * floorTone;
            if (hasPeak) row.Km[i] += 0.35f * depth * (1 - Step(0, 0.16f, r));
        }
    }
}
