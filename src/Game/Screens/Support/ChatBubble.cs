/*
 * Builds a support message as a bubble in a column and returns its height, so that the caller can
 * put the next one below. The label comes first, because its measured words decide the size of the
 * bubble around it. Two drawings, one for each side of the talk, are made once and shared by the
 * bubbles.
 */
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>One message: the player's bright and on the right, the staff's of glass and on the left.</summary>
internal static class ChatBubble
{
    private const float Widest = 410, Side = 13, Margin = 8, Corner = 9, SpeakersCorner = 2, OnItsWay = 0.5f;

    private static readonly Tint Ink = Tint.Hex(0x0A1826), Paper = Tint.Hex(0xAFD6EC);

    /// <summary>
    /// Static fields are set from top to bottom, so Paper has to stay above this one, which reads
    /// it.
    /// </summary>
    private static readonly Drawing
        Players = Draw(new Glass("PlayersWords", Tint.Hex(0xC4E5F6), Paper, Paper, Paper), right: true),
        Staffs = Draw(Glass.DenseRow, right: false);

    /// <param name="isOnItsWay">Nobody knows yet whether it arrives.</param>
    /// <returns>Its height.</returns>
    public static float Add(string body, bool isFromPlayer, float top, Node column, bool isOnItsWay = false)
    {
        var bubble = column.AddChild(nameof(ChatBubble)).Add<Image>();
        (bubble.Drawing, bubble.TakesTouches) = (isFromPlayer ? Players : Staffs, false);
        if (isOnItsWay) bubble.Node.Add<Group>().Opacity = OnItsWay;

        var label = UIKit.AddLabel(Side, Margin, Widest - 2 * Side, 0, bubble.Node);
        Lettering.LongText.SetOn(label);
        label.Style = label.Style with { BestFit = false, Align = Align.UpperLeft, IsPlain = isFromPlayer };
        label.Text = isFromPlayer ? StaffText.WithLines(body) : StaffText.ForLabel(body);
        label.Colour = isFromPlayer ? Ink : Tint.White;
        if (isFromPlayer) label.TakesTouches = false;
        else label.Node.Add<OpenHyperlinks>();

        // Words 100.3 wide give 101 + 1 + 26 = 128 for the bubble and 102 for the label. The label
        // is narrowed before its height is read, since the height depends on where the lines
        // break.
        var width = Math.Min(Widest, MathF.Ceiling(label.PreferredWidth) + 1 + 2 * Side);
        label.Node.SetWidth(width - 2 * Side);
        label.Node.SetHeight(label.PreferredHeight);
        var height = label.Node.Height() + 2 * Margin;
        UIKit.SetToRect(isFromPlayer ? column.Width() - width : 0, top, width, height, bubble.Node);
        return height;
    }

    private static Drawing Draw(Glass glass, bool right) => new($"Bubble {glass.Name}", (canvas, size) =>
    {
        using var box = new SKRoundRect();
        var (usual, speakers) = (new SKPoint(Corner, Corner), new SKPoint(SpeakersCorner, SpeakersCorner));
        // Skia takes the corners clockwise from the upper left, so the sharp one is at the lower
        // right for the player and at the lower left for the staff.
        box.SetRectRadii(new SKRect(0.5f, 0.5f, size.X - 0.5f, size.Y - 0.5f), [usual, usual, right ? speakers : usual, right ? usual : speakers]);
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(box);
        using var shape = builder.Detach();
        glass.Fill(canvas, shape, right ? size with { X = 0 } : size);
    });
}
