using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What one milestone or the whole event asks for and pays, and the button that collects it.</summary>
internal sealed class MilestoneDetails(Stage stage, LMGame game, LMLimitedTimeEvent running)
{
    private const float Width = 576, Height = 270, Margin = 20, TextHeight = 96, RewardTop = 146, RewardHeight = 40, BarTop = 192, GoalTop = 200;
    private const float GoalHeight = 20;

    public void Show(LMLimitedTimeEventMilestone milestone)
    {
        var state = milestone.RewardCollected ? Off("Reward Already Collected")
            : milestone.CanCollect() ? new PopupButton(StringForKey("Collect Reward"), () => Collect(() => milestone.CollectReward(game)))
            : Off("Milestone Not Reached");
        var panel = Show(milestone.Title, milestone.Description, milestone.AllRewards, () => milestone.PercentComplete(game), state);

        var goal = milestone.SubGoals[0];
        var line = AddLine(GoalTop, GoalHeight, Lettering.SectionLine, panel);
        line.Colour = LMColors.LMColorBlueGlow;
        line.Following(() => $"{StringForKey(goal.Title)}  {goal.ProgressString(game)}");
    }

    /// <summary>The event as a whole.</summary>
    public void Show() => Show(running.Title, running.Description, running.TotalRewards, running.PercentComplete,
        running.TotalRewardCollected ? Off("Reward Already Collected")
        : running.CanComplete() ? new PopupButton(StringForKey("Complete Event"), () => Collect(() =>
        {
            running.CollectTotalReward(game);
            EventDoors.ShowVictory(stage, running);
        }))
        : Off("Previous Milestones Not Completed"));

    private static PopupButton Off(string reason) => new(StringForKey(reason)) { IsOff = true };

    private void Collect(Action collect)
    {
        collect();
        if (!running.TotalRewardCollected) EventDoors.TellOfEnd(stage, game, asksToCollect: false);
    }

    private Node Show(string title, string text, string rewards, Func<float> progress, PopupButton state)
    {
        var popup = stage.Show(new Popup(StringForKey(title), StringForKey(text), "", null, new PopupButton(StringForKey("Ok")), state)
        {
            Size = (Width, Height), IsCentred = true,
        });
        var panel = popup.PopupView;
        popup.ScrollView.Node.SetHeight(TextHeight);

        var line = AddLine(RewardTop, RewardHeight, Lettering.Dialog, panel);
        var bar = UIKit.AddProgressBar(Margin, BarTop, Width - 2 * Margin, 2, panel);
        bar.Node.EachMoment(() =>
        {
            bar.SetProgress(progress());
            line.Text = Lettering.WithGlowingUnits(
                $"{StringForKey("Rewards: %@", EventRewards.TextOf(rewards))}\n"
                + StringForKey("Progress: %@%%", NumberText.Of(Math.Floor(bar.Progress * 100))));
        });
        return panel;
    }

    private static Label AddLine(float top, float height, Lettering lettering, Node panel)
    {
        var line = UIKit.AddLabel(Margin, top, Width - 2 * Margin, height, panel, lettering);
        (line.Align, line.Colour, line.TakesTouches) = (Align.Centre, Tint.White, false);
        return line;
    }
}
