using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Fills a side panel with one thing in the planet's orbit.</summary>
internal abstract class OrbitInfo : Component
{
    protected const float Margin = 10, ButtonHeight = 34, CountdownHeight = 38;

    private const float TallestSign = 130, SignMargin = 25, ShortestText = 30, LeastEffect = 62, LineHeight = 19;
    private const float TallestEmblem = 69, EmblemMargin = 14, EmblemGap = 12, TextMargin = 4, IconShare = 0.55f, HexagonWidth = 0.9f;

    private (object Kind, Vector2 Room) built;

    public LMGame Game { protected get; set; } = null!;

    /// <summary>By which the list knows it.</summary>
    public abstract object About { get; }

    /// <summary>
    /// Something has changed that asks for other parts, or the text has another height in another room. That waits until nobody types here.
    /// </summary>
    public bool IsOutdated => !built.Kind.Equals(Kind) || built.Room != Frame.Size && Stage.Input.Focus is not InputField;

    /// <summary>By which one sees that other parts are due.</summary>
    protected abstract object Kind { get; }

    protected SidePanel Panel { get; private set; } = null!;
    protected Length Width => Node.Width();

    protected abstract void Build();

    protected override void OnCreated()
    {
        Panel = Node.Get<SidePanel>()!;
        Panel.Shade.Colour = Tint.Hex(0x060D17, 0.72f);
        built = (Kind, Frame.Size);
        Build();
    }

    /// <summary>Instead of words, a large emblem between title and buttons.</summary>
    protected void ShowSign(string picture, bool isLocked = false)
    {
        var height = Length.Min(Panel.Foot - Panel.Bottom - 2 * SignMargin, TallestSign);
        var plate = AddEmblem(picture, (Panel.Bottom + Panel.Foot - height) / 2, height, isLocked);
        plate.SetLeft((Width - plate.Width()) / 2);
    }

    /// <summary>A long text, and below it what the thing does. The text takes what the effect leaves.</summary>
    protected void Describe(string summary, string emblem, string effect, Length bottom)
    {
        var wanted = Math.Max(LeastEffect, LineHeight * effect.Split('\n').Length);
        var room = bottom - Panel.Bottom - 2 * Margin;
        Panel.AddText(summary, Length.Clamp(room - wanted, ShortestText, SidePanel.TextHeight), most: room - wanted);
        AddEffect(emblem, bottom - Panel.Bottom < wanted ? effect.Replace("\n\n", "\n") : effect, bottom);
    }

    /// <param name="text">In English, with "@time".</param>
    /// <param name="bottom">Below it.</param>
    protected void AddCountdown(string text, TRCountdown countdown, Length bottom) => CountdownBar.Add(
        new(Margin, bottom - CountdownHeight, Width - 2 * Margin, 0), StringForKey(text), countdown.TimeInterval, countdown.SecondsLeft, Node);

    /// <summary>The emblem in its hexagon with the effect beside it, in the middle of what is free above a line.</summary>
    private void AddEffect(string emblem, string effect, Length bottom)
    {
        var (top, room) = (Panel.Bottom, bottom - Panel.Bottom);
        var height = Length.Min(room - EmblemMargin, TallestEmblem);
        var plate = AddEmblem(emblem, top + (room - height) / 2, height);
        var width = plate.Width();

        var most = Width - width - EmblemGap - 2 * Margin;
        var text = UIKit.AddLabel(0, top + TextMargin, most, room - 2 * TextMargin, Node, Lettering.Dialog);
        (text.Text, text.Align, text.LineSpacing, text.TakesTouches) = (effect, Align.MiddleLeft, 1.2f, false);
        var left = (Width - width - EmblemGap - Length.Min(most, text.PreferredWidth)) / 2;
        plate.SetLeft(left);
        text.Node.SetLeft(left + width + EmblemGap);
    }

    private Node AddEmblem(string picture, Length top, Length height, bool isLocked = false)
    {
        var (width, size) = (height * HexagonWidth, height * IconShare);
        var plate = UIKit.AddImage(0, top, width, height, Node);
        (plate.Drawing, plate.KeepsAspect, plate.TakesTouches) = (Shapes.Hexagon(isLocked ? Glass.Locked : Glass.Usual), false, false);
        var icon = UIKit.AddImage((width - size) / 2, (height - size) / 2, size, size, plate.Node);
        (icon.PictureName, icon.Colour, icon.TakesTouches) = (picture, isLocked ? LMColors.OnLocked : Tint.White, false);
        return plate.Node;
    }
}
