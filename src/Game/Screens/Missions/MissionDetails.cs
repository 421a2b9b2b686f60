using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Why a mission matters, what it pays and how far it has come. One of several can be pinned to the header.</summary>
internal sealed class MissionDetails(LMGame game, LMMission mission, SidePanel panel)
{
    private const float Margin = 20, Gap = 10, TextTop = 40, PinSize = 20, LineHeight = 15, RewardHeight = 26, IconSize = 18;
    private const float ProgressHeight = 72, BarBottom = 42, MarkWidth = 1.5f, MarkHeight = 9;

    private readonly MissionBook book = new(game);
    private readonly string[] rewards = mission.RewardString().Split('\n', StringSplitOptions.RemoveEmptyEntries);

    public void Show()
    {
        panel.Shade.Colour = Tint.Clear;
        panel.Title = StringForKey(mission.Title);
        if (mission.IsComplete) panel.Line = mission.CompletionDate;
        else panel.Bottom = TextTop;

        // The text gets what rewards and progress leave.
        var foot = (rewards.Length == 0 ? 0 : LineHeight + rewards.Length * RewardHeight) + (mission.IsComplete ? 2 * LineHeight : ProgressHeight);
        panel.AddText(StringForKey(mission.Description), panel.Frame.Height - panel.Bottom - 2 * Gap - foot);
        if (rewards.Length > 0) AddRewards();
        if (mission.IsComplete)
        {
            AddLine(panel.Frame.Height - LineHeight - Gap, Align.Centre, StringForKey("COMPLETED"));
            return;
        }

        AddProgress();
        if (book.CanPin) AddPin();
    }

    private Length Width => panel.Frame.Width - 2 * Margin;

    private void AddRewards()
    {
        AddLine(panel.Bottom, Align.Centre, StringForKey("REWARD"));
        panel.Bottom += LineHeight;
        foreach (var (reward, product) in rewards.Zip(mission.RewardSKUs.Split(',')))
        {
            var line = panel.AddEffect(Lettering.WithGlowingUnits(reward));
            line.Colour = Tint.White;
            var icon = UIKit.AddImage((line.Frame.Width - line.PreferredWidth) / 2 - IconSize - 6, 4, IconSize, IconSize, line.Node);
            (icon.PictureName, icon.Colour, icon.TakesTouches) = (ProductContents.SignOf(product), LMColors.LMColorBlueGlow, false);
        }
    }

    private void AddProgress()
    {
        var top = panel.Frame.Height - BarBottom;
        var share = UIKit.AddLabel(Margin, top - 26, Width, 24, panel.Node, Lettering.SectionHeading);
        (share.Colour, share.TakesTouches) = (Tint.White, false);

        var bar = UIKit.AddProgressBar(Margin, top, Width, 2, panel.Node);
        var mark = UIKit.AddImage(0, 0, 0, 0, panel.Node);
        mark.KeepsAspect = false;
        bar.Node.EachMoment(() =>
        {
            bar.SetProgress(MissionsTableViewController.ProgressOf(mission, game));
            UIKit.SetToRect(Margin + bar.Progress * Width - MarkWidth / 2, top + 1 - MarkHeight / 2, MarkWidth, MarkHeight, mark.Node);
            share.Text = book.ShareOf(mission);
        });

        AddLine(top + 6, Align.MiddleLeft, NumberText.Of(mission.BeginningThreshold)).Colour = Tint.White;
        AddLine(top + 6, Align.Centre, mission.GoalTypeKey(game));
        AddLine(top + 6, Align.MiddleRight, NumberText.Of(mission.SuccessThreshold)).Colour = Tint.White;
    }

    private void AddPin()
    {
        var pin = UIKit.AddIconButton(panel.Frame.Width - PinSize - Margin, Gap, PinSize, PinSize, panel.Node);
        pin.Node.Name = "pinButton";
        var icon = pin.Node.Get<Image>()!;
        icon.Colour = LMColors.LMColorBlueGlow;
        pin.Node.EachMoment(Follow);
        pin.Clicked += () =>
        {
            book.TogglePin(mission);
            Follow();
        };

        void Follow() => icon.PictureName = book.Pinned == mission ? "Icon_Pin_On" : "Icon_Pin_Off";
    }

    private Label AddLine(Length top, Align align, string text)
    {
        var line = UIKit.AddLabel(Margin, top, Width, LineHeight, panel.Node, Lettering.SectionLine);
        (line.Align, line.Text, line.TakesTouches) = (align, text, false);
        return line;
    }
}
