using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What a player can do after a victory: stay, choose another game, or begin on the next world. Its node is the screen's foot.</summary>
/// <param name="stay">Back to the planet that was won.</param>
public sealed class WaysOn(LMGame game, Action stay) : Component
{
    public const float Height = 61;

    private const int Most = 3;
    private const float Margin = 10, ButtonHeight = 34, LineTop = 39, LineHeight = 14;

    private readonly List<TRButton> buttons = [];

    protected override void OnCreated()
    {
        AddButton(StringForKey("Continue on %@", game.LocalizedPlanetName()), stay);
        AddButton(StringForKey("Main Menu"), () => AskToPause(AppDelegate.Instance.ReturnToMainMenu));
        AddNextWorld(AppDelegate.Instance.Services.Games.NextWorld(game.PlanetName));
        Lettering.MakeEven([.. buttons.Select(button => button.Label!)]);
    }

    private void AddNextWorld(string world)
    {
        var name = StringForKey(world);
        AddButton(StringForKey("Begin %@", name), () => AskToPause(() => Stage.Open(() => new NewGameFactionSelectionViewController(new NewGame(world))))).CanPress =
            AppDelegate.Instance.Services.Purchases.Worlds.HasPurchasedPlanet(world);

        var patch = DarkPatch.Add(Node);
        var line = UIKit.AddLabel(Margin, LineTop, Frame.Width - 2 * Margin, LineHeight, Node, Lettering.SectionLine);
        (line.Text, line.Colour, line.IsPlain) =
            (StringForKey("If you start a game on %@ now, you can return to %@ any time.", name, game.LocalizedPlanetName()), LMColors.Locked, true);
        DarkPatch.Lay(patch, line);
    }

    private void AskToPause(Action leave) => Stage.Show(new Popup(
        StringForKey("Pause Game"),
        StringForKey("Before leaving %@, would you like to pause your game? If you don't, progress will continue in the background.",
            game.LocalizedPlanetName()),
        game.FactionIcon(), null,
        new PopupButton(StringForKey("Yes"), () =>
        {
            new PauseSwitch(game).Pause();
            leave();
        }),
        new PopupButton(StringForKey("No"), leave)) { ClosesBeside = false });

    private TRButton AddButton(string caption, Action tapped)
    {
        var width = (Frame.Width - Margin) / Most - Margin;
        var button = UIKit.AddButtonOnPlanet(Margin + buttons.Count * (width + Margin), 0, width, ButtonHeight, Node);
        button.Label!.IsPlain = true;
        button.Text = caption;
        button.Clicked += tapped;
        buttons.Add(button);
        return button;
    }
}
