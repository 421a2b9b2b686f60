namespace Oravine.Model;

/// <summary>Where the player is, as far as it matters to what he is told.</summary>
public enum PlayersPlace { Elsewhere, Planet, Title, Worlds, NewGame, Store }

/// <summary>What goods need of the screen.</summary>
public interface IScreens
{
    PlayersPlace Place { get; }

    /// <summary>Whether a popup is open that only tells something. Questions, which have buttons, don't count.</summary>
    bool IsInformationOpen { get; }

    /// <summary>Whether something may happen to the colony now, and the player read of it.</summary>
    bool MaySomethingHappen => Place == PlayersPlace.Planet;

    /// <summary>The player reads or writes where no game may go on without him.</summary>
    bool HoldsGamesStill => false;

    void Show(Popup popup);
    void ShowGovernorCardReceipts();
    void PostNotification(string name);
}
