using System.Diagnostics;
using System.Globalization;

namespace Oravine.Music;

/// <summary>Writes sound as Ogg Vorbis, as fine as the size allows.</summary>
public static class OggFile
{
    private const int Largest = 1_880_000;

    public static void Write(string path, Stereo sound)
    {
        var raw = Path.ChangeExtension(path, ".wav");
        WavFile.Write(raw, sound);
        try
        {
            for (var quality = 5.0; quality >= 0; quality -= 0.25)
            {
                Encode(raw, path, quality);
                if (new FileInfo(path).Length <= Largest) return;
            }
            throw new InvalidOperationException($"{path} is larger than {Largest} bytes even at the lowest quality");
        }
        finally
        {
            File.Delete(raw);
        }
    }

    /// <summary>The serial number is fixed, so that the same notes make the same file.</summary>
    private static void Encode(string raw, string path, double quality)
    {
        using var encoder = Process.Start("oggenc",
            ["--quiet", "--quality", quality.ToString(CultureInfo.InvariantCulture), "--serial", "1", "--output", path, raw]);
        encoder.WaitForExit();
        if (encoder.ExitCode != 0) throw new InvalidOperationException($"oggenc could not write {path}");
    }
}
