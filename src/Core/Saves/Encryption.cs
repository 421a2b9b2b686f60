using System.Security.Cryptography;
using System.Text;

namespace Oravine.Core;

/// <summary>
/// AES-256-CBC with one vector for all files. Vector and pass phrase are part of the file format, not protection:
/// files written with others can't be read.
/// </summary>
public sealed class Encryption(string passPhrase = "Moss grows where kind rain falls", string vector = "4071936258142097")
{
    private const int KeyLength = 32;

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
            var plain = aes.DecryptCbc(cipher, iv);
            return System.Text.Unicode.Utf8.IsValid(plain) ? plain : null;
        }
        catch (CryptographicException)
        {
            return null;
        }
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
