using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>All that circles the planet, and beside the list what can be done with the chosen one.</summary>
public sealed class OrbitPanel : PlanetPanel
{
    private const float Margin = 10;

    private SatellitesListTableViewController satellites = null!;
    private Node side = null!;
    private OrbitInfo? info;

    public override GlobePlace Place => GlobePlace.LowOrbit;

    protected override void Build()
    {
        var (width, height) = (Node.Width(), Node.Height());
        satellites = Node.AddChild("SatellitesTable").Add(new SatellitesListTableViewController(Game, Choose));
        satellites.SetupTableView(Margin, Top, width / 2 - 2 * Margin, height - Top, Node);

        side = Node.AddChild("Side");
        UIKit.SetToRect(0, Top - SidePanel.TitleTop, width, height - Top + SidePanel.TitleTop, side);
        Node.EachMoment(Follow);
    }

    private void Choose(object about)
    {
        if (about is LMSatelliteType type && LMOrbit.WhyNot(Game, type) is { } reason) Stage.Show(reason);
        else Show(about);
    }

    /// <summary>What is finished, charged or gone meanwhile asks for other buttons.</summary>
    private void Follow()
    {
        if (info is { IsOutdated: true }) Show(info.About);
    }

    private void Show(object about)
    {
        satellites.Selected = about;
        info = about switch
        {
            LMMoon moon => new MoonInfo(moon),
            LMSatelliteType.Soletta when Game.Orbit.HasBuiltSoletta => new SolettaInfo(),
            LMSatelliteType type => new SatelliteInfo(type),
            LMRezozozidModuleType module => new ModuleInfo(module),
            _ => throw new ArgumentOutOfRangeException(nameof(about), about, "Nothing like this is in orbit."),
        };
        info.Game = Game;
        SidePanel.Open(side, PanelSide.Right, canClose: false).BesideList().Node.Add(info);
    }
}
