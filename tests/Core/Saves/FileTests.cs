using System.Runtime.Versioning;

namespace Oravine.Core.Tests;

public class FileTests : SaveTests
{
    private readonly Encryption cipher = new();

    [Fact]
    public void The_cipher_is_a_format()
    {
        var soup = new Encryption(vector: "0123456789012345").Encrypt("{}", "abc")!;

        Assert.Equal("EC6F256EE29F64BF64342F8E6C595F1D", Convert.ToHexString(soup));
    }

    [Fact]
    public void A_key_is_repeated_or_cut_to_32_letters()
    {
        var soup = cipher.Encrypt("Ganymed, 木星", "abcde")!;

        Assert.Equal("Ganymed, 木星", cipher.Decrypt(soup, string.Concat(Enumerable.Repeat("abcde", 9))));
        Assert.Equal("", cipher.Decrypt(soup, "abcdf"));
        Assert.Equal("", cipher.Decrypt(soup[..^1], "abcde"));
        Assert.Null(cipher.Encrypt("text", ""));
    }

    [Fact]
    public void What_travels_is_packed_and_read_like_all_else()
    {
        var text = System.Text.Encoding.UTF8.GetBytes(string.Concat(Enumerable.Repeat("Ganymed, 木星", 5000)));
        var soup = cipher.EncipherTightly(text);

        Assert.InRange(soup.Length, 1, text.Length / 10);
        Assert.Equal(text, cipher.Decipher(soup));
        Assert.Null(cipher.Decipher(soup[..^16]));
        Assert.Null(cipher.Decipher(cipher.EncipherTightly(new byte[65 << 20]))); // more than any record holds
    }

    [Fact]
    public void Ids_stay_and_an_unreadable_one_is_replaced()
    {
        var id = new Archiver(Folder, cipher).PlayerID();
        Assert.Matches("^[a-zA-Z0-9]{32}$", id);
        Assert.Equal(id, new Archiver(Folder, cipher).PlayerID());
        Assert.Equal("given", new Archiver(Folder, cipher).PlayerID("given"));
        Assert.Equal("given", new Archiver(Folder, cipher).PlayerID());

        File.WriteAllText(In("playerID.txt"), " ");
        var fresh = new Archiver(Folder, cipher).PlayerID();
        Assert.Equal((32, fresh), (fresh.Length, new Archiver(Folder, cipher).PlayerID()));
    }

    /// <summary>In a folder that is open to them, and also what was written before this was so.</summary>
    [Fact, UnsupportedOSPlatform("windows")]
    public void Other_users_cannot_read_a_secret()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows keeps rights in another way.");

        const UnixFileMode onlyOwner = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        new SaveFolder(Folder, Clock, cipher).Write("Device.json", "{}"u8);
        var saves = new SaveFolder(Folder, Clock, cipher, secret: "Device.json");
        saves.HideSecret();
        for (var copies = 1; copies <= 3; copies++)
        {
            Assert.Equal(Enumerable.Repeat(onlyOwner, copies), Directory.GetFiles(Folder).Select(File.GetUnixFileMode));
            Clock.Advance(TimeSpan.FromMinutes(1));
            saves.Write("Device.json", "{}"u8);
        }

        saves.Write("FleetInfo.json", "{}"u8);
        Assert.NotEqual(onlyOwner, File.GetUnixFileMode(In("FleetInfo.json")));
    }

    [Theory]
    [InlineData("   ", true)]
    [InlineData("secret", false)]
    public void Texts_are_kept_plain_or_enciphered(string key, bool plain)
    {
        var archiver = new Archiver(Folder, cipher);

        Assert.True(archiver.SyncSaveFile(In("deep/note.txt"), "a note", key));

        Assert.Equal("a note", archiver.SyncLoadFile(In("deep/note.txt"), key));
        Assert.Equal(plain, File.ReadAllText(In("deep/note.txt")) == "a note");
        Assert.Null(archiver.SyncLoadFile(In("absent.txt"), key));
    }

    [Fact]
    public void A_state_file_always_has_its_lines()
    {
        foreach (var key in new[] { null, cipher })
        {
            var state = new StateFile(In("state.txt"), ["false", "0", "none"], key);
            Assert.Equal(["false", "0", "none"], state.Read());

            Assert.True(state.Write(["true", "7", "a\nb"]));
            Assert.Equal(["true", "7", "a b"], state.Read());
            state.Delete();
        }

        File.WriteAllText(In("state.txt"), "\uFEFFtrue\r\n");
        Assert.Equal(["true", "0"], new StateFile(In("state.txt"), ["false", "0"]).Read());
    }

    [Theory]
    [InlineData("2021-07-12 08:05:00")]
    [InlineData("2021/7/12 8:05:00")]
    [InlineData("07/12/2021 08:05:00")]
    [InlineData("12.07.2021 08:05:00")]
    public void Dates_of_older_files_are_understood(string text)
    {
        Assert.Equal(new DateTime(2021, 7, 12, 8, 5, 0), StoredText.ToDate(text));
        Assert.Equal(StoredText.ToDate(text), StoredText.ToDate(StoredText.Of(StoredText.ToDate(text)!.Value)));
        Assert.Null(StoredText.ToDate(text + "x"));
    }
}
