/*
 * Keeps the players by name and answers the signed requests for login, real name, heartbeat and
 * logout. SignIn hands out a login code, /login trades it for a token, and the other requests go
 * through WithLogin, which wants that token together with the matching user number. Accounts are
 * immutable records, so a change puts a new record under the same name.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace Oravine.StandIn;

/// <param name="UserID">By which the publisher's services know the player.</param>
/// <param name="PlayerID">By which his program does.</param>
public sealed record Account(int UserID, string PlayerID, string Name)
{
    public string? RealName { get; init; }
    public string? IDNumber { get; init; }

    /// <summary>The player's number at the national service, once it knows him.</summary>
    public string? Pi { get; init; }
}

/// <summary>Who plays. An account comes into being when its name signs in for the first time.</summary>
public sealed class Accounts(RealNameService realNames)
{
    private readonly ConcurrentDictionary<string, Account> accounts = [];
    /// <summary>
    /// Both lead to the player's name and not to his record: /authid replaces the record, and the
    /// name still finds the newest one.
    /// </summary>
    private readonly ConcurrentDictionary<string, string> codes = [], tokens = [];

    private int lastUser = 1000;

    public IEnumerable<Account> All => accounts.Values;

    /// <returns>A secret with which the game logs in, as often as it likes.</returns>
    public (Account Account, string LoginCode) SignIn(string name)
    {
        var account = accounts.GetOrAdd(name, Open);
        var code = Secret.New();
        codes[code] = name;
        return (account, code);
    }

    /// <summary>The player's next heartbeat hears that he has been logged out.</summary>
    public void EndLogins(string name)
    {
        // Each /login adds a token, so one player can hold several and the search goes by value.
        // His login codes stay, and with them he can log in again.
        foreach (var (token, _) in tokens.Where(token => token.Value == name)) tokens.TryRemove(token, out _);
    }

    internal void Map(SignedRequests signed)
    {
        signed.Map("/login", "game usertype logincode deviceid", sent =>
        {
            if (!codes.TryGetValue(sent["logincode"], out var name)) return SignedRequests.Refuse(SignedRequests.WrongLoginCode, "登录码无效");

            var (account, token) = (accounts[name], Secret.New());
            tokens[token] = name;
            return new
            {
                userid = account.UserID,
                username = account.Name,
                userhead = "",
                antiAddiction = true,
                realname = account.RealName,
                idnumber = account.IDNumber,
                pi = account.Pi,
                token,
                error = 0,
                msg = "",
            };
        });

        signed.Map("/authid", "game id token realname idnumber", sent => WithLogin(sent, account =>
        {
            var (state, pi) = realNames.Check(sent["realname"], sent["idnumber"]);
            if (state == RealNameState.Failed) return SignedRequests.Refuse(SignedRequests.Declined, "姓名与身份证号码不一致");

            // A name still under way is stored too, with Pi null, although the answer is then a
            // refusal. A failed check has returned above and changes nothing.
            accounts[account.Name] = account = account with { RealName = sent["realname"], IDNumber = sent["idnumber"], Pi = pi };
            return state == RealNameState.UnderWay
                ? SignedRequests.Refuse(SignedRequests.Declined, "防沉迷系统繁忙")
                : new { error = 0, msg = "", realname = account.RealName, idnumber = account.IDNumber, pi = account.Pi };
        }));

        signed.Map("/hearttick", "game id token", sent => WithLogin(sent, _ => SignedRequests.Done));

        signed.Map("/logout", "game id token", sent => WithLogin(sent, _ =>
        {
            tokens.TryRemove(sent["token"], out var _);
            return SignedRequests.Done;
        }));
    }

    private Account Open(string name)
    {
        // GetOrAdd may run this twice when two first sign-ins meet; one record is kept and the
        // other number is skipped. The first account gets 1001 and "player-1001".
        var user = Interlocked.Increment(ref lastUser);
        return new Account(user, $"player-{user}", name);
    }

    /// <summary>
    /// The lookup by name can't miss, because an account exists before its first code and is never
    /// removed.
    /// </summary>
    private object WithLogin(IReadOnlyDictionary<string, string> sent, Func<Account, object> answer) =>
        tokens.TryGetValue(sent["token"], out var name) && sent["id"] == accounts[name].UserID.ToString(CultureInfo.InvariantCulture)
            ? answer(accounts[name])
            : SignedRequests.Refuse(SignedRequests.LoginEnded, "登录已失效");
}
