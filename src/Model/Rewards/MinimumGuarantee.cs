using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Who has run out of everything gets a gift, once a day.</summary>
public sealed class MinimumGuarantee(WorldPurses purses)
{
    private const double PoorBelow = 200, Credits = 10_000;
    private const int FewPoints = 9, Points = 30;

    /// <summary>To be called whenever the game screen opens. Tells of the gift, if there is one.</summary>
    public void MinimumTrigger(LMGame game)
    {
        var (account, today) = (game.Surroundings.Account, game.Surroundings.Epoch.CurrentDateString());
        if (account.MinimumDate != today) account.MinimumIsAvailable = true;
        if (!account.MinimumIsAvailable || account.LumoraPoints > FewPoints || !IsPoor(game)) return;

        (account.MinimumIsAvailable, account.MinimumDate) = (false, today);
        Purse.Shared(game).Earn(Credits);
        game.Surroundings.Fleet.SaveByJson();
        game.Surroundings.Deliver($"LP.{Points}");
        game.Surroundings.Screens.Show(new Popup(
            StringForKey("Reminder"),
            StringForKey("Commander, please pay attention to the allocation of resources and try to avoid resource depletion."),
            Buttons: new PopupButton(StringForKey("Ok"))));
    }

    /// <summary>The wallet first: it usually answers without a look at the other games.</summary>
    private bool IsPoor(LMGame game) => Purse.Shared(game).Balance + game.Money < PoorBelow && purses.Total() < PoorBelow;
}
