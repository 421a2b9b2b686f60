namespace Oravine.Music;

/// <summary>Sound in two channels.</summary>
public sealed class Stereo(int length)
{
    public const int Rate = 48000;

    public float[] Left { get; } = new float[length];
    public float[] Right { get; } = new float[length];
    public int Length => length;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    public void Add(Stereo other)
    {
        for (var i = 0; i < Math.Min(length, other.Length); i++)
        {
            Left[i] += other.Left[i];
            Right[i] += other.Right[i];
        }
    }

    public void Scale(Func<int, double> gain)
    {
        for (var i = 0; i < length; i++)
        {
            var g = (float)gain(i);
            Left[i] *= g;
            Right[i] *= g;
        }
    }
}
