using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

public enum StorePage { Featured, LumoraPoints, PlayableWorlds, Credits, FastForward, Merchandise, Governors, Rewards }

/// <summary>What many screens have to say: why something can't be done now.</summary>
public static class ControlPanelManager
{
    /// <summary>Instead of what the player wanted to do in a game that stands still.</summary>
    public static void ShowPausedPopup(this Stage stage)
    {
        if (stage.OpenGame() is { } game && new PauseSwitch(game).Refusal() is { } refusal) stage.Show(refusal);
    }

    /// <param name="summary">In the player's language.</param>
    public static LMPermissionPopup InsufficientMoneyPopupWithSummaryAndIcon(this Stage stage, string summary, string icon)
    {
        var popup = TRPopupView.New<LMPermissionPopup>(stage);
        popup.Init();
        popup.SetTitle(StringForKey("Not Enough Credits"));
        popup.SetSummary(summary);
        popup.SetImage(icon, LMColors.LMColorBlueGlow);
        popup.SetYesTitle(StringForKey("Ok"));
        popup.SetNoTitle(StringForKey("Get More Credits"));
        popup.SetNoBlock(() => stage.ShowStore(StorePage.Credits));
        popup.Show();
        return popup;
    }

    public static void InsufficientPointsPopup(this Stage stage, string summary, string icon) => stage.Show(new Popup(
        StringForKey("Not Enough Lumora Points"), summary, icon, null, [new PopupButton(StringForKey("Ok")), .. stage.WayToPoints()]));

    /// <summary>A further answer for popups that speak of points, where these can be bought.</summary>
    public static IEnumerable<PopupButton> WayToPoints(this Stage stage) =>
        stage.SellsPoints() ? [new(StringForKey("Get More Lumora Points"), () => stage.ShowStore(StorePage.LumoraPoints))] : [];

    public static void NoInternetPopup(this Stage stage) => stage.Show(new Popup(
        StringForKey("No Internet Connection"),
        StringForKey("We're sorry, but you seem to be unable to connect to the internet.  Please check your connection and your parental control settings, and try again.")));

    /// <summary>For real money.</summary>
    public static bool SellsPoints(this Stage stage) => AppDelegate.Instance.Services.Online.Bridge.TakesPayment;

    public static void ShowStore(this Stage stage, StorePage page)
    {
        if (page == StorePage.Merchandise && AppDelegate.Instance.Services.Online.Shop is { IsReachable: true } shop)
            stage.Open(() => new MerchandiseStore(shop));
        else stage.Open(() => new StorePageViewController(page));
    }
}
