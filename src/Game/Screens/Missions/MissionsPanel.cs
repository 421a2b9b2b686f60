using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The player's missions, and beside them what one of them is about.</summary>
public sealed class MissionsPanel : PlanetPanel
{
    private const float Margin = 10;

    private MissionsTableViewController missions = null!;
    private Node details = null!;
    private bool wasComplete;

    public override GlobePlace Place => GlobePlace.RightHalf with { Dusk = 0.78f };
    /// <summary>What was reached meanwhile is told of as such.</summary>
    public override void Refresh()
    {
        if (missions.Selected is { } shown && shown.IsComplete != wasComplete) Choose(shown);
    }

    protected override void Build()
    {
        var (width, height) = (Node.Width(), Node.Height() - Top);
        missions = Node.AddChild("MissionsTableGO").Add(new MissionsTableViewController(Game, Choose));
        missions.SetupTableView(Margin, Top, width / 2 - 2 * Margin, height, Node);

        details = Node.AddChild("Details");
        UIKit.SetToRect(0, Top - SidePanel.TitleTop, width, height + SidePanel.TitleTop, details);
        if (new MissionBook(Game).Current.FirstOrDefault() is { } newest) Choose(newest);
    }

    private void Choose(LMMission mission)
    {
        (missions.Selected, wasComplete) = (mission, mission.IsComplete);
        new MissionDetails(Game, mission, SidePanel.Open(details, PanelSide.Right, canClose: false).BesideList()).Show();
    }
}
