using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// What the player is told, now and in the event log.
public sealed partial class LMGame
{
    private readonly List<Popup> notificationPopups = [];

    /// <summary>For what is told only when the player is back: the log dates it by when it happened.</summary>
    private Moment? happened;

    private Moment Present => new(timeMadeUp is var (_, then) ? Date(then) : Surroundings.Clock.UtcNow, Increments);

    /// <summary>What a tick, or one order of the player, has to tell, until it knows all of it.</summary>
    private List<News>? gathered;

    /// <summary>Saving is up to the caller.</summary>
    public void AddHistoryEntry(string title, string message) => History.Add(Entry(title, message, iconName: null));

    /// <summary>Takes texts in the player's language. The event log keeps them whether a popup shows them or not.</summary>
    /// <param name="waits">Comes after whatever the player is told of at the same time.</param>
    /// <param name="city">Whose fate it is.</param>
    /// <param name="endsInAdvice">Its last paragraph helps with all news of its kind.</param>
    public void AddNotificationPopup(
        string title, string message, string iconName, bool shouldShowFlare, bool shouldTintIcon, bool shouldShowPopup,
        bool waits = false, LMCity? city = null, bool endsInAdvice = false)
    {
        var entry = Entry(title, message, iconName);
        var place = happened is null ? NotificationHistory.Count : NotificationHistory.FindLastIndex(older => YearOf(older) <= YearOf(entry)) + 1;
        NotificationHistory.Insert(place, entry);
        if (!shouldShowPopup) return;

        var news = new News(title, message, iconName, shouldShowFlare, shouldTintIcon, waits, city, (happened ?? Present).Day)
        {
            EndsInAdvice = endsInAdvice,
        };
        if (gathered is null) Show(news);
        else gathered.Add(news);
    }

    /// <summary>For one order that does many things, or has consequences. Within a tick they wait for its end.</summary>
    internal void TellTogether(Action order)
    {
        var isPart = gathered is not null;
        gathered ??= [];
        order();
        if (!isPart) TellTogether();
    }

    /// <summary>After a long absence a tick may have the same to tell of twenty cities: that is one popup, and gives its advice once.</summary>
    private void TellTogether()
    {
        var all = gathered ?? [];
        gathered = null;

        // Each popup covers the one before, and what happened first is to be read first.
        var inOrder = all.OrderBy(news => (news.Day, news.Strike is null));
        foreach (var alike in inOrder.GroupBy(news => news with { Text = "", Icon = "", City = null, Day = 0 }).Reverse())
        {
            // Advice comes once, and last. All else belongs together, as a story and how it ended.
            var paragraphs = alike.SelectMany(news => news.EndsInAdvice ? news.Text.Split("\n\n") : [news.Text]);
            Show(alike.Key with
            {
                Text = string.Join("\n\n", paragraphs.Reverse().Distinct().Reverse()),
                Icon = alike.Select(news => news.Icon).Distinct().Count() == 1 ? alike.First().Icon : FactionIcon(),
            });
        }
    }

    private void Show(News news)
    {
        var notices = Surroundings.Notices;
        if (news.Strike is not null)
        {
            notices.Show(news.Strike, news.IsTinted);
            return;
        }

        notificationPopups.RemoveAll(open => !notices.IsOpen(open));
        var isFirst = notificationPopups.Count == 0;
        if (isFirst && news.HasFlare) notices.ShowFlare(seconds: 1);

        var ok = new PopupButton(StringForKey("Ok"));
        var popup = isFirst
            ? new Popup(news.Title, news.Text, news.Icon, null, ok) { Waits = news.Waits }
            : new Popup(news.Title, news.Text, news.Icon, null, ok, new PopupButton(StringForKey("Dismiss All"), DismissAll)) { Waits = news.Waits };
        notices.Show(popup, news.IsTinted);
        notificationPopups.Add(popup);
    }

    private void DismissAll()
    {
        foreach (var popup in notificationPopups) Surroundings.Notices.Dismiss(popup);
        notificationPopups.Clear();
    }

    private static double YearOf(LMDictionary entry) => StoredText.ToDouble(entry.ValueForKey("year") ?? "");

    private LMDictionary Entry(string title, string message, string? iconName)
    {
        var moment = happened ?? Present;
        var entry = new LMDictionary("title", title);
        entry.Add("message", message);
        if (iconName is not null) entry.Add("iconName", iconName);
        entry.Add("timestamp", Surroundings.Clock.ToLocal(moment.Utc).ToLocalizedString());
        entry.Add("year", StoredText.Of(YearWithIncrements(moment.Day)));
        return entry;
    }

    /// <param name="Day">Of the planet.</param>
    private readonly record struct Moment(DateTime Utc, long Day);

    private sealed record News(string Title, string Text, string Icon, bool HasFlare, bool IsTinted, bool Waits, LMCity? City, long Day)
    {
        public bool EndsInAdvice { get; init; }

        /// <summary>What has befallen the planet comes before all that came of it on the same day, and isn't dismissed with other news.</summary>
        public Popup? Strike { get; init; }
    }
}
