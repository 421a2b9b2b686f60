using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A mission on its way: hurried for points, or called off.</summary>
/// <param name="leave">Once the player has read how a hurried mission ended.</param>
internal sealed class RescueProgress(LMGame game, Action leave) : Component
{
    private const string Icon = "Icon_Satellites";
    private const float Left = 180, Width = 360;

    protected override void OnCreated()
    {
        AddLine(170, 26, new("Montserrat-ExtraLight", 18, 20), LMColors.LMColorBlueGlow, StringForKey("MISSION PROGRESS"));

        var timer = game.WorldkillerRescueTimer;
        LargeCountdown.Add(new Rect(Left, 200, Width, 40), 28, Tint.White, timer, Node);
        UIKit.AddProgressBar(Left, 248, Width, 2, Node).CountingDown(timer.TimeInterval, timer.SecondsLeft);
        AddLine(262, 20, new("Montserrat-Light", 15), Tint.White,
            StringForKey("%@%% chance of success", NumberText.Of(game.WorldkillerRescueChance * 100)));

        AddButton("Hurry", 0, HurryMission);
        AddButton("Abort", 1, AbortMission);
    }

    private void AddLine(float top, float height, Lettering lettering, Tint colour, string text)
    {
        var line = UIKit.AddLabel(Left, top, Width, height, Node, lettering);
        (line.Text, line.Colour) = (text, colour);
    }

    private void AddButton(string caption, int column, Action tapped)
    {
        const float gap = 10, width = (Width - gap) / 2;
        var button = UIKit.AddLMButton(Left + column * (width + gap), 358, width, 36, Node);
        button.Text = StringForKey(caption);
        button.Clicked += tapped;
    }

    private void HurryMission() => new Offer(
        StringForKey("Hurry Mission"), Icon, game.PriceOfHurriedRescue,
        price => StringForKey("Completing this mission immediately will cost %d %@.\n\nAre you sure you want to continue?",
            NumberText.Of(price.Amount), Offer.PointsWord(price)),
        agreed => game.HurryRescue(agreed, leave))
    {
        TooExpensive = Offer.PointsRefusal("Completing this mission would cost %d %@, while you currently only have %d."),
    }.Ask(Stage);

    private void AbortMission() => new Offer(
        StringForKey("Are You Sure?"), game.FactionCharacter(), () => Price.Free,
        _ => StringForKey("Are you sure you want to cancel the mission?\n\nYou'll have to start over from the beginning with your new mission "
            + "plan, and the asteroid isn't getting any farther away!"),
        _ => game.AbortRescue())
    {
        Yes = StringForKey("Ok"),
        No = StringForKey("Nevermind"),
    }.Ask(Stage);
}
