using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Planet, sun and giant stand where the player puts them, until it goes: then the sky glides back to what it was.</summary>
public sealed class PosedSky : Component
{
    private const float Circle = 360, HalfSky = 1.4f;

    private float sunBefore, longitude, sun;
    private bool hadStars;

    private static PlanetView Sky => AppDelegate.Instance.Sky;

    /// <summary>From 0 to 1, once round; at 0.5 it stands as it was found. The ground moves with the hand.</summary>
    public void TurnPlanet(float part) => Sky.Globe.Longitude = MathF.IEEERemainder(longitude - (part - 0.5f) * Circle, Circle);

    /// <summary>As <see cref="TurnPlanet"/>.</summary>
    public void TurnSun(float part) => sun = MathF.IEEERemainder(sunBefore + (part - 0.5f) * Circle, Circle);

    /// <summary>Where the giant stands between the left and the right end of the sky.</summary>
    public float CompanionPart
    {
        get => (Sky.Companion.Node.Pose.Position.X / HalfSky + 1) / 2;
        set => Sky.Companion.Node.Pose.Position = Companion.Place with { X = (2 * value - 1) * HalfSky };
    }

    protected override void OnCreated()
    {
        Sky.Spin(0);
        (longitude, sun, sunBefore) = (Sky.Globe.Longitude, Sky.SunAngle, Sky.SunAngle);
        hadStars = Sky.ShowsStars;
    }

    protected override void OnStep() => Sky.SunAngle = sun;

    protected override void OnDestroyed()
    {
        Sky.Return(sunBefore);
        Sky.ShowsStars = hadStars;
    }
}
