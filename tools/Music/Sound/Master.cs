namespace Oravine.Music;

/// <summary>The last hand on a piece: silence at both ends, no rumble, the same loudness as its neighbours.</summary>
public static class Master
{
    private const double Target = -18;
    private static readonly double Peak = Stereo.Gain(-1.5);

    public static void Finish(Stereo piece, double fadeIn, double fadeOut)
    {
        foreach (var channel in new[] { piece.Left, piece.Right })
        {
            Filter.HighPass(32).Run(channel);
            Filter.LowPass(14000).Run(channel);
        }

        var seconds = (double)piece.Length / Stereo.Rate;
        piece.Scale(i =>
        {
            var t = (double)i / Stereo.Rate;
            return Ease(t / fadeIn) * Ease((seconds - t) / fadeOut);
        });

        var gain = Stereo.Gain(Target - Loudness.Of(piece));
        var highest = piece.Left.Concat(piece.Right).Max(Math.Abs);
        piece.Scale(_ => Math.Min(gain, Peak / highest));
    }

    private static double Ease(double share) => Math.Pow(Math.Sin(Math.PI / 2 * Math.Clamp(share, 0, 1)), 2);
}
