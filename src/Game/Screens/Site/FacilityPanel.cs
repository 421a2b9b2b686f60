using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A facility, or a place where one is being built, with what can be done about it now.</summary>
public sealed class FacilityPanel : SitePanel
{
    private const float SummaryTop = 62, LeastSummary = 74, EffectHeight = 24, SliderHeight = 52, DotSize = 6;

    public LMFacility Facility { get; set; } = null!;

    public override bool IsGone => Screen.site is not LMCity city || !city.facilities.Contains(Facility);

    protected override object Kind => (Facility.type, Facility.constructionType, Facility.isBuilding(), Facility.isUpgrading(),
        Facility.isDisabled, Facility.levelMax, CanBeUpgraded, IsInhabited, IsGuideInFront);

    private bool CanBeUpgraded => Facility.canBeUpgraded();
    private bool IsInhabited => Facility.city(Game)?.isErisable() == true;

    protected override void Build()
    {
        if (Facility.type == LMFacilityType.Empty) BuildSite();
        else BuildFacility();
    }

    private void BuildSite()
    {
        Panel.Title = Facility.name(Game);
        if (!Facility.isBuilding()) return;

        AddText(Margin, SummaryTop, Width - 2 * Margin, Foot - 50 - SummaryTop,
            () => stringForKey("Building %@", LMFacility.NameOf(Game, Facility.constructionType)));
        AddCountdown("Complete in @time", Facility.constructionTimer);
        var hurry = AddLeftButton("Hurry", () => Screen.hurryConstructionTapped(Facility));
        AddRightButton("Cancel", () => Screen.cancelConstructionTapped(Facility));
        if (Game.tutorialStep == TutorialStep.GoBackToOutposts) PointAt(hurry);
    }

    private void BuildFacility()
    {
        Panel.Title = Facility.name(Game);
        ShowLevel();
        var text = Prefabs.ScrollTextView(Node);
        UIKit.setToRect(2 * Margin, SummaryTop, Width - 4 * Margin, LeastSummary, text.Node);
        text.Label.Text = stringForKey(LMFacility.infoForType(Game, Facility.type).Summary);

        // The summary takes what the effects leave.
        var hasSlider = !Facility.isUpgrading() && !Facility.isDisabled && Facility.levelMax > 1;
        var bottom = Facility.isUpgrading() ? Foot - 44 : hasSlider ? Foot - SliderHeight : Foot;
        var room = bottom - EffectHeight * Effects().Split('\n').Length - 30 - SummaryTop;
        var summary = Math.Max(LeastSummary, Math.Min(room, text.WholeHeight));
        text.Node.setHeight(summary);
        AddHairline(SummaryTop + summary + 14);
        var top = SummaryTop + summary + 30;
        var effects = AddText(Margin, top, Width - 2 * Margin, bottom - top, Effects);
        effects.Align = Align.UpperCentre;
        effects.LineSpacing = 1.7f;

        if (Facility.isUpgrading())
        {
            AddCountdown("Upgrade in @time", Facility.upgradeTimer);
            AddLeftButton("Hurry", () => Screen.hurryUpgradeTapped(Facility));
            AddRightButton("Cancel", () => Screen.cancelUpgradeTapped(Facility));
        }
        else if (IsGuideInFront) return;
        else if (Facility.isDisabled)
        {
            AddLeftButton("Demolish", () => Screen.destroyFacility(Facility));
            AddRightButton("Enable", () => Screen.enableFacility(Facility));
        }
        else
        {
            if (IsInhabited && CanBeUpgraded) AddLeftButton("Upgrade", () => Screen.upgradeTapped(Facility));
            else if (IsInhabited) AddFullyUpgraded();
            AddRightButton("Disable", () => Screen.disableFacility(Facility));
            if (hasSlider) AddLevelSlider();
        }
    }

    private void ShowLevel() => Panel.Line = Facility.levelName(includeOperatingLevel: true);

    /// <summary>On a moon only the first effect counts.</summary>
    private string Effects()
    {
        var effects = Facility.effectString(Game, addPerMin: true, overrideDisabled: false, "\n");
        return Screen.site is LMMoon ? effects.Split('\n')[0] : effects;
    }

    /// <summary>Running at a lower level is free, and so is the way back.</summary>
    private void AddLevelSlider()
    {
        var slider = Prefabs.Slider(Node);
        UIKit.setToRect(4 * Margin, Foot - SliderHeight, Width - 8 * Margin, 24, slider.Node);
        slider.WholeNumbers = true;
        (slider.Min, slider.Max, slider.Value) = (1, Facility.levelMax, Facility.level);
        slider.Changed += level =>
        {
            Facility.level = (int)level;
            ShowLevel();
            RefreshTexts();
        };

        var step = slider.Node.width() / (Facility.levelMax - 1);
        for (var level = 1; level <= Facility.levelMax; level++)
        {
            var x = step * (level - 1);
            var dot = UIKit.addImage(x - DotSize / 2, 12 - DotSize / 2, DotSize, DotSize, slider.Node);
            dot.Colour = LMColors.LMColorBlueGlow;
            dot.IsRound = true;
            dot.Node.Place = 1;

            var numeral = UIKit.addLabel(slider.Node.left() + x - 20, Foot - SliderHeight + 28, 40, 12, Node);
            numeral.Text = TRConstants.stringWithRomanNumeral(level);
            numeral.TakesTouches = false;
            UIKit.setLabelSize(numeral, 10);
            numeral.Spacing = 0;
        }
    }

    private void AddCountdown(string baseText, TRCountdown countdown)
    {
        var target = countdown.nextFireDate(Stage.Clock);
        AddCountdown(baseText, target.AddSeconds(-countdown.timeInterval), target);
    }

    private void AddHairline(float y)
    {
        var line = UIKit.addImage(Margin, y, Width - 2 * Margin, 1, Node);
        line.KeepsAspect = false;
        line.Drawing = Shapes.Hairline;
        line.TakesTouches = false;
    }
}
