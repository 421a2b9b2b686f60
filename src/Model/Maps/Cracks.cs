namespace Oravine.Model;

/// <summary>Long cracks right across an icy world, each part of a circle round an axis of its own.</summary>
/// <param name="Tone">How much brighter, or below 0 darker, they are than the ice.</param>
/// <param name="Round">All run round this place, side by side, and not wherever chance leads them.</param>
public readonly record struct Cracks(int Count, float Tone = -0.45f, float Width = 1, (float Longitude, float Latitude)? Round = null)
{
    private const float Spread = 34;

    internal void Shape(GroundRow row, int seed)
    {
        for (var n = 0; n < Count; n++)
        {
            var axis = Round is { } round
                ? new Place(round.Longitude + Draw(0) * Spread - Spread / 2, round.Latitude + Draw(1) * Spread - Spread / 2)
                : new Place(Draw(0) * 360 - 180, MathF.Asin(Draw(1) * 2 - 1) * 180 / MathF.PI);
            var offset = Draw(2) * 1.1f - 0.55f;
            var width = (0.005f + 0.007f * Draw(3)) * Width;
            var (east, north) = (Draw(4) * 4 - 2, Draw(5) * 4 - 2);
            var reach = 0.09f + 6.5f * width; // most points lie farther away, whatever the noise
            for (var i = 0; i < row.Width; i++)
            {
                var (x, y, z) = row.Point(i);
                var near = axis.Nearness(x, y, z) - offset;
                if (MathF.Abs(near) > reach) continue;

                var v = (near + 0.05f * row.A[i] + 0.006f * row.R[i]) / width;
                var square = v * v;
                if (square > 40) continue;

                var there = Math.Clamp(0.75f + east * x + north * z - 0.5f * y, 0, 1);
                var (wide, narrow) = (MathF.Exp(-square / 9) * there, MathF.Exp(-square) * there);
                row.Km[i] += 0.35f * wide - 0.7f * narrow;
                row.Tone[i] += Tone * (0.45f * wide + 0.55f * narrow);
            }

            float Draw(int purpose) => SpaceNoise.Draw(seed + 77, n, purpose);
        }
    }
}
