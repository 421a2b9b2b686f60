using Oravine.Model;

namespace Oravine.Game;

// The side panel.
public sealed partial class ExamineCityViewController
{
    private SitePanel? panel;

    /// <summary>The facility or mine whose panel is open.</summary>
    public object? Selected => panel?.About;

    public void AddCityStatsInfoPanel()
    {
        if (panel is not StatisticsPanel) OpenPanel(new StatisticsPanel());
    }

    /// <summary>Nothing to tell needs no half of the screen. A tap on the site's name opens the panel all the same.</summary>
    private void ShowWhatThereIs()
    {
        if (StatisticsPanel.HasNews(Game, Site) || Site is LMCity { GovernorID: not LMGovernorType.Unknown }) AddCityStatsInfoPanel();
        else panel?.Panel.Close();
        if (panel is { IsGone: true }) (panel, facilitiesTable.Selected) = (null, null);
    }

    public void AddInfoPanelForFacility(LMFacility facility)
    {
        if (Selected != facility) OpenPanel(new FacilityPanel(facility));
    }

    public void AddInfoPanelForMine(LMMine mine)
    {
        if (Selected != mine) OpenPanel(new MinePanel(mine));
    }

    private void ShowFirst(object thing)
    {
        facilitiesTable.Show(thing);
        AddInfoPanel(thing);
    }

    private void AddInfoPanel(object thing)
    {
        if (thing is LMFacility facility) AddInfoPanelForFacility(facility);
        else if (thing is LMMine mine) AddInfoPanelForMine(mine);
    }

    private void OpenPanel(SitePanel opened)
    {
        var frame = OpenSidePanel();
        var content = frame.Node.AddChild("Content");
        UIKit.SetToRect(0, 0, frame.Node.Width(), frame.Node.Height(), content);
        (opened.Screen, opened.Panel) = (this, frame);
        panel = content.Add(opened);
        facilitiesTable.Selected = opened.About;
    }
}
