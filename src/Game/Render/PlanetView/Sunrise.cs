using System.Numerics;
using Oravine.Engine;
using Material = Oravine.Engine.Material;

namespace Oravine.Game;

/// <summary>
/// Lets the sun come up over the edge of the planet in the sky. A screen that wants it adds it to one of its nodes; the day goes
/// on when that is gone.
/// </summary>
public sealed class Sunrise(PlanetView sky, Dawn dawn) : Scenery
{
    private const float SecondsToRise = 6, BeforePlanets = -1;

    // How deep below the edge the sun begins, in parts of the window's height.
    private const float Depth = 0.05f;

    private static readonly Vector3 Dust = new(1, 0.62f, 0.4f), Living = new(0.3f, 0.6f, 1);

    private readonly Material material = new("sunrise");
    private float passed;

    /// <summary>Not while it is created: a new scene first moves the planet to its usual place.</summary>
    protected override void OnStarted()
    {
        Node.Pose.Position = new Vector3(0, 0, BeforePlanets);
        sky.MoveTo(dawn.Place, seconds: 0);
        sky.Spin(0.1f);
        sky.Globe.Longitude = dawn.Longitude;
    }

    protected override void OnStep()
    {
        passed += Stage.Time.Delta;
        sky.SunAngle = dawn.SunAngle;
    }

    protected override void OnLateStep()
    {
        var levels = sky.Globe.Levels;
        sky.Globe.Levels = levels with { CloudLevel = Math.Min(levels.CloudLevel, dawn.Clouds) };
    }

    protected override void Draw(View view)
    {
        // A plate has no edge behind which it could stand.
        if (sky.Globe.FlatPlanetEnabled || view.Shaders?.Find(material.Shader) is not { } shader) return;

        var globe = sky.Globe.Node.Pose;
        var centre = view.ToPixel(globe.InWorld);
        var height = view.Pixels.Height;
        var radius = view.PixelsPerLength(globe.InWorld) * globe.Scale.Y / 2 / height;
        var risen = Change.Eased(Math.Min(1, passed / SecondsToRise));
        var sun = dawn.OnRim * (radius + 1 / height - Depth * (1 - risen));
        material.Vectors["sun"] = new Vector4(sun, radius, risen);
        material.Vectors["air"] = new Vector4(Vector3.Lerp(Dust, Living, Curve.Step(0, 0.17f, (float)sky.Globe.Levels.CloudColorLevel)), 1);

        SkyBrush.Shine(shader, material, Vector2.Zero, view.Window, centre, height);
    }
}
