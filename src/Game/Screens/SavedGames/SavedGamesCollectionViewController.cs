namespace Oravine.Game;

/// <summary>The games on one world, the newest first. A card asks by itself whether to load or to delete.</summary>
public sealed class SavedGamesCollectionViewController : LMBaseCollectionViewController
{
    public const float CardWidth = 245;

    public string PlanetName { get; set; } = "";

    protected override void OnCreated() => AppDelegate.Instance.TidyGames();

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        var games = AppDelegate.Instance.Services.Games.SavedGamesFromPlanet(PlanetName);
        yield return games.ConvertAll(saved => SavedGameCards.Card(Stage, saved, CardWidth, tellsWorld: false));
    }
}
