using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Chooses what a city builds: one of six zones round an empty hexagon, then one of the zone's six facilities.</summary>
/// <param name="lumoraPointsSpent">What the player has just paid for the place. He gets it back if he builds nothing there.</param>
/// <param name="leaveCity">To where the player came from before, unless that was the game screen.</param>
public sealed partial class NewFacilityViewController(LMCity city, int lumoraPointsSpent = 0, Action? leaveCity = null)
    : SiteViewController, IHearsBack
{
    private const float TravelSeconds = 0.25f;

    private static readonly ImmutableArray<string> ZoneNames = ["Temperature", "Pressure", "Oxygen", "Water", "Biomass", "Population"];

    private readonly List<Node> zoneView = [], typeView = [];
    private Node ring = null!;
    private LMHexButton centerButton = null!;

    public void DisplayZoneButtons()
    {
        centerButton.Node.IsOn = true;
        foreach (var zone in Enum.GetValues<LMFacilityZone>())
        {
            var button = AddHexagon((LMHexPosition)zone, zone, ZoneNames[(int)zone], WhyLocked(zone));
            if (!button.IsLocked) button.Clicked += () => ZoneTapped(button, zone);
            zoneView.Add(button.Node);
            if (zone == LMFacilityZone.Population) PointAt((LMHexPosition)zone);
        }

        MakeEven(zoneView);
    }

    public void ZoneTapped(LMHexButton sender, LMFacilityZone zone)
    {
        sender.RemoveActions();
        sender.IsChosen = true;
        sender.Node.MoveTo(SafeArea);
        Run(UIKit.AnimateToPosition(centerButton.Node.Left(), centerButton.Node.Top(), TravelSeconds, sender.Node));
        zoneView.Remove(sender.Node);
        FadeAway(zoneView);
        typeView.Add(sender.Node);
        After(TravelSeconds, () => DisplayTypes(zone));
    }

    public void ZoneExited()
    {
        FadeAway(typeView);
        DisplayZoneButtons();
    }

    /// <summary>Gives back what was paid for a place that stays empty.</summary>
    public void GoBack()
    {
        if (lumoraPointsSpent > 0) city.ReturnFacilitySlot(Game, lumoraPointsSpent);
        lumoraPointsSpent = 0;
        GoToCity();
    }

    public bool OnBack()
    {
        GoBack();
        return true;
    }

    protected override void OnStarted()
    {
        ring = SafeArea.AddChild("Ring");
        ring.Frame.FillParent();
        centerButton = UIKit.AddLargeHexButton(SafeArea.Width() / 2, SafeArea.Height() / 2 - 120, SafeArea);
        FadeIn(Roads.AddCloseButton(SafeArea, GoBack));
        DisplayZoneButtons();
    }

    private void DisplayTypes(LMFacilityZone zone)
    {
        centerButton.Node.IsOn = false;
        typeView.Add(FadeIn(Roads.AddBackButton(SafeArea, ZoneExited)));
        List<Node> hexagons = [];
        foreach (var place in Enum.GetValues<LMHexPosition>())
        {
            var type = (LMFacilityType)((int)zone * 6 + (int)place + 1);
            var button = AddHexagon(place, zone, LMFacility.InfoForType(Game, type).Name, WhyLocked(type, place));
            var effect = LMFacility.EffectsList(Game, type, city.Governor(Game)).FirstOrDefault();
            button.Figure.Text = LMConstants.LMAddPlusIfNecessary(effect.Value, 0);
            UIKit.SetLabelSize(button.Caption, 12);
            if (!button.IsLocked) button.Clicked += () => TypeTapped(type);
            hexagons.Add(button.Node);
        }

        MakeEven(hexagons);
        Lettering.MakeEven([.. hexagons.Select(hexagon => hexagon.Get<LMHexButton>()!.Figure)]);
        typeView.AddRange(hexagons);
        if (zone == LMFacilityZone.Population) PointAt(LMHexPosition.LMHexPositionLeftTop);

        var (left, right) = zone switch
        {
            LMFacilityZone.Biomass => ("AQUATIC", "TERRESTRIAL"),
            LMFacilityZone.Population => ("HABITATIONS", "POPULATION"),
            _ => ("DECREASE", "INCREASE"),
        };

        // However wide the field is, they belong to the ring.
        var (middle, away) = (SafeArea.Width() / 2, Length.Min(270, SafeArea.Width() / 2 - 90));
        AddColumnTitle(left, middle - away);
        AddColumnTitle(right, middle + away);
    }

    /// <summary>Slides out from under the central hexagon. Grey ones tell why.</summary>
    private LMHexButton AddHexagon(LMHexPosition place, LMFacilityZone zone, string name, Notice? whyLocked)
    {
        var button = UIKit.AddLargeHexButton(SafeArea.Width() / 2, SafeArea.Height() / 2 - 120, ring);
        button.Caption.Text = StringForKey(name);
        button.Icon.PictureName = $"Zone_{(int)zone}";
        button.IsLocked = whyLocked is not null;
        if (whyLocked is not null) button.Clicked += () => Show(whyLocked);

        var rest = HexRing.FrameForButtonAtPositionFromButton(place, centerButton.Node);
        Run(UIKit.AnimateToPosition(rest.X, rest.Y, TravelSeconds, button.Node));
        return button;
    }

    private Node FadeIn(TRButton sign)
    {
        Run(UIKit.FadeIn(sign.Node, TravelSeconds, 0, null));
        return sign.Node;
    }

    /// <summary>From top to bottom, letter by letter.</summary>
    private void AddColumnTitle(string title, Length middle)
    {
        var label = UIKit.AddLabel(middle - 10, 10, 20, SafeArea.Height() - 20, SafeArea);
        label.Text = StringForKey(title).StringByInterspersingString("\n");
        label.Spacing = 0;
        label.LineSpacing = 1.8f;
        label.TakesTouches = false;
        UIKit.SetLabelSize(label, 15);
        typeView.Add(label.Node);
        Run(UIKit.FadeIn(label.Node, TravelSeconds, 0, null));
    }

    private void FadeAway(List<Node> view)
    {
        foreach (var part in view) Run(UIKit.FadeOut(part, TravelSeconds, 0, shouldDestroy: true, null));
        view.Clear();
    }

    /// <summary>Once it has come to its place.</summary>
    private void PointAt(LMHexPosition place)
    {
        if (Game.TutorialStep != TutorialStep.UpgradingFacilitiesWithLP) return;
        After(TravelSeconds, () => TutorialHighlight.At(Stage, HexRing.FrameForButtonAtPositionFromButton(place, centerButton.Node)), nameof(PointAt));
    }

    private void GoToCity() => Stage.Open(() => new ExamineCityViewController(city, leaveCity));

    private static void MakeEven(IEnumerable<Node> hexagons) =>
        Lettering.MakeEven([.. hexagons.Select(hexagon => hexagon.Get<LMHexButton>()!.Caption)]);
}
