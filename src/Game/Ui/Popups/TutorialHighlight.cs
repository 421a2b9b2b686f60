using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>
/// Points at what the player shall touch next. Goes with his next click, and there is one at a time. Frames count from
/// the safe area's upper left corner.
/// </summary>
public sealed class TutorialHighlight : Component, IHearsBack, IClip
{
    private const float Thick = 4, Long = 20;
    private const float PulseSeconds = 0.4f, BoxPulseSeconds = 0.8f;

    private static readonly Drawing Brackets = new("Brackets", DrawBrackets);

    private ShadeAround? shade;
    private (long Tree, long Frames) looked;

    /// <summary>What stands in a corner of a wide window is pointed at, too.</summary>
    public Rect ClipArea => Stage.Screen.WindowInUnits;

    /// <summary>Brackets round it; everything else is dark and can't be touched.</summary>
    /// <param name="air">Between it and the brackets, which else stand on its corners.</param>
    public static void At(Stage stage, Area frame, float air = 0)
    {
        if (New(stage, frame) is not { } highlight) return;
        var shade = highlight.shade = highlight.Node.Add<ShadeAround>();
        shade.Colour = LMColors.DeepShade;

        var brackets = highlight.AddMark(new(frame.X - air, Length.Abs(frame.Y) - air, frame.Width + 2 * air, frame.Height + 2 * air));
        brackets.Drawing = Brackets;
        brackets.Shadow = new Shadow(LMColors.LMColorBlueGlow.WithAlpha(0.5f), Blur: 8);
        (shade.Hole, shade.Air) = (brackets.Frame, air);
        highlight.FitHole();
        highlight.Run(UIKit.AnimateAlphaBackAndForth(brackets.Node, PulseSeconds));
    }

    /// <summary>A pulsing veil over it; everything stays free.</summary>
    public static void BoxAt(Stage stage, Area frame)
    {
        if (New(stage, frame) is not { } highlight) return;
        var box = highlight.AddMark(frame);
        box.Colour = LMColors.LMColorBlueGlow.WithAlpha(0.4f);
        highlight.Run(UIKit.AnimateAlphaBackAndForth(box.Node, BoxPulseSeconds));
    }

    public static void Clear(Stage stage)
    {
        foreach (var highlight in stage.All<TutorialHighlight>().ToArray()) highlight.Node.Destroy();
    }

    /// <summary>Should it ever point at nothing, the player still finds his way out.</summary>
    bool IHearsBack.OnBack()
    {
        if (shade is not null) Node.Destroy();
        return shade is not null;
    }

    protected override void OnStep() => FitHole();

    /// <summary>Of a hexagon's neighbours nothing shall be lit.</summary>
    private void FitHole()
    {
        var now = (Stage.TreeVersion, Stage.FrameVersion);
        if (shade?.Hole is not { } hole || looked == now) return;
        looked = now;
        var hexagon = Stage.Interface.Under(hole.OnCanvas.Centre)
            .Select(graphic => graphic.Node.GetAbove<LMHexButton>()).FirstOrDefault(found => found is not null);
        shade.HexagonScale = hexagon is null ? 0 : hexagon.Frame.OnCanvas.Width / hexagon.Frame.Width;
    }

    /// <summary>Over the screen and below all popups.</summary>
    private static TutorialHighlight? New(Stage stage, Area frame)
    {
        // A row far down a list can't be seen, and the shade would cover the way to it.
        var isSeen = !frame.IsEmpty && Math.Abs(frame.Y) + frame.Height / 2 < stage.ScreenHeight();
        if (!isSeen || stage.GetCanvas("Canvas")?.Node is not { } canvas) return null;
        Clear(stage);
        var node = canvas.AddChild("TutorialPopupHighLight");
        node.Frame.FillParent();
        if (canvas.Children.FirstOrDefault(child => child.Get<TRPopupView>() is not null) is { } popup) node.Place = popup.Place;
        return node.Add<TutorialHighlight>();
    }

    private Image AddMark(Area frame)
    {
        var mark = Node.AddChild("Mark").Add<Image>();
        mark.TakesTouches = false;
        UIKit.SetToRect(frame.X, frame.Y, frame.Width, frame.Height, mark.Node);
        return mark;
    }

    private static void DrawBrackets(SKCanvas canvas, Vector2 size)
    {
        var reach = Vector2.Min(new Vector2(Long), size / 3);
        using var paint = new SKPaint { Color = Glass.Colour(LMColors.LMColorBlueGlow) };
        foreach (var right in new[] { false, true })
        foreach (var low in new[] { false, true })
        {
            canvas.DrawRect(right ? size.X - reach.X : 0, low ? size.Y - Thick : 0, reach.X, Thick, paint);
            canvas.DrawRect(right ? size.X - Thick : 0, low ? size.Y - reach.Y : 0, Thick, reach.Y, paint);
        }
    }
}
