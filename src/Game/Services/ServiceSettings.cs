using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// Where the makers' services are, as "services.txt" tells in lines of "key = value". A service without an address doesn't exist: nothing
/// of it is seen, and nothing is sent.
/// </summary>
public sealed record ServiceSettings
{
    private const string Name = "services.txt";

    public static readonly ServiceSettings None = new();

    /// <summary>Answers the support desk, keeps the remote strings and tells the time.</summary>
    public Uri? Server { get; init; }

    /// <summary>The number by which the makers know this edition of the game.</summary>
    public int TrackID { get; init; }

    /// <summary>Reports of what players do may be sent.</summary>
    public bool SendsEvents { get; init; }

    /// <summary>Stands in for the publisher's program: films, codes, and what else <see cref="PluginMercury"/> knows.</summary>
    public Uri? Bridge { get; init; }

    // When holiday packs and gifts are on offer, besides the days that the game itself knows.
    public OfferWindow? Holidays { get; init; }
    public OfferWindow? Gifts { get; init; }

    public Uri? Shop { get; init; }
    public string ShopToken { get; init; } = "";

    /// <summary>The collection that the shop shows first.</summary>
    public string FeaturedCollection { get; init; } = "";

    /// <summary>Where players rate the game.</summary>
    public Uri? StorePage { get; init; }

    /// <summary>For players who would rather write a letter.</summary>
    public string SupportMail { get; init; } = "";

    // Pages about the game.
    public Uri? PublisherPage { get; init; }
    public Uri? GamePage { get; init; }
    public Uri? CommunityPage { get; init; }
    public Uri? EncyclopediaPage { get; init; }
    public Uri? FanEncyclopediaPage { get; init; }

    /// <summary>Through which shop the player got the game. It decides what is asked of him at the start.</summary>
    public Channel Channel { get; init; }

    // The publisher's services. Without the account's there is no signing in, and none of the others either.
    public Uri? AccountServer { get; init; }
    public Uri? ArchiveServer { get; init; }
    public Uri? MailServer { get; init; }
    public Uri? ItemLogServer { get; init; }
    public Uri? GameDataServer { get; init; }

    /// <summary>Known to these services and to the game, and never sent.</summary>
    public string SigningKey { get; init; } = "";

    // The national service that knows players' real names.
    public Uri? RealNameServer { get; init; }
    public string RealNameAppID { get; init; } = "";
    public string RealNameBizID { get; init; } = "";
    public string RealNameSecretKey { get; init; } = "";

    /// <summary>Players can sign in.</summary>
    public bool HasAccounts => AccountServer is not null && Bridge is not null;

    public bool AsksNationalService => this is { Channel: Channel.TapTap, RealNameServer: not null, RealNameSecretKey: not "" };

    /// <summary>The file in the first folder that has one. With a slip in it there are no services.</summary>
    public static ServiceSettings Read(params string[] folders)
    {
        var file = folders.Select(folder => Path.Combine(folder, Name)).FirstOrDefault(File.Exists);
        try
        {
            return file is null ? None : Read(File.ReadAllText(file));
        }
        catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
        {
            Log.Write($"There are no services, for \"{file}\" has a slip. {error.Message}");
            return None;
        }
    }

    /// <exception cref="FormatException">Says in which line the slip is.</exception>
    public static ServiceSettings Read(string text)
    {
        var lines = new KeyedLines(text);
        var settings = new ServiceSettings
        {
            Server = Address(lines, "server"),
            TrackID = lines.Take("track_id", KeyedLines.Whole, () => 0),
            SendsEvents = lines.Flag("lanternis_enabled", false),
            Bridge = Address(lines, "bridge"),
            Holidays = Days(lines, "holiday_packs", PaidKind.Holiday),
            Gifts = Days(lines, "gift_packs", PaidKind.Gift),
            Shop = Address(lines, "shop"),
            ShopToken = lines.Written("shop_token"),
            FeaturedCollection = lines.Written("shop_featured"),
            StorePage = Page(lines, "store_page"),
            SupportMail = lines.Written("support_mail"),
            PublisherPage = Page(lines, "publisher_page"),
            GamePage = Page(lines, "game_page"),
            CommunityPage = Page(lines, "community_page"),
            EncyclopediaPage = Page(lines, "encyclopedia_page"),
            FanEncyclopediaPage = Page(lines, "fan_encyclopedia_page"),
            Channel = lines.Take("channel", Named, () => Channel.None),
            AccountServer = Address(lines, "account_server"),
            ArchiveServer = Address(lines, "archive_server"),
            MailServer = Address(lines, "mail_server"),
            ItemLogServer = Address(lines, "item_log_server"),
            GameDataServer = Address(lines, "game_data_server"),
            SigningKey = lines.Written("signing_key"),
            RealNameServer = Address(lines, "real_name_server"),
            RealNameAppID = lines.Written("real_name_app_id"),
            RealNameBizID = lines.Written("real_name_biz_id"),
            RealNameSecretKey = lines.Take("real_name_secret_key", Key, () => ""),
        };
        lines.End();
        return settings;
    }

    private static Channel Named(string name) =>
        Enum.TryParse<Channel>(name, out var channel) && Enum.IsDefined(channel) ? channel : throw new FormatException("is no channel");

    private static string Key(string digits) =>
        digits.Length is 0 or 32 && digits.All(char.IsAsciiHexDigit) ? digits : throw new FormatException("is no key of 32 hexadecimal digits");

    /// <summary>Ends in a slash, so that paths can be put behind it.</summary>
    private static Uri? Address(KeyedLines lines, string key) => Page(lines, key, address => address.EndsWith('/') ? address : address + "/");

    private static OfferWindow? Days(KeyedLines lines, string key, PaidKind kind) =>
        lines.Take<OfferWindow?>(key, days => OfferWindow.Read(kind, days), () => null);

    private static Uri? Page(KeyedLines lines, string key, Func<string, string>? complete = null) => lines.Take(key, value =>
        value == "" ? null
        : Uri.TryCreate(complete?.Invoke(value) ?? value, UriKind.Absolute, out var address) && Web.IsSafe(address) ? address
        : throw new FormatException("is no address that begins with https://"), () => null);
}
