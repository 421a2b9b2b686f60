namespace Oravine.Music;

/// <summary>The last hand on a piece: no rumble, no passage that is lost or startles, the same loudness as its neighbours.</summary>
public static class Master
{
    private const double Target = -18;
    private static readonly double Peak = Stereo.Gain(-1.5);

    /// <summary>With silence at both ends.</summary>
    public static void Finish(Stereo piece, double fadeIn, double fadeOut)
    {
        Clean(piece);
        Even(piece);
        var seconds = (double)piece.Length / Stereo.Rate;
        piece.Scale(i =>
        {
            var t = (double)i / Stereo.Rate;
            return Ease(t / fadeIn) * Ease((seconds - t) / fadeOut);
        });
        Level(piece);
    }

    /// <summary>For a piece that is heard again and again: what still sounds after <paramref name="seconds"/> sounds into its beginning.</summary>
    public static Stereo Round(Stereo piece, double seconds)
    {
        const double last = 4;
        Clean(piece);
        piece.Scale(i => Ease((piece.Length - i) / (last * Stereo.Rate)));

        // It begins where both channels are next to zero, or it would begin with a click.
        var length = Stereo.Samples(seconds);
        var start = Enumerable.Range(0, Stereo.Rate / 4).MinBy(i =>
            Math.Abs(piece.Left[i] + piece.Left[i + length]) + Math.Abs(piece.Right[i] + piece.Right[i + length]));
        var round = new Stereo(length);
        for (var i = 0; i < piece.Length; i++)
        {
            var place = (i - start + length) % length;
            round.Left[place] += piece.Left[i];
            round.Right[place] += piece.Right[i];
        }

        Even(round);
        Level(round);
        return round;
    }

    private static void Clean(Stereo piece)
    {
        foreach (var channel in new[] { piece.Left, piece.Right })
        {
            Filter.HighPass(32).Run(channel);
            Filter.LowPass(14000).Run(channel);
        }
    }

    /// <summary>
    /// Soft and loud passages come half the way towards each other, as slowly as a hand on the fader: a game is heard beside other things,
    /// often from small speakers. The end leads to the beginning.
    /// </summary>
    private static void Even(Stereo piece)
    {
        const int around = 10;
        var blocks = Loudness.Blocks(piece);
        var usual = Loudness.Of(piece);
        var gains = blocks.Select((_, i) =>
        {
            var here = Enumerable.Range(i - around, 2 * around + 1).Average(near => blocks[(near + blocks.Length) % blocks.Length]);
            return Stereo.Gain(Math.Clamp((usual - Loudness.Lufs(here)) / 2, -4, 9));
        }).ToArray();

        piece.Scale(i =>
        {
            var place = i / (Loudness.Block * Stereo.Rate);
            var at = (int)place;
            return gains[at] + (place - at) * (gains[(at + 1) % gains.Length] - gains[at]);
        });
    }

    private static void Level(Stereo piece)
    {
        var gain = Stereo.Gain(Target - Loudness.Of(piece));
        var highest = piece.Left.Concat(piece.Right).Max(Math.Abs);
        piece.Scale(_ => Math.Min(gain, Peak / highest));
    }

    private static double Ease(double share) => Math.Pow(Math.Sin(Math.PI / 2 * Math.Clamp(share, 0, 1)), 2);
}
