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

    public override bool IsGone => Screen.Site is not LMCity city || !city.Facilities.Contains(Facility);

    protected override object Kind => (Facility.Type, Facility.ConstructionType, Facility.IsBuilding(), Facility.IsUpgrading(),
        Facility.IsDisabled, Facility.LevelMax, CanBeUpgraded, IsInhabited, IsGuideInFront);

    private bool CanBeUpgraded => Facility.CanBeUpgraded();
    private bool IsInhabited => Facility.City(Game)?.IsErisable() == true;

    protected override void Build()
    {
        if (Facility.Type == LMFacilityType.Empty) BuildSite();
        else BuildFacility();
    }

    private void BuildSite()
    {
        Panel.Title = Facility.Name(Game);
        if (!Facility.IsBuilding()) return;

        AddText(Margin, SummaryTop, Width - 2 * Margin, Foot - 50 - SummaryTop,
            () => StringForKey("Building %@", LMFacility.NameOf(Game, Facility.ConstructionType)));
        AddCountdown("Complete in @time", Facility.ConstructionTimer);
        var hurry = AddLeftButton("Hurry", () => Screen.HurryConstructionTapped(Facility));
        AddRightButton("Cancel", () => Screen.CancelConstructionTapped(Facility));
        if (Game.TutorialStep == TutorialStep.GoBackToOutposts) PointAt(hurry);
    }

    private void BuildFacility()
    {
        Panel.Title = Facility.Name(Game);
        ShowLevel();
        var text = Prefabs.ScrollTextView(Node);
        UIKit.SetToRect(2 * Margin, SummaryTop, Width - 4 * Margin, LeastSummary, text.Node);
        text.Label.Text = StringForKey(LMFacility.InfoForType(Game, Facility.Type).Summary);

        // The summary takes what the effects leave.
        var hasSlider = !Facility.IsUpgrading() && !Facility.IsDisabled && Facility.LevelMax > 1;
        var bottom = Facility.IsUpgrading() ? Foot - 44 : hasSlider ? Foot - SliderHeight : Foot;
        var room = bottom - EffectHeight * Effects().Split('\n').Length - 30 - SummaryTop;
        var summary = Math.Max(LeastSummary, Math.Min(room, text.WholeHeight));
        text.Node.SetHeight(summary);
        AddHairline(SummaryTop + summary + 14);
        var top = SummaryTop + summary + 30;
        var effects = AddText(Margin, top, Width - 2 * Margin, bottom - top, Effects);
        effects.Align = Align.UpperCentre;
        effects.LineSpacing = 1.7f;

        if (Facility.IsUpgrading())
        {
            AddCountdown("Upgrade in @time", Facility.UpgradeTimer);
            AddLeftButton("Hurry", () => Screen.HurryUpgradeTapped(Facility));
            AddRightButton("Cancel", () => Screen.CancelUpgradeTapped(Facility));
        }
        else if (IsGuideInFront) return;
        else if (Facility.IsDisabled)
        {
            AddLeftButton("Demolish", () => Screen.DestroyFacility(Facility));
            AddRightButton("Enable", () => Screen.EnableFacility(Facility));
        }
        else
        {
            if (IsInhabited && CanBeUpgraded) AddLeftButton("Upgrade", () => Screen.UpgradeTapped(Facility));
            else if (IsInhabited) AddFullyUpgraded();
            AddRightButton("Disable", () => Screen.DisableFacility(Facility));
            if (hasSlider) AddLevelSlider();
        }
    }

    private void ShowLevel() => Panel.Line = Facility.LevelName(includeOperatingLevel: true);

    /// <summary>On a moon only the first effect counts.</summary>
    private string Effects()
    {
        var effects = Facility.EffectString(Game, addPerMin: true, overrideDisabled: false, "\n");
        return Screen.Site is LMMoon ? effects.Split('\n')[0] : effects;
    }

    /// <summary>Running at a lower level is free, and so is the way back.</summary>
    private void AddLevelSlider()
    {
        var slider = Prefabs.Slider(Node);
        UIKit.SetToRect(4 * Margin, Foot - SliderHeight, Width - 8 * Margin, 24, slider.Node);
        slider.WholeNumbers = true;
        (slider.Min, slider.Max, slider.Value) = (1, Facility.LevelMax, Facility.Level);
        slider.Changed += level =>
        {
            Facility.Level = (int)level;
            ShowLevel();
            RefreshTexts();
        };

        var step = slider.Node.Width() / (Facility.LevelMax - 1);
        for (var level = 1; level <= Facility.LevelMax; level++)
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

    private void AddCountdown(string baseText, TRCountdown countdown)
    {
        var target = countdown.NextFireDate(Stage.Clock);
        AddCountdown(baseText, target.AddSeconds(-countdown.TimeInterval), target);
    }

    private void AddHairline(float y)
    {
        var line = UIKit.AddImage(Margin, y, Width - 2 * Margin, 1, Node);
        line.KeepsAspect = false;
        line.Drawing = Shapes.Hairline;
        line.TakesTouches = false;
    }
}
