using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A mine: what it digs up, how long it lasts.</summary>
public sealed class MinePanel : SitePanel
{
    private const int TicksPerMinute = 30;

    public LMMine Mine { get; set; } = null!;

    public override bool IsGone => Screen.site is not LMOutpost outpost || !outpost.modules.Contains(Mine);

    protected override object Kind => (Mine.level, Mine.isDepleted, Game.hasCompletedTutorial);

    private double KilogramsPerMinute => Mine.standardHarvestAmountForIterationCount(TicksPerMinute);

    protected override void Build()
    {
        Panel.Title = stringForKey("%@ MODULE", Mine.name(Game));
        Panel.Line = stringForKey("Level %@", TRConstants.stringWithRomanNumeral(Mine.level));
        AddText(Margin, 62, Width - 2 * Margin, Foot - 112, Output).LineSpacing = 1.7f;
        if (!Mine.isDepleted && KilogramsPerMinute > 0) AddDepletion();

        if (Mine.canBeUpgraded()) AddUpgrade();
        else AddFullyUpgraded();
        AddRightButton("Demolish", () => Screen.destroyModule(Mine));
    }

    private string Output() => stringForKey("%@\n%@ kg/min (+%@)", LMMine.nameForResource(Mine.resourceID),
        NumberText.Of(KilogramsPerMinute, 2), LMConstants.LMFormatCurrency(Mine.harvestReturnWithCount(Game, TicksPerMinute)));

    private void AddDepletion()
    {
        var seconds = Mine.resourceQuantity / KilogramsPerMinute * 60;
        AddCountdown("Depletion in @time", Mine.established.ToLocalTime(), Stage.Clock.LocalNow.AddSeconds(seconds));
    }

    private void AddUpgrade()
    {
        var button = AddLeftButton(Mine.isDepleted ? "Depleted" : "Upgrade", () => Screen.upgradeModuleTapped(Mine));
        if (Mine.isDepleted && Game.hasCompletedTutorial) button.setEnabled(false);
        if (Game.tutorialStep == TutorialStep.TapResearch && Mine.level == 1) PointAt(button);
    }
}
