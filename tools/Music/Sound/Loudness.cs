namespace Oravine.Music;

/// <summary>Loudness as broadcasters measure it (ITU-R BS.1770): the ear's weighting, silence left out.</summary>
public static class Loudness
{
    public const double Block = 0.4;

    public static double Of(Stereo sound)
    {
        var blocks = Blocks(sound);
        var audible = blocks.Where(power => Lufs(power) > -70).DefaultIfEmpty(1e-12).ToArray();
        var gate = Lufs(audible.Average()) - 10;
        return Lufs(audible.Where(power => Lufs(power) > gate).Average());
    }

    public static double Lufs(double power) => 10 * Math.Log10(power + 1e-12) - 0.691;

    /// <summary>The power of every <see cref="Block"/> seconds.</summary>
    public static double[] Blocks(Stereo sound)
    {
        var size = Stereo.Samples(Block);
        var blocks = new double[sound.Length / size + 1];
        foreach (var channel in new[] { sound.Left, sound.Right })
        {
            // The two weighting stages at 48 kHz: the head's rise in the heights, then the ear's loss in the lows.
            var head = new Filter(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            var ear = new Filter(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (var i = 0; i < channel.Length; i++)
            {
                var value = ear.Next(head.Next(channel[i]));
                blocks[i / size] += value * value / size;
            }
        }
        return blocks;
    }
}
