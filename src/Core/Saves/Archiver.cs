using System.Security.Cryptography;
using System.Text;

namespace Oravine.Core;

/// <summary>Text files in the save folder, plain or enciphered, and the ids of this player and this device.</summary>
public sealed class Archiver(string folder, Encryption cipher)
{
    private const int IdLength = 32;

    private readonly Dictionary<string, string> ids = [];

    public string ArchivePath => folder;

    /// <summary>Without a key the text is written as it is.</summary>
    public bool SyncSaveFile(string filePath, string json, string? encryptionKey = null)
    {
        try
        {
            var bytes = string.IsNullOrWhiteSpace(encryptionKey)
                ? [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(json)]
                : cipher.Encrypt(json, encryptionKey);
            if (bytes is null) return false;

            WholeFile.Write(filePath, bytes);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Error with sync save", error);
            return false;
        }
    }

    /// <summary>None when there is no such file, or it can't be read with this key.</summary>
    public string? SyncLoadFile(string filePath, string? encryptionKey = null)
    {
        if (WholeFile.Read(filePath) is not { } bytes) return null;
        if (string.IsNullOrWhiteSpace(encryptionKey)) return Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');

        return cipher.Decrypt(bytes, encryptionKey) is { Length: > 0 } text ? text : null;
    }

    public string PlayerID(string? preexistingPlayerID = null) => Id("playerID.txt", preexistingPlayerID);

    public string DeviceID(string? preexistingDeviceID = null) => Id("deviceID.txt", preexistingDeviceID);

    public static string CalculateMD5Hash(string input) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(input)));

    public static string CalculateSHA256Hash(string input) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(input)));

    /// <summary>A file that can't be read gets a new id: other files are enciphered with it and must never go without.</summary>
    private string Id(string name, string? given)
    {
        var file = Path.Combine(folder, name);
        if (string.IsNullOrWhiteSpace(given))
        {
            if (ids.TryGetValue(name, out var known)) return known;
            if (SyncLoadFile(file)?.Trim() is { Length: > 0 } read) return ids[name] = read;

            given = Chance.Fresh().StringOfLength(IdLength);
        }

        if (ids.GetValueOrDefault(name) != given) SyncSaveFile(file, given);
        return ids[name] = given;
    }
}
