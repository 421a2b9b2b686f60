namespace Oravine.Music;

/// <summary>The orchestra: whom the pieces share.</summary>
public static class Players
{
    public static Ensemble Strings() => new((n, hertz) => Math.Pow(n, -1.05) * Dark(hertz, 4200)) { Openness = 12 };

    /// <summary>Odd overtones only: hollow and cold, like a pipe.</summary>
    public static Ensemble Hollow() => new((n, hertz) => (n % 2 == 1 ? 1 : 0.12) * Math.Pow(n, -1.5) * Dark(hertz, 1500))
    {
        Spread = 12, Attack = 3.5, Release = 5, Openness = 6,
    };

    /// <summary>Voices on an open "oo" that leans towards "ah" as it swells.</summary>
    public static Ensemble Choir() => new((n, hertz) =>
        Math.Pow(n, -0.9) * (0.22 * Dark(hertz, 2400)
        + Formant(hertz, 380, 130) + 0.55 * Formant(hertz, 820, 170)
        + 0.22 * Formant(hertz, 2700, 450) + 0.05 * Formant(hertz, 4200, 900)))
    {
        Spread = 34, Attack = 2.2, Release = 3.5, Openness = 11, Vibrato = 9,
    };

    /// <summary>The ground on which a piece stands.</summary>
    public static Ensemble Drone() => new((n, hertz) => Math.Pow(n, -1.7) * Dark(hertz, 500))
    {
        Spread = 5, Attack = 6, Release = 8, Openness = 5, Breath = 0.3,
    };

    /// <summary>One bowed string, half breath.</summary>
    public static Ensemble Solo() => new((n, hertz) => Math.Pow(n, -1.35) * Dark(hertz, 1900))
    {
        Spread = 7, Attack = 0.55, Release = 1.6, Openness = 7, Vibrato = 11, Breath = 0.08, Firm = 1500,
    };

    /// <summary>A flute of glass.</summary>
    public static Ensemble Flute() => new((n, hertz) => n switch { 1 => 1, 2 => 0.28, 3 => 0.16, _ => 0.3 * Math.Pow(n, -2) })
    {
        Spread = 9, Attack = 0.35, Release = 1.2, Openness = 9, Vibrato = 8, Breath = 0.08, Firm = 1500,
    };

    public static Ensemble Horn() => new((n, hertz) => Math.Pow(n, -0.7) * Dark(hertz, 650))
    {
        Spread = 10, Attack = 0.9, Release = 2, Openness = 6, Breath = 0.05, Firm = 900,
    };

    /// <summary>Light on the highest clouds; only ever heard through the hall.</summary>
    public static Ensemble Shimmer() => new((n, hertz) => Math.Pow(n, -1.2))
    {
        Spread = 26, Attack = 4, Release = 5, Openness = 9, Breath = 0.6,
    };

    public static Struck Bell() => new(
        new(0.5, 0.22, 1.2), new(1, 1, 1), new(2, 0.42, 0.7), new(2.99, 0.20, 0.5), new(4.21, 0.10, 0.25), new(5.43, 0.05, 0.15))
    {
        Seconds = 13, Touch = 0.006, Shimmer = 0.5, Width = 0.8,
    };

    /// <summary>A piano behind felt.</summary>
    public static Struck Piano(double damper = 0.5) => new(
        new(1, 1, 1), new(2.001, 0.52, 0.75), new(3.003, 0.26, 0.55), new(4.008, 0.13, 0.42),
        new(5.015, 0.07, 0.32), new(6.026, 0.035, 0.25), new(7.04, 0.015, 0.2))
    {
        Seconds = 11, Touch = 0.009, Shimmer = 0.22, Width = 0.25, Damper = damper,
    };

    public static Struck Harp() => new(
        new(1, 1, 1), new(2, 0.45, 0.6), new(3, 0.22, 0.4), new(4, 0.13, 0.28), new(5, 0.06, 0.2), new(6, 0.03, 0.15))
    {
        Seconds = 5, Touch = 0.004, Shimmer = 0.15, Width = 0.55,
    };

    /// <summary>A muted bar of wood and glass that keeps time.</summary>
    public static Struck Pulse() => new(new(1, 1, 1), new(2, 0.16, 0.5), new(3.93, 0.12, 0.15), new(6.8, 0.05, 0.05))
    {
        Seconds = 1.6, Touch = 0.007, Shimmer = 0.3, Width = 0.7, Echoes = 3,
    };

    private static double Dark(double hertz, double from) => 1 / (1 + Math.Pow(hertz / from, 2));

    private static double Formant(double hertz, double centre, double width) =>
        Math.Exp(-Math.Pow((hertz - centre) / width, 2) / 2);
}
