/*
 * Puts the game's name across the parent's full width as a white label that lets touches pass.
 */
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The game's name in the sky.</summary>
public static class Wordmark
{
    public const float WidestSpacing = 42;

    private const float Height = 64;

    /// <param name="size">Of the letters.</param>
    public static Label Add(float top, float size, float spacing, Node parent)
    {
        var mark = UIKit.AddLabel(0, top, parent.Width(), Height, parent);
        (mark.Text, mark.Colour, mark.TakesTouches) = ("ORAVINE", Tint.White, false);
        // Neither fitting nor wrapping may change the letters, so that size and spacing stay just
        // as the caller gave them.
        mark.Style = mark.Style with
        {
            Font = mark.Stage.Fonts.Get("Montserrat-ExtraLight"), Size = size, BestFit = false, Spacing = spacing, Wraps = false,
        };
        return mark;
    }
}
