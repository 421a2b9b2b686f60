using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class SideStripTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public SideStripTests() => game.CloseNews();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Its_plates_come_and_go_with_what_they_lead_to()
    {
        Assert.Equal((true, true, true), (game.Shows("Assignment"), game.Shows("3 Free Hours"), game.Shows("OV Store")));

        game.Game.Paused = true;
        game.Hand.Wait(0.5);
        Assert.Equal((true, false, true), (game.Shows("Assignment"), game.Shows("3 Free Hours"), game.Shows("OV Store")));

        game.OpenPanel("Sites");
        Assert.False(game.Shows("Assignment"));
        game.Planet.ClosePanel();
        game.Hand.Wait(1);
        Assert.True(game.Shows("Assignment"));

        game.Game.TutorialStep = TutorialStep.ExitCultureSection;
        game.Hand.Wait(0.5);
        Assert.False(game.Shows("Assignment"));
    }

    [Fact]
    public void A_red_dot_tells_of_something_to_collect()
    {
        Assert.True(HasDot()); // today's gifts
        var player = game.App.Services;
        player.Surroundings.Account.Calendar.Open(player.Surroundings.Epoch.CurrentDateString());
        Assert.True(player.Rewards.CheckIn() && player.Rewards.SignIn());
        game.CloseNews();

        var hasNews = false;
        game.Planet.Add(new SideStrip(
        [
            new("", _ => "News", _ => hasNews = false) { HasNews = _ => hasNews, World = _ => "Europa" },
        ]), "Other strip");
        Assert.False(HasDot());

        hasNews = true;
        game.Hand.Wait(0.5);
        Assert.True(HasDot());
        game.Tap("News");
        Assert.False(HasDot());

        bool HasDot() => game.Stage.All<Image>().Any(image => image.IsActive && image.Colour == LMColors.RedDot);
    }

    [Fact]
    public void Hours_are_free_first_and_then_cost_points()
    {
        var days = game.Game.Increments;
        game.Tap("3 Free Hours");
        SetHours(3);
        game.Answer("3hr for 0 LP");
        game.Hand.Wait(0.5);
        Assert.True(game.Shows("fast-forwarded your world by 3 hours"));
        Assert.InRange(game.Game.Increments - days, 5400, 5410);

        game.Answer("Congratulations!"); // below it, the next question waits
        game.Points = 9;
        SetHours(2);
        game.Answer("2hr for 10 LP");
        game.Hand.Wait(0.5);
        Assert.True(game.Shows("Fast-forwarding for this long would cost 10 Lumora Points, while you currently only have 9."));
        Assert.Equal(9, game.Points);
    }

    private void SetHours(int hours)
    {
        game.Stage.First<Slider>()!.Value = hours;
        game.Hand.Wait(0.1);
    }
}
