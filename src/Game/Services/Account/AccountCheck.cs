using Oravine.Core;

namespace Oravine.Game;

/// <summary>The publisher's account service knows the player, and has his real name checked. Whom it can't tell plays as a visitor.</summary>
public sealed class AccountCheck(AccountState account, PluginMercury bridge, Action<KnownPlayer> begin, string deviceID)
    : PlayerCheck(begin, deviceID)
{
    private const int MostAttempts = 3;

    /// <summary>By these words of the service one knows that the name is still being looked at.</summary>
    private static readonly string[] UnderWay = ["防沉迷系统繁忙", "BUS AUTH CODE ALREADY IN USE"];

    private int attempts;

    /// <summary>A login that the service doesn't take any more is no reason to be a visitor: he can sign in anew.</summary>
    public override async Task<Identity> Recognise() =>
        await account.Resume().ConfigureAwait(false) is { Kind: not ReplyKind.Refused } reply ? Read(reply) : new Stranger();

    public override async Task<Identity> SignIn() => Read(await account.SignIn(bridge).ConfigureAwait(false));

    public override async Task<Identity> Verify(string realName, string idNumber)
    {
        attempts++;
        var reply = await account.AuthID(realName, idNumber).ConfigureAwait(false);
        if (reply is null or { IsSuccess: true } && account.Player is { } player) return Find(player, idNumber);
        if (reply is { Kind: ReplyKind.TimedOut }) return new Visitor(VisitorReason.NoNameCheck);

        var words = reply?.Message ?? "";
        if (UnderWay.Any(words.Contains)) return new Visitor(VisitorReason.NameUnderWay);
        return attempts < MostAttempts ? new NameRefused(words) : new Visitor(VisitorReason.NameRefusedTooOften);
    }

    /// <summary>What a login tells. Whoever has a number at the national service is verified, even if it is empty.</summary>
    /// <param name="reply">None when the player has changed his mind.</param>
    public Identity Read(ServiceReply? reply) => (reply, account.Player) switch
    {
        ({ Kind: ReplyKind.Refused }, _) => new Visitor(VisitorReason.LoginRefused),
        (not { IsSuccess: true }, _) or (_, null) => new Visitor(VisitorReason.NoLogin),
        (_, var player) when reply.Fields["pi"] is not null => Find(player, player.IDNumber),
        (_, { RealName: not "", IDNumber: not "" }) => new Visitor(VisitorReason.NameUnderWay),
        _ => new Nameless(),
    };

    private static Known Find(PlayerState player, string idNumber) =>
        new(new KnownPlayer(StoredText.Of(player.UserID), IdentityNumber.Born(idNumber), IsVisitor: false));
}
