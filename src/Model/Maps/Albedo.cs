using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <summary>Dark sands and bright dust, whatever lies beneath them.</summary>
internal static class Albedo
{
    public static void Shape(GroundRow row, GroundRule rule)
    {
        var light = row.Undarkened;
        Array.Fill(light, 1);
        foreach (var patch in rule.Dark)
        {
            patch.Cover(row, 1.75f, (i, away) => light[i] *= 1 - patch.Weight * (1 - Step(0.35f, 1.75f, away)));
        }

        foreach (var patch in rule.Bright)
        {
            patch.Cover(row, 1.45f, (i, away) => row.Tone[i] += patch.Weight * (1 - Step(0.2f, 1.45f, away)));
        }

        for (var i = 0; i < row.Width; i++)
        {
            var (r, t, k) = (row.R[i], row.T[i], row.K[i]);
            var d = 1 - light[i];
            var torn = d + (0.42f * t + 0.14f * r + 0.2f * (k - 0.33f)) * (0.25f + 1.5f * d * (1 - d));
            var cover = 0.55f * Step(0.12f, 0.95f, torn) + 0.45f * Step(0.34f, 0.66f, torn);
            row.Tone[i] += 0.12f * t - 0.09f * row.Rugged[i] * (k - 0.35f) - cover * (0.27f + 0.17f * d + 0.16f * t + 0.1f * r);
        }
    }
}
