using System.IO.Compression;

namespace Oravine.Core;

/// <summary>Puts saved files into a zip, and takes them out of one that anybody may have made.</summary>
public static class ZipMaster
{
    private const int MostFiles = 10_000;
    private const long MostBytes = 256L << 20;

    private static readonly uint[] Remainders = [.. Enumerable.Range(0, 256).Select(index => Remainder((uint)index))];

    /// <param name="names">In this order. A file that doesn't exist is left out.</param>
    public static byte[] CompressSaveGames(string folder, IEnumerable<string> names, Clock clock)
    {
        using var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var name in names)
            {
                if (WholeFile.Read(Path.Combine(folder, name)) is not { } content) continue;

                var entry = zip.CreateEntry(name, CompressionLevel.SmallestSize);
                entry.LastWriteTime = new DateTimeOffset(clock.UtcNow);
                using var target = entry.Open();
                target.Write(content);
            }
        }

        return bytes.ToArray();
    }

    /// <summary>
    /// Writes the files into an empty folder. False when the bytes are no zip, when anything in it is damaged, too large, there twice or
    /// not expected: then what lies in the folder is of no use.
    /// </summary>
    /// <param name="isExpected">Asked about every name. Plain names only: what has a folder in it is refused anyway.</param>
    /// <param name="mostBytes">Of all files together.</param>
    public static bool ExtractZipContent(byte[] zipFile, string outputFolder, Predicate<string> isExpected, long mostBytes = MostBytes)
    {
        try
        {
            using var zip = new ZipArchive(new MemoryStream(zipFile), ZipArchiveMode.Read);
            if (zip.Entries.Count > MostFiles) return false;

            var (names, left) = (new HashSet<string>(StringComparer.OrdinalIgnoreCase), mostBytes);
            foreach (var entry in zip.Entries)
            {
                var isPlain = entry.FullName.AsSpan().IndexOfAny("/\\:\0") < 0 && entry.FullName is not ("" or "." or "..");
                if (!isPlain || !isExpected(entry.FullName) || !names.Add(entry.FullName)) return false;
                if (Read(entry, left) is not { } content) return false;

                left -= content.Length;
                WholeFile.Write(Path.Combine(outputFolder, entry.FullName), content);
            }

            return true;
        }
        catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException or NotSupportedException)
        {
            Log.Error("Opening a zip", error);
            return false;
        }
    }

    /// <summary>None when there is more than there may be: whoever packed it may have thought of something that fills all memory.</summary>
    internal static byte[]? ReadAll(Stream source, long most)
    {
        using var content = new MemoryStream();
        var part = new byte[1 << 16];
        for (int count; (count = source.Read(part)) > 0;)
        {
            if (content.Length + count > most) return null;
            content.Write(part, 0, count);
        }

        return content.ToArray();
    }

    /// <summary>None when there is more in it than it may hold, whatever it says of itself, or something else.</summary>
    private static byte[]? Read(ZipArchiveEntry entry, long most)
    {
        using var source = entry.Open();
        return ReadAll(source, most) is { } bytes && Checksum(bytes) == entry.Crc32 ? bytes : null;
    }

    /// <summary>The CRC-32 that zips hold.</summary>
    private static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        foreach (var one in bytes) sum = sum >> 8 ^ Remainders[(byte)(sum ^ one)];
        return ~sum;
    }

    private static uint Remainder(uint value)
    {
        for (var bit = 0; bit < 8; bit++) value = (value & 1) == 0 ? value >> 1 : value >> 1 ^ 0xEDB88320;
        return value;
    }
}
