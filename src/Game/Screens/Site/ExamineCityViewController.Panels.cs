using Oravine.Model;

namespace Oravine.Game;

// The side panel.
public sealed partial class ExamineCityViewController
{
    private SitePanel? panel;

    public LMFacility? SelectedFacility => (panel as FacilityPanel)?.Facility;
    public LMMine? SelectedMine => (panel as MinePanel)?.Mine;

    public void AddCityStatsInfoPanel()
    {
        if (panel is not StatisticsPanel) OpenPanel<StatisticsPanel>(about: null);
    }

    public void AddInfoPanelForFacility(LMFacility facility)
    {
        if (SelectedFacility != facility) OpenPanel<FacilityPanel>(facility).Facility = facility;
    }

    public void AddInfoPanelForMine(LMMine mine)
    {
        if (SelectedMine != mine) OpenPanel<MinePanel>(mine).Mine = mine;
    }

    private T OpenPanel<T>(object? about) where T : SitePanel, new()
    {
        var frame = SidePanel.Open(SafeArea, PanelSide.Right);
        frame.Node.Place = 1;

        // The screen's own "X" stands there.
        frame.Node.GetBelow<TRButton>()!.Node.DestroyNow();

        var content = frame.Node.AddChild("Content");
        UIKit.SetToRect(0, 0, frame.Node.Width(), frame.Node.Height(), content);
        var opened = content.Add<T>();
        (opened.Screen, opened.Panel) = (this, frame);
        panel = opened;
        facilitiesTable.Selected = about;
        return opened;
    }
}
