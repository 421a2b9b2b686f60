using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A world before the player decides: what awaits him there, how he has won it, and his games on it.</summary>
internal sealed class WorldPanel(string world) : Component
{
    private const float Left = 10, NameLeft = 44, TextWidth = 268, TextTop = 76, TextBottom = 280, ButtonHeight = 34, GamesTop = 341, GamesHeight = 48, GamesGap = 8;

    private TRButton startGameButton = null!;

    private static LMVictoryHistory Victories => AppDelegate.Instance.Archive.LoadAll().VictoryHistory;

    /// <summary>Stories keep some worlds closed until others are won.</summary>
    public void Refresh()
    {
        var reason = WorldCatalogue.ClosedUntil(world, Victories);
        startGameButton.Text = reason ?? StringForKey("NEW GAME");
        startGameButton.SetEnabled(reason is null);
    }

    protected override void OnCreated()
    {
        Frame.FillParent();

        AddLine(6, 36, Lettering.WorldTitle, LMLocalization.Language.Upper(StringForKey(world)), Tint.White);
        AddLine(42, 16, Lettering.WorldDifficulty, WorldCatalogue.DifficultyForPlanet(world), LMColors.LMColorBlueGlow);

        var text = Prefabs.ScrollTextView(Node);
        UIKit.SetToRect(Left, TextTop, TextWidth, TextBottom - TextTop, text.Node);
        text.Size = 13;
        text.SmallestSize = 11;
        text.Label.Colour = Tint.White;
        text.Label.Text = WorldCatalogue.DescriptionForPlanet(world, Victories);

        startGameButton = UIKit.AddLMButton(Left, TextBottom + 7, TextWidth, ButtonHeight, Node);
        startGameButton.Node.Name = "startGameButton";
        startGameButton.Clicked += () => Stage.Open(() => new NewGameFactionSelectionViewController(new NewGame(world)));
        Refresh();

        VictoryRibbons.Add(Node, world, Victories);
        var games = Node.AddChild("SavedGames").Add(new SavedGamesCollectionViewController { PlanetName = world });
        games.SetupCollectionView(Left, GamesTop, Node.Width() - 2 * Left, GamesHeight, Node);
        games.CollectionView.Spacing = GamesGap;
    }

    private void AddLine(float y, float height, Lettering lettering, string text, Tint colour)
    {
        var label = UIKit.AddLabel(NameLeft, y, TextWidth - NameLeft + Left, height, Node, lettering);
        label.Align = Align.MiddleLeft;
        label.Wraps = false;
        label.Text = text;
        label.Colour = colour;
        label.TakesTouches = false;
    }
}
