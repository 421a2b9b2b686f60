using Oravine.Model;

namespace Oravine.Game;

// The side panel.
public sealed partial class ExamineCityViewController
{
    private SitePanel? panel;

    public LMFacility? selectedFacility => (panel as FacilityPanel)?.Facility;
    public LMMine? selectedMine => (panel as MinePanel)?.Mine;

    public void addCityStatsInfoPanel()
    {
        if (panel is not StatisticsPanel) OpenPanel<StatisticsPanel>(about: null);
    }

    public void addInfoPanelForFacility(LMFacility facility)
    {
        if (selectedFacility != facility) OpenPanel<FacilityPanel>(facility).Facility = facility;
    }

    public void addInfoPanelForMine(LMMine mine)
    {
        if (selectedMine != mine) OpenPanel<MinePanel>(mine).Mine = mine;
    }

    private T OpenPanel<T>(object? about) where T : SitePanel, new()
    {
        var frame = SidePanel.Open(SafeArea, PanelSide.Right);
        frame.Node.Place = 1;

        // The screen's own "X" stands there.
        frame.Node.GetBelow<TRButton>()!.Node.DestroyNow();

        var content = frame.Node.AddChild("Content");
        UIKit.setToRect(0, 0, frame.Node.width(), frame.Node.height(), content);
        var opened = content.Add<T>();
        (opened.Screen, opened.Panel) = (this, frame);
        panel = opened;
        facilitiesTable.selected = about;
        return opened;
    }
}
