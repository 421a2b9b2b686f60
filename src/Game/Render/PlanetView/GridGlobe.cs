using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>A globe of nothing but meridians and parallels, in the place of a world that is still being made.</summary>
public sealed class GridGlobe : Scenery
{
    private const int Steps = 48;
    private const float DegreesBetweenLines = 15, DegreesPerSecond = -5, Tilt = 12, Brightness = 0.5f;

    private float turned;

    protected override void OnStep() => turned = (turned + DegreesPerSecond * Stage.Time.Delta) % 360;

    protected override void Draw(View view)
    {
        var centre = view.ToPixel(Node.Pose.InWorld);
        var radius = view.PixelsPerLength(Node.Pose.InWorld) * Node.Pose.Scale.Y / 2;
        var turn = GlobeLook.Facing(turned, Tilt);
        Rlgl.Begin(DrawMode.Lines);
        for (var longitude = 0f; longitude < 360; longitude += DegreesBetweenLines)
            Line(part => Sphere.Direction(longitude, 180 * part - 90));
        for (var latitude = DegreesBetweenLines - 90; latitude < 90; latitude += DegreesBetweenLines)
            Line(part => Sphere.Direction(360 * part, latitude));
        Rlgl.End();

        void Line(Func<float, Vector3> at)
        {
            for (var i = 0; i < Steps; i++)
            {
                var (from, to) = (Vector3.Transform(at((float)i / Steps), turn), Vector3.Transform(at((i + 1f) / Steps), turn));
                if (from.Z <= 0 || to.Z <= 0) continue;
                Corner(from);
                Corner(to);
            }
        }

        void Corner(Vector3 at)
        {
            var glow = LMColors.LMColorBlueGlow;
            var light = Brightness * at.Z;
            Rlgl.Color4f(glow.R * light, glow.G * light, glow.B * light, light);
            Rlgl.Vertex2f(centre.X + radius * at.X, centre.Y - radius * at.Y);
        }
    }
}
