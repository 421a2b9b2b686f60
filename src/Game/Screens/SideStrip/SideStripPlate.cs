using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Round glass with an icon or a globe, a caption below, and a dot when there is something to collect.</summary>
internal static class SideStripPlate
{
    // Ideographs make a countdown as large as they are, and it is long.
    private const float Top = 3, Size = 36, IconSize = 18, DotSize = 7, CaptionGap = 2, CaptionHeight = 17, TimeMargin = 4;

    public const float Length = Top + Size + CaptionGap + CaptionHeight;

    private static readonly Drawing Disc = Shapes.Disc(Glass.Usual);

    /// <summary>Answers with all of its place, caption included.</summary>
    public static void Add(SideStripRule rule, GameViewController screen, Node place)
    {
        var button = UIKit.AddIconButton(0, 0, place.Width(), Length, place);
        button.Clicked += () => rule.Tapped(screen);

        var plate = UIKit.AddImage((place.Width() - Size) / 2, Top, Size, Size, button.Node);
        (plate.Drawing, plate.TakesTouches, button.Target) = (Disc, false, plate);
        if (rule.World is { } world) AddGlobe(world(screen.Planet), rule.IsStrangeWorld(screen.Planet), plate.Node);
        else AddIcon(rule.Icon, plate.Node);

        var dot = UIKit.AddImage(Size - DotSize, 0, DotSize, DotSize, plate.Node);
        (dot.IsRound, dot.Colour, dot.TakesTouches) = (true, LMColors.RedDot, false);
        place.EachMoment(() => dot.Node.IsOn = rule.HasNews(screen.Planet));

        var patch = DarkPatch.Add(button.Node);
        var margin = rule.World is null ? 0 : TimeMargin;
        var caption = UIKit.AddLabel(
            margin, Top + Size + CaptionGap, place.Width() - 2 * margin, CaptionHeight, button.Node, Lettering.StripCaption);
        (caption.Colour, caption.TakesTouches) = (Tint.White, false);
        caption.Style = caption.Style with { HasEvenFigures = rule.World is not null };
        caption.Shadow = new Shadow(Tint.Black.WithAlpha(0.8f), new Vector2(0.5f, -0.5f), Blur: 1.5f);
        caption.Following(() => rule.Caption(screen.Planet));
        place.EachMoment(() => DarkPatch.Lay(patch, caption));
    }

    private static void AddIcon(string icon, Node plate)
    {
        const float margin = (Size - IconSize) / 2;
        var sign = UIKit.AddImage(margin, margin, IconSize, IconSize, plate);
        (sign.PictureName, sign.TakesTouches) = (icon, false);
    }

    private static void AddGlobe(string world, bool isStrange, Node plate)
    {
        var globe = plate.AddChild("Globe").Add<WorldPicture>();
        globe.Frame.FillParent();
        globe.Picture.TakesTouches = false;
        globe.Show(world, isStrange ? WorldPreset.StartOf(world) : AppDelegate.Instance.Sky.LevelsOf(world), AppDelegate.Instance.Services.Planets);
    }
}
