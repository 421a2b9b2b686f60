/*
 * Makes a row of page buttons in the middle half of the parent's width, just above its lower edge.
 * A tap only reports the page; the plates change when Light is called, which the screen ties to
 * the page change of its collection. So swiping and tapping light the icons in the same way.
 */
using System.Collections.Immutable;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>An icon for each page, side by side at the foot of the screen. That of the open page stands on a plate.</summary>
internal sealed class PageIcons(ImmutableArray<StatsPageRule> pages, Action<StatsPage> tapped) : Component
{
    /// <summary>At the foot of the screen.</summary>
    public const float Room = Height + 2 * Margin;

    private const float Height = 23, Margin = 4, IconSize = 16, WidestPlate = 37;

    /// <summary>
    /// In the order of pages, so that one index serves both lists.
    /// </summary>
    private readonly List<(Image Plate, Image Icon)> buttons = [];

    /// <summary>
    /// Takes the place in the row, not a StatsPage. The icon of the summary stays white even when
    /// its page is closed.
    /// </summary>
    public void Light(int page)
    {
        for (var i = 0; i < buttons.Count; i++)
        {
            var (plate, icon) = buttons[i];
            plate.Colour = i == page ? Tint.White : Tint.Clear;
            icon.Colour = i == page || pages[i].Page == StatsPage.Summary ? Tint.White : LMColors.LMColorBlueGlow;
        }
    }

    protected override void OnCreated()
    {
        var (width, height) = (Node.Parent!.Width(), Node.Parent!.Height());
        UIKit.SetToRect(width / 4, height - Height - Margin, width / 2, Height, Node);
        for (var i = 0; i < pages.Length; i++) Add(pages[i], i * Node.Width() / pages.Length, Node.Width() / pages.Length);
    }

    private void Add(StatsPageRule page, Length x, Length width)
    {
        // A wide share leaves the plate at 37 and centres it: a share of 50 leaves 6.5 on each
        // side.
        var plateWidth = Length.Min(width, WidestPlate);
        var plate = UIKit.AddImage(x + (width - plateWidth) / 2, 0, plateWidth, Height, Node);
        (plate.Drawing, plate.KeepsAspect) = (Shapes.Plate(Glass.Button), false);
        var icon = UIKit.AddImage((plateWidth - IconSize) / 2, (Height - IconSize) / 2, IconSize, IconSize, plate.Node);
        (icon.PictureName, icon.TakesTouches) = (page.Icon, false);

        var button = plate.Node.Add<TRButton>();
        button.Target = icon;
        button.Clicked += () => tapped(page.Page);
        buttons.Add((plate, icon));
    }
}
