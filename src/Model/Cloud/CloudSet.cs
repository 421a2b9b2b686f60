using System.Collections.Immutable;
using System.Text.RegularExpressions;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>A zip ready to be uploaded.</summary>
/// <param name="Set">What is in it.</param>
public sealed record PackedSet(string UploadId, byte[] Zip, CloudSet Set);

/// <summary>
/// All that travels between a player's computers: account, wallet with the fleets, and games. Each file has been opened, and the account lists
/// just the games that are there.
/// </summary>
/// <param name="Fleet">None when the set has no such file, or it can't be read.</param>
public sealed partial record CloudSet(SaveFolder Folder, LMData Account, FleetData? Fleet, ImmutableArray<GameInfo> Games)
{
    private const string IndexFile = "data.dat", UploadKey = "CloudUpload", AnyGame = "-00000000000000000000000000000000";

    /// <summary>The upload that brought it here. Empty for a set of this device.</summary>
    public string UploadId => Account.ValueForKey(UploadKey) ?? "";

    /// <summary>What a player has who begins.</summary>
    public static CloudSet Empty(SaveFolder folder) => new(folder, new(), null, []);

    /// <summary>The saves of this device, as the archive would find them. Nobody may write there meanwhile.</summary>
    /// <exception cref="IOException">Account or wallet can't be read now, and must not pass for empty ones.</exception>
    public static CloudSet Read(SaveFolder folder)
    {
        var account = folder.Read<LMData>("");
        var set = Read(folder, account ?? new(), (id, saved) => true);
        return account is null && folder.FilesOf("").Any() || set.Fleet is null && folder.FilesOf(LMArchiver.FleetFile).Any()
            ? throw new IOException("The saves can't be read.")
            : set;
    }

    /// <summary>What somebody has uploaded. None when any of it is damaged, missing or not ours; then nothing was changed but the given folder.</summary>
    /// <param name="folder">Is emptied first, and holds the set from then on.</param>
    public static CloudSet? Open(byte[] zip, SaveFolder folder)
    {
        if (Directory.Exists(folder.ArchivePath)) Directory.Delete(folder.ArchivePath, recursive: true);
        if (!ZipMaster.ExtractZipContent(zip, folder.ArchivePath, IsExpected) || folder.Read<LMData>("") is not { } account) return null;

        // Ids and names lead to files, so that only those count which a game of ours can have.
        account.WorldEntries.RemoveAll(entry => entry.Key != entry.Value.PlanetName || !IsOurs(entry.Key + AnyGame, entry.Key));
        var set = Read(folder, account, (id, saved) => saved.GameID == id && IsOurs(id, saved.Game.PlanetName));
        var isWhole = set.Games.Length == Directory.GetFiles(folder.ArchivePath, "data_*").Length
            && set.Fleet is not null == File.Exists(folder.DataPath(LMArchiver.FleetFile));
        return isWhole ? set : null;
    }

    /// <summary>
    /// Makes the zip out of a copy that <see cref="LMArchiver.CopyTo(string)"/> has made. It holds every game that opens, if only as an
    /// older copy, and nothing that belongs to this device.
    /// </summary>
    /// <param name="uploadId">By which other devices know it again.</param>
    public static PackedSet Pack(SaveFolder copy, string uploadId, string playerID, Clock clock)
    {
        var set = Read(copy);
        var (account, games) = (set.Account, set.Games.RemoveAll(game => !IsOurs(game.GameId, game.PlanetName)));
        account.GameIDEntries.RemoveAll(id => !games.Any(game => game.GameId == id));
        foreach (var key in DeviceData.Keys) account.Remove(key);
        account.Add(UploadKey, uploadId);
        account.Add(LMConstants.LMPlayerIDUDKey, playerID);
        copy.Write("", Json.WriteBytes(account));

        string[] ids = ["", .. games.Select(game => game.GameId), LMArchiver.FleetFile];
        foreach (var id in ids) copy.Shrink(id);
        string[] files = [.. ids.Select(id => Path.GetFileName(copy.DataPath(id)))];
        return new(uploadId, ZipMaster.CompressSaveGames(copy.ArchivePath, files, clock), set with { Games = games });
    }

    /// <summary>Without what only tells where the set came from, or what some computer was like.</summary>
    internal LMData AccountToKeep()
    {
        var account = Account.Copy();
        foreach (var key in DeviceData.Keys.Append(UploadKey)) account.Remove(key);
        return account;
    }

    private static CloudSet Read(SaveFolder folder, LMData account, Func<string, LMSavedGame, bool> counts)
    {
        var games = ImmutableArray.CreateBuilder<GameInfo>();
        foreach (var id in account.GameIDEntries.Concat(folder.GamesBut([.. account.GameIDEntries, .. account.DeletedGames])).Distinct())
        {
            if (folder.Read<LMSavedGame>(id) is { } saved && counts(id, saved)) games.Add(new GameInfo(saved) { GameId = id });
        }

        account.GameIDEntries.Clear();
        account.GameIDEntries.AddRange(games.Select(game => game.GameId));
        return new(folder, account, folder.Read<FleetData>(LMArchiver.FleetFile), games.ToImmutable());
    }

    private static bool IsExpected(string file) => file is IndexFile or LMArchiver.FleetFile || GameFile().IsMatch(file);

    /// <summary>The world's name, "-" and 32 letters and digits. The name may be all that a player can type, but no way out of a folder.</summary>
    private static bool IsOurs(string id, string world) => GameID().IsMatch(id) && id[..^AnyGame.Length] == world;

    [GeneratedRegex(@"\A(?!.*[/\\]\.\.)[^\p{C}]{1,200}-[A-Za-z0-9]{32}\z")]
    private static partial Regex GameID();

    [GeneratedRegex(@"\Adata_[A-Za-z0-9]{32}\.dat\z")]
    private static partial Regex GameFile();
}
