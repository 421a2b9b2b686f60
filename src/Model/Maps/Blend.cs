namespace Oravine.Model;

internal static class Blend
{
    /// <summary>0 at <paramref name="from"/>, 1 at <paramref name="to"/>, also when that lies lower, and smooth between.</summary>
    public static float Step(float from, float to, float x)
    {
        var t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    public static float Mix(float a, float b, float t) => a + (b - a) * t;
}
