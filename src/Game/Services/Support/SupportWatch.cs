using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// Asks the support desk for answers when a game opens and once an hour, since many leave it open for days. Tells of each new one when
/// the player watches his planet.
/// </summary>
internal sealed class SupportWatch : Component
{
    private const double Hour = 3600;

    /// <summary>Of which the player has read here.</summary>
    private readonly HashSet<(int Thread, int Message)> told = [];

    private Popup? news;

    private static AppDelegate App => AppDelegate.Instance;
    private static Solvane? Support => App.Services.Online.Support;
    private static INotices Notices => App.Services.Surroundings.Notices;

    public void Ask()
    {
        if (Support is { } support) this.Await(support.UpdateSupport(), _ => Tell(Support)); // another may have signed in meanwhile
    }

    protected override void OnStarted()
    {
        Repeat(nameof(Ask), Hour, Hour, Ask);
        Repeat(nameof(TakeBack), 1, 1, TakeBack);
    }

    private void Tell(Solvane support)
    {
        var replies = support.UnseenReplies;
        if (told.IsSupersetOf(replies) || App.CurrentGame is not { } game) return;
        if (news is not null && Notices.IsOpen(news)) return;

        news = new Popup(
            StringForKey("New Support Message Received"), StringForKey("You received a new support message. Would you like to view it?"),
            game.FactionCharacter(), null,
            new PopupButton(StringForKey("Yes"), () =>
            {
                told.UnionWith(replies);
                Stage.KeepView();
                Stage.OpenSupportThreads();
            }),
            new PopupButton(StringForKey("No"), () => told.UnionWith(replies))) { Waits = true, ClosesBeside = false };
        App.Services.Surroundings.Screens.Show(news);
    }

    /// <summary>He has found it by himself.</summary>
    private void TakeBack()
    {
        if (news is null || Support is not { NumberOfUnseenThreads: 0 }) return;
        Notices.Dismiss(news);
        news = null;
    }
}
