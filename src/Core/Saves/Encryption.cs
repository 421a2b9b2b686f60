using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Oravine.Core;

/// <summary>
/// AES-256-CBC with one vector for all files. Vector and pass phrase are part of the file format, not protection:
/// files written with others can't be read.
/// </summary>
public sealed class Encryption(string passPhrase = "Moss grows where kind rain falls", string vector = "4071936258142097")
{
    private const int KeyLength = 32, MostBytes = 64 << 20;

    private readonly byte[] iv = Encoding.ASCII.GetBytes(vector);
    private readonly byte[] ownKey = KeyFrom(passPhrase);

    /// <summary>None for an empty text or key.</summary>
    public byte[]? Encrypt(string original, string key)
    {
        if (original.Length > 0 && key.Length > 0) return Encipher(Encoding.UTF8.GetBytes(original), KeyFrom(key));

        Log.Write("Error: nothing to encipher, or no key to do it with.");
        return null;
    }

    /// <summary>The empty text when the bytes weren't made with this key, or were damaged.</summary>
    public string Decrypt(byte[] soup, string key)
    {
        if (key.Length > 0 && Decipher(soup, KeyFrom(key)) is { } plain) return Encoding.UTF8.GetString(plain).TrimStart('\uFEFF');

        Log.Write("Error: the bytes can't be deciphered.");
        return "";
    }

    public byte[] Encipher(ReadOnlySpan<byte> plain) => Encipher(plain, ownKey);

    /// <summary>A tenth as long, for what has to travel: once enciphered nothing can be compressed. It is deciphered like all else.</summary>
    public byte[] EncipherTightly(ReadOnlySpan<byte> plain)
    {
        using var packed = new MemoryStream();
        using (var packer = new GZipStream(packed, CompressionLevel.SmallestSize)) packer.Write(plain);
        return Encipher(packed.ToArray());
    }

    public byte[]? Decipher(ReadOnlySpan<byte> cipher) => Decipher(cipher, ownKey);

    private byte[] Encipher(ReadOnlySpan<byte> plain, byte[] key)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        return aes.EncryptCbc(plain, iv);
    }

    /// <summary>A damaged block turns into noise, which is hardly ever valid UTF-8.</summary>
    private byte[]? Decipher(ReadOnlySpan<byte> cipher, byte[] key)
    {
        if (cipher.IsEmpty) return null;

        try
        {
            using var aes = Aes.Create();
            aes.Key = key;
            byte[]? plain = aes.DecryptCbc(cipher, iv);
            if (plain is [0x1F, 0x8B, ..]) plain = Unpack(plain); // no text begins like this
            return plain is not null && System.Text.Unicode.Utf8.IsValid(plain) ? plain : null;
        }
        catch (Exception error) when (error is CryptographicException or InvalidDataException)
        {
            return null;
        }
    }

    private static byte[]? Unpack(byte[] packed)
    {
        using var source = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        return ZipMaster.ReadAll(source, MostBytes);
    }

    /// <summary>A short key text is repeated, a long one cut.</summary>
    private static byte[] KeyFrom(string text)
    {
        ArgumentException.ThrowIfNullOrEmpty(text);
        return Encoding.ASCII.GetBytes(string.Create(KeyLength, text, static (key, text) =>
        {
            for (var i = 0; i < key.Length; i++) key[i] = text[i % text.Length];
        }));
    }
}
