using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>One city, moon or outpost: its figures, what stands there, and beside them a panel about one of these things.</summary>
/// <param name="goBack">To where the player came from, unless that was the game screen.</param>
public sealed partial class ExamineCityViewController(LMSite site, Action? goBack = null) : SiteViewController, IHearsBack
{
    private TRButton returnButton = null!;

    public LMSite Site => site;

    /// <summary>This screen closes when its site is gone. What came of that is told on the next one.</summary>
    public override bool LetsPopupsWait => !Site.IsStanding(Game);

    /// <summary>The facility or mine that the player has come for.</summary>
    public object? First { private get; init; }

    public void UpdateHeaderInfo()
    {
        if (!Site.IsStanding(Game))
        {
            Leave();
            return;
        }

        RefreshHeader();
        UpdateSwitchButtons();
    }

    public void UpdateSwitchButtons() => RefreshSteps(Site, facilitiesTable.TableView);

    public void SwitchToSite(LMSite newSite) => Stage.Open(() => new ExamineCityViewController(newSite, goBack));

    public void ViewFromOrbit()
    {
        var stage = Stage;
        stage.Open(() => new FromOrbitViewController(site, () => stage.Open(() => new ExamineCityViewController(site, goBack))));
    }

    public void GoBack()
    {
        if (goBack is null) Leave();
        else goBack();
    }

    /// <summary>Open popups hear of it first.</summary>
    public bool OnBack()
    {
        if (Game.HasCompletedTutorial) GoBack();
        return true;
    }

    protected override void OnStep()
    {
        if (panel is { IsGone: true }) ShowWhatThereIs();
    }

    protected override void OnStarted()
    {
        if (!Site.IsStanding(Game))
        {
            Leave();
            return;
        }

        ShowSite(Site, SafeArea, AddCityStatsInfoPanel, SwitchToSite);
        AddList();
        returnButton = Roads.AddCloseButton(SafeArea, GoBack);
        UpdateSwitchButtons();
        ShowWhatThereIs();
        if (First is not null) ShowFirst(First);
        OfferTutorialSteps();
        if (Site is LMMoon { Population: > 0 }) Game.Surroundings.Achievements.Report("moon_city", 100);
        Repeat(nameof(UpdateHeaderInfo), RefreshSeconds, RefreshSeconds, UpdateHeaderInfo);
    }
}
