using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What a photo of the planet says in the sky on both sides of it.</summary>
public sealed class PhotoTexts(LMGame game) : Component
{
    private const float Margin = 10, Foot = 26, LineHeight = 12, Leading = 2, HeadingHeight = 16, SectionGap = 6, TitleHeight = 26;

    private static readonly Lettering
        Title = new("Montserrat-Regular", 20), Heading = new("Montserrat-Regular", 12), Line = new("Montserrat-Light", 9, Ideographs: 10);

    private float top;

    protected override void OnCreated()
    {
        Node.Add(new WholeWindow());
        top = Margin;
        Add(LMLocalization.Language.Upper(game.LocalizedPlanetName()), Title, top, TitleHeight, Align.MiddleLeft);
        top += TitleHeight;
        foreach (var section in PhotoStatistics.Of(game)) AddSection(section, Align.MiddleLeft);

        top = Margin;
        foreach (var section in PhotoStatistics.SitesOf(game)) AddSection(section, Align.MiddleRight);
    }

    /// <summary>What is longer than the picture ends with "…".</summary>
    private void AddSection(PhotoSection section, Align align)
    {
        var end = Frame.Height - Foot;
        if (section.Lines.Count == 0 || top + HeadingHeight + LineHeight > end) return;
        if (section.Title != "")
        {
            Add(LMLocalization.Language.Upper(StringForKey(section.Title)), Heading, top, HeadingHeight, align);
            top += HeadingHeight;
        }

        foreach (var line in section.Lines)
        {
            var isFull = top + LineHeight > end;
            Add(isFull ? "…" : line, Line, top, LineHeight, align);
            top += LineHeight;
            if (isFull) return;
        }

        top += SectionGap;
    }

    /// <summary>Players name their cities as they like: no text is read for tags.</summary>
    private void Add(string text, Lettering lettering, float y, float height, Align align)
    {
        var width = SkyBeside(y + height / 2) - Margin;
        var left = align == Align.MiddleLeft ? Margin : Frame.Size.X - Margin - width;

        // Lines stand close, and ideographs want more room than they fill.
        var label = WorksheetLines.Words(text, lettering, new(left, y - Leading, width, height + 2 * Leading), align, Tint.White, Node);
        (label.IsPlain, label.Shadow) = (true, new Shadow(Tint.Black.WithAlpha(0.8f), Blur: 3));
    }

    /// <summary>How far it is at this height from the picture's side to the planet in its middle.</summary>
    private float SkyBeside(float y)
    {
        var radius = Stage.Screen.Units.X / Screen.Aspect * GlobePlace.PlanetView.Scale / PlanetView.FieldHeight / 2;
        var fromMiddle = Math.Min(radius, MathF.Abs(Frame.Height / 2 - y));
        return Frame.Width / 2 - MathF.Sqrt(radius * radius - fromMiddle * fromMiddle);
    }
}
