using System.Collections.Immutable;
using System.Text.RegularExpressions;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Sells hours: a slider for how many, and beside it what the planet will be like then.</summary>
public sealed class FastForwardPopup
{
    private const float Width = 600, Height = 241, Margin = 15, Top = 42, TextLeft = 170, TextHeight = 88, SliderTop = 152;
    private const float RowHeight = 21, IconSize = 16, FigureLeft = 28;

    /// <summary>Keeps the price's place in the caption.</summary>
    private const string PriceMark = "#";

    private readonly Stage stage;
    private readonly LMGame game;
    private readonly LMPermissionPopup popup;
    private readonly ImmutableArray<(Image Icon, Label Figure)> rows;
    private readonly Slider slider;
    private FastForwardEstimate estimate;
    private (int Hours, long Day) shown;

    private FastForwardPopup(Stage stage, LMGame game)
    {
        (this.stage, this.game, estimate) = (stage, game, new FastForwardEstimate(game, 1));
        popup = TRPopupView.New<LMPermissionPopup>(stage);
        popup.InitWithSize(Width, Height);
        popup.SetTitle(StringForKey("Fast-Forward"));
        popup.SetNoTitle(StringForKey("Cancel"));
        popup.SetYesBlock(Accept);
        popup.ImageView.Node.IsOn = false;

        var panel = popup.PopupView;
        AddText(panel);
        slider = AddSlider(panel);
        rows = AddEstimates(panel);
        panel.EachMoment(Follow);
        slider.Changed += _ => Follow();
    }

    public static void Open(Stage stage, LMGame game)
    {
        if (game.Paused) stage.ShowPausedPopup();
        else new FastForwardPopup(stage, game).popup.Show();
    }

    private int Hours => (int)slider.Value;

    private void AddText(Node panel)
    {
        popup.SetSummary(StringForKey("Need to hurry things along? Fast-forward your world to your next threshold!\n\n"
            + "This won't impact research or construction, but your planet stats will increase immediately."));
        UIKit.SetToRect(TextLeft, Top, panel.Width() - TextLeft - Margin, TextHeight, popup.ScrollView.Node);
        popup.SummaryLabel.Align = Align.UpperLeft;

        var parting = UIKit.AddImage(TextLeft - 18, Top + 4, 0.75f, RowHeight * 7 - 8, panel);
        (parting.KeepsAspect, parting.Colour, parting.TakesTouches) = (false, LMColors.LMColorBlueGlow.WithAlpha(0.4f), false);
    }

    private static Slider AddSlider(Node panel)
    {
        var slider = Prefabs.Slider(panel);
        UIKit.SetToRect(TextLeft, SliderTop, panel.Width() - TextLeft - 2 * Margin, 24, slider.Node);
        slider.WholeNumbers = true;
        (slider.Min, slider.Max, slider.Value) = (1, FastForwardEstimate.MostHours, 1);
        slider.Show();
        return slider;
    }

    private ImmutableArray<(Image, Label)> AddEstimates(Node panel)
    {
        var title = AddLabel(0, Margin);
        title.Text = StringForKey("ESTIMATES:");
        return [.. estimate.Figures.Select((figure, i) =>
        {
            var icon = UIKit.AddImage(Margin, Top + (i + 1) * RowHeight + (RowHeight - IconSize) / 2, IconSize, IconSize, panel);
            (icon.PictureName, icon.TakesTouches) = ($"Zone_{(int)figure.Zone}", false);
            return (icon, AddLabel(i + 1, Margin + FigureLeft));
        })];

        Label AddLabel(int row, float left)
        {
            var label = UIKit.AddLabel(left, Top + row * RowHeight, TextLeft - 20 - left, RowHeight, panel, Lettering.Dialog);
            label.Style = label.Style with { Align = Align.MiddleLeft, HasEvenFigures = true };
            (label.Colour, label.TakesTouches) = (Tint.White, false);
            return label;
        }
    }

    /// <summary>The planet lives on while the player chooses.</summary>
    private void Follow()
    {
        if (shown == (Hours, game.Increments)) return;

        shown = (Hours, game.Increments);
        estimate = new FastForwardEstimate(game, Hours);
        for (var i = 0; i < rows.Length; i++)
        {
            var figure = estimate.Figures[i];
            rows[i].Figure.Text = figure.Text;
            rows[i].Icon.Colour = figure.Livability switch
            {
                Livability.Paradise => LMColors.LMParadiseGreen,
                Livability.Habitable => LMColors.LMColorBlueGlow,
                _ => LMColors.LMBarrenRed,
            };
        }

        // The unit behind the price glows. Some languages name the price first, and the hours may be as many.
        var caption = Regex.Replace(StringForKey("%@hr for %@ LP", NumberText.Of(Hours), PriceMark), $@"{PriceMark}(\s*\S+)",
            found => NumberText.Of(estimate.Price.Amount) + Lettering.Glowing(found.Groups[1].Value));
        popup.YesButton.Label!.IsPlain = false;
        popup.SetYesTitle(caption);
    }

    private void Accept()
    {
        var (hours, price) = (Hours, estimate.Price);
        switch (estimate.Accept(price))
        {
            case Purchase.Done:
                Open(stage, game);
                stage.Show(new Popup(StringForKey("Fast-Forward"), StringForKey("Congratulations! You have successfully fast-forwarded your world by %@ %@.",
                    NumberText.Of(hours), StringForKey(hours == 1 ? "hour" : "hours"))));
                break;
            case Purchase.TooExpensive:
                stage.InsufficientPointsPopup(Offer.PointsRefusal(
                    "Fast-forwarding for this long would cost %d %@, while you currently only have %d.")(price, price.Balance(game)), "Icon_Science");
                break;
            default:
                Open(stage, game);
                break;
        }
    }
}
