using System.Numerics;

namespace Oravine.Engine;

public readonly record struct Ray(Vector3 From, Vector3 Direction)
{
    /// <summary>How far it goes to a triangle, and where on it: the weights of its second and third corner.</summary>
    public (float Distance, Vector2 Weights)? Meets(Vector3 a, Vector3 b, Vector3 c)
    {
        var (along, across) = (b - a, c - a);
        var side = Vector3.Cross(Direction, across);
        var lean = Vector3.Dot(along, side);
        if (MathF.Abs(lean) < 1e-9f) return null;

        var start = From - a;
        var second = Vector3.Dot(start, side) / lean;
        var turned = Vector3.Cross(start, along);
        var third = Vector3.Dot(Direction, turned) / lean;
        var distance = Vector3.Dot(across, turned) / lean;
        return second >= 0 && third >= 0 && second + third <= 1 && distance > 0 ? (distance, new(second, third)) : null;
    }
}
