using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>
/// One line that shows where a value lies within its band: the icon left, the limits below the line, the way it is going
/// beside the marker. It asks its owner for the reading again and again, and knows no game.
/// </summary>
/// <param name="icon">The name of its picture.</param>
public sealed class LMToleranceView(string icon, Func<Reading> reading) : Component
{
    public const float UsualHeight = 40;

    private const float IconSize = 22, IconRoom = 36, ScoreRoom = 40, LineTop = 14, LineHeight = 8, LineWidth = 2;
    private const float MarkerSize = 12, LimitTop = 19, LimitHeight = 13, ArrowRoom = 40, ArrowSize = 20, ArrowHeight = 26;
    private const float CircleScale = 0.8f, CircleTop = 19.5f;

    private Image sign = null!, marker = null!;
    private Label arrows = null!, low = null!, high = null!;
    private Label? score, caption;
    private (Reading, Tint, float)? shown;
    private Node line = null!;
    private (Node Low, Node High)? circles;

    /// <summary>Under the line, in place of the limits.</summary>
    public Func<string>? Caption { get; init; }

    /// <summary>The limits are so much support from this tier, and stand in its circles.</summary>
    public LZIdoveismTier? Tier { get; init; }

    /// <summary>At the right end, 0.00 to 1.00.</summary>
    public bool HasScore { get; init; }

    /// <summary>Of the icon, while the value lies in its band.</summary>
    public Func<Tint> IconTint { get; init; } = () => LMColors.LMColorBlueGlow;

    /// <summary>Places it from its parent's upper left corner.</summary>
    public LMToleranceView At(Length x, Length y, Length width, Length? height = null)
    {
        UIKit.SetToRect(x, y, width, height ?? UsualHeight, Node);
        var lineWidth = width - IconRoom - (HasScore ? ScoreRoom : 0);
        UIKit.SetToRect(0, LineTop - IconSize / 2, IconSize, IconSize, sign.Node);
        UIKit.SetToRect(IconRoom, LineTop - LineHeight / 2, lineWidth, LineHeight, line);
        UIKit.SetToRect(IconRoom, LimitTop, lineWidth / 2, LimitHeight, low.Node);
        UIKit.SetToRect(IconRoom + lineWidth / 2, LimitTop, lineWidth / 2, LimitHeight, high.Node);
        if (caption is not null) UIKit.SetToRect(IconRoom, LimitTop, lineWidth, LimitHeight, caption.Node);
        if (score is not null) UIKit.SetToRect(width - ScoreRoom, 0, ScoreRoom, 2 * LineTop, score.Node);
        circles?.Low.SetLeft(IconRoom);
        circles?.High.SetLeft(IconRoom + lineWidth - SupportTrio.Height * CircleScale);
        Refresh();
        return this;
    }

    public void Refresh()
    {
        var (now, tint) = (reading(), IconTint());
        if (shown == (now, tint, Frame.Width)) return;

        shown = (now, tint, Frame.Width);
        sign.Colour = now.IsOutside ? LMColors.LMBarrenRed : tint;
        marker.Colour = now.IsOutside ? LMColors.LMBarrenRed : Tint.White;
        (low.Text, high.Text) = Caption is null ? (NumberText.Of(now.Low), NumberText.Of(now.High)) : ("", "");
        if (caption is not null) caption.Text = Caption!();
        if (score is not null) score.Text = NumberText.Of(now.Score, 2);

        var x = line.Left() + (float)now.Position * line.Width();
        UIKit.SetToRect(x - MarkerSize / 2, 0, MarkerSize, MarkerSize, marker.Node);
        ShowArrows(now.Arrows, x);
    }

    protected override void OnCreated()
    {
        sign = Part<Image>("icon");
        (sign.PictureName, sign.IsIconPlace) = (icon, true);
        var bar = Part<Image>("bar");
        (bar.Drawing, bar.KeepsAspect, line) = (reading().IsOneSided ? RisingLine : Line, false, bar.Node);
        marker = Part<Image>("indicator");
        (marker.PictureName, marker.IsIconPlace) = ("Bio_Indicator", true);
        arrows = Words("arrows", Align.MiddleLeft, Tint.White);
        low = Words("minLabel", Align.MiddleLeft, Tint.White);
        high = Words("maxLabel", Align.MiddleRight, Tint.White);
        if (Caption is not null) caption = Words("centerLabel", Align.Centre, Tint.White);
        if (Tier is { } tier) circles = (Circle(tier, () => reading().Low), Circle(tier, () => reading().High));
        if (HasScore)
        {
            score = Words("resultLabel", Align.MiddleRight, Tint.White);
            Lettering.Dialog.SetOn(score);
        }

        UIKit.SetLabelSize(arrows, ArrowSize);
        Repeat(nameof(Refresh), 0.25, 0.25, Refresh);
    }

    /// <summary>Before a falling value, behind a rising one; near icon or score they turn to where there is room.</summary>
    private void ShowArrows(int count, Length x)
    {
        arrows.Text = count == 0 ? "" : new string(count > 0 ? '›' : '‹', Math.Abs(count));
        var room = MarkerSize / 2 + arrows.PreferredWidth;
        var isRight = count > 0 ? x + room <= Frame.Width - (HasScore ? ScoreRoom : 0) : x - room < IconSize;
        arrows.Align = isRight ? Align.MiddleLeft : Align.MiddleRight;
        var left = isRight ? x + MarkerSize / 2 : x - MarkerSize / 2 - ArrowRoom;
        UIKit.SetToRect(left, 0, ArrowRoom, ArrowHeight, arrows.Node);
        arrows.Node.SetTop((ArrowHeight - MarkerSize) / 2); // level with the marker, and so partly above the gauge
    }

    private Node Circle(LZIdoveismTier tier, Func<double> limit)
    {
        var circle = SupportTrio.AddSupportLabel(0, CircleTop, Node, tier, limit);
        circle.Frame.Scale = new Vector2(CircleScale);
        return circle;
    }

    private Label Words(string name, Align align, Tint colour)
    {
        var label = Part<Label>(name);
        Lettering.SectionLine.SetOn(label);
        label.Style = label.Style with { Align = align, Wraps = false, HasEvenFigures = true };
        label.Colour = colour;
        label.Text = "";
        return label;
    }

    private T Part<T>(string name) where T : Graphic, new()
    {
        var part = Node.AddChild(name).Add<T>();
        part.TakesTouches = false;
        return part;
    }

    /// <summary>Brightest where life feels best.</summary>
    internal static readonly Drawing Line = Bar("Tolerance", [0.28f, 1, 0.28f]), RisingLine = Bar("Rising tolerance", [0.28f, 1]);

    private static Drawing Bar(string name, float[] lights) => new(name, (canvas, size) =>
    {
        SKColor[] colours = [.. lights.Select(light => Glass.Colour(LMColors.LMColorBlueGlow.WithAlpha(light)))];
        using var slope = SKShader.CreateLinearGradient(default, new SKPoint(size.X, 0), colours, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = slope, IsAntialias = true };
        canvas.DrawRect(0, (size.Y - LineWidth) / 2, size.X, LineWidth, paint);
        paint.Shader = null;
        paint.Color = Glass.Colour(LMColors.LMColorBlueGlow.WithAlpha(0.7f));
        canvas.DrawRect(0, 0, 0.75f, size.Y, paint);
        canvas.DrawRect(size.X - 0.75f, 0, 0.75f, size.Y, paint);
    });
}
