using Oravine.Core;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>How long minors and visitors may play, in China.</summary>
public sealed class PlayTimeLimitsTests : IDisposable
{
    private const string Ann = "7";

    private static readonly DateOnly Thirteen = new(2013, 11, 24), Grown = new(1990, 3, 7);

    private readonly MemorySettings device = new();
    private readonly ChineseClock clock = new();
    private readonly List<OnlineServices> runs = [];

    public void Dispose() => runs.ForEach(run => run.Dispose());

    [Theory]
    [InlineData("110101201311240017", "2027-06-01 12:00", true)]
    [InlineData("110101201311240017", "2031-11-23 12:00", true)]
    [InlineData("110101201311240017", "2031-11-24 12:00", false)]
    [InlineData("110101131124001", "2027-06-01 12:00", false)] // of 1913
    [InlineData("110101201302300017", "2027-06-01 12:00", false)]
    [InlineData("110101204001010017", "2027-06-01 12:00", false)]
    [InlineData("1234", "2027-06-01 12:00", false)]
    [InlineData("", "2027-06-01 12:00", false)]
    public void Only_a_number_that_tells_of_a_minor_limits_him(string idNumber, string now, bool isLimited)
    {
        clock.Set(now);
        var limits = Begin(new KnownPlayer(Ann, IdentityNumber.Born(idNumber), IsVisitor: false));

        Assert.Equal(isLimited ? PlayTimeNotice.SoFar : PlayTimeNotice.None, limits.Notice);
    }

    [Theory]
    [InlineData("07:59", 0, PlayTimeNotice.Night)]
    [InlineData("08:00", 0, PlayTimeNotice.SoFar)]
    [InlineData("21:59", 10, PlayTimeNotice.SoFar)]
    [InlineData("22:00", 10, PlayTimeNotice.Night)]
    [InlineData("12:00", 89, PlayTimeNotice.SoFar)]
    [InlineData("12:00", 90, PlayTimeNotice.DayIsOver)]
    public void A_minor_begins(string now, int playedMinutes, PlayTimeNotice heard)
    {
        clock.Set($"2027-06-01 {(playedMinutes == 0 ? now : "09:00")}");
        if (playedMinutes > 0) Play(Begin(Minor()), playedMinutes);
        clock.Set($"2027-06-01 {now}");

        Assert.Equal(heard, Begin(Minor()).Notice);
    }

    [Fact]
    public void Half_hours_are_told_once_and_ninety_minutes_end_the_day()
    {
        clock.Set("2027-06-01 21:00");
        var limits = Begin(Minor());
        limits.Told();

        Assert.Equal([(30, PlayTimeNotice.SoFar), (60, PlayTimeNotice.SoFar), (90, PlayTimeNotice.DayIsOver)], Run(limits, 6000));
        limits.Told();
        Assert.True(limits.IsOver);

        clock.Set("2027-06-02 07:59"); // still the old day in Greenwich, and night
        Assert.Equal(PlayTimeNotice.Night, Begin(Minor()).Notice);
        clock.Set("2027-06-02 08:00");
        Assert.Equal((PlayTimeNotice.SoFar, 0), (Begin(Minor()).Notice, Begin(Minor()).Minutes));
    }

    /// <summary>Worlds from the cloud have come.</summary>
    [Fact]
    public void When_the_game_begins_anew_round_a_minor_only_the_night_before_his_start_ends_it()
    {
        clock.Set("2027-06-01 21:50");
        Assert.Equal(PlayTimeNotice.SoFar, Begin(null, former: Begin(Minor())).Notice); // which she hasn't read yet
        var limits = Begin(Minor());
        Play(limits, 15);
        clock.Set("2027-06-01 22:05");
        var next = Begin(null, former: limits);
        Assert.Equal((PlayTimeNotice.None, 15), (next.Notice, next.Minutes));
        Play(next, 75);
        Assert.True(Begin(null, former: next).IsOver);

        clock.Set("2027-06-02 22:05");
        Assert.Equal(PlayTimeNotice.Night, Begin(null, former: Begin(Minor())).Notice);
    }

    [Fact]
    public void Neither_sleep_nor_a_wrong_date_is_play()
    {
        clock.Set("2027-06-01 12:00");
        var limits = Begin(Minor());
        Play(limits, 10);
        clock.Run(TimeSpan.FromHours(3));
        limits.Pass();
        clock.Set("2027-06-01 16:00");
        Play(limits, 10);

        Assert.Equal(20, limits.Minutes);
    }

