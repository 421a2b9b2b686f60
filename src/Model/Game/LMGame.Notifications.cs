using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// What the player is told, now and in the event log.
public sealed partial class LMGame
{
    private readonly List<Popup> notificationPopups = [];

    /// <summary>Saving is up to the caller.</summary>
    public void AddHistoryEntry(string title, string message) => History.Add(Entry(title, message, iconName: null));

    /// <summary>Takes texts in the player's language. The event log keeps them whether a popup shows them or not.</summary>
    /// <param name="waits">Comes after whatever the player is told of at the same time.</param>
    public void AddNotificationPopup(
        string title, string message, string iconName, bool shouldShowFlare, bool shouldTintIcon, bool shouldShowPopup,
        bool waits = false)
    {
        NotificationHistory.Add(Entry(title, message, iconName));
        if (!shouldShowPopup) return;

        var notices = Surroundings.Notices;
        notificationPopups.RemoveAll(open => !notices.IsOpen(open));
        var isFirst = notificationPopups.Count == 0;
        if (isFirst && shouldShowFlare) notices.ShowFlare(speed: 0.2f);

        var ok = new PopupButton(StringForKey("Ok"));
        var popup = isFirst
            ? new Popup(title, message, iconName, null, ok) { Waits = waits }
            : new Popup(title, message, iconName, null, ok, new PopupButton(StringForKey("Dismiss All"), DismissAll)) { Waits = waits };
        notices.Show(popup, shouldTintIcon);
        notificationPopups.Add(popup);
    }

    private void DismissAll()
    {
        foreach (var popup in notificationPopups) Surroundings.Notices.Dismiss(popup);
        notificationPopups.Clear();
    }

    private LMDictionary Entry(string title, string message, string? iconName)
    {
        var entry = new LMDictionary("title", title);
        entry.Add("message", message);
        if (iconName is not null) entry.Add("iconName", iconName);
        entry.Add("timestamp", Surroundings.Clock.LocalNow.ToLocalizedString());
        entry.Add("year", StoredText.Of(CurrentYear()));
        return entry;
    }
}
