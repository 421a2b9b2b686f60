using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A dead Mars spins close to the viewer, who slowly draws back.</summary>
internal sealed class Trailer(PlanetView sky) : Component
{
    private const float NearestField = 0.35f, WidestField = 1, Pace = 0.019f, DegreesPerSecond = 12, Longitude = 245;

    private static readonly PlanetLevels Dead = new(WaterLevel: 0, BioLevel: 0, BioSpread: 1, IceLevel: 1.4, CloudLevel: 0, CloudColorLevel: 0);

    private Camera camera = null!;

    protected override void OnStarted()
    {
        camera = Stage.First<Camera>()!;
        camera.Size = NearestField;
        sky.MoveTo(new GlobePlace(default, 1.5f, 0, SunHeight: 28), 0);
        sky.Spin(DegreesPerSecond);
        sky.Globe.Populate("Mars", Dead);
        sky.Globe.Longitude = Longitude;
        sky.SunAngle = -60;
    }

    protected override void OnStep() => camera.Size = Math.Min(WidestField, camera.Size + Stage.Time.Delta * Pace);
}
