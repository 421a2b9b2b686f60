/*
 * Keeps three captions with figures along the lower edge of its parent. OnCreated makes the labels
 * and has to run before Show, which writes into them; StatsPageView therefore adds the foot before
 * it builds the page. Each Show replaces all three sums, and the size of the figures is evened out
 * only when their text has changed in length.
 */
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Three sums side by side below a page.</summary>
internal sealed class StatsFoot : Component
{
    private const float Height = 60, Margin = 14, CaptionTop = 6, CaptionHeight = 16, FigureTop = 22, FigureHeight = 32, FigureSize = 24;

    private readonly (Label Caption, Label Figure)[] columns = new (Label, Label)[3];

    /// <summary>Makes a button of the sum in the middle.</summary>
    public void HearMiddle(Action tapped) =>
        UIKit.AddButton(Node.Width() / 3, 0, Node.Width() / 3, Height, Node).Clicked += tapped;

    /// <param name="isLoss">The sum in the middle: all of it is red, unit included.</param>
    public void Show(StatsSum left, StatsSum middle, StatsSum right, bool isLoss = false)
    {
        // Counts characters over all three figures, before they are overwritten. From 12 to 13 the
        // sum stays the same and MakeEven is skipped; from 99 to 100, with the others unchanged,
        // it grows by one and MakeEven runs.
        var before = columns.Sum(column => column.Figure.Text.Length);
        Show(0, left);
        Show(1, middle, isLoss);
        Show(2, right);
        // Set at each call, so that white returns once the loss is over.
        columns[1].Figure.Colour = isLoss ? LMColors.LMBarrenRed : Tint.White;
        if (columns.Sum(column => column.Figure.Text.Length) != before) Lettering.MakeEven([.. columns.Select(column => column.Figure)]);
    }

    protected override void OnCreated()
    {
        var frame = Node.Parent!;
        UIKit.SetToRect(0, frame.Height() - Height, frame.Width(), Height, Node);
        var line = UIKit.AddImage(Margin, 0, Node.Width() - 2 * Margin, 0.75f, Node);
        (line.Colour, line.TakesTouches) = (LMColors.LMColorBlueGlow.WithAlpha(0.45f), false);

        // Equal thirds: a foot 300 wide gives columns of 100, and labels of 72 after the margins.
        var width = Node.Width() / columns.Length;
        for (var i = 0; i < columns.Length; i++)
        {
            columns[i] = (AddLabel(i * width, CaptionTop, width, CaptionHeight, Lettering.SectionLine),
                AddLabel(i * width, FigureTop, width, FigureHeight, Lettering.Dialog));
            columns[i].Caption.Spacing = 6;
            columns[i].Figure.Colour = Tint.White;
            columns[i].Figure.Style = columns[i].Figure.Style with { Size = FigureSize, MaxSize = FigureSize, HasEvenFigures = true };
        }
    }

    private void Show(int column, StatsSum sum, bool isLoss = false)
    {
        // A loss is joined without any glowing letters, so that the label's red holds for amount
        // and unit alike.
        columns[column].Caption.Text = sum.Caption;
        columns[column].Figure.Text = isLoss ? sum.Amount + sum.Unit
            : Lettering.WithGlowingUnits(sum.Amount + (sum.IsUnitLit ? Lettering.Glowing(sum.Unit) : sum.Unit));
    }

    private Label AddLabel(Length x, Length y, Length width, Length height, Lettering lettering)
    {
        // Begins with an empty text, because the first Show measures the old figures before it
        // writes new ones.
        var label = UIKit.AddLabel(x + Margin, y, width - 2 * Margin, height, Node, lettering);
        (label.Text, label.Wraps, label.TakesTouches) = ("", false, false);
        return label;
    }
}
