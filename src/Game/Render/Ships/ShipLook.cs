using System.Numerics;

namespace Oravine.Game;

/// <summary>How a ship stands and what shines on it. All directions: x to the right, y up, z to the viewer.</summary>
/// <param name="Turn">From the ship's own directions.</param>
public readonly record struct ShipLook(Quaternion Turn)
{
    /// <summary>Towards it.</summary>
    public Vector3 Sun { get; init; } = Vector3.Normalize(new(-0.7f, 0.6f, 0.38f));

    public Vector3 Sunlight { get; init; } = new(1.9f, 1.8f, 1.7f);

    /// <summary>Towards the nearest one.</summary>
    public Vector3 Planet { get; init; } = -Vector3.UnitY;

    public Vector3 Planetlight { get; init; } = new(0.05f, 0.085f, 0.15f);

    /// <summary>How long its flames are; 0 while it drifts.</summary>
    public float Thrust { get; init; } = 1;

    public float Seconds { get; init; }

    /// <summary>In degrees: rolled, its nose then turned to the right of the viewer, all of it seen from above, and at last climbing.</summary>
    public static Quaternion Posed(float roll, float nose, float above, float climb = 0) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, climb / Sphere.Degrees)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitX, above / Sphere.Degrees)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitY, nose / Sphere.Degrees)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll / Sphere.Degrees);
}
