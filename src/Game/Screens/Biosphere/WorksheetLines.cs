using System.Collections.Immutable;
using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Draws the lines of a worksheet, each into its row's place.</summary>
internal static class WorksheetLines
{
    private const float CaptionHeight = 14, ValueHeight = 24, SignWidth = 24, HelpSize = 18, IndicatorSize = 12, WordWidth = 110, Faint = 0.5f;

    public static readonly Lettering
        Heading = new("Montserrat-Regular", 12.5f, 14, Ideographs: 13),
        Caption = new("Montserrat-Regular", 9, 9, Ideographs: 10.5f);

    private static readonly Drawing HelpRing =
        Shapes.Disc(new Glass("help", Tint.Clear, Tint.Clear, LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow));

    /// <summary>A section begins.</summary>
    public static void Title(string title, Node place)
    {
        var width = place.Width();
        Words(title, Heading, new(0, 6, width - HelpSize, 20), Align.MiddleLeft, LMColors.LMColorBlueGlow, place);
        Help(width - HelpSize, 7, place);
        Hairline(0, place.Height() - 4, width, place);
    }

    /// <summary>Brightest at its beginning, under headings.</summary>
    public static void Hairline(Length x, Length y, Length width, Node place)
    {
        var line = UIKit.AddImage(x, y, width, 0.75f, place);
        (line.KeepsAspect, line.TakesTouches, line.Drawing) = (false, false, Shapes.Underline);
    }

    public static void Range(RangeRow row, Node place)
    {
        var reading = row.Marker is null ? default : new Reading(row.Value, row.Range.X, row.Range.Y);
        var gauge = place.AddChild("ToleranceView").Add(new LMToleranceView($"Zone_{(int)row.Zone}", () => reading) { HasScore = true })
            .At(4, 0, place.Width() - 4);
        if (row.Marker is null) gauge.Node.FindChild("indicator")!.IsOn = false;
    }

    /// <summary>Caption left, figure at the right end.</summary>
    public static void Result(WorksheetFigure figure, Node place)
    {
        var (width, height) = (place.Width(), place.Height());
        Words(figure.Caption, Caption, new(0, 0, width * 0.65f, height), Align.MiddleLeft, LMColors.LMColorBlueGlow, place);
        if (figure.Support is { } support) SupportTrio.Add(width - SupportTrio.Width, (height - SupportTrio.Height) / 2, place, () => support);
        else Value(figure.Text, new(width * 0.65f, 0, width * 0.35f, height), Align.MiddleRight, place);
    }

    /// <summary>Figures side by side, with the signs between them.</summary>
    public static void Sum(ImmutableArray<WorksheetFigure> figures, Node place)
    {
        var width = place.Width() / figures.Length;
        for (var i = 0; i < figures.Length; i++)
        {
            Figure(figures[i], i * width, 0, width, place);
            Words(figures[i].Sign, Lettering.SectionHeading, new(i * width - SignWidth / 2, CaptionHeight, SignWidth, ValueHeight), Align.Centre,
                LMColors.LMColorBlueGlow, place);
        }
    }

    /// <summary>Its caption above it.</summary>
    public static void Figure(WorksheetFigure figure, float x, float y, float width, Node place)
    {
        Words(figure.Caption, Caption, new(x, y, width, CaptionHeight), Align.Centre, LMColors.LMColorBlueGlow, place);
        if (figure.Support is { } support) SupportTrio.Add(x + (width - SupportTrio.Width) / 2, y + CaptionHeight + 3, place, () => support);
        else Value(figure.Text, new(x, y + CaptionHeight, width, ValueHeight), Align.Centre, place);
    }

    public static void Modifier(ModifierRow row, Node place)
    {
        var (width, height) = (place.Width(), place.Height());
        var end = row.Help.IsEmpty ? width : width - HelpSize - 8;
        Words(row.Name, Lettering.Dialog, new(0, 0, width * 0.6f, height), Align.MiddleLeft, Tint.White.WithAlpha(row.Effect == "" ? Faint : 1), place);
        Words(row.Effect, Lettering.Dialog, new(width * 0.6f, 0, end - width * 0.6f, height), Align.MiddleRight, LMColors.LMColorBlueGlow, place);
        if (!row.Help.IsEmpty) Help(width - HelpSize, (height - HelpSize) / 2, place);
    }

    public static void Effect(EffectRow row, Node place)
    {
        const float size = 24, left = 44;
        var icon = UIKit.AddImage((left - size) / 2, (place.Height() - size) / 2, size, size, place);
        (icon.PictureName, icon.Colour, icon.TakesTouches) = (row.Icon, LMColors.LMColorBlueGlow, false);
        Words(Lettering.WithGlowingUnits(row.Text), Lettering.Dialog, new(left, 0, place.Width() - left, place.Height()), Align.MiddleLeft,
            Tint.White, place);
        if (row.IsNothing) place.Add<Group>().Opacity = Faint;
    }

    /// <summary>From 0 to 200 %: where the health is above the line, where it is going below.</summary>
    public static void Scale(HealthScaleRow row, Node place)
    {
        const float middle = 37, left = 78;
        var width = place.Width() - left;
        var line = UIKit.AddImage(left, middle - 4, width, 8, place);
        (line.KeepsAspect, line.TakesTouches, line.Drawing) = (false, false, LMToleranceView.Line);

        Mark(StringForKey("CURRENT"), row.Current, row.CurrentWord, isAbove: true);
        Mark(StringForKey("PROJECTED"), row.Projected, row.ProjectedWord, isAbove: false);

        void Mark(string caption, double health, string word, bool isAbove)
        {
            var x = left + width * (float)Math.Clamp(health / 200, 0, 1);
            var top = isAbove ? middle - IndicatorSize : middle;
            Words(caption, Caption, new(0, isAbove ? middle - CaptionHeight : middle, left - 8, CaptionHeight), Align.MiddleLeft,
                LMColors.LMColorBlueGlow, place);
            var mark = UIKit.AddImage(0, 0, IndicatorSize, IndicatorSize, place);
            (mark.PictureName, mark.IsIconPlace, mark.TakesTouches) = ("Bio_Indicator", true, false);
            (mark.Frame.Pivot, mark.Frame.Turn) = (new Vector2(0.5f), isAbove ? 0 : 180);
            mark.Frame.Position = new Vector2(x, -top - IndicatorSize / 2);
            var wordLeft = Math.Clamp(x - WordWidth / 2, left, left + width - WordWidth);
            Words(word, Lettering.SectionLine, new(wordLeft, isAbove ? top - 15 : top + 12, WordWidth, 15), Align.Centre, Tint.White, place);
        }
    }

    public static Label Words(string text, Lettering lettering, Area frame, Align align, Tint colour, Node place)
    {
        var label = UIKit.AddLabel(frame.X, frame.Y, frame.Width, frame.Height, place, lettering);
        (label.Text, label.Align, label.Colour, label.Wraps, label.TakesTouches) = (text, align, colour, false, false);
        return label;
    }

    private static void Value(string text, Rect frame, Align align, Node place) =>
        Words(text, Lettering.SectionHeading, frame, align, Tint.White, place);

    private static void Help(float x, float y, Node place)
    {
        var ring = UIKit.AddImage(x, y, HelpSize, HelpSize, place);
        (ring.Drawing, ring.TakesTouches) = (HelpRing, false);
        Words("?", Lettering.SectionLine, new(0, 0, HelpSize, HelpSize), Align.Centre, LMColors.LMColorBlueGlow, ring.Node);
    }
}
