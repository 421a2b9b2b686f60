using System.Text.RegularExpressions;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Fills a side panel with a mission: its emblem, its story, and what is known of its end.</summary>
internal sealed partial class NativeMissionSheet
{
    private const float Margin = 15, ButtonMargin = 10, Gap = 6, RowHeight = 22.5f, TitleHeight = 24, AdviceHeight = 30;
    private const float Top = Margin / 2, LeastStory = 50, EmblemHeight = 48, CountdownHeight = 38;

    // Of the emblem, in parts of its height.
    private const float EmblemWidth = 0.9f, IconSize = 0.48f;

    /// <summary>With a large interface there is little room.</summary>
    private const float LowPanel = 320, LowRow = 18;

    private static readonly Lettering Word = new("Montserrat-Regular", 11, Ideographs: 12), Value = new("Montserrat-Light", 13),
        LowValue = new("Montserrat-Light", 10), Aside = new("Montserrat-Light", 10);

    private readonly LMGame game;
    private readonly LMNativeMission mission;
    private readonly SidePanel panel;
    private readonly Node place;
    private readonly ValueRows rows;
    private readonly Length width;

    public NativeMissionSheet(LMGame game, LMNativeMission mission, SidePanel panel)
    {
        (this.game, this.mission, this.panel, width) = (game, mission, panel, panel.Node.Width() - 2 * Margin);
        place = panel.Node.AddChild("Values");
        UIKit.SetToRect(Margin, 0, width, 0, place);
        rows = panel.Node.Height() < LowPanel ? new ValueRows(place, LowRow, Word, LowValue) : new ValueRows(place, RowHeight, Word, Value);
    }

    /// <summary>It can be sent.</summary>
    public void ShowOffer(Action begin)
    {
        panel.AddButton(StringForKey("Begin Mission"), begin);
        rows.Add(StringForKey("Cost"), Lettering.WithGlowingUnits(LMConstants.LMFormatCurrency(mission.Cost)), Tint.White);
        rows.Add(StringForKey("Duration"), SiteViewController.Duration(mission.Duration), Tint.White);
        AddOutlook();

        var top = panel.Foot - Gap - rows.Height;
        place.SetTop(-top);
        if (mission.IsUncertain(game)) AddAdvice(top -= AdviceHeight + Gap / 2);
        AddStory(top - Gap);
    }

    /// <summary>It is under way, over or called off.</summary>
    public void ShowSent(Action hurry, Action cancel)
    {
        var bottom = panel.Node.Height();
        if (mission.IsUnderWay(game))
        {
            panel.AddButton(StringForKey("Hurry"), hurry);
            panel.AddButton(StringForKey("Cancel"), cancel);
            bottom = panel.Foot - CountdownHeight;
            CountdownBar.Add(new(ButtonMargin, bottom, panel.Node.Width() - 2 * ButtonMargin, 0), StringForKey("Completion in @time"),
                mission.Duration, mission.MissionTimer.SecondsLeft, panel.Node);
            AddOutlook();
        }
        else if (mission.FinalResult(game) is { Length: > 0 } result)
        {
            AddEnd(mission.DidSucceed, result);
        }

        // What came of it stands where the story ends.
        var story = AddStory(bottom - rows.Height - 2 * Gap);
        place.SetTop(story.Node.Top() - Length.Min(story.Node.Height(), story.WholeHeight) - 2 * Gap);
    }

    private void AddOutlook()
    {
        var isUncertain = mission.IsUncertain(game);
        if (isUncertain) AddUnknown("Chance of Success");
        else rows.Add(StringForKey("Chance of Success"), NumberText.Percent(mission.ChanceOfSuccess), Tint.White);

        if (isUncertain) AddUnknown("Success");
        else AddEnd(isSuccess: true, mission.SuccessResult(game));

        if (isUncertain) AddUnknown("Failure");
        else if (mission.CanFail) AddEnd(isSuccess: false, mission.FailureResult(game));
    }

    private void AddUnknown(string word) => rows.Add(StringForKey(word), StringForKey("???"), ValueRows.Unknown);

    private void AddEnd(bool isSuccess, string result) => rows.Add(
        StringForKey(isSuccess ? "Success" : "Failure"), result == "" ? StringForKey("(none)") : Unbroken(result),
        isSuccess ? LMColors.LMParadiseGreen : LMColors.LMBarrenRed);

    /// <summary>A line ends between two effects, not within one, also where words need no spaces.</summary>
    private static string Unbroken(string effects)
    {
        var comma = LMLocalization.Language.ListComma;
        return string.Join(comma, effects.Split(comma).Select(effect =>
            BeforeIdeograph().Replace(effect.Replace(' ', LMConstants.LMNoBreakSpace), "\u2060")));
    }

    [GeneratedRegex(@"(?<=.)(?=\p{IsCJKUnifiedIdeographs})")]
    private static partial Regex BeforeIdeograph();

    private void AddAdvice(Length top)
    {
        var advice = AddLabel(top, AdviceHeight, Aside);
        advice.Align = Align.MiddleLeft;
        advice.Text = StringForKey("Note: Scout the village to learn more about their local culture, and gauge which first contact strategy "
            + "will be best.");
    }

    /// <summary>It takes what the rest leaves, and if that is little, the emblem's place, too.</summary>
    private ScrollTextView AddStory(Length bottom)
    {
        var emblem = bottom - Top - EmblemHeight - TitleHeight - Gap >= LeastStory ? EmblemHeight : 0f;
        var title = AddLabel(Top + emblem, TitleHeight, Lettering.PanelTitle);
        title.Text = LMLocalization.Language.Upper(mission.LocalizedTitle);
        var text = Prefabs.ScrollTextView(panel.Node);
        text.Label.Text = mission.FullDescription(game, shouldIncludeDescription: true);
        Place();

        // Nobody scrolls for less than a line: the emblem gives it up.
        var missing = text.WholeHeight - text.Node.Height();
        if (emblem > 0 && missing > 0 && missing < text.Label.FittedSize * text.Label.LineSpacing)
        {
            emblem -= missing;
            Place();
        }

        if (emblem > 0) AddEmblem(emblem);
        return text;

        void Place()
        {
            title.Node.SetTop(-Top - emblem);
            var top = Top + emblem + TitleHeight + Gap;
            UIKit.SetToRect(Margin, top, width, bottom - top, text.Node);
        }
    }

    private void AddEmblem(Length height)
    {
        var (plateWidth, iconSize) = (height * EmblemWidth, height * IconSize);
        var plate = UIKit.AddDrawing(Shapes.Hexagon(Glass.Usual), Margin + (width - plateWidth) / 2, Top, plateWidth, height, panel.Node);
        var icon = UIKit.AddImage((plateWidth - iconSize) / 2, (height - iconSize) / 2, iconSize, iconSize, plate.Node);
        (icon.PictureName, icon.TakesTouches) = (mission.MissionIcon, false);
    }

    private Label AddLabel(Length top, Length height, Lettering lettering)
    {
        var label = UIKit.AddLabel(Margin, top, width, height, panel.Node, lettering);
        label.TakesTouches = false;
        return label;
    }
}
