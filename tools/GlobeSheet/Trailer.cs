using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A dead Mars spins close to the viewer, who slowly draws back while it comes alive.</summary>
internal sealed class Trailer(PlanetView sky) : Component
{
    private const float NearestField = 0.35f, WidestField = 1, Pace = 0.019f, DegreesPerSecond = 12, Longitude = 245;

    /// <summary>Until its ice has spread, and until its air is finished.</summary>
    private const float Seconds = 37.5f, SecondsOfAir = 25;

    private Camera camera = null!;

    protected override void OnStarted()
    {
        camera = Stage.First<Camera>()!;
        camera.Size = NearestField;
        sky.MoveTo(new GlobePlace(default, 1.5f, 0, SunHeight: 28), 0);
        sky.Spin(DegreesPerSecond);
        sky.Globe.Populate("Mars", LevelsAt(0));
        Node.Add(new GrowingPlanet(sky.Globe, Seconds, LevelsAt));
        sky.Globe.Longitude = Longitude;
        sky.SunAngle = -60;
    }

    protected override void OnStep() => camera.Size = Math.Min(WidestField, camera.Size + Stage.Time.Delta * Pace);

    /// <summary>Clouds come first, then seas, and plants once there is water. Ice creeps down from the poles all the while.</summary>
    private static PlanetLevels LevelsAt(float part)
    {
        var grown = part * Seconds / SecondsOfAir;
        return new(
            WaterLevel: Math.Clamp(grown - 0.7, 0, 0.2),
            BioLevel: Math.Clamp((grown - 0.8) * 1.75, 0, 1),
            BioSpread: 1,
            IceLevel: double.Lerp(1.4, 0.65, part),
            CloudLevel: Math.Clamp((grown - 0.2) * 1.5, 0, 1),
            CloudColorLevel: Math.Clamp(0.2 * grown, 0, 0.2));
    }
}
