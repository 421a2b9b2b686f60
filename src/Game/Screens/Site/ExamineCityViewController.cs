using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>One city, moon or outpost: its figures, what stands there, and beside them a panel about one of these things.</summary>
public sealed partial class ExamineCityViewController : SiteViewController, IHearsBack
{
    public const string SiteKey = "ExamineCityViewController.site";
    private const string GameScreen = "GameViewController", Statistics = "StatsPageViewController";
    private const double RefreshSeconds = 2;

    private SiteHeader header = null!;
    private SiteSteps steps = null!;
    private TRButton returnButton = null!;

    public LMSite site { get; private set; } = null!;

    public void updateHeaderInfo()
    {
        if (!IsStanding(site))
        {
            Stage.Scenes.Load(GameScreen);
            return;
        }

        header.Refresh();
        UpdateSwitchButtons();
        facilitiesTable.tableView.ReloadData();
    }

    public void UpdateSwitchButtons()
    {
        steps.Refresh(LMCurrentGame, site);
        PlaceList();
    }

    public void SwitchToSite(LMSite newSite)
    {
        App.segueObjectValues[SiteKey] = newSite;
        Stage.Scenes.Load(nameof(ExamineCityViewController));
    }

    public void viewFromOrbit()
    {
        App.segueObjectValues["FromOrbitViewController.site"] = site;
        Stage.Scenes.Load("FromOrbitViewController");
    }

    public void goBack()
    {
        var cameFromStatistics = App.Handed<string>("LastViewController") == Statistics && Stage.Scenes.Knows(Statistics);
        Stage.Scenes.Load(cameFromStatistics ? Statistics : GameScreen);
    }

    /// <summary>Open popups hear of it first.</summary>
    public bool OnBack()
    {
        if (LMCurrentGame.hasCompletedTutorial) goBack();
        return true;
    }

    public override void OnNotification(string name)
    {
        if (name == LMConstants.LMNotificationFacilityChanged && site is not null) facilitiesTable.tableView.ReloadData();
    }

    protected override void OnStep()
    {
        if (panel is { IsGone: true }) addCityStatsInfoPanel();
    }

    protected override void OnStarted()
    {
        if (App.Handed<LMSite>(SiteKey) is not { } handed || !IsStanding(handed))
        {
            Stage.Scenes.Load(GameScreen);
            return;
        }

        site = handed;
        AddHeader();
        AddList();
        steps = SafeArea.AddChild("SiteSteps").Add<SiteSteps>();
        steps.Frame.FillParent();
        steps.Chosen += SwitchToSite;
        AddReturnButton();
        UpdateSwitchButtons();
        addCityStatsInfoPanel();
        OfferTutorialSteps();
        if (site is LMMoon { population: > 0 }) LMCurrentGame.Surroundings.Achievements.Report("moon_city", 100);
        Repeat(nameof(updateHeaderInfo), RefreshSeconds, RefreshSeconds, updateHeaderInfo);
    }

    private void AddHeader()
    {
        var button = UIKit.addButton(0, 0, SafeArea.width(), SiteSteps.Top, SafeArea);
        button.Clicked += addCityStatsInfoPanel;
        header = button.Node.Add<SiteHeader>();
        header.Show(LMCurrentGame, site);
    }

    private void AddReturnButton()
    {
        returnButton = UIKit.addButton(SafeArea.width() - 44, 0, 44, 44, SafeArea);
        returnButton.Text = "X";
        Lettering.Sign.SetOn(returnButton.Label!);
        returnButton.Clicked += goBack;
    }
}
