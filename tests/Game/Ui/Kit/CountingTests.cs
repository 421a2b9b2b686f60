using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class CountingTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly ManualClock clock = new();
    private readonly Run run;
    private readonly Node canvas;

    public CountingTests()
    {
        run = new Run(folder, clock);
        canvas = run.App.Stage.Root.AddChild("Canvas").Add<Canvas>().Node;
    }

    private LMGame Game => run.App.CurrentGame!;

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(TRDurationStringStyle.Abbreviated, "1m 30s", "0s")]
    [InlineData(TRDurationStringStyle.Clock, "01:30", "00")]
    [InlineData(TRDurationStringStyle.English, "1 minute, 30 seconds", "0 seconds")]
    public void A_countdown_ends_at_nothing(TRDurationStringStyle style, string first, string last)
    {
        var label = canvas.AddChild("Countdown").Add<TRCountdownLabel>();
        label.SetBaseTextAndTargetDateWithStyle("Left: @time", clock.UtcNow.AddSeconds(90), style);
        Assert.Equal("Left: " + first, label.Text);

        run.Wait(92);
        Assert.Equal(("Left: " + last, false), (label.Text, label.ShouldRefresh));
    }

    [Fact]
    public void While_the_game_stands_still_so_do_its_countdowns()
    {
        var label = canvas.AddChild("Countdown").Add<TRCountdownLabel>();
        label.SetBaseTextAndTargetDateWithStyle("@time", clock.UtcNow.AddSeconds(100), TRDurationStringStyle.Abbreviated);
        var offer = canvas.AddChild("Offer").Add<TRCountdownLabel>();
        offer.ShouldWorkWhenPaused = true;
        offer.SetBaseTextAndTargetDateWithStyle("@time", clock.UtcNow.AddSeconds(100), TRDurationStringStyle.Abbreviated);
        var bar = UIKit.AddCountdownProgressBar(0, 0, 100, 2, canvas);
        bar.SetStartDateAndTargetDate(clock.UtcNow, clock.UtcNow.AddSeconds(100));
        run.Wait(20);

        Game.Paused = true;
        run.Wait(30);
        Assert.Equal("Game Paused", label.Text);
        Assert.InRange(bar.Progress, 0.19f, 0.21f);

        Game.Paused = false;
        run.Wait(1);
        Assert.Contains(label.Text, new[] { "1m 20s", "1m 19s", "1m 18s" });
        Assert.Contains(offer.Text, new[] { "50s", "49s", "48s" });
        Assert.InRange(bar.Progress, 0.2f, 0.22f);
    }

    [Fact]
    public void What_takes_no_time_shows_a_full_bar()
    {
        var bar = UIKit.AddCountdownProgressBar(0, 0, 100, 2, canvas);
        bar.SetStartDateAndTargetDate(clock.UtcNow, clock.UtcNow);
        run.Wait(0.1);
        Assert.Equal(1, bar.Progress);
    }

    [Fact]
    public void Money_runs_from_what_is_shown_to_its_new_value_and_stays_there()
    {
        var money = UIKit.AddCountingLabel(0, 0, 300, 20, canvas);
        money.NewMoneyValue(12.5);
        run.Wait(0.6);
        Assert.Equal(("12,500\u00A0Credits", false), (money.Text, money.ShouldRefresh));

        money.NewMoneyValue(2);
        run.Wait(0.25);
        Assert.InRange(money.CurrentValue, 6000, 8500);
        run.Wait(0.5);
        Assert.Equal("2,000\u00A0Credits", money.Text);
    }

    [Fact]
    public void Running_money_moves_in_every_frame_and_is_written_twenty_times_a_second()
    {
        var money = UIKit.AddCountingLabel(0, 0, 300, 20, canvas);
        money.NewMoneyValue(1000);
        var (values, texts) = (new HashSet<double>(), new HashSet<string>());
        for (var frame = 0; frame < 24; frame++)
        {
            run.Wait(1 / 60d);
            values.Add(money.CurrentValue);
            texts.Add(money.Text);
        }

        Assert.Equal(24, values.Count);
        Assert.InRange(texts.Count, 6, 9);
    }
}
