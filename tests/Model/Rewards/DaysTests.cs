namespace Oravine.Model.Tests;

/// <summary>What counts the player's days.</summary>
public sealed class DaysTests
{
    private readonly TestWorld world = new();

    private LMData Account => world.Surroundings.Account;

    [Theory]
    [InlineData("2030-12-31 2031-01-01", 2)]
    [InlineData("2032-02-28 2032-02-29 2032-03-01", 3)]
    [InlineData("2031-02-28 2031-03-01", 2)]
    [InlineData("2032-02-28 2032-03-01", 1)]
    [InlineData("2031-04-05 2031-04-05", 1)]
    [InlineData("2031-04-04 2031-04-05 2031-05-05", 1)] // the same number, but another day
    [InlineData("2031-04-04 2031-04-05 2031-04-04 2031-04-05 2031-04-06", 3)] // a journey to the west
    public void Only_days_in_a_row_count(string days, int expected)
    {
        foreach (var day in days.Split(' ')) Log(day);

        Assert.Equal(expected, Account.Logins.Days);
    }

    [Fact]
    public void A_game_that_stays_open_reaches_its_seventh_day_at_midnight()
    {
        world.Clock.SetDate(new DateTime(2031, 5, 1, 12, 0, 0));
        for (var hour = 0; hour < 6 * 24; hour++)
        {
            ContinuousLogin.Calculation(world.Surroundings);
            Assert.Equal(Account.Logins.Days == 7, world.Achievements.Contains("Achievement_8"));
            world.Wait(3600);
        }

        Assert.Single(world.Achievements, "Achievement_8");
    }

    [Fact]
    public void The_calendar_goes_on_when_it_is_opened_and_ends_after_thirty_days()
    {
        var calendar = Account.Calendar;
        Assert.False(calendar.Sign());

        var day = new DateOnly(2031, 1, 30);
        for (var opened = 1; opened <= MonthlySignIn.Length; opened++, day = day.AddDays(opened % 10 == 0 ? 31 : 1))
        {
            var today = day.ToString("yyyy-MM-dd");
            Assert.True(calendar.IsWaiting(today));
            calendar.Open(today);
            calendar.Open(today);
            Assert.Equal((opened, SignInState.Today, SignInState.ToCome), (calendar.Today, calendar.StateOf(opened), calendar.StateOf(opened + 1)));
            if (opened % 7 == 0) continue; // looked at, but not signed
            Assert.True(calendar.Sign());
            Assert.False(calendar.Sign());
        }

        Assert.Equal((SignInState.Missed, SignInState.Received), (calendar.StateOf(28), calendar.StateOf(29)));
        Assert.True(calendar.IsOver);
        Assert.False(calendar.IsWaiting(day.ToString("yyyy-MM-dd")));
    }

    [Fact]
    public void Seven_cards_take_seven_days_however_far_apart()
    {
        var checkIn = Account.CheckIn;
        for (var day = new DateOnly(2031, 1, 28); !checkIn.IsOver; day = day.AddDays(31))
        {
            Assert.True(checkIn.Receive(day.ToString("yyyy-MM-dd")));
            Assert.False(checkIn.Receive(day.ToString("yyyy-MM-dd")));
        }

        Assert.Equal(DailyCheck.Length, checkIn.Received);
        Assert.False(checkIn.Receive("2040-01-01"));
    }

    private void Log(string day)
    {
        world.Clock.SetDate(DateTime.Parse(day, System.Globalization.CultureInfo.InvariantCulture));
        ContinuousLogin.Calculation(world.Surroundings);
    }
}
