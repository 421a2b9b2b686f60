/*
 * Darkens a page and writes the reason over it; a tap opens the biosphere only if the cover leads
 * there. SheetPage compares Shown with the sheet's present cover and replaces this component when
 * the two differ.
 */
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Lies over a page that means nothing yet, and says why.</summary>
internal sealed class SheetCover(StatsCover shown, Action openBiosphere) : Component
{
    private const float TextSize = 20;

    public StatsCover Shown => shown;

    protected override void OnCreated()
    {
        Node.Frame.FillParent();
        Node.Add<Image>().Colour = Tint.Black.WithAlpha(0.8f);
        var text = UIKit.AddLabel(0, 0, Node.Width(), Node.Height(), Node, Lettering.Dialog);
        UIKit.SetLabelSize(text, TextSize);
        (text.Text, text.Colour, text.TakesTouches) = (shown.Text, Tint.White, false);
        if (shown.LeadsToBiosphere) Node.Add<TRButton>().Clicked += openBiosphere;
    }
}
