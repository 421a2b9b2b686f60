using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <summary>Continents with ranges and shelves in deep seas.</summary>
public abstract class Continents : Terrain
{
    /// <summary>A broad shelf lies before the coasts, over which the sea is pale.</summary>
    public bool HasShelf { get; init; }

    /// <summary>How far the middle of a continent rises above its lowlands: on a world that is nearly drowned it is an island.</summary>
    public float PlateauKm { get; init; }

    /// <summary>Fills in how far inland each point lies: below 0 is sea, and 1 is far from any shore.</summary>
    internal abstract void Measure(GroundRow row, float[] inland);

    internal sealed override void Shape(GroundRow row)
    {
        Measure(row, row.Km);
        for (var i = 0; i < row.Width; i++)
        {
            var (a, b, c, k) = (row.A[i], row.B[i], row.C[i], row.K[i]);
            var inland = row.Km[i];
            var v = Step(-0.1f, 0.1f, inland);
            var ranges = 4 * MathF.Max(0, k - 0.25f) * Step(0, 0.6f, b + 0.3f * c);
            var sea = -3.7f + 1.4f * MathF.Max(inland, -1) + 0.9f * c + 0.6f * a;
            if (HasShelf) sea = Mix(sea, -1.5f + 0.7f * inland, Step(-0.55f, -0.35f, inland));
            var plateau = PlateauKm * Step(0.42f, 0.52f, inland);
            row.Km[i] = Mix(sea, -1.4f + 0.5f * b + 0.5f * Step(0, 0.6f, inland) + ranges + plateau, v);
            row.Tone[i] += 0.13f * (v - 0.6f);
            row.Rugged[i] = 0.3f * v + 0.7f * Math.Clamp(ranges, 0, 1);
        }
    }

    internal sealed override float CraterShare(float longitude, float latitude) => 1;
}

/// <summary>Continents where chance has put them.</summary>
/// <param name="land">More makes more land.</param>
public sealed class ChanceContinents(float land = -0.1f) : Continents
{
    internal override void Measure(GroundRow row, float[] inland)
    {
        for (var i = 0; i < row.Width; i++) inland[i] = 1.2f * row.C[i] + 0.35f * row.A[i] + 0.08f * row.R[i] + land;
    }
}

/// <summary>Continents made of a few rough ellipses.</summary>
public sealed class PlacedContinents(params Patch[] lands) : Continents
{
    internal override void Measure(GroundRow row, float[] inland)
    {
        Array.Fill(inland, -1);
        foreach (var land in lands)
        {
            land.Cover(row, 2, (i, away) => inland[i] = MathF.Max(inland[i], 1 - away));
        }

        for (var i = 0; i < row.Width; i++) inland[i] += 0.08f * row.R[i];
    }
}

/// <summary>Continents whose coasts are drawn point by point.</summary>
public sealed class DrawnContinents(Coastline coast) : Continents
{
    internal override void Measure(GroundRow row, float[] inland)
    {
        for (var i = 0; i < row.Width; i++)
        {
            var (a, b, r) = (row.A[i], row.B[i], row.R[i]);
            inland[i] = coast.DegreesInland(row.Longitude[i] + 1.4f * a + 0.5f * r, row.Latitude + 1.2f * b) / 12 + 0.03f * r;
        }
    }
}
