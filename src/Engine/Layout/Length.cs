namespace Oravine.Engine;

/// <summary>
/// A length in canvas units. One that was read from the screen remembers how it follows from the field's size, and so does
/// what is calculated from it: all that was placed by it finds its new place when the window takes another shape.
/// </summary>
public readonly struct Length : IEquatable<Length>, IComparable<Length>, IFormattable
{
    private readonly Rule? rule;
    private readonly float units;

    private Length(Rule? rule, float units) => (this.rule, this.units) = (rule, units);

    /// <summary>The same whatever the field's size.</summary>
    public bool IsFixed => rule is null;

    private float Now => rule is null ? units : rule.Now + units;

    public static implicit operator Length(float units) => new(null, units);
    public static implicit operator float(Length length) => length.Now;

    public static Length operator +(Length a, Length b) =>
        a.IsFixed || b.IsFixed ? new(a.rule ?? b.rule, a.units + b.units) : Of(a, b, static (a, b) => a + b);

    public static Length operator -(Length a, Length b) => b.IsFixed ? new(a.rule, a.units - b.units) : Of(a, b, static (a, b) => a - b);
    public static Length operator -(Length a) => 0 - a;
    public static Length operator *(Length a, Length b) => Of(a, b, static (a, b) => a * b);
    public static Length operator /(Length a, Length b) => Of(a, b, static (a, b) => a / b);

    public static Length Min(Length a, Length b) => Of(a, b, Math.Min);
    public static Length Max(Length a, Length b) => Of(a, b, Math.Max);
    public static Length Clamp(Length length, Length least, Length most) => Max(least, Min(length, most));
    public static Length Abs(Length length) => Max(length, -length);

    /// <summary>How many whole ones fit.</summary>
    public static Length Floor(Length a) => Of(a, 0, static (a, _) => MathF.Floor(a));

    public bool Equals(Length other) => Now.Equals(other.Now);
    public override bool Equals(object? other) => other is Length length && Equals(length);
    public int CompareTo(Length other) => Now.CompareTo(other.Now);
    public override int GetHashCode() => Now.GetHashCode();
    public override string ToString() => ToString(null, null);
    public string ToString(string? format, IFormatProvider? provider) => Now.ToString(format, provider);

    internal static Length Of(Screen screen, Func<Screen, float> read) => new(new Rule(screen, () => read(screen)), 0);

    private static Length Of(Length a, Length b, Func<float, float, float> calculate) =>
        (a.rule ?? b.rule) is { } rule ? Following(rule, a, b, calculate) : new Length(null, calculate(a.units, b.units));

    // On its own, or what it captures would be made for fixed lengths, too.
    private static Length Following(Rule rule, Length a, Length b, Func<float, float, float> calculate) =>
        new(new Rule(rule.Screen, () => calculate(a.Now, b.Now)), 0);

    /// <summary>Calculates once for each shape of the window.</summary>
    private sealed class Rule(Screen screen, Func<float> calculate)
    {
        private int shape = -1;

        public Screen Screen => screen;

        public float Now
        {
            get
            {
                if (shape != screen.Shape) (shape, field) = (screen.Shape, calculate());
                return field;
            }
        }
    }
}
