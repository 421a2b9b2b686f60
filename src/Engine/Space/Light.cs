using System.Numerics;

namespace Oravine.Engine;

/// <summary>A far sun that shines along its node's z.</summary>
public sealed class Light : Component
{
    public Tint Colour { get; set; } = Tint.White;
    public Tint Shadow { get; set; } = new(0.02f, 0.03f, 0.05f);

    public Vector3 Direction => Vector3.Transform(Vector3.UnitZ, Node.Pose.TurnInWorld);
}
