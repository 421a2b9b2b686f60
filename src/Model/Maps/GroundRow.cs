namespace Oravine.Model;

/// <summary>One line of latitude while its ground takes shape. Degrees; heights in km.</summary>
internal sealed class GroundRow
{
    private readonly float[] x, y, z;
    private readonly float[] sines, cosines;

    public GroundRow(int width)
    {
        Width = width;
        (x, y, z, sines, cosines) = (New(), New(), New(), New(), New());
        (A, B, C, R, T, K) = (New(), New(), New(), New(), New(), New());
        (Longitude, Km, Tone, Rugged, White, Undarkened) = (New(), New(), New(), New(), New(), New());
        for (var i = 0; i < width; i++)
        {
            Longitude[i] = (i + 0.5f) * 360 / width - 180;
            (sines[i], cosines[i]) = MathF.SinCos(Longitude[i] * MathF.PI / 180);
        }

        float[] New() => new float[width];
    }

    public int Width { get; }
    public float Latitude { get; private set; }
    public float[] Longitude { get; }

    // Noise, from broad to fine: A, B and C bend outlines, R roughens, T mottles, K is ridged.
    public float[] A { get; }
    public float[] B { get; }
    public float[] C { get; }
    public float[] R { get; }
    public float[] T { get; }
    public float[] K { get; }

    /// <summary>What is left of the light after dark sands.</summary>
    public float[] Undarkened { get; }

    public float[] Km { get; }

    /// <summary>How bright the ground is, from 0 to 1.</summary>
    public float[] Tone { get; }

    /// <summary>0 on plains, 1 in old highlands.</summary>
    public float[] Rugged { get; }

    /// <summary>Cover of lasting ice.</summary>
    public float[] White { get; }

    public void Start(float latitude, GroundRule rule)
    {
        var seed = rule.Seed * 6;
        Latitude = latitude;
        var (sine, cosine) = MathF.SinCos(latitude * MathF.PI / 180);
        for (var i = 0; i < Width; i++) (x[i], y[i], z[i]) = (cosine * sines[i], sine, cosine * cosines[i]);

        Fill(new NoiseField(3.1f, 6, 0.55f, seed), A);
        Fill(new NoiseField(3.1f, 6, 0.55f, seed + 1), B);
        Fill(new NoiseField(2.6f, 3, 0.5f, seed + 2), C);
        Fill(new NoiseField(9, 6, 0.56f, seed + 3), R);
        Fill(new NoiseField(5, 7, 0.62f, seed + 4), T);
        Fill(new NoiseField(14, 5, 0.55f, seed + 5, Ridged: true), K);
        Array.Fill(Tone, rule.Brightness);
        Array.Clear(White);

        void Fill(NoiseField field, float[] values) => field.Fill(x, y, z, values);
    }

    public (float X, float Y, float Z) Point(int i) => (x[i], y[i], z[i]);

    /// <summary>The points that a circle round a place may touch.</summary>
    public Arc Around(in Place place, float radius)
    {
        if (MathF.Abs(place.Latitude - Latitude) > radius) return default;

        var reach = place.HalfWidth(radius) * Width / 360;
        if (reach * 2 + 2 >= Width) return new Arc(this, place, 0, Width);

        var middle = (place.Longitude + 180) * Width / 360 + Width;
        return new Arc(this, place, (int)(middle - reach), (int)(2 * reach) + 2);
    }

    /// <summary>Gives each point's column, and how many degrees east and north of the place it lies.</summary>
    /// <param name="first">May lie past the last column, as the row goes round.</param>
    public struct Arc(GroundRow row, Place place, int first, int count)
    {
        private int passed;

        public readonly (int Column, float X, float Y) Current
        {
            get
            {
                var i = (first + passed - 1) % row.Width;
                var (x, y) = place.To(row.x[i], row.y[i], row.z[i]);
                return (i, x, y);
            }
        }

        public readonly Arc GetEnumerator() => this;

        public bool MoveNext() => ++passed <= count;
    }
}
