using System.Numerics;

namespace Oravine.Game;

/// <summary>How the globe stands when the sun comes up behind its edge. The field is that of <see cref="GlobePlace"/>.</summary>
/// <param name="Rim">Where on the edge, in degrees anticlockwise from the right.</param>
/// <param name="Behind">How far behind the edge the sun stands, in degrees: the farther, the sooner the ground lies in the dark.</param>
/// <param name="Longitude">Of the place in the globe's middle.</param>
/// <param name="Clouds">The most that may hide the ground.</param>
public sealed record Dawn(Vector2 Position, float Scale, float Latitude, float Longitude, float Rim, float Behind, float Clouds)
{
    /// <summary>The planet fills the right half, the sky beside it is for words.</summary>
    public static readonly Dawn OfVictory = new(new(1.444f, 0.067f), 2.889f, Latitude: 14, Longitude: -62, Rim: 158, Behind: 6, Clouds: 0.8f);

    /// <summary>The ground lies low across the whole field, and the sun comes up in its middle.</summary>
    public static readonly Dawn OfNewGame = new(new(0, -4.67f), 8.3f, Latitude: -36, Longitude: 0, Rim: 90, Behind: 21, Clouds: 1);

    public GlobePlace Place => new(Position, Scale, Latitude, SunHeight: MathF.Asin(Sun.Y) * Sphere.Degrees);

    /// <summary>For <see cref="PlanetView.SunAngle"/>.</summary>
    public float SunAngle => MathF.Atan2(Sun.X, Sun.Z) * Sphere.Degrees;

    /// <summary>From the globe's middle, in its radii, y upwards.</summary>
    public Vector2 OnRim => new(MathF.Cos(Rim / Sphere.Degrees), MathF.Sin(Rim / Sphere.Degrees));

    /// <summary>Towards the sun: x to the right, y up, z to the viewer.</summary>
    private Vector3 Sun
    {
        get
        {
            var (sine, cosine) = MathF.SinCos(Behind / Sphere.Degrees);
            return new Vector3(OnRim * cosine, -sine);
        }
    }
}
