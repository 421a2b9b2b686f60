using Oravine.Core;

namespace Oravine.Game;

/// <summary>Who is signed in. It lives in memory only, and no word of it reaches the log.</summary>
/// <param name="Pi">The player's number at the national service, once it knows him.</param>
public sealed record PlayerState(int UserID, string UserName, string RealName, string IDNumber, string Pi, string Token);

/// <summary>The publisher's account service: who plays, whether his name is real, and that he still plays.</summary>
/// <param name="device">Keeps the login until the player signs out.</param>
public sealed class AccountState(GameConfig services, SettingsStore device)
{
    private const string KeptLogin = "LoginCode";

    public static readonly TimeSpan HeartTickTime = TimeSpan.FromSeconds(5);

    private const int LoginEnded = 40004;

    /// <summary>None while nobody is signed in.</summary>
    public PlayerState? Player { get; private set; }

    public bool IsLogined => Player is not null;
    public bool IsIDAuthed => Player is { Pi: not "" };

    /// <summary>He has signed in on this computer and not out again, though he may not be connected now.</summary>
    public bool HasLogin => device.Load(KeptLogin) is { Length: > 0 };

    /// <summary>The player wants to sign in: the publisher's program asks who he is.</summary>
    /// <returns>None when he changed his mind.</returns>
    public async Task<ServiceReply?> SignIn(PluginMercury bridge)
    {
        if (await bridge.Login() is not { } known) return null;

        var reply = await Login($"{services.Settings.Channel}", known.LoginCode);
        if (reply.IsSuccess) device.Save(known.LoginCode, KeptLogin);
        return reply;
    }

    /// <summary>Signs in again as whoever did so last.</summary>
    /// <returns>None without a login, also when he has signed out before the answer came.</returns>
    public async Task<ServiceReply?> Resume()
    {
        if (device.Load(KeptLogin) is not { Length: > 0 } code) return null;

        var reply = await Login($"{services.Settings.Channel}", code);
        if (HasLogin || !reply.IsSuccess) return reply;

        await SignOut();
        return null;
    }

    /// <summary>Also without a connection; then the service forgets the login by itself.</summary>
    public async Task SignOut()
    {
        device.Erase(KeptLogin);
        var leaving = Player;
        if (!await Logout() && Player == leaving) GoOnAs(null);
    }

    /// <param name="userType">The channel's name.</param>
    /// <param name="loginCode">A secret that the player got when he signed in.</param>
    public async Task<ServiceReply> Login(string userType, string loginCode)
    {
        var reply = await services.Ask(services.Settings.AccountServer, "login", TimeSpan.FromSeconds(20),
            ("usertype", userType), ("logincode", loginCode), ("deviceid", services.DeviceID)).ConfigureAwait(false);

        // Worlds belong to the account's number: players without one would share theirs.
        if (reply.IsSuccess && (reply.Number("userid") is not > 0 || reply.Field("token") == "")) reply = reply with { Kind = ReplyKind.None };
        if (!reply.IsSuccess)
        {
            Tell("login", reply);
            return reply;
        }

        GoOnAs(new PlayerState(reply.Number("userid")!.Value, reply.Field("username"), reply.Field("realname"), reply.Field("idnumber"),
            reply.Field("pi"), reply.Field("token")));
        return reply;
    }

    /// <param name="player">None: nobody is signed in any more.</param>
    public void GoOnAs(PlayerState? player) => (Player, services.Target) = (player, player is null ? null : StoredText.Of(player.UserID));

    /// <summary>Asks whether name and identity number belong together.</summary>
    /// <returns>None when there is nothing to ask: nobody is signed in, or he is known already.</returns>
    public async Task<ServiceReply?> AuthID(string realName, string idNumber)
    {
        if (Player is not { Pi: "" } player) return null;

        var reply = await Ask("authid", 15, player, ("realname", realName), ("idnumber", idNumber)).ConfigureAwait(false);
        if (reply.IsSuccess && Player == player)
            Player = player with { RealName = reply.Field("realname"), IDNumber = reply.Field("idnumber"), Pi = reply.Field("pi") };
        return reply;
    }

    /// <summary>To be called every <see cref="HeartTickTime"/>. Only the service's own word ends a login.</summary>
    public async Task HeartTick()
    {
        if (Player is not { } player) return;

        var reply = await Ask("hearttick", 10, player).ConfigureAwait(false);
        if (reply is { Kind: ReplyKind.Refused, Error: LoginEnded } && Player == player) GoOnAs(null);
    }

    /// <returns>Whether nobody is signed in any more.</returns>
    public async Task<bool> Logout()
    {
        if (Player is not { } player) return true;

        var reply = await Ask("logout", 10, player).ConfigureAwait(false);
        if (reply is { IsSuccess: false } and not { Error: LoginEnded }) return false;

        if (Player == player) GoOnAs(null);
        return true;
    }

    private async Task<ServiceReply> Ask(string path, int seconds, PlayerState player, params (string, object)[] fields)
    {
        var reply = await services.Ask(services.Settings.AccountServer, path, TimeSpan.FromSeconds(seconds),
            [("id", player.UserID), ("token", player.Token), .. fields]).ConfigureAwait(false);
        if (!reply.IsSuccess) Tell(path, reply);
        return reply;
    }

    /// <summary>The service's words may hold the player's: only its number is kept.</summary>
    private static void Tell(string path, ServiceReply reply) => Log.Once($"ACCOUNT: {path} failed ({reply.Kind}, {reply.Error})");
}
