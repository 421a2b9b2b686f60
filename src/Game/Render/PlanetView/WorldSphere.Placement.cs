using System.Numerics;
using Oravine.Model;

namespace Oravine.Game;

// Where a planet stands, how large it is and which way it is turned.
public sealed partial class WorldSphere
{
    /// <summary>So far a plate turns aside, in degrees.</summary>
    internal const float PlateSway = 34;

    private const float PlateDepth = 0.01f, SecondsToSway = 60;

    /// <summary>The great canyon of Mars lies in the morning light then, and its volcanoes follow.</summary>
    public const float FirstLongitude = -20;

    private float backupScale;

    /// <summary>The place in the middle, in degrees, while its node is not turned.</summary>
    public float Longitude { get; set; } = FirstLongitude;
    public float Latitude { get; set; }

    /// <summary>Shown as a plate. Its map still goes round.</summary>
    public bool FlatPlanetEnabled { get; private set; }

    public void Move(Vector3 position) => Node.Pose.InWorld = position;

    /// <summary>Degrees round the x, y and z axes; the planet stands upright afterwards.</summary>
    public void Rotate(Vector3 rotation)
    {
        Longitude += rotation.Y;
        Node.Pose.Turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, rotation.Z / Sphere.Degrees);
    }

    public void Resize(float scale) => Node.Pose.Scale = new Vector3(scale, scale, FlatPlanetEnabled ? PlateDepth : scale);

    /// <param name="includeWorldScale">Worlds side by side keep their sizes.</param>
    public void SetScaleForPlanet(float baseScale, bool includeWorldScale) =>
        Resize(includeWorldScale ? baseScale * WorldPreset.ScaleForPlanet(PlanetName) : baseScale);

    /// <summary>Parks a size for the next <see cref="RestorePlanetScale"/>.</summary>
    public void BackupPlanetScale(float s) => backupScale = s;

    public void RestorePlanetScale()
    {
        if (backupScale == 0) return;
        Resize(backupScale);
        backupScale = 0;
    }

    public void ActivateFlatPlanet(bool isActive)
    {
        FlatPlanetEnabled = isActive;
        Resize(Node.Pose.Scale.Y);
    }

    /// <summary>The node's space runs into the screen, that of the ground towards the viewer.</summary>
    private Quaternion Turn
    {
        get
        {
            var node = Node.Pose.TurnInWorld;
            return new Quaternion(-node.X, -node.Y, node.Z, node.W) * GlobeLook.Facing(Longitude, Latitude);
        }
    }

    /// <summary>It sways, or nobody would see how thin it is.</summary>
    private float? PlateTurn =>
        FlatPlanetEnabled ? PlateSway * MathF.Sin((float)(Stage.Time.Now % SecondsToSway) / SecondsToSway * MathF.Tau) : null;
}
