using Oravine.Core;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>The player's account, against the publisher's services of the stand-in.</summary>
public sealed class AccountStateTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly StandInServer server = new();
    private readonly OnlineServices online;
    private readonly GameConfig services;
    private readonly AccountState account;

    public AccountStateTests()
    {
        online = new OnlineServices(ServiceSettings.Read(server.Settings)) { IsAllowed = true };
        services = new GameConfig(online, "device");
        account = new AccountState(services, new MemorySettings());
    }

    [Fact]
    public async Task A_player_signs_in_is_known_and_leaves()
    {
        await LogIn();
        Assert.Equal((false, $"{account.Player!.UserID}"), (account.IsIDAuthed, services.Target));

        Assert.Equal(ReplyKind.Refused, (await account.AuthID("查无此人", "1"))!.Kind);
        Assert.True((await account.AuthID("安然", "110101199003070017"))!.IsSuccess);
        Assert.True(account.IsIDAuthed);
        Assert.Null(await account.AuthID("安然", "110101199003070017"));

        Assert.True(await account.Logout());
        Assert.Equal((false, null), (account.IsLogined, services.Target));
    }

    [Theory]
    [InlineData("""{"userid":7,"token":"T"}""")]
    [InlineData("""{"error":"0","userid":7,"token":"T"}""")]
    [InlineData("""{"error":0,"userid":"7","token":"T"}""")]
    [InlineData("""{"error":0,"userid":0,"token":"T"}""")]
    [InlineData("""{"error":0,"userid":7}""")]
    public async Task Nobody_is_signed_in_by_half_a_login(string answer)
    {
        server.Faults.Set("/login", new Fault(Reply.Other) { Body = answer });
        Assert.Equal(ReplyKind.None, (await account.Login("None", "code")).Kind);
        Assert.Equal((false, null), (account.IsLogined, services.Target));
    }

    [Fact]
    public async Task Only_the_service_ends_a_login()
    {
        await LogIn();

        server.Faults.Set("/hearttick", Fault.Known["error 500"]);
        await account.HeartTick();
        Assert.True(account.IsLogined);

        server.Faults.Set("/hearttick", null);
        server.Accounts.EndLogins("Ann");
        await account.HeartTick();
        Assert.Equal((false, null), (account.IsLogined, services.Target));
    }

    /// <summary>Nobody waits for the service to forget the former one.</summary>
    [Fact]
    public async Task A_late_farewell_does_not_sign_out_whoever_came_next()
    {
        await LogIn();
        server.Faults.Set("/logout", Fault.Known["error 500"] with { Delay = TimeSpan.FromSeconds(1) });
        var leaving = account.SignOut();
        await LogIn("Ben");
        await leaving;
        Assert.Equal("Ben", account.Player?.UserName);

        await account.SignOut();
        Assert.Equal((false, null), (account.IsLogined, services.Target));
    }

    [Fact]
    public async Task Whoever_signs_out_while_his_login_is_renewed_stays_out()
    {
        Assert.True((await account.SignIn(new DevelopmentMercury(online, new Archiver(folder, new Encryption()))))!.IsSuccess);

        server.Faults.Set("/login", new Fault(Reply.Usual) { Delay = TimeSpan.FromMilliseconds(300) });
        var renewal = account.Resume();
        await account.SignOut();

        Assert.Null(await renewal);
        Assert.Equal((false, null), (account.IsLogined, services.Target));
    }

    public void Dispose()
    {
        online.Dispose();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private async Task LogIn(string name = "Ann")
    {
        var (_, code) = server.Accounts.SignIn(name);
        Assert.True((await account.Login("None", code)).IsSuccess);
    }
}
