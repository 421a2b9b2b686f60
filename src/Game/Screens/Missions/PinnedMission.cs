using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// Below the date: how far the mission has come that the player has pinned, or on an event's world its next goal. A tap leads there.
/// </summary>
public sealed class PinnedMission : ScreenPart
{
    private const float Top = 42, Height = 16, Widest = 230, TextMargin = 8;

    private static readonly Drawing Plate = Shapes.Plate(Glass.DenseRow);

    private MissionBook book = null!;
    private TRButton button = null!;
    private Label label = null!;

    public override void Enter(GameState state, float seconds) => Show(state == GameState.Rest, seconds);

    protected override void OnCreated()
    {
        UIKit.SetToRect((Node.Parent!.Width() - Widest) / 2, Top, Widest, Height, Node);
        button = UIKit.AddIconButton(0, 0, Widest, Height, Node);
        button.Node.Get<Image>()!.Drawing = Plate;
        button.Clicked += () => EventDoors.OpenTasks(Screen);
        label = UIKit.AddLabel(0, 0, Widest, Height, button.Node, Lettering.SectionLine);
        (label.Colour, label.Wraps, label.TakesTouches) = (Tint.White, false, false);

        book = new MissionBook(Game);
        Node.EachMoment(Follow);
    }

    private void Follow()
    {
        var text = Game is { IsLTE: true, LimitedTimeEvent: { } running } ? running.ProgressText(Game)
            : book.Pinned is { } pinned ? $"{StringForKey(pinned.Title)}  {Lettering.Glowing(book.ShareOf(pinned))}"
            : "";
        button.Node.IsOn = text != "";
        if (text == "") return;

        label.Text = text;
        var width = Math.Min(Widest, label.PreferredWidth + 2 * TextMargin);
        UIKit.SetToRect((Widest - width) / 2, 0, width, Height, button.Node);
        label.Node.SetWidth(width);
    }
}
