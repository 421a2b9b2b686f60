using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Chooses what a city builds: one of six zones round an empty hexagon, then one of the zone's six facilities.</summary>
public sealed partial class NewFacilityViewController : SiteViewController, IHearsBack
{
    public const string CityKey = "NewFacilityViewController.city";
    private const float TravelSeconds = 0.25f;

    private static readonly ImmutableArray<string> ZoneNames = ["Temperature", "Pressure", "Oxygen", "Water", "Biomass", "Population"];

    private readonly List<Node> zoneView = [], typeView = [];
    private LMCity city = null!;
    private Node ring = null!;
    private LMHexButton centerButton = null!;

    /// <summary>What the player has just paid for the place. He gets it back if he builds nothing there.</summary>
    public static int lumoraPointsSpent { get; set; }

    /// <summary>Until the first home has been built, the tutorial leaves no other way to those who can pay for it.</summary>
    private bool CanLeave => LMCurrentGame.hasCompletedTutorial || LMCurrentGame.tutorialStep >= TutorialStep.GoBackToOutposts
        || !Purse.CanPay(PriceOf(LMFacilityType.Habitations1HabUnit));

    public void displayZoneButtons()
    {
        centerButton.Node.IsOn = true;
        foreach (var zone in Enum.GetValues<LMFacilityZone>())
        {
            var button = AddHexagon((LMHexPosition)zone, zone, ZoneNames[(int)zone], WhyLocked(zone));
            if (!button.IsLocked) button.Clicked += () => zoneTapped(button, zone);
            zoneView.Add(button.Node);
            if (zone == LMFacilityZone.Population) PointAt((LMHexPosition)zone);
        }

        MakeEven(zoneView);
    }

    public void zoneTapped(LMHexButton sender, LMFacilityZone zone)
    {
        sender.RemoveActions();
        sender.IsChosen = true;
        sender.Node.MoveTo(SafeArea);
        Run(UIKit.animateToPosition(centerButton.Node.left(), centerButton.Node.top(), TravelSeconds, sender.Node));
        zoneView.Remove(sender.Node);
        FadeAway(zoneView);
        typeView.Add(sender.Node);
        After(TravelSeconds, () => DisplayTypes(zone));
    }

    public void zoneExited()
    {
        FadeAway(typeView);
        displayZoneButtons();
    }

    /// <summary>Gives back what was paid for a place that stays empty.</summary>
    public void goBack()
    {
        if (lumoraPointsSpent > 0) city.ReturnFacilitySlot(LMCurrentGame, lumoraPointsSpent);
        lumoraPointsSpent = 0;
        Leave();
    }

    public bool OnBack()
    {
        if (CanLeave) goBack();
        return true;
    }

    protected override void OnStarted()
    {
        if (App.Handed<LMCity>(CityKey) is not { } handed)
        {
            Leave();
            return;
        }

        city = handed;
        ring = SafeArea.AddChild("Ring");
        ring.Frame.FillParent();
        centerButton = UIKit.addLargeHexButton(SafeArea.width() / 2, SafeArea.height() / 2 - 120, SafeArea);
        if (CanLeave) AddSign("X", SafeArea.width() - 44, goBack);
        displayZoneButtons();
    }

    private void DisplayTypes(LMFacilityZone zone)
    {
        centerButton.Node.IsOn = false;
        typeView.Add(AddSign("<", 0, zoneExited));
        List<Node> hexagons = [];
        foreach (var place in Enum.GetValues<LMHexPosition>())
        {
            var type = (LMFacilityType)((int)zone * 6 + (int)place + 1);
            var button = AddHexagon(place, zone, LMFacility.infoForType(LMCurrentGame, type).Name, WhyLocked(type, place));
            var effect = LMFacility.effectsList(LMCurrentGame, type, city.Governor(LMCurrentGame)).FirstOrDefault();
            button.figure.Text = LMConstants.LMAddPlusIfNecessary(effect.Value, 0);
            UIKit.setLabelSize(button.caption, 12);
            if (!button.IsLocked) button.Clicked += () => typeTapped(type);
            hexagons.Add(button.Node);
        }

        MakeEven(hexagons);
        Lettering.MakeEven([.. hexagons.Select(hexagon => hexagon.Get<LMHexButton>()!.figure)]);
        typeView.AddRange(hexagons);
        if (zone == LMFacilityZone.Population) PointAt(LMHexPosition.LMHexPositionLeftTop);

        var (left, right) = zone switch
        {
            LMFacilityZone.Biomass => ("AQUATIC", "TERRESTRIAL"),
            LMFacilityZone.Population => ("HABITATIONS", "POPULATION"),
            _ => ("DECREASE", "INCREASE"),
        };
        AddColumnTitle(left, 80);
        AddColumnTitle(right, SafeArea.width() - 100);
    }

    /// <summary>Slides out from under the central hexagon. Grey ones tell why.</summary>
    private LMHexButton AddHexagon(LMHexPosition place, LMFacilityZone zone, string name, Notice? whyLocked)
    {
        var button = UIKit.addLargeHexButton(SafeArea.width() / 2, SafeArea.height() / 2 - 120, ring);
        button.caption.Text = stringForKey(name);
        button.icon.PictureName = $"Zone_{(int)zone}";
        button.IsLocked = whyLocked is not null;
        if (whyLocked is not null) button.Clicked += () => Show(whyLocked);

        var rest = HexRing.frameForButtonAtPositionFromButton(place, centerButton.Node);
        Run(UIKit.animateToPosition(rest.X, rest.Y, TravelSeconds, button.Node));
        return button;
    }

    private Node AddSign(string sign, float x, Action tapped)
    {
        var button = UIKit.addButton(x, 0, 44, 44, SafeArea);
        button.Text = sign;
        Lettering.Sign.SetOn(button.Label!);
        button.Clicked += tapped;
        Run(UIKit.FadeIn(button.Node, TravelSeconds, 0, null));
        return button.Node;
    }

    /// <summary>From top to bottom, letter by letter.</summary>
    private void AddColumnTitle(string title, float x)
    {
        var label = UIKit.addLabel(x, 10, 20, SafeArea.height() - 20, SafeArea);
        label.Text = stringForKey(title).stringByInterspersingString("\n");
        label.Spacing = 0;
        label.LineSpacing = 1.8f;
        label.TakesTouches = false;
        UIKit.setLabelSize(label, 15);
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
        if (LMCurrentGame.tutorialStep != TutorialStep.UpgradingFacilitiesWithLP) return;
        After(TravelSeconds, () => TutorialHighlight.At(Stage, HexRing.frameForButtonAtPositionFromButton(place, centerButton.Node)), nameof(PointAt));
    }

    private void Leave() => Stage.Scenes.Load(nameof(ExamineCityViewController));

    private static void MakeEven(IEnumerable<Node> hexagons) =>
        Lettering.MakeEven([.. hexagons.Select(hexagon => hexagon.Get<LMHexButton>()!.caption)]);
}
