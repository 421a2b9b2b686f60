namespace Oravine.Model;

/// <summary>Turns kilometres into the share of a world's height range that sea and lava levels are told in.</summary>
public readonly record struct HeightScale(float LowestKm, float SpanKm)
{
    public static readonly HeightScale Mars = new(-8.2f, 29.4f);

    public float Share(float km) => Math.Clamp((km - LowestKm) / SpanKm, 0, 1);
}
