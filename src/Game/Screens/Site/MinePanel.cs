using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A mine: what it digs up, how long it lasts.</summary>
public sealed class MinePanel(LMMine mine) : SitePanel
{
    private const int TicksPerMinute = 30;

    public override object About => mine;

    public override bool IsGone => Screen.Site is not LMOutpost outpost || !outpost.Modules.Contains(mine);

    protected override object Kind => (mine.Level, mine.IsDepleted, Game.HasCompletedTutorial);

    private double KilogramsPerMinute => mine.StandardHarvestAmountForIterationCount(TicksPerMinute);

    protected override void Build()
    {
        Panel.Title = StringForKey("%@ MODULE", mine.Name(Game));
        Panel.Line = StringForKey("Level %@", TRConstants.StringWithRomanNumeral(mine.Level));
        AddText(Margin, 62, Width - 2 * Margin, Foot - 112, Output).LineSpacing = 1.7f;
        if (!mine.IsDepleted && KilogramsPerMinute > 0) AddDepletion();

        if (mine.CanBeUpgraded()) AddUpgrade();
        else AddFullyUpgraded();
        AddRightButton("Demolish", () => Screen.DestroyModule(mine));
    }

    private string Output() => StringForKey("%@\n%@ kg/min (+%@)", LMMine.NameForResource(mine.ResourceID),
        NumberText.Of(KilogramsPerMinute, 2), LMConstants.LMFormatCurrency(mine.HarvestReturnWithCount(Game, TicksPerMinute)));

    private void AddDepletion() =>
        AddCountdown("Depletion in @time", (Stage.Clock.UtcNow - mine.Established).TotalSeconds + SecondsLeft(), SecondsLeft);

    /// <summary>By what a day brings: in its last minute a mine holds less than a minute's worth.</summary>
    private double SecondsLeft() => mine.StandardHarvestAmountForIterationCount(1) is > 0 and var day
        ? mine.ResourceQuantity / day * LMConstants.LMGameIncrementTimeInterval
        : 0;

    private void AddUpgrade()
    {
        var button = AddLeftButton(mine.IsDepleted ? "Depleted" : "Upgrade", () => Screen.UpgradeModuleTapped(mine));
        if (mine.IsDepleted && Game.HasCompletedTutorial) button.SetEnabled(false);
        if (Game.TutorialStep == TutorialStep.TapResearch && mine.Level == 1) PointAt(button);
    }
}
