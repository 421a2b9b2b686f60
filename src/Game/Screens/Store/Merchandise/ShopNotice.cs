using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Stands where goods would stand otherwise: a sign, a text, and what the player can do about it.</summary>
internal sealed class ShopNotice : Component
{
    private const float SignSize = 44, TextWidth = 600, TextHeight = 60, ButtonWidth = 170, ButtonHeight = 32, Gap = 14;

    public void ShowCart(string text, params ReadOnlySpan<(string Caption, Action Tapped)> buttons) =>
        AddPicture("Purchase", LMColors.LMColorBlueGlow, Write(text, buttons));

    public void ShowError(string text, params ReadOnlySpan<(string Caption, Action Tapped)> buttons) =>
        AddPicture("Error", LMColors.LMBarrenRed, Write(text, buttons));

    public void ShowLoading(params ReadOnlySpan<(string Caption, Action Tapped)> buttons) =>
        Write(StringForKey("Loading..."), buttons).Add<WaitingSign>();

    private static void AddPicture(string name, Tint colour, Node place)
    {
        var picture = UIKit.AddImage(0, 0, SignSize, SignSize, place);
        (picture.PictureName, picture.Colour, picture.TakesTouches) = (name, colour, false);
    }

    /// <returns>The place of the sign.</returns>
    private Node Write(string text, ReadOnlySpan<(string Caption, Action Tapped)> buttons)
    {
        UIKit.DestroyAllChildren(Node);
        var middle = Frame.Width / 2;
        var top = (Frame.Height - SignSize - TextHeight - ButtonHeight - 2 * Gap) / 2;
        var sign = Node.AddChild("Sign");
        UIKit.SetToRect(middle - SignSize / 2, top, SignSize, SignSize, sign);

        top += SignSize + Gap;
        var width = Length.Min(TextWidth, Frame.Width - 2 * Gap);
        ShopLook.AddText(text, Lettering.Dialog, Tint.White, new(middle - width / 2, top, width, TextHeight), Align.Centre, Node);

        top += TextHeight + Gap;
        var captions = new List<Label>();
        var left = middle - (buttons.Length * (ButtonWidth + Gap) - Gap) / 2;
        foreach (var (caption, tapped) in buttons)
        {
            var button = UIKit.AddLMButton(left, top, ButtonWidth, ButtonHeight, Node);
            button.Text = caption;
            button.Clicked += tapped;
            captions.Add(button.Label!);
            left += ButtonWidth + Gap;
        }

        Lettering.MakeEven(captions);
        return sign;
    }
}
