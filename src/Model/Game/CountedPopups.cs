namespace Oravine.Model;

/// <summary>Passes everything on to the screen, and counts the popups that the player gets to see.</summary>
internal sealed class CountedPopups(IScreens screens, INotices notices) : IScreens, INotices
{
    public IScreens Screens { get; set; } = screens;
    public INotices Notices { get; set; } = notices;
    public int Count { get; private set; }

    public PlayersPlace Place => Screens.Place;
    public bool IsInformationOpen => Screens.IsInformationOpen;
    public bool MaySomethingHappen => Screens.MaySomethingHappen;
    public bool HoldsGamesStill => Screens.HoldsGamesStill;

    public void Show(Popup popup)
    {
        Count++;
        Screens.Show(popup);
    }

    public void Show(Popup popup, bool isTinted)
    {
        Count++;
        Notices.Show(popup, isTinted);
    }

    public void ShowGovernorCardReceipts() => Screens.ShowGovernorCardReceipts();
    public void PostNotification(string name) => Screens.PostNotification(name);
    public void Dismiss(Popup popup) => Notices.Dismiss(popup);
    public bool IsOpen(Popup popup) => Notices.IsOpen(popup);
    public void ShowFlare(float seconds) => Notices.ShowFlare(seconds);
}
