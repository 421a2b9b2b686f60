using System.IO.Compression;
using System.Text;

namespace Oravine.Core.Tests;

public sealed class ZipMasterTests : SaveTests
{
    private const int MostBytes = 1_000_000;

    private static readonly Dictionary<string, Func<byte[]>> Refused = new()
    {
        ["no zip"] = () => Encoding.ASCII.GetBytes("<html>Please sign in to this network</html>"),
        ["nothing"] = () => [],
        ["cut off"] = () => Zip(("a.dat", "A"), ("b.dat", "B"))[..^30],
        ["a letter changed"] = () => Changed(Zip(("a.dat", "AAAA"))),
        ["out of the folder"] = () => Zip(("a.dat", "A"), ("../a.dat", "B")),
        ["an absolute path"] = () => Zip(("/tmp/a.dat", "A")),
        ["another drive"] = () => Zip((@"C:\a.dat", "A")),
        ["a folder"] = () => Zip(("a.dat/", "")),
        ["an unexpected name"] = () => Zip(("a.dat", "A"), ("playerID.txt", "me")),
        ["a name twice"] = () => Zip(("a.dat", "A"), ("A.dat", "B")),
        ["more files than anybody has"] = () => Zip([.. Enumerable.Range(0, 10_001).Select(i => ($"{i}.dat", ""))]),
        ["more bytes than anybody has"] = () => Zip([.. Enumerable.Range(0, 5).Select(i => ($"{i}.dat", new string('a', MostBytes / 4)))]),
    };

    public static TheoryData<string> AllRefused => [.. Refused.Keys];

    [Theory]
    [MemberData(nameof(AllRefused))]
    public void Whatever_is_not_as_expected_is_refused(string what)
    {
        var folder = In("target");

        Assert.False(ZipMaster.ExtractZipContent(Refused[what](), folder, name => name.EndsWith(".dat", StringComparison.Ordinal), MostBytes));
        Assert.Empty(Files());
    }

    [Fact]
    public void Files_come_out_as_they_went_in()
    {
        var content = new byte[300_000];
        new Random(1).NextBytes(content);
        File.WriteAllBytes(In("b.dat"), content);
        File.WriteAllText(In("a.dat"), "");

        var zip = ZipMaster.CompressSaveGames(Folder, ["b.dat", "missing.dat", "a.dat"], Clock);
        using (var read = new ZipArchive(new MemoryStream(zip)))
            Assert.Equal([("b.dat", Clock.UtcNow), ("a.dat", Clock.UtcNow)], read.Entries.Select(entry => (entry.FullName, entry.LastWriteTime.DateTime)));

        Assert.True(ZipMaster.ExtractZipContent(zip, In("target"), _ => true));
        Assert.Equal(content, File.ReadAllBytes(In("target/b.dat")));
    }

    private static byte[] Zip(params (string Name, string Text)[] files)
    {
        using var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (name, text) in files)
            {
                using var entry = zip.CreateEntry(name, text.Length < 10 ? CompressionLevel.NoCompression : CompressionLevel.Fastest).Open();
                entry.Write(Encoding.ASCII.GetBytes(text));
            }
        }

        return bytes.ToArray();
    }

    private static byte[] Changed(byte[] zip)
    {
        zip[zip.AsSpan().IndexOf("AAAA"u8)] = (byte)'B';
        return zip;
    }
}
