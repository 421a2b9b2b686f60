namespace Oravine.Music;

/// <summary>A filter of second order with its memory; one for each channel.</summary>
public sealed class Filter(double b0, double b1, double b2, double a1, double a2)
{
    private double first, second;

    /// <summary>Takes away what lies below <paramref name="hertz"/>, and any offset with it.</summary>
    public static Filter HighPass(double hertz)
    {
        var (cos, alpha) = Angle(hertz);
        var a0 = 1 + alpha;
        return new((1 + cos) / 2 / a0, -(1 + cos) / a0, (1 + cos) / 2 / a0, -2 * cos / a0, (1 - alpha) / a0);
    }

    public static Filter LowPass(double hertz)
    {
        var (cos, alpha) = Angle(hertz);
        var a0 = 1 + alpha;
        return new((1 - cos) / 2 / a0, (1 - cos) / a0, (1 - cos) / 2 / a0, -2 * cos / a0, (1 - alpha) / a0);
    }

    public float Next(float value)
    {
        var result = b0 * value + first;
        first = b1 * value - a1 * result + second;
        second = b2 * value - a2 * result;
        return (float)result;
    }

    public void Run(float[] values)
    {
        for (var i = 0; i < values.Length; i++) values[i] = Next(values[i]);
    }

    private static (double Cos, double Alpha) Angle(double hertz)
    {
        var angle = Math.Tau * hertz / Stereo.Rate;
        return (Math.Cos(angle), Math.Sin(angle) / Math.Sqrt(2));
    }
}
