using System.Net;

namespace Oravine.Engine;

/// <summary>Sends and reads in parts and tells of each, so that somebody can see whether anything moves.</summary>
internal static class WebPace
{
    private const int PartSize = 1 << 16;

    public static HttpContent Told(HttpContent content, Action moved) => new ToldContent(content, moved);

    /// <exception cref="HttpRequestException">There is more than it may be.</exception>
    public static async Task<byte[]> Read(HttpContent content, int mostBytes, Action moved, CancellationToken end)
    {
        await using var source = await content.ReadAsStreamAsync(end).ConfigureAwait(false);
        using var body = new MemoryStream((int)Math.Clamp(content.Headers.ContentLength ?? 0, 0, mostBytes));
        var part = new byte[PartSize];
        for (int count; (count = await source.ReadAsync(part, end).ConfigureAwait(false)) > 0;)
        {
            if (body.Length + count > mostBytes) throw new HttpRequestException("The answer is too long.");
            body.Write(part, 0, count);
            moved();
        }

        return body.ToArray();
    }

    private sealed class ToldContent : HttpContent
    {
        private readonly HttpContent content;
        private readonly Action moved;

        public ToldContent(HttpContent content, Action moved)
        {
            (this.content, this.moved) = (content, moved);
            foreach (var (name, values) in content.Headers) Headers.TryAddWithoutValidation(name, values);
        }

        protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context) => SerializeToStreamAsync(stream, context, default);

        protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context, CancellationToken end) =>
            content.CopyToAsync(new ToldStream(stream, moved), context, end);

        protected override bool TryComputeLength(out long length)
        {
            length = content.Headers.ContentLength ?? 0;
            return content.Headers.ContentLength is not null;
        }

        protected override void Dispose(bool isDisposing)
        {
            if (isDisposing) content.Dispose();
            base.Dispose(isDisposing);
        }
    }

    private sealed class ToldStream(Stream target, Action moved) : Stream
    {
        public override bool CanRead => false;
        public override bool CanSeek => false;
        public override bool CanWrite => true;
        public override long Length => throw new NotSupportedException();

        public override long Position
        {
            get => throw new NotSupportedException();
            set => throw new NotSupportedException();
        }

        public override async ValueTask WriteAsync(ReadOnlyMemory<byte> bytes, CancellationToken end = default)
        {
            for (; bytes.Length > 0; bytes = bytes[Math.Min(PartSize, bytes.Length)..])
            {
                await target.WriteAsync(bytes[..Math.Min(PartSize, bytes.Length)], end).ConfigureAwait(false);
                moved();
            }
        }

        public override Task WriteAsync(byte[] buffer, int offset, int count, CancellationToken end) =>
            WriteAsync(buffer.AsMemory(offset, count), end).AsTask();

        public override Task FlushAsync(CancellationToken end) => target.FlushAsync(end);
        public override void Flush() => target.Flush();
        public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
        public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();
        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
        public override void SetLength(long value) => throw new NotSupportedException();
    }
}
