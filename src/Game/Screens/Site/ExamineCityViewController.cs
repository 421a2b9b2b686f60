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

    public LMSite Site { get; private set; } = null!;

    public void UpdateHeaderInfo()
    {
        if (!IsStanding(Site))
        {
            Stage.Scenes.Load(GameScreen);
            return;
        }

        header.Refresh();
        UpdateSwitchButtons();
        facilitiesTable.TableView.ReloadData();
    }

    public void UpdateSwitchButtons()
    {
        steps.Refresh(LMCurrentGame, Site);
        PlaceList();
    }

    public void SwitchToSite(LMSite newSite)
    {
        App.SegueObjectValues[SiteKey] = newSite;
        Stage.Scenes.Load(nameof(ExamineCityViewController));
    }

    public void ViewFromOrbit()
    {
        App.SegueObjectValues["FromOrbitViewController.site"] = Site;
        Stage.Scenes.Load("FromOrbitViewController");
    }

    public void GoBack()
    {
        var cameFromStatistics = App.Handed<string>("LastViewController") == Statistics && Stage.Scenes.Knows(Statistics);
        Stage.Scenes.Load(cameFromStatistics ? Statistics : GameScreen);
    }

    /// <summary>Open popups hear of it first.</summary>
    public bool OnBack()
    {
        if (LMCurrentGame.HasCompletedTutorial) GoBack();
        return true;
    }

    public override void OnNotification(string name)
    {
        if (name == LMConstants.LMNotificationFacilityChanged && Site is not null) facilitiesTable.TableView.ReloadData();
    }

    protected override void OnStep()
    {
        if (panel is { IsGone: true }) AddCityStatsInfoPanel();
    }

    protected override void OnStarted()
    {
        if (App.Handed<LMSite>(SiteKey) is not { } handed || !IsStanding(handed))
        {
            Stage.Scenes.Load(GameScreen);
            return;
        }

        Site = handed;
        AddHeader();
        AddList();
        steps = SafeArea.AddChild("SiteSteps").Add<SiteSteps>();
        steps.Frame.FillParent();
        steps.Chosen += SwitchToSite;
        AddReturnButton();
        UpdateSwitchButtons();
        AddCityStatsInfoPanel();
        OfferTutorialSteps();
        if (Site is LMMoon { Population: > 0 }) LMCurrentGame.Surroundings.Achievements.Report("moon_city", 100);
        Repeat(nameof(UpdateHeaderInfo), RefreshSeconds, RefreshSeconds, UpdateHeaderInfo);
    }

    private void AddHeader()
    {
        var button = UIKit.AddButton(0, 0, SafeArea.Width(), SiteSteps.Top, SafeArea);
        button.Clicked += AddCityStatsInfoPanel;
        header = button.Node.Add<SiteHeader>();
        header.Show(LMCurrentGame, Site);
    }

    private void AddReturnButton()
    {
        returnButton = UIKit.AddButton(SafeArea.Width() - 44, 0, 44, 44, SafeArea);
        returnButton.Text = "X";
        Lettering.Sign.SetOn(returnButton.Label!);
        returnButton.Clicked += GoBack;
    }
}
