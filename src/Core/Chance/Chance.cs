namespace Oravine.Core;

/// <summary>
/// The source of every random draw. Equal seeds give equal runs on every machine, and <see cref="State"/>
/// is all there is to keep of a run.
/// </summary>
public sealed class Chance(long seed)
{
    private const string Alphanumeric = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    public long State { get; set; } = seed;

    /// <summary>A source that nobody can foresee.</summary>
    public static Chance Fresh() => new(Random.Shared.NextInt64());

    /// <summary>64 random bits (SplitMix64).</summary>
    public ulong Bits()
    {
        State = unchecked(State + (long)0x9E3779B97F4A7C15);
        var bits = (ulong)State;
        bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
        return bits ^ (bits >> 31);
    }

    /// <summary>A whole number from <paramref name="from"/> up to, but without, <paramref name="end"/>.</summary>
    public int Integer(int from, int end)
    {
        if (end <= from) return from;

        var choices = (ulong)((long)end - from);
        return (int)(from + (long)Math.BigMul(Bits(), choices, out _));
    }

    /// <summary>A number between the two, both included.</summary>
    public float Real(float from, float to)
    {
        const float last = (1 << 24) - 1;
        var part = (Bits() >> 40) / last;
        return part == 1 ? to : from + (to - from) * part;
    }

    /// <summary>0 to <paramref name="max"/>; both ends come up half as often as the numbers between.</summary>
    public int TRRand(double max) => TRRandBetween(0, max);

    /// <summary>As <see cref="TRRand"/>, the ends again at half weight.</summary>
    public int TRRandBetween(double min, double max) => Rounded((float)min, (float)max);

    public int TRRandRadius(double num, double radius) =>
        Rounded((float)num - (float)radius, (float)num + (float)radius);

    /// <summary>One of 99 equal cases, 0 to 98, lies below <paramref name="chance"/>: 99 is already certain.</summary>
    public bool TRRandPercent(double chance) => Integer(0, 99) < chance;

    /// <summary>Letters and digits, as in the ids of games and sites.</summary>
    public string StringOfLength(int length) =>
        string.Create(Math.Max(length, 0), this, static (text, chance) =>
        {
            foreach (ref var letter in text) letter = Alphanumeric[chance.Integer(0, Alphanumeric.Length)];
        });

    private int Rounded(float from, float to) => (int)MathF.Round(Real(from, to));
}