    [Fact]
    public void Visitors_share_an_hour_until_midnight()
    {
        clock.Set("2027-06-01 22:30");
        Play(Begin(new KnownPlayer("one", null, IsVisitor: true)), 40);
        var other = Begin(new KnownPlayer("other", null, IsVisitor: true));
        other.Begin(new KnownPlayer("other", null, IsVisitor: true));
        Play(other, 19);
        Assert.False(other.IsOver);
        Play(other, 2);
        Assert.Equal(PlayTimeNotice.VisitorsHourIsOver, other.Notice);

        clock.Set("2027-06-02 00:00");
        var next = Begin(new KnownPlayer("one", null, IsVisitor: true));
        Play(next, 59);
        Assert.False(next.IsOver);
    }

    public static TheoryData<string> Faults => [.. Fault.Known.Keys];

    [Theory]
    [MemberData(nameof(Faults))]
    public void Whatever_the_service_does_with_a_count_no_time_is_lost_or_doubled(string fault)
    {
        using var server = new StandInServer();
        clock.Set("2027-06-01 12:00");
        var limits = Begin(Minor(), server);
        Play(limits, 10);

        server.Faults.Set("/pushdata", Fault.Known[fault]);
        Play(limits, 10);
        Assert.Equal(20, limits.Minutes);
        server.Faults.Set("/pushdata", null);

        var next = Begin(Minor(), server);
        Assert.Equal(20, next.Minutes);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Run(next, seconds: 1);
            return Begin(Minor(), server, settings: new MemorySettings()).Minutes == 20;
        }, TimeSpan.FromSeconds(20)), "Another computer never hears of it.");
    }

    [Theory]
    [InlineData("BaiDu", PlayTimeNotice.Unread, true)]
    [InlineData("TapTap", PlayTimeNotice.None, false)]
    public void Without_an_answer_only_one_channel_makes_a_visitor_and_his_own_time_is_kept(string channel, PlayTimeNotice heard, bool isVisitor)
    {
        using var server = new StandInServer();
        clock.Set("2027-06-01 12:00");
        server.Faults.Set("/pulldata", Fault.Known["error 500"]);
        var limits = Begin(Minor(), server, channel);
        Assert.Equal(heard, limits.Notice);
        Play(limits, 62);
        Assert.Equal(isVisitor, limits.IsOver);

        server.Faults.Set("/pulldata", null);
        Assert.InRange(Begin(Minor(), server, channel).Minutes, 60, 62);
    }

    /// <summary>What was played on two computers, of which one couldn't tell.</summary>
    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(600, 0, 0, 600)]
    [InlineData(600, 900, 600, 900)] // the last pushes never arrived
    [InlineData(900, 900, 600, 900)] // they did, without an answer
    [InlineData(1200, 900, 900, 1200)] // played elsewhere since
    [InlineData(1200, 900, 600, 1500)] // both
    [InlineData(0, 900, 600, 900)] // the service forgot
    public void Counts_join(int service, int here, int heard, int together) => Assert.Equal(together, AntiAddict.Together(service, here, heard));

    private static KnownPlayer Minor() => new(Ann, Thirteen, IsVisitor: false);

    /// <summary>As in a new run of the program.</summary>
    private PlayTimeLimits Begin(
        KnownPlayer? player, StandInServer? server = null, string channel = "None", SettingsStore? settings = null, PlayTimeLimits? former = null)
    {
        var services = server is null ? ServiceSettings.None : ServiceSettings.Read($"{server.Settings}channel = {channel}\n");
        var online = new OnlineServices(services) { IsAllowed = true };
        runs.Add(online);
        var limits = new PlayTimeLimits(new GameConfig(online, "device"), settings ?? device, clock);
        if (former is not null) limits.GoOnFrom(former);
        else limits.Begin(player!);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            limits.Pass();
            return limits.HasBegun;
        }, TimeSpan.FromSeconds(20)));
        return limits;
    }

    private void Play(PlayTimeLimits limits, int minutes) => Run(limits, 60 * minutes);

    /// <returns>What the player hears, and after how many minutes.</returns>
    private List<(int, PlayTimeNotice)> Run(PlayTimeLimits limits, int seconds)
    {
        var heard = new List<(int, PlayTimeNotice)>();
        for (var second = 0; second < seconds; second++)
        {
            clock.Run(TimeSpan.FromSeconds(1));
            var before = limits.Notice;
            limits.Pass();
            if (limits.Notice != before) heard.Add((limits.Minutes, limits.Notice));
            limits.Told();
        }

        return heard;
    }

    private sealed class ChineseClock : Clock
    {
        private readonly ManualClock clock = new();

        public override DateTime UtcNow => clock.UtcNow;
        public override TimeSpan Running => clock.Running;
        public override TimeZoneInfo Zone { get; } = TimeZoneInfo.CreateCustomTimeZone("China", TimeSpan.FromHours(8), "China", "China");

        public void Run(TimeSpan time) => clock.Advance(time);
        public void Set(string local) => clock.SetDate(DateTime.Parse(local, System.Globalization.CultureInfo.InvariantCulture) - Zone.BaseUtcOffset);
    }
}
