using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A milestone, or the event as a whole, from top to bottom: its name, what it pays, and how far it has come.</summary>
/// <param name="Mark">A picture: collected, or unmet again since then.</param>
/// <param name="Progress">None for the whole.</param>
internal sealed record MilestoneCard(string Id, string Title, string Rewards, string Mark, bool CanCollect, float? Progress)
{
    private const float TitleTop = 4, TitleHeight = 24, HexTop = 33, HexSize = 66, PictureInset = 1, IconSize = 24, MarkSize = 20, MarkIcon = 13, MarkOut = 3;
    private const float TextTop = 106, TextHeight = 36, ButtonTop = 112, ButtonHeight = 25, Margin = 8, BarHeight = 2.5f, PulseSpeed = 6, PulseSeconds = 3;

    private static readonly Drawing
        Back = Shapes.Band(Glass.DenseRow), Waiting = Shapes.Band(Glass.Touched),
        Frame = Shapes.Hexagon(Glass.Usual), Prize = Shapes.Hexagon(Glass.Chosen),
        Disc = Shapes.Disc(new Glass("Milestone_Done", LMColors.LMParadiseGreen, LMColors.LMParadiseGreen, Tint.Clear, Tint.Clear)),
        LostDisc = Shapes.Disc(new Glass("Milestone_Lost", LMColors.LMBarrenRed, LMColors.LMBarrenRed, Tint.Clear, Tint.Clear)),
        Call = Shapes.Plate(Glass.Paper);

    private bool IsWhole => Progress is null;

    public static MilestoneCard Of(LMLimitedTimeEventMilestone milestone, LMGame game, LMLimitedTimeEvent running)
    {
        var isKept = running.TotalRewardCollected || milestone is { RewardCollected: true, IsComplete: true };
        return new(milestone.Id, milestone.Title, milestone.AllRewards, isKept ? ListRow.Tick : milestone.RewardCollected ? "X" : "",
            milestone.CanCollect() && !running.TotalRewardCollected, MathF.Round(milestone.PercentComplete(game), 2));
    }

    public static MilestoneCard Of(LMLimitedTimeEvent running) =>
        new("", running.Title, running.TotalRewards, running.TotalRewardCollected ? ListRow.Tick : "", running.CanComplete(), null);

    public void Build(Node card)
    {
        var width = card.Width();
        AddPlate(Back, 0, 0, width, card.Height(), card);
        if (CanCollect && AddPlate(Waiting, 0, 0, width, card.Height(), card) is var light) light.Run(Pulse(light));
        if (IsWhole) card.AddOutline(Tint.White.WithAlpha(0.6f));

        AddText(StringForKey(Title), Lettering.Dialog, TitleTop, TitleHeight, card);
        AddReward((width - HexSize) / 2, card);
        if (CanCollect && !IsWhole) AddCall(card);
        else AddText(Lettering.WithGlowingUnits(OnePerLine(EventRewards.TextOf(Rewards))), Lettering.SectionLine, TextTop, TextHeight, card);
        if (Progress is { } share) UIKit.AddProgressBar(0, card.Height() - BarHeight, width, BarHeight, card).SetProgress(share);
    }

    private static string OnePerLine(string list)
    {
        var comma = LMLocalization.Language.ListComma;
        return list.Replace(comma, $"{comma.Trim()}\n");
    }

    /// <summary>Something waits: light that comes and goes at first, and then stays.</summary>
    private static IEnumerator<Wait> Pulse(Image light)
    {
        for (var passed = 0f; passed < PulseSeconds; passed += light.Stage.Time.Delta)
        {
            light.Colour = Tint.White.WithAlpha(0.75f - 0.25f * MathF.Cos(PulseSpeed * passed));
            yield return Wait.Frame;
        }
    }

    /// <summary>The first thing that it pays, in a hexagon.</summary>
    private void AddReward(float x, Node card)
    {
        const float inset = (HexSize - IconSize) / 2;
        var place = card.AddChild("Reward");
        UIKit.SetToRect(x, HexTop, HexSize, HexSize, place);
        var first = Rewards.Split(',')[0];

        // Pictures fill their frame further than drawn hexagons do.
        if (!IsWhole && ProductContents.PortraitOf(first) is { } portrait)
            AddImage(PictureInset, PictureInset, HexSize - 2 * PictureInset, HexSize - 2 * PictureInset, place).PictureName = portrait;
        else AddImage(0, 0, HexSize, HexSize, place).Drawing = IsWhole ? Prize : Frame;
        if (IsWhole || !first.StartsWith("governor."))
            AddImage(inset, inset, IconSize, IconSize, place).PictureName = IsWhole ? "AchievementIcon" : ProductContents.SignOf(first);

        if (Mark == "") return;
        var disc = AddImage(HexSize - MarkSize + MarkOut, HexSize - MarkSize, MarkSize, MarkSize, place);
        disc.Drawing = Mark == ListRow.Tick ? Disc : LostDisc;
        var sign = AddImage((MarkSize - MarkIcon) / 2, (MarkSize - MarkIcon) / 2, MarkIcon, MarkIcon, disc.Node);
        (sign.PictureName, sign.Colour) = (Mark, Tint.Black);
    }

    private static void AddCall(Node card)
    {
        AddPlate(Call, Margin, ButtonTop, card.Width() - 2 * Margin, ButtonHeight, card);
        AddText(StringForKey("Collect Reward Now!"), Lettering.SectionLine, ButtonTop, ButtonHeight, card).Colour = Tint.Black;
    }

    private static Label AddText(string text, Lettering lettering, float top, float height, Node card)
    {
        var label = UIKit.AddLabel(Margin, top, card.Width() - 2 * Margin, height, card, lettering);
        (label.Text, label.Colour, label.TakesTouches) = (text, Tint.White, false);
        return label;
    }

    private static Image AddPlate(Drawing drawing, float x, float y, float width, float height, Node parent)
    {
        var plate = AddImage(x, y, width, height, parent);
        (plate.Drawing, plate.KeepsAspect) = (drawing, false);
        return plate;
    }

    private static Image AddImage(float x, float y, float width, float height, Node parent)
    {
        var image = UIKit.AddImage(x, y, width, height, parent);
        image.TakesTouches = false;
        return image;
    }
}
