using System.Text;

namespace Oravine.Music;

/// <summary>Writes sound as 24-bit PCM.</summary>
public static class WavFile
{
    private const int Frame = 6;

    public static void Write(string path, Stereo sound)
    {
        using var file = new BinaryWriter(File.Create(path), Encoding.ASCII);
        var size = sound.Length * Frame;
        file.Write("RIFF"u8);
        file.Write(36 + size);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(Stereo.Rate);
        file.Write(Stereo.Rate * Frame);
        file.Write((short)Frame);
        file.Write((short)24);
        file.Write("data"u8);
        file.Write(size);
        for (var i = 0; i < sound.Length; i++)
        {
            Write(file, sound.Left[i]);
            Write(file, sound.Right[i]);
        }
    }

    private static void Write(BinaryWriter file, float value)
    {
        var level = (int)Math.Round(Math.Clamp(value, -1, 1) * 0x7FFFFF);
        file.Write((short)level);
        file.Write((sbyte)(level >> 16));
    }
}
