using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>An offer from top to bottom: its name, a line, a picture, a note, and the button with the price.</summary>
internal sealed class StoreCardView(StoreCard card) : Component
{
    private const float Margin = 10, TitleTop = 12, TitleHeight = 22, LineHeight = 18, HeadHeight = TitleTop + TitleHeight + LineHeight;
    private const float LongTitleTop = 3, TitleFoot = 31, TitleSpacing = 1.2f; // a long name takes two lines
    private const float NoteHeight = 30, NoteGap = 4, ButtonHeight = 34, SignSize = 15, SignTop = HeadHeight + 8;
    private const float PictureSize = 118, PortraitSize = 136, PictureMargin = 4, HaloPart = 0.9f;
    private const float RibbonWidth = 78, LongRibbonWidth = 94, RibbonHeight = 18, RibbonTop = HeadHeight + 5;
    private const float ClockSize = 10, ClockLeft = 12, TimeLeft = 24;

    private static readonly Lettering Title = new("Montserrat-Regular", 13.5f), Note = new("Montserrat-Light", 10.5f, Ideographs: 12),
        Time = new("Montserrat-Regular", 9);

    private static readonly Drawing Back = Shapes.Band(new Glass("Offer_Card",
        Tint.Hex(0x1D3F5C, 0.58f), Tint.Hex(0x060F1A, 0.74f), LMColors.LMColorBlueGlow.WithAlpha(0.5f), LMColors.LMColorBlueGlow.WithAlpha(0.4f)));

    private static readonly Drawing SignRing = Shapes.Disc(Glass.Empty), Ribbon = new("Offer_Ribbon", DrawRibbon);

    /// <summary>The player has asked for it, whatever came of that.</summary>
    public event Action? Bought;

    protected override void OnCreated()
    {
        var (width, inside) = (Frame.Width, Frame.Width - 2 * Margin);
        UIKit.AddDrawing(Back, 0, 0, width, Frame.Height, Node);
        var title = AddText(Lettering.WithGlowingUnits(Lettering.WithWholeNames(card.Title)), Title, Tint.White,
            Margin / 2, LongTitleTop, width - Margin, TitleFoot - LongTitleTop);
        (title.Align, title.LineSpacing) = (Align.LowerCentre, TitleSpacing);
        AddText(card.Line, Lettering.SectionLine, LMColors.LMColorBlueGlow, Margin, TitleTop + TitleHeight, inside, LineHeight);

        var foot = Frame.Height - ButtonHeight - Margin;
        var noteTop = foot - NoteGap - NoteHeight;
        AddPicture(card.Note is null ? foot : noteTop, foot);
        if (card.Note is { } note) AddText(note(), Note, Tint.White, Margin, noteTop, inside, NoteHeight);
        if (card.Info is { } info) AddSign(info);
        if (card.Ends is { } end) AddRibbon(end);
        AddButton(foot, inside);
    }

    /// <summary>Heads are larger than packs and coins, for they stand in a hexagon.</summary>
    /// <param name="bottom">Down to which it may reach; its middle lies half way to <paramref name="foot"/> if it can.</param>
    private void AddPicture(float bottom, float foot)
    {
        var top = card.Ends is null ? HeadHeight : RibbonTop + RibbonHeight;
        var size = Math.Min(bottom - top - 2 * PictureMargin, card.Ends is null ? PictureSize : PortraitSize);
        var centre = new Vector2(Frame.Width / 2, Math.Min((HeadHeight + foot) / 2, bottom - size / 2));
        if (card.Light > 0)
        {
            var halo = Frame.Width * HaloPart;
            UIKit.AddDrawing(Shapes.Halo, centre.X - halo / 2, centre.Y - halo / 2, halo, halo, Node).Colour = Tint.White.WithAlpha(card.Light);
        }

        var picture = UIKit.AddImage(centre.X - size / 2, centre.Y - size / 2, size, size, Node);
        (picture.PictureName, picture.TakesTouches) = (card.Picture, false);
    }

    private void AddSign(Func<string> info)
    {
        UIKit.AddDrawing(SignRing, Margin, SignTop, SignSize, SignSize, Node);
        var sign = UIKit.AddButton(Margin, SignTop, SignSize, SignSize, Node);
        sign.Text = "i";
        (Note with { Font = "Montserrat-Regular" }).SetOn(sign.Label!);
        sign.Clicked += () => Stage.Show(new Popup(card.Title, info(), card.Picture));
    }

    /// <summary>How long the offer stands, at the right edge.</summary>
    private void AddRibbon(DateTime end)
    {
        var left = end - Stage.Clock.LocalNow;
        var width = left < TimeSpan.FromDays(1) ? RibbonWidth : LongRibbonWidth;
        var ribbon = UIKit.AddDrawing(Ribbon, Frame.Width - width, RibbonTop, width, RibbonHeight, Node).Node;
        var clock = UIKit.AddImage(ClockLeft, (RibbonHeight - ClockSize) / 2, ClockSize, ClockSize, ribbon);
        (clock.PictureName, clock.TakesTouches) = ("Button_History", false);
        var label = ribbon.AddChild("CountdownLabel").Add<TRCountdownLabel>();
        UIKit.SetToRect(TimeLeft, 0, width - TimeLeft - NoteGap, RibbonHeight, label.Node);
        label.ShouldWorkWhenPaused = true;
        label.SetBaseTextAndTargetDateWithStyle("@time", Stage.Clock.UtcNow + left, TRDurationStringStyle.Clock);
        Time.SetOn(label);
        (label.Colour, label.TakesTouches) = (Tint.White, false);
    }

    private void AddButton(float top, float width)
    {
        var button = UIKit.AddLMButton(Margin, top, width, ButtonHeight, Node);
        button.Label!.IsPlain = card.Button is PlainButton;
        button.Text = card.Button.Caption;
        button.ClickKey = card.Key;
        button.Clicked += () =>
        {
            NoteTap();
            card.Button.Tap(Stage);
            Bought?.Invoke();
        };
    }

    private void NoteTap()
    {
        var archive = AppDelegate.Instance.Archive;
        AnalyticsController.Instance.LogCustom("Store Offer Tapped", new()
        {
            ["Title"] = card.Title,
            ["Days Since Install"] = NumberText.Of((Stage.Clock.LocalNow - archive.FirstInstalled()).TotalDays),
            ["Previous Purchases"] = archive.LoadList("LMPurchaseHistoryUDKey")?.Count ?? 0,
        });
    }

    private Label AddText(string text, Lettering lettering, Tint colour, float x, float y, float width, float height)
    {
        var label = UIKit.AddLabel(x, y, width, height, Node);
        lettering.SetOn(label);
        (label.Text, label.Colour, label.TakesTouches) = (text, colour, false);
        return label;
    }

    /// <summary>Cut in at the left, open at the right.</summary>
    private static void DrawRibbon(SKCanvas canvas, Vector2 size)
    {
        using var corners = new SKPathBuilder();
        corners.AddPoly([new(0.5f, 0.5f), new(size.X, 0.5f), new(size.X, size.Y - 0.5f), new(0.5f, size.Y - 0.5f), new(size.Y / 3, size.Y / 2)], true);
        using var shape = corners.Detach();
        Glass.Button.Fill(canvas, shape, size);
    }
}
