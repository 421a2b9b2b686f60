using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A mine: what it digs up, how long it lasts.</summary>
public sealed class MinePanel : SitePanel
{
    private const int TicksPerMinute = 30;

    public LMMine Mine { get; set; } = null!;

    public override bool IsGone => Screen.Site is not LMOutpost outpost || !outpost.Modules.Contains(Mine);

    protected override object Kind => (Mine.Level, Mine.IsDepleted, Game.HasCompletedTutorial);

    private double KilogramsPerMinute => Mine.StandardHarvestAmountForIterationCount(TicksPerMinute);

    protected override void Build()
    {
        Panel.Title = StringForKey("%@ MODULE", Mine.Name(Game));
        Panel.Line = StringForKey("Level %@", TRConstants.StringWithRomanNumeral(Mine.Level));
        AddText(Margin, 62, Width - 2 * Margin, Foot - 112, Output).LineSpacing = 1.7f;
        if (!Mine.IsDepleted && KilogramsPerMinute > 0) AddDepletion();

        if (Mine.CanBeUpgraded()) AddUpgrade();
        else AddFullyUpgraded();
        AddRightButton("Demolish", () => Screen.DestroyModule(Mine));
    }

    private string Output() => StringForKey("%@\n%@ kg/min (+%@)", LMMine.NameForResource(Mine.ResourceID),
        NumberText.Of(KilogramsPerMinute, 2), LMConstants.LMFormatCurrency(Mine.HarvestReturnWithCount(Game, TicksPerMinute)));

    private void AddDepletion()
    {
        var seconds = Mine.ResourceQuantity / KilogramsPerMinute * 60;
        AddCountdown("Depletion in @time", Mine.Established.ToLocalTime(), Stage.Clock.LocalNow.AddSeconds(seconds));
    }

    private void AddUpgrade()
    {
        var button = AddLeftButton(Mine.IsDepleted ? "Depleted" : "Upgrade", () => Screen.UpgradeModuleTapped(Mine));
        if (Mine.IsDepleted && Game.HasCompletedTutorial) button.SetEnabled(false);
        if (Game.TutorialStep == TutorialStep.TapResearch && Mine.Level == 1) PointAt(button);
    }
}
