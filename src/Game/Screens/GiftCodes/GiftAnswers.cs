using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Takes a code to the publisher and tells the player what it brings, whatever screen is open by then.</summary>
public static class GiftAnswers
{
    private const string GiftSign = "oneYuan";

    /// <param name="answered">Hears whether the code is done with. Otherwise the player may want to correct it, or try it again.</param>
    public static void Redeem(this AppDelegate app, string code, Action<bool> answered)
    {
        var (tidy, codes) = (GiftCodes.Tidy(code), app.Services.GiftCodes);
        app.Await(app.Services.Online.Bridge.Redeem(tidy, codes.Begin(tidy, app.PlayerID)), answer => Tell(answer), failed: error =>
        {
            Log.Error(nameof(Redeem), error);
            Tell(new Redemption(Redeemed.NoAnswer));
        });

        void Tell(Redemption answer)
        {
            var gift = GiftBags.Of(answer.Bag);
            var isPaid = answer.Answer == Redeemed.Gift && gift is not null && codes.Pay(tidy, gift);
            var isReceived = codes.IsPaid(tidy);
            if (isReceived || answer.Answer is Redeemed.Unknown or Redeemed.TakenBySomebodyElse) codes.End(tidy);
            answered(isReceived);
            app.Services.Surroundings.Screens.Show(isPaid
                ? new Popup(StringForKey(gift!.Title), gift.Contents(), gift.Picture, Buttons: new PopupButton(StringForKey("Ok"))) { IsGoodNews = true }
                : new Popup(StringForKey("Exchange gift bag"), StringForKey(Refusal(answer.Answer, isReceived)), GiftSign));
        }
    }

    private static string Refusal(Redeemed answer, bool isReceived) => answer switch
    {
        _ when isReceived => "You have already received the gift of this code.",
        Redeemed.Gift => "This gift is for a newer version of the game. Your code stays good until then.",
        Redeemed.Unknown => "Nobody knows this code. Please compare it letter by letter.",
        Redeemed.TakenBySomebodyElse => "Somebody else has already used this code.",
        _ => "There was no answer. Your code stays good: please try it again in a while.",
    };
}
