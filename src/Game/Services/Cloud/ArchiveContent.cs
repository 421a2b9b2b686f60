using System.Buffers;
using System.Buffers.Text;
using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;

namespace Oravine.Game;

/// <summary>
/// The question that brings a whole save to the publisher, written and signed piece by piece: as one text it would need ten times its size.
/// </summary>
internal sealed class ArchiveContent : HttpContent
{
    /// <summary>Bytes of the zip. Three of them make four letters.</summary>
    private const int PartSize = 3 << 14;

    private readonly byte[] zip, head, tail;

    public ArchiveContent(byte[] zip, string target, string signingKey)
    {
        this.zip = zip;
        head = Encoding.UTF8.GetBytes($"{{\"game\":\"{GameConfig.Game}\",\"target\":\"{target}\",\"archive\":\"");
        tail = Encoding.UTF8.GetBytes($"\",\"sign\":\"{Sign(target, signingKey)}\"}}");
        Headers.ContentType = MediaTypeHeaderValue.Parse("application/json;charset=utf-8");
    }

    /// <summary>How long a zip is on its way.</summary>
    public static long LengthOf(byte[] zip) => Base64.GetMaxEncodedToUtf8Length(zip.Length);

    protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context) => SerializeToStreamAsync(stream, context, default);

    protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context, CancellationToken end)
    {
        await stream.WriteAsync(head, end).ConfigureAwait(false);
        foreach (var part in Parts()) await stream.WriteAsync(part, end).ConfigureAwait(false);
        await stream.WriteAsync(tail, end).ConfigureAwait(false);
    }

    protected override bool TryComputeLength(out long length)
    {
        length = head.Length + LengthOf(zip) + tail.Length;
        return true;
    }

    /// <summary>As <see cref="GameConfig.Sign"/> does it.</summary>
    private string Sign(string target, string key)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        hash.AppendData("archive="u8);
        foreach (var part in Parts()) hash.AppendData(part.Span);
        hash.AppendData(Encoding.UTF8.GetBytes($"&game={GameConfig.Game}&target={target}&key={key}"));
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    /// <summary>In Base64. Each is valid until the next.</summary>
    private IEnumerable<ReadOnlyMemory<byte>> Parts()
    {
        var letters = new byte[PartSize / 3 * 4];
        for (var from = 0; from < zip.Length; from += PartSize)
        {
            var status = Base64.EncodeToUtf8(zip.AsSpan(from, Math.Min(PartSize, zip.Length - from)), letters, out _, out var written);
            if (status != OperationStatus.Done) throw new InvalidOperationException($"Base64: {status}");
            yield return letters.AsMemory(0, written);
        }
    }
}
