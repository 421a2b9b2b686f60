using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A faction presents itself: its guide in the middle, its name on the left, what it stands for on the right.</summary>
internal sealed class FactionView(LMFaction faction, string world, string caption, Action choose) : Component
{
    public const float GuideWidth = 250, GuideHeight = 535;

    private const float GuideTop = 117, NameLeft = 21, NameWidth = 225, NameLine = 24, EmblemSize = 62, EmblemTop = 186;
    private const float WordsWidth = 206, WordsTop = 104, Margin = 10, Inset = 9, ButtonHeight = 34;

    private static readonly Drawing Plate = new("FactionWords", (canvas, size) =>
    {
        using var paint = new SKPaint { Color = new SKColor(0x0B, 0x1C, 0x2E, 224) };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
        paint.Color = Glass.Colour(LMColors.LMColorBlueGlow.WithAlpha(0.4f));
        paint.Style = SKPaintStyle.Stroke;
        canvas.DrawRect(0.5f, 0.5f, size.X - 1, size.Y - 1, paint);
    });

    protected override void OnCreated()
    {
        Frame.FillParent();
        var guide = FactionGuide.Add(faction, new Rect((Node.Width() - GuideWidth) / 2, GuideTop, GuideWidth, GuideHeight), Node);
        AddName();
        AddWords();
        UIKit.SetOpacity(Node, 0);
        Run(FadeIn(guide));
    }

    private IEnumerator<Wait> FadeIn(Image guide)
    {
        if (!guide.Prepare()) yield return Wait.Until(guide.Prepare);
        yield return Wait.For(UIKit.FadeIn(Node, 1, 0, null));
    }

    private void AddName()
    {
        var emblem = UIKit.AddImage(NameLeft, EmblemTop, EmblemSize, EmblemSize, Node);
        emblem.PictureName = $"Faction_{(int)faction}";
        emblem.TakesTouches = false;

        var rule = faction.Rule()!;
        var name = UIKit.AddLabel(NameLeft, EmblemTop + EmblemSize + 10, NameWidth - NameLeft, 48, Node, Lettering.FactionName);
        name.Align = Align.UpperLeft;
        name.Text = StringForKey(rule.Name);
        name.Colour = Tint.White;
        name.TakesTouches = false;

        var adjective = UIKit.AddLabel(NameLeft, EmblemTop + EmblemSize + 14 + name.LineCount * NameLine, NameWidth - NameLeft, 16, Node);
        Lettering.WorldDifficulty.SetOn(adjective);
        adjective.Align = Align.MiddleLeft;
        adjective.Text = LMLocalization.Language.Upper(StringForKey(rule.Adjective) is var told && told != name.Text ? told : rule.Adjective);
        adjective.TakesTouches = false;
    }

    private void AddWords()
    {
        var (left, bottom) = (Node.Width() - WordsWidth - Margin, Node.Height() - Margin - ButtonHeight);
        var plate = UIKit.AddImage(left, WordsTop, WordsWidth, bottom - 8 - WordsTop, Node);
        (plate.Drawing, plate.KeepsAspect) = (Plate, false);
        var words = Prefabs.ScrollTextView(plate.Node);
        UIKit.SetToRect(Inset, Inset, WordsWidth - 2 * Inset, plate.Node.Height() - 2 * Inset, words.Node);
        words.Size = words.SmallestSize = 10.2f;
        words.Label.LineSpacing = 1.4f;
        words.Label.Colour = Tint.White;
        var heading = StringForKey("FACTION DETAILS");
        words.Label.Text = LMGame.FactionDescriptions(faction, world)
            .Replace(heading, $"<color=#81CDFF>{heading}</color>", StringComparison.Ordinal)
            .Replace("\n-- ", "\n<color=#81CDFF>–</color> ", StringComparison.Ordinal);

        var button = UIKit.AddButtonOnPlanet(left, bottom, WordsWidth, ButtonHeight, Node);
        button.Text = caption;
        button.Clicked += choose;
    }
}
