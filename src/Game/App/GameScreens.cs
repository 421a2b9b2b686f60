using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The screen as the model knows it.</summary>
public sealed class GameScreens(Stage stage) : IScreens, INotices
{
    private WaitingPopups Waiting => WaitingPopups.Of(stage);

    public PlayTimeLimits? PlayTime { get; set; }

    public PlayersPlace Place => stage.Scenes.Active switch
    {
        nameof(GameViewController) => PlayersPlace.Planet,
        nameof(MainMenu) => PlayersPlace.Title,
        nameof(BundleListViewController) or nameof(OrbitSelectionViewController) => PlayersPlace.Worlds,
        nameof(NewGameFactionSelectionViewController) or nameof(NewGameDetailsViewController)
            or nameof(HistoricalEarthsNarrativeViewController) => PlayersPlace.NewGame,
        nameof(StorePageViewController) => PlayersPlace.Store,
        _ => PlayersPlace.Elsewhere,
    };

    public bool IsInformationOpen => stage.IsInformationOpen();
    public bool MaySomethingHappen => WaitingPopups.IsAtHisPlanet(stage) && !WaitingPopups.MustWait(stage);

    /// <summary>Asked on any thread.</summary>
    public bool HoldsGamesStill =>
        stage.Scenes.Active is nameof(SolvaneViewController) or nameof(ChatViewController) || PlayTime is { IsOver: true };

    public void Show(Popup popup) => Waiting.Show(popup, null);
    public void Show(Popup popup, bool isTinted) => Waiting.Show(popup, isTinted ? LMColors.LMColorBlueGlow : null, isOfWorld: true);

    public void Dismiss(Popup popup)
    {
        Waiting.Forget(popup);
        stage.Dismiss(popup);
    }

    /// <summary>Also while it still waits to be seen.</summary>
    public bool IsOpen(Popup popup) => Waiting.Has(popup) || stage.IsOpen(popup);

    public void ShowFlare(float seconds)
    {
        if (Waiting.CanTell) stage.ShowFlare(seconds);
    }

    public void ShowGovernorCardReceipts() => GovernorsCardReceiptViewController.ShowGovernorCardReceipts(
        stage, AppDelegate.Instance.Services.Surroundings.Account.GovernorRoster);

    public void PostNotification(string name) => stage.PostNotification(name);
}
