using System.Numerics;

namespace Oravine.Game;

/// <summary>Night lights turn from orange over white to light blue as science advances.</summary>
public static class CityColours
{
    private static readonly Vector3 Orange = new Vector3(255, 173, 31) / 255;
    private static readonly Vector3 White = Vector3.One;
    private static readonly Vector3 Blue = new Vector3(31, 203, 255) / 255;

    public static Vector3 At(double science)
    {
        var place = (float)Math.Clamp(science, 0, 1) * 2;
        return place < 1 ? Vector3.Lerp(Orange, White, place) : Vector3.Lerp(White, Blue, place - 1);
    }
}
