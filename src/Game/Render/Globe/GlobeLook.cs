using System.Numerics;

namespace Oravine.Game;

/// <summary>How a planet looks at one moment, in plain numbers. Its levels are the shader's inputs.</summary>
public sealed record GlobeLook
{
    /// <summary>The sea's surface as a share of the world's height range; 0 is dry.</summary>
    public float WaterLevel { get; init; }
    public float BioOpacity { get; init; }

    /// <summary>1 is best, 0 too cold, 2 too hot.</summary>
    public float BioSpread { get; init; } = 1;

    /// <summary>Less is more ice; from 1 on there is none.</summary>
    public float IceLevel { get; init; } = 1;
    public float LavaLevel { get; init; }

    /// <summary>Air and its clouds, a closed deck at 2.</summary>
    public float CloudLevel { get; init; }
    public float OxygenLevel { get; init; }
    public Vector3 CitiesColour { get; init; } = CityColours.At(0);

    /// <summary>Turns the ground into view: x to the right, y up, z to the viewer.</summary>
    public Quaternion Turn { get; init; } = Quaternion.Identity;

    /// <summary>Towards the sun, in the directions of the view.</summary>
    public Vector3 Sun { get; init; } = SunFrom(44, 26);

    /// <summary>How far the clouds have gone round, in turns.</summary>
    public float CloudDrift { get; init; }
    public float Seconds { get; init; }

    /// <summary>The turn that brings a place to the middle, north up. Degrees.</summary>
    public static Quaternion Facing(float longitude, float latitude) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitX, latitude / Sphere.Degrees)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitY, -longitude / Sphere.Degrees);

    /// <summary>A sun to the right of the viewer and above him. Degrees.</summary>
    public static Vector3 SunFrom(float right, float up) => Sphere.Direction(right, up);
}
