using Oravine.Core;
using Oravine.Engine;
using Oravine.StandIn;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>Points for real money, and a card that pays day after day.</summary>
public sealed class PointStoreTests : PlayedStory, IDisposable
{
    private readonly StandInServer server = new(utcNow: () => new DateTime(2030, 1, 1));

    protected override string Services => server.Settings;

    public void Dispose() => server.Dispose();

    [Theory]
    [MemberData(nameof(Languages))]
    public void Whoever_lacks_points_buys_some_and_gets_them_once(string language) => Play(language);

    private protected override void Play(PlayedGame game)
    {
        game.Terraform();
        game.App.Services.Online.IsAllowed = true;
        var account = game.World.Surroundings.Account;
        account.LumoraPoints = 2;
        var hours = HoursOf(game);

        game.Photograph("At rest");
        game.TapSign("TellOfPoints");
        game.Photograph("Points");
        Touch(game, StringForKey("Get More Lumora Points"));
        game.WaitUntil(() => game.Hand.Shows("¥30.00"));
        game.Photograph("Store");
        game.Hand.Wheel(new(360, 200), -2);
        game.Wait(1);
        game.Photograph("Store further right");
        game.Hand.Wheel(new(360, 200), 9);
        game.Wait(1);

        // Whoever changes his mind pays nothing.
        TouchHours(game);
        game.Photograph("Question");
        Touch(game, StringForKey("Cancel"));
        server.Bridge.Refusal = "CalledOff";
        TouchHours(game);
        Confirm(game, "¥1.00");
        game.Photograph("Called off");
        Assert.True(game.Hand.Shows(StringForKey("You have cancelled the payment. Nothing was charged.")));
        game.CloseNews();
        Assert.Equal(2, account.LumoraPoints);

        server.Bridge.Refusal = "";
        TouchHours(game);
        Confirm(game, "¥1.00");
        game.Photograph("Received");
        game.CloseNews();
        Assert.Equal((17, hours + 10), (account.LumoraPoints, HoursOf(game)));

        Touch(game, "¥30.00");
        Confirm(game, "¥30.00");
        game.Photograph("Card bought");
        game.CloseNews();
        game.WaitUntil(() => server.Bridge.Receipts.Count(receipt => receipt.IsDelivered) == 2);
        Assert.False(game.Hand.Shows("¥30.00"));

        Touch(game, "<");
        game.WaitUntil(() => game.World.Surroundings.Account.LumoraPoints == 27);
        game.Wait(3);
        game.Photograph("First day of the card");
        for (var day = 2; day <= 4; day++)
        {
            game.Leave(TimeSpan.FromDays(1));
            game.Wait(5);
            Assert.Equal((17 + 10 * day, hours + 10 + 10 * day), (game.World.Surroundings.Account.LumoraPoints, HoursOf(game)));
        }
    }

    /// <summary>The pack of points and hours. On a wide window several packs cost the same.</summary>
    private static void TouchHours(PlayedGame game)
    {
        game.Wait(0.7);
        var picture = game.Stage.All<Image>().First(image => image.PictureName == "PointPack_Hours" && image.Node.GetAbove<ListCell>() is not null);
        game.Hand.Tap(picture.Node.GetAbove<ListCell>()!.Node.GetBelow<TRButton>()!.Node);
        game.Wait(0.5);
    }

    private static void Confirm(PlayedGame game, string price)
    {
        Touch(game, StringForKey("Buy for %@", price));
        game.WaitUntil(() => !game.Hand.Shows(StringForKey("One Moment")));
        game.Wait(1);
    }

    /// <summary>Without reading anything else first.</summary>
    private static void Touch(PlayedGame game, string text)
    {
        game.Wait(0.7);
        game.Hand.Tap(text);
        game.Wait(0.5);
    }


    private static int HoursOf(PlayedGame game) => game.App.Archive.LoadInt(LMConstants.LMFastForwardTokens);
}
