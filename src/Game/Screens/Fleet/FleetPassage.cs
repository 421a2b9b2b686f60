using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The way from the planet to its fleet: the view sinks to the horizon.</summary>
public sealed class FleetPassage : PlanetPanel
{
    private const float Seconds = 0.4f;

    public override GlobePlace Place => GlobePlace.Fleet;

    protected override void Build() => Run(UIKit.FadeOut(Node.Parent!, Seconds, 0, shouldDestroy: false, () =>
    {
        // Who comes back finds the planet at rest.
        App.LastPanel = "";
        Stage.Open<SarShipScene>();
    }));
}
