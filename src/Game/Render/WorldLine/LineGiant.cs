using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The giant that the worlds of a line circle, in the place of a star.</summary>
public sealed class LineGiant : Component
{
    private const float BehindWorlds = 5, FaintRings = 0.4f;

    private WorldLine line = null!;
    private LinePlan plan;
    private Companion giant = null!;

    public void Show(string name, WorldLine worlds, LinePlan places)
    {
        (line, plan) = (worlds, places);
        giant = Node.Add<Companion>();
        giant.Body.Art = worlds.Art;
        giant.Show(name, 2 * plan.Centre.Radius);
        foreach (var half in Node.AllBelow<SaturnRings>()) half.Strength = FaintRings;
        Place();
    }

    protected override void OnStep() => Place();

    private void Place()
    {
        var middle = plan.Centre.Middle;
        Node.Pose.Position = new(middle.X - 1.4f * line.Flight, middle.Y, BehindWorlds);
        giant.Body.Sun = GlobeLook.SunFrom(line.SunAngle, 12);
    }
}
