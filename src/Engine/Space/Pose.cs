using System.Numerics;

namespace Oravine.Engine;

/// <summary>A node's place in space: x to the right, y up, z into the screen. Turn and scale are inherited.</summary>
public sealed class Pose
{
    private readonly Node node;
    private Vector3 position;
    private Quaternion turn = Quaternion.Identity;
    private Vector3 scale = Vector3.One;

    internal Pose(Node node) => this.node = node;

    /// <summary>Inside the parent.</summary>
    public Vector3 Position { get => position; set => position = value; }
    public Quaternion Turn { get => turn; set => turn = Quaternion.Normalize(value); }
    public Vector3 Scale { get => scale; set => scale = value; }

    public Matrix4x4 ToWorld
    {
        get
        {
            var own = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(turn)
                * Matrix4x4.CreateTranslation(position);
            return Above is { } above ? own * above.ToWorld : own;
        }
    }

    public Vector3 InWorld
    {
        get => ToWorld.Translation;
        set => position = Above is { } above && Matrix4x4.Invert(above.ToWorld, out var back)
            ? Vector3.Transform(value, back)
            : value;
    }

    public Quaternion TurnInWorld
    {
        get => Above is { } above ? above.TurnInWorld * turn : turn;
        set => Turn = Above is { } above ? Quaternion.Inverse(above.TurnInWorld) * value : value;
    }

    private Pose? Above
    {
        get
        {
            for (var at = node.Parent; at is not null; at = at.Parent)
                if (at.PoseOrNull is { } pose) return pose;
            return null;
        }
    }
}
