using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A facility, or a place where one is being built, with what can be done about it now.</summary>
public sealed class FacilityPanel(LMFacility facility) : SitePanel
{
    private const float SummaryTop = 62, LeastSummary = 74, EffectHeight = 24, SliderHeight = 52, DotSize = 6;

    public override object About => facility;

    public override bool IsGone => Screen.Site is not LMCity city || !city.Facilities.Contains(facility);

    /// <summary>In another room the summary has another height.</summary>
    protected override object Kind => (facility.Type, facility.ConstructionType, facility.IsBuilding(), facility.IsUpgrading(),
        facility.IsDisabled, facility.LevelMax, CanBeUpgraded, IsInhabited, IsGuideInFront, Frame.Size);

    private bool CanBeUpgraded => facility.CanBeUpgraded();
    private bool IsInhabited => facility.City(Game)?.IsErisable() == true;

    protected override void Build()
    {
        if (facility.Type == LMFacilityType.Empty) BuildSite();
        else BuildFacility();
    }

    private void BuildSite()
    {
        Panel.Title = facility.Name(Game);
        if (!facility.IsBuilding()) return;

        AddText(Margin, SummaryTop, Width - 2 * Margin, Foot - 50 - SummaryTop,
            () => StringForKey("Building %@", LMFacility.NameOf(Game, facility.ConstructionType)));
        AddCountdown("Complete in @time", facility.ConstructionTimer);
        var hurry = AddLeftButton("Hurry", () => Screen.HurryConstructionTapped(facility));
        AddRightButton("Cancel", () => Screen.CancelConstructionTapped(facility));
        if (Game.TutorialStep == TutorialStep.GoBackToOutposts) PointAt(hurry);
    }

    private void BuildFacility()
    {
        Panel.Title = facility.Name(Game);
        ShowLevel();
        var text = Prefabs.ScrollTextView(Node);
        UIKit.SetToRect(2 * Margin, SummaryTop, Width - 4 * Margin, LeastSummary, text.Node);
        text.Label.Text = StringForKey(LMFacility.InfoForType(Game, facility.Type).Summary);

        // The summary takes what the effects leave.
        var hasSlider = !facility.IsUpgrading() && !facility.IsDisabled && facility.LevelMax > 1;
        var bottom = facility.IsUpgrading() ? Foot - 44 : hasSlider ? Foot - SliderHeight : Foot;
        var room = bottom - EffectHeight * Effects().Split('\n').Length - 30 - SummaryTop;
        var summary = Length.Max(LeastSummary, Length.Min(room, text.WholeHeight));
        text.Node.SetHeight(summary);
        AddHairline(SummaryTop + summary + 14);
        var top = SummaryTop + summary + 30;
        var effects = AddText(Margin, top, Width - 2 * Margin, bottom - top, Effects);
        effects.Align = Align.UpperCentre;
        effects.LineSpacing = 1.7f;

        if (facility.IsUpgrading())
        {
            AddCountdown("Upgrade in @time", facility.UpgradeTimer);
            AddLeftButton("Hurry", () => Screen.HurryUpgradeTapped(facility));
            AddRightButton("Cancel", () => Screen.CancelUpgradeTapped(facility));
        }
        else if (IsGuideInFront) return;
        else if (facility.IsDisabled)
        {
            AddLeftButton("Demolish", () => Screen.DestroyFacility(facility));
            AddRightButton("Enable", () => Screen.EnableFacility(facility));
        }
        else
        {
            if (IsInhabited && CanBeUpgraded) AddLeftButton("Upgrade", () => Screen.UpgradeTapped(facility));
            else if (IsInhabited) AddFullyUpgraded();
            AddRightButton("Disable", () => Screen.DisableFacility(facility));
            if (hasSlider) AddLevelSlider();
        }
    }

    private void ShowLevel() => Panel.Line = facility.LevelName(includeOperatingLevel: true);

    /// <summary>On a moon only the first effect counts.</summary>
    private string Effects()
    {
        var effects = facility.EffectString(Game, addPerMin: true, overrideDisabled: false, "\n");
        return Screen.Site is LMMoon ? effects.Split('\n')[0] : effects;
    }

    /// <summary>Running at a lower level is free, and so is the way back.</summary>
    private void AddLevelSlider()
    {
        var slider = Prefabs.Slider(Node);
        UIKit.SetToRect(4 * Margin, Foot - SliderHeight, Width - 8 * Margin, 24, slider.Node);
        slider.WholeNumbers = true;
        (slider.Min, slider.Max, slider.Value) = (1, facility.LevelMax, facility.Level);
        slider.Changed += level =>
        {
            facility.Level = (int)level;
            ShowLevel();
            RefreshTexts();
        };
        slider.Released += Game.SaveChange;

        var step = slider.Node.Width() / (facility.LevelMax - 1);
        for (var level = 1; level <= facility.LevelMax; level++)
        {
            var x = step * (level - 1);
            var dot = UIKit.AddImage(x - DotSize / 2, 12 - DotSize / 2, DotSize, DotSize, slider.Node);
            dot.Colour = LMColors.LMColorBlueGlow;
            dot.IsRound = true;
            dot.Node.Place = 1;

            var numeral = UIKit.AddLabel(slider.Node.Left() + x - 20, Foot - SliderHeight + 28, 40, 12, Node);
            numeral.Text = TRConstants.StringWithRomanNumeral(level);
            numeral.TakesTouches = false;
            UIKit.SetLabelSize(numeral, 10);
            numeral.Spacing = 0;
        }
    }

    private void AddCountdown(string baseText, TRCountdown countdown) =>
        AddCountdown(baseText, countdown.TimeInterval, countdown.SecondsLeft);

    private void AddHairline(Length y)
    {
        var line = UIKit.AddImage(Margin, y, Width - 2 * Margin, 1, Node);
        line.KeepsAspect = false;
        line.Drawing = Shapes.Hairline;
        line.TakesTouches = false;
    }
}
