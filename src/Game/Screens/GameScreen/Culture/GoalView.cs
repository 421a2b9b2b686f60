using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>How near the world is to what its faction wants of it: an icon for each figure, or a bar.</summary>
public sealed class GoalView(LMGame game) : Component
{
    private const float IconSize = 18, IconStep = 32, BarTop = 10, BarHeight = 2, LimitTop = 15, LimitHeight = 16;

    private VictoryGoal Goal => VictoryGoal.Of(game)!;

    protected override void OnCreated()
    {
        var zones = Goal.Zones.Length;
        for (var i = 0; i < zones; i++) AddIcon(i, zones);
        if (zones == 0) AddBar();
    }

    private void AddIcon(int index, int count)
    {
        var step = Length.Min(IconStep, (Frame.Width - IconSize) / (count - 1));
        var x = Frame.Width - IconSize - (count - 1 - index) * step;
        var icon = UIKit.AddImage(x, (Frame.Height - IconSize) / 2, IconSize, IconSize, Node);
        (icon.PictureName, icon.TakesTouches) = ($"Zone_{(int)Goal.Zones[index].Zone}", false);

        // Nothing was gained where nothing was to change.
        var met = game.FactionID == LMFaction.Sons ? LMColors.LMColorBlueGlow : LMColors.LMParadiseGreen;
        icon.Node.EachMoment(() => icon.Colour = Goal.Zones[index].IsMet ? met : LMColors.LMBarrenRed);
    }

    private void AddBar()
    {
        var bar = UIKit.AddProgressBar(0, BarTop, Frame.Width, BarHeight, Node);
        bar.Node.EachMoment(() => bar.SetProgress((float)Goal.Progress));
        var (from, to) = (AddLimit(Align.MiddleLeft), AddLimit(Align.MiddleRight));
        from.Following(() => Goal.From);
        to.Following(() => Goal.To);

        // Each has the room that its words need, so that both are equally large.
        Node.EachMoment(() =>
        {
            var middle = Frame.Width * from.PreferredWidth / (from.PreferredWidth + to.PreferredWidth);
            UIKit.SetToRect(0, LimitTop, middle, LimitHeight, from.Node);
            UIKit.SetToRect(middle, LimitTop, Frame.Width - middle, LimitHeight, to.Node);
        });
    }

    private Label AddLimit(Align align)
    {
        var label = UIKit.AddLabel(0, LimitTop, Frame.Width / 2, LimitHeight, Node, Lettering.SectionLine);
        (label.Align, label.Wraps, label.TakesTouches) = (align, false, false);
        return label;
    }
}
