using System.Collections.Immutable;
using Oravine.Core;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>How two channels find out who plays, against servers good and bad.</summary>
public sealed class PlayerCheckTests
{
    private const string Name = "安然", Number = "110101201311240017";

    private static readonly DateOnly Born = new(2013, 11, 24);
    private static readonly ImmutableArray<string> WithoutAnswer = ["silence", "lost answer"];

    [Theory]
    [InlineData(Number, "2013-11-24")]
    [InlineData("110101850315001", "1985-03-15")]
    [InlineData("110101201302300017", null)]
    [InlineData("1101", null)]
    public void An_identity_number_tells_when_somebody_was_born(string number, string? born) =>
        Assert.Equal(born, IdentityNumber.Born(number)?.ToString("yyyy-MM-dd"));

    [Fact]
    public async Task Three_refusals_or_a_name_under_way_make_a_visitor()
    {
        using var run = new Start();
        Assert.Equal(new Stranger(), await run.Account.Recognise());
        Assert.Equal(new Nameless(), await run.Account.SignIn());
        Assert.Equal(new NameRefused("姓名与身份证号码不一致"), await run.Account.Verify("查无", Number));
        Assert.IsType<NameRefused>(await run.Account.Verify("查无", Number));
        Assert.Equal(new Visitor(VisitorReason.NameRefusedTooOften), await run.Account.Verify("查无", Number));

        Assert.Equal(new Visitor(VisitorReason.NameUnderWay), await run.Account.Verify("待审", Number));
        Assert.Equal(new Visitor(VisitorReason.NameUnderWay), await run.Account.Recognise());

        run.Server.Faults.Set("/login", new Fault(Reply.Other) { Body = """{"error":0,"userid":7,"token":"T","idnumber":"","pi":""}""" });
        Assert.Equal(new Known(new KnownPlayer("7", null, IsVisitor: false)), await run.Account.Recognise());
        run.Server.Faults.Set("/login", null);

        // A login of which the service knows nothing any more.
        run.Device.Save("old", "LoginCode");
        Assert.Equal(new Stranger(), await run.Account.Recognise());
    }

    [Fact]
    public async Task The_national_service_is_asked_again_at_each_start()
    {
        using var run = new Start();
        Assert.Equal(new Nameless(), await run.National.Recognise());
        Assert.Equal(new NameRefused(""), await run.National.Verify("查无", Number));
        var known = Assert.IsType<Known>(await run.National.Verify(Name, Number));
        Assert.Equal(new KnownPlayer("device", Born, IsVisitor: false), known.Player);

        run.National.Admit(known.Player);
        Assert.Equal(known, await run.National.Recognise());
        Assert.True(SpinWait.SpinUntil(() => run.Server.Received.At("/behaviour/report").Count() == 2, TimeSpan.FromSeconds(20)));
    }

    /// <summary>All at once, for some of them wait for seconds.</summary>
    [Fact]
    public Task Every_wait_ends() => Task.WhenAll(Fault.Known.Select(async fault =>
    {
        var (isGood, timesOut, isJson) = (fault.Key == "slow", WithoutAnswer.Contains(fault.Key), fault.Value.Body.StartsWith('{'));
        var time = new HastyTime();
        using var run = new Start(time: time);
        await run.Account.SignIn();
        var known = new Known(new KnownPlayer($"{run.State.Player!.UserID}", Born, IsVisitor: false));
        foreach (var path in new[] { "/bridge/login", "/login", "/authid", "/idcard/" }) run.Server.Faults.Set(path, fault.Value);
        time.IsHasty = timesOut;

        using var other = new Start(run.Server, time);
        using var third = new Start(run.Server, time);
        third.Device.Save(run.Server.Accounts.SignIn("Bob").LoginCode, "LoginCode");
        var answers = await Task.WhenAll(
            other.Account.SignIn(), third.Account.Recognise(), run.Account.Verify(Name, Number), run.National.Recognise(),
            other.National.Verify(Name, Number));

        Identity noLogin = new Visitor(VisitorReason.NoLogin);
        Identity[] expected =
        [
            isGood ? known : noLogin, // by the time she is signed in
            isGood ? new Nameless() : noLogin,
            isGood || fault.Key == "an empty success" ? known : timesOut ? new Visitor(VisitorReason.NoNameCheck) : new NameRefused(""),
            isJson ? new Nameless() : new Known(new KnownPlayer("device", null, IsVisitor: false)),
            isJson ? new NameRefused("") : new Known(new KnownPlayer("device", Born, IsVisitor: false)),
        ];
        Assert.True(expected.SequenceEqual(answers), $"{fault.Key}: {string.Join(", ", answers.Select(answer => $"{answer}"))}");
    }));

    [Fact]
    public async Task Letters_and_the_item_log_belong_to_whoever_is_signed_in()
    {
        using var run = new Start();
        var (mail, log) = (new GameMail(run.Publisher), new GameLog(run.Publisher));
        Assert.Null(await mail.PullMails());
        Assert.False(await log.PushItemLog(1, 1, 1, 0, -5, 10));
        Assert.Empty(run.Server.Received.All);

        await run.Account.SignIn();
        var gift = (await mail.PullMails())!.Value.Single(letter => letter.Flag == MailFlags.Attachment);
        Assert.Equal(gift.Attachment, await mail.GetAttachment(gift.Id));
        Assert.True(await log.PushItemLog(1, 1, 1, 0, -5, 10));
    }

    /// <summary>What a start of the program asks with.</summary>
    private sealed class Start : IDisposable
    {
        private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
        private readonly OnlineServices online;
        private readonly bool ownsServer;

        public Start(StandInServer? running = null, TimeProvider? time = null)
        {
            ownsServer = running is null;
            Server = running ?? new StandInServer();
            online = new OnlineServices(ServiceSettings.Read(Server.Settings), time: time) { IsAllowed = true };
            Publisher = new GameConfig(online, "device");
            State = new AccountState(Publisher, Device);
            Account = new AccountCheck(State, new DevelopmentMercury(online, new Archiver(folder, new Encryption())), Begin, "device");
            National = new NationalCheck(new AntiAddiction(online, new SystemClock()), Device, Begin, "device");

            static void Begin(KnownPlayer player) { }
        }

        public StandInServer Server { get; }
        public MemorySettings Device { get; } = new();
        public GameConfig Publisher { get; }
        public AccountState State { get; }
        public AccountCheck Account { get; }
        public NationalCheck National { get; }

        public void Dispose()
        {
            online.Dispose();
            if (ownsServer) Server.Dispose();
            Directory.Delete(folder, recursive: true);
        }
    }
}
