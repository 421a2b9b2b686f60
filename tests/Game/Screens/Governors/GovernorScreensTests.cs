using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class GovernorScreensTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public GovernorScreensTests()
    {
        game.City.Facilities.Add(LMFacility.FacilityOfTypeAndLevelInCity(game.Game, LMFacilityType.Habitations3HabDome, 5, game.City));
        Own(LMGovernorType.Common1, cards: 6, level: 1);
        game.StopDays();
    }

    private LMGovernorRoster Roster => game.Game.Surroundings.Account.GovernorRoster;

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_can_be_asked_of_all_governors_at_once_follows_the_cards()
    {
        game.OpenPanel("Governors");
        game.Tap("Activate All");
        Assert.True(game.Shows("No Boostable Governors"));
        game.Answer("No Boostable Governors");

        game.Tap("Upgrade All");
        Assert.Equal(2, Olivia.Level);
        Assert.False(game.Shows("Upgrade All"));

        Olivia.AssignToCity(game.Game, game.City);
        game.Tap("Activate All");
        Assert.True(game.Shows("All Power Boosts Activated"));
        game.Answer("All Power Boosts Activated");
        game.Tap("Activate All");
        Assert.True(game.Shows("need some rest"));
    }

    [Fact]
    public void The_order_of_the_cards_stays()
    {
        game.OpenPanel("Governors");
        foreach (var next in new[] { "Sort by Unlocked", "Sort by Level", "Sort by Assigned" }) game.Tap(next);
        Assert.True(game.Shows("Sort by Index"));

        game.Return();
        game.StopDays();
        Assert.True(game.Shows("Sort by Index"));
    }

    [Fact]
    public void A_boost_that_ends_changes_the_button_under_the_players_eyes()
    {
        Olivia.AssignToCity(game.Game, game.City);
        GovernorPopup.Open(game.Stage, game.Game, Olivia, Roster.Roster);
        game.Answer("Power Boost");
        game.Answer("Power Boost Activated");
        Assert.True(game.Shows("Boosting for"));

        Olivia.PowerBoostTimestamp = game.Stage.Clock.UtcNow.AddSeconds(1).ToFileTimeUtc();
        game.Hand.Wait(1.5);
        Assert.True(game.Shows("Cooldown for"));

        Olivia.PowerCooldownTimestamp = game.Stage.Clock.UtcNow.AddSeconds(1).ToFileTimeUtc();
        game.Hand.Wait(1.5);
        Assert.True(game.Shows("Power Boost"));
    }

    /// <summary>The second click must not hit what has taken the button's place.</summary>
    [Fact]
    public void A_double_click_unlocks_and_does_no_more()
    {
        (Olivia.Level, Olivia.Shards) = (0, 100);
        GovernorPopup.Open(game.Stage, game.Game, Olivia, Roster.Roster);
        game.Hand.Wait(0.6);
        var button = game.Stage.First<GovernorPopup>()!.PopupView.AllBelow<TRButton>().Single(button => button.Text == "Unlock").Node.Frame.OnCanvas.Centre;
        game.Hand.Tap(button);
        game.Hand.Tap(button);
        game.Hand.Wait(0.6);

        Assert.Equal(1, Olivia.Level);
        Assert.True(game.Shows("Upgrade"));
        Assert.True(game.Shows("Olivia Stein"));

        game.Tap(">");
        Assert.True(game.Shows("Unknown Governor"));
    }

    [Fact]
    public void The_answers_make_room_for_the_guide()
    {
        (Olivia.Level, Olivia.Shards, game.Game.TutorialStep) = (0, 100, TutorialStep.GovernorUse);
        GovernorPopup.Open(game.Stage, game.Game, Olivia, Roster.Roster);
        game.Answer("Unlock");
        game.Hand.Wait(1);

        var guide = game.Stage.First<LMMultipleMessagePopup>()!.PopupView.Frame.OnCanvas;
        Assert.All(game.Stage.First<GovernorPopup>()!.PopupView.AllBelow<TRButton>(), answer => Assert.False(answer.Frame.OnCanvas.Overlaps(guide)));
    }

    [Fact]
    public void A_city_gets_a_governor_unless_it_is_empty_or_he_is_a_stranger()
    {
        Own(LMGovernorType.Common2, cards: 1, level: 0);
        game.Stage.Open(() => new ExamineCityViewController(game.City));
        game.Hand.Wait(0.5);
        game.Tap("DAWNREACH");
        game.Answer("Governor");
        game.Tap("Assign");

        Choose(LMGovernorType.Common3);
        Assert.True(game.Shows("Governor Not Unlocked"));
        game.Answer("Ok");
        Choose(LMGovernorType.Common2);
        Assert.True(game.Shows("This governor has not been unlocked yet."));
        game.Hand.Strike(Key.Escape);
        game.Hand.Wait(0.6);

        game.City.Population = 0.5;
        Choose(LMGovernorType.Common1);
        Assert.True(game.Shows("City Abandoned"));
        game.Answer("City Abandoned");

        game.City.Population = 100;
        Choose(LMGovernorType.Common1);
        Assert.True(game.Shows("Unassign"));
        Assert.Equal(LMGovernorType.Common1, game.City.GovernorID);
    }

    private LMGovernor Olivia => LMGovernor.GovernorForType(game.Game, LMGovernorType.Common1);

    private void Own(LMGovernorType type, int cards, int level)
    {
        var governor = LMGovernor.GovernorForType(game.Game, type);
        (governor.Shards, governor.Level) = (cards, level);
    }

    private void Choose(LMGovernorType type)
    {
        var place = game.Stage.First<GovernorsSectionViewController>()!.Governors.FindIndex(governor => governor.Type == type);
        game.Hand.Tap(game.Stage.All<GovernorCard>().OrderBy(card => -card.Frame.OnCanvas.Y).ThenBy(card => card.Frame.OnCanvas.X).ElementAt(place).Node);
        game.Hand.Wait(0.6);
    }
}
