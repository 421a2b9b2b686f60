namespace Oravine.Game;

/// <summary>All saved games but the one in play, the newest first.</summary>
public sealed class QuickGameSelectViewController : LMBaseCollectionViewController
{
    public const float CardWidth = 250;

    protected override void OnCreated() => AppDelegate.Instance.TidyGames();

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        var app = AppDelegate.Instance;
        yield return
        [
            .. from saved in app.Services.Games.SavedGamesList()
               where saved.GameID != app.CurrentGame?.GameID
               select SavedGameCards.Card(Stage, saved, CardWidth, tellsWorld: true),
        ];
    }
}
