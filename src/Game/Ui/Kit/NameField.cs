using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Where the player names something: a suggestion stands in it, and its icon has others.</summary>
public static class NameField
{
    public const float Height = 35;

    private const int LongestName = 32;

    private static readonly Tint Ink = Tint.Hex(0x0A1826);

    /// <param name="suggest">Without an answer the name stays as it is.</param>
    public static InputField Add(Length x, Length y, Length width, Node parent, Func<string?> suggest)
    {
        var field = Prefabs.InputField(parent);
        UIKit.SetToRect(x, y, width, Height, field.Node);
        field.Limit = LongestName;
        field.Text = suggest() ?? "";

        // The name ends before the icon.
        field.Label.Frame.Extra = new Vector2(-2 * Height - 24, 0);
        var other = UIKit.AddIconButton(width - Height, 4, Height - 8, Height - 8, field.Node);
        var icon = other.Node.Get<Image>()!;
        (icon.PictureName, icon.Colour) = ("Icon_Reload", Ink);
        var parting = UIKit.AddImage(width - Height - 8, 8, 1, Height - 16, field.Node);
        (parting.Colour, parting.TakesTouches) = (Ink.WithAlpha(0.3f), false);
        other.Clicked += () => field.Text = suggest() ?? field.Text;
        return field;
    }
}
