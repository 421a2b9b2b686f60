/*
 * Builds a row of plates of equal width, each with an icon and a localized title, and keeps one of
 * them lit. A tap lights its plate first and raises Chosen afterwards, so a listener finds the row
 * already repainted. Light only repaints and raises nothing, which lets an owner call it each
 * frame to follow a state of its own.
 */
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Answers side by side in one frame, each with a sign. The chosen one is filled with glow.</summary>
public sealed class PictureChoice(params (string Title, string Picture)[] answers) : Component
{
    private const float IconSize = 15, Gap = 9;

    private static readonly Lettering Caption = new("Montserrat-Light", 13, 3);

    private readonly List<(Image Plate, Image Icon, Label Title)> parts = [];
    /// <summary>
    /// No index is -1, so the Light(0) that ends OnCreated passes the equality check and paints all
    /// the parts.
    /// </summary>
    private int lit = -1;

    /// <summary>The player has tapped another one.</summary>
    public event Action<int>? Chosen;

    public void Light(int chosen)
    {
        if (lit == chosen) return;
        lit = chosen;
        for (var i = 0; i < parts.Count; i++)
        {
            var (plate, icon, title) = parts[i];
            // An unlit plate only turns transparent and isn't switched off, since its icon, title
            // and button hang on the same node.
            plate.Colour = Tint.White.WithAlpha(i == chosen ? 1 : 0);
            icon.Colour = title.Colour = i == chosen ? Tint.Black : LMColors.LMColorBlueGlow;
        }
    }

    protected override void OnCreated()
    {
        var (width, height) = (Frame.Width / answers.Length, Frame.Height);
        UIKit.AddImage(0, 0, Frame.Width, height, Node).Colour = Glass.Ground;
        foreach (var (title, picture) in answers)
        {
            // Taken before the part is added, so it equals the part's later index, and each click
            // handler keeps its own copy.
            var number = parts.Count;
            var plate = UIKit.AddImage(number * width, 0, width, height, Node);
            (plate.Drawing, plate.KeepsAspect, plate.Shadow) = (LMToggleButton.Lit, false, LMToggleButton.Halo);
            var button = plate.Node.Add<TRButton>();
            button.Clicked += () =>
            {
                if (lit == number) return;
                Light(number);
                Chosen?.Invoke(number);
            };
            var icon = UIKit.AddImage(0, (height - IconSize) / 2, IconSize, IconSize, plate.Node);
            (icon.PictureName, icon.TakesTouches) = (picture, false);
            var label = UIKit.AddLabel(0, 0, width - IconSize - 3 * Gap, height, plate.Node);
            label.Text = LMLocalization.StringForKey(title);
            Caption.SetOn(label);
            (label.Align, label.Wraps, label.TakesTouches) = (Align.MiddleLeft, false, false);
            parts.Add((plate, icon, label));
        }

        // Comes before the loop that reads PreferredWidth, because the centring depends on the
        // captions' final widths.
        Lettering.MakeEven([.. parts.Select(part => part.Title)]);
        foreach (var (_, icon, label) in parts)
        {
            // Sign and word stand in the middle together.
            var left = (width - IconSize - Gap - label.PreferredWidth) / 2;
            // In a cell of 113 with a title of 49, left is (113 - 15 - 9 - 49) / 2 = 20. The title
            // starts at 44 and ends at 93, which leaves 20 on the right too.
            icon.Node.SetLeft(left);
            label.Node.SetLeft(left + IconSize + Gap);
        }

        Node.AddOutline(LMColors.LMColorBlueGlow);
        Light(0);
    }
}
