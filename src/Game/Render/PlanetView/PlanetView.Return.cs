using System.Numerics;

namespace Oravine.Game;

// How sun and companion come back after somebody has posed them.
public sealed partial class PlanetView
{
    private (float Sun, float Way, Vector3 Companion) posed;
    private float returned = 1;

    /// <summary>The companion glides back to its place, and the sun to this angle.</summary>
    public void Return(float sunAngle)
    {
        posed = (SunAngle, MathF.IEEERemainder(sunAngle - SunAngle, 360), companion.Node.Pose.Position);
        returned = 0;
    }

    private void GlideBack(float seconds)
    {
        if (returned == 1) return;
        returned = Math.Min(1, returned + seconds / SecondsToMove);
        var part = Change.Eased(returned);
        SunAngle = MathF.IEEERemainder(posed.Sun + posed.Way * part, 360);
        companion.Node.Pose.Position = Vector3.Lerp(posed.Companion, Companion.Place, part);
    }
}
