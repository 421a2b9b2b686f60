using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>What a player gets for watching films: each is left once, which costs nothing, and then seen to its end.</summary>
public sealed class FilmsTests : PlayedStory, IDisposable
{
    public void Dispose() => OVRemoteResources.Instance.DefineResources();

    [Theory]
    [MemberData(nameof(Languages))]
    public void Films_double_what_the_day_brings(string language) => Play(language);

    /// <summary>Films are our own: nobody has to answer there.</summary>
    protected override string Services => "bridge = http://127.0.0.1:1/";

    private protected override void Play(PlayedGame game)
    {
        game.Terraform();
        game.World.Cities[0].Effects.AddEntryWithEffects(game.World, "Trade", new LMDictionary("money", "30"));
        var calendar = game.World.Surroundings.Account.Calendar;
        for (var day = 1; day <= 11; day++)
        {
            calendar.Open($"2029-12-{day:00}");
            if (day is not (5 or 9)) calendar.Sign();
        }

        game.Leave(TimeSpan.FromMinutes(61));
        game.App.Services.Online.IsAllowed = true;
        game.Wait(3);
        var account = game.World.Surroundings.Account;

        var (wallet, earned) = (Wallet(game), game.World.UnclaimedWelcomeBackMoney);
        game.Photograph("Welcome back");
        Watch(game, () => Press(game, "Transmission for %@x", "2"));
        Assert.InRange(Wallet(game) - wallet, 2 * earned, 2.2 * earned);
        game.World.Paused = true; // news would come between
        game.ForgetNews();

        game.TapSign("TellOfPoints");
        game.Tap("Achievement");
        game.Tap("Check-in");
        game.Photograph("Check-in");
        Watch(game, () => Press(game, "Double"));
        game.Photograph("Cards");
        game.Answer("Ok");
        Assert.Equal((1, 1, 1), (account.CheckIn.Received, Cards(account, LMGovernorType.Rare13), Cards(account, LMGovernorType.Epic1)));
        game.Tap("X");

        game.Tap("Monthly Sign-in");
        game.Photograph("Calendar");
        var points = account.LumoraPoints;
        Watch(game, () => game.Hand.Tap(game.Stage.Find("Make up 5")!));
        game.ReadNews();
        Assert.Equal((points + 4, SignInState.Received), (account.LumoraPoints, account.Calendar.StateOf(5)));
        Watch(game, () => Press(game, "Double"));
        game.ReadNews();
        Assert.Equal((points + 4 + 16, SignInState.Received), (account.LumoraPoints, account.Calendar.StateOf(12)));
        game.Photograph("Signed in");

        Assert.True(OVRemoteResources.Instance.Set("governors.pack1_daily_for_ad", 1)); // none as it ships
        game.Stage.ShowStore(StorePage.Credits);
        game.Wait(1);
        game.Tap("Governors");
        game.Tap("FREE");
        game.Answer("Ok");
        game.Photograph("Packs");
        var cards = account.GovernorRoster.Roster.Sum(governor => governor.Shards);
        Watch(game, () => game.Tap("Watch Transmission"));
        Assert.Equal(nameof(StorePageViewController), game.Screen);
        game.Answer("Ok");
        game.Photograph("Packs after the film");
        Assert.Equal(cards + 3, account.GovernorRoster.Roster.Sum(governor => governor.Shards));
        Assert.False(game.Hand.Shows(LMLocalization.StringForKey("Watch Transmission")));
    }

    private static double Wallet(PlayedGame game) => Purse.Shared(game.World).Balance;

    private static int Cards(LMData account, LMGovernorType governor) => LMGovernor.GovernorForType(account.GovernorRoster, governor).Shards;

    private static void Watch(PlayedGame game, Action begin)
    {
        var (screen, owned) = (game.Screen, Owned());
        Begin();
        game.Hand.Strike(Key.Escape);
        game.Wait(4);
        Assert.Equal((screen, owned), (game.Screen, Owned()));

        Begin();
        Assert.True(game.Hand.WaitFor(() => game.Screen == screen, 30));
        game.Wait(1);

        void Begin()
        {
            game.Wait(0.6);
            begin();
            game.Wait(2);
            Assert.Equal(nameof(VisualizationLaterStage), game.Screen);
        }

        string Owned()
        {
            var account = game.World.Surroundings.Account;
            return $"{account.LumoraPoints} LP, {account.CheckIn.Received} and {account.Calendar.Signed.Count} days, {account.GovernorRoster.FreePacksRedeemedToday} packs";
        }
    }

    /// <summary>Of several such buttons, the one that isn't grey.</summary>
    private static void Press(PlayedGame game, string caption, params string[] values) =>
        game.Hand.Tap(game.Stage.All<TRButton>().First(button => button.CanPress && button.Text == LMLocalization.StringForKey(caption, values)).Node);
}
