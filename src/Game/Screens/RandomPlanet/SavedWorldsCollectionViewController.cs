using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The made-up worlds on which games have begun: each with a way to begin anew, and its games.</summary>
/// <param name="beginOn">The player wants another game there.</param>
public sealed class SavedWorldsCollectionViewController(Action<LMGeneratedWorld> beginOn, float cardWidth) : LMBaseCollectionViewController
{
    private const float NameTop = 7, NameHeight = 20, FrameWidth = 100, FrameHeight = 16;

    private static readonly Lettering Name = new("Montserrat-ExtraLight", 14, 14), Begin = new("Montserrat-Light", 10);

    protected override void OnCreated() => AppDelegate.Instance.TidyGames();

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        var games = AppDelegate.Instance.Services.Games;
        foreach (var world in games.GeneratedPlanets())
        {
            yield return
            [
                NewGameOn(world),
                .. games.SavedGamesFromPlanet(world.PlanetName).Select(saved => SavedGameCards.Card(Stage, saved, cardWidth, tellsWorld: false)),
            ];
        }
    }

    private ListRow NewGameOn(LMGeneratedWorld world) => new("")
    {
        Key = world.PlanetName, Length = cardWidth, HasFrame = false, Tapped = () => beginOn(world),
        Content = new ListContent(world.PlanetName, card =>
        {
            var name = UIKit.AddLabel(0, NameTop, card.Width(), NameHeight, card);
            name.Text = LMLocalization.Language.Upper(world.PlanetName);
            Name.SetOn(name);

            var frame = card.AddChild("Frame");
            UIKit.SetToRect((card.Width() - FrameWidth) / 2, NameTop + NameHeight + 4, FrameWidth, FrameHeight, frame);
            frame.AddOutline(LMColors.LMColorBlueGlow.WithAlpha(0.7f));
            var begin = UIKit.AddLabel(0, 0, FrameWidth, FrameHeight, frame);
            begin.Text = StringForKey("New Game");
            Begin.SetOn(begin);
            name.Colour = begin.Colour = Tint.White;
            name.TakesTouches = begin.TakesTouches = false;
        }),
    };
}
