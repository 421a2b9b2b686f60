using System.Numerics;

namespace Oravine.Engine;

/// <summary>
/// Shows space behind the interface, looking along its node's z. Several are drawn one over the other by
/// <see cref="Order"/>.
/// </summary>
public sealed class Camera : Component
{
    private readonly View view = new();

    public bool IsPerspective { get; set; }

    /// <summary>Without perspective: half the height that is seen.</summary>
    public float Size { get; set; } = 1;

    /// <summary>With perspective: the height that is seen, in degrees.</summary>
    public float Angle { get; set; } = 60;

    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 1000;

    /// <summary>One bit for each <see cref="Node.Layer"/> that it shows.</summary>
    public uint Layers { get; set; } = uint.MaxValue;

    /// <summary>Its part of <see cref="Screen.WidePart"/>, in 0..1 from the lower left. The whole one goes on to the window's edges.</summary>
    public Rect Part { get; set; } = new(0, 0, 1, 1);

    public int Order { get; set; }

    public bool Shows(Node node) => (Layers >> node.Layer & 1) != 0;

    /// <summary>As it stands now; the same object with every call.</summary>
    public View Look()
    {
        view.Look(this, Stage.Screen);
        return view;
    }

    internal Matrix4x4 Projection(float aspect) => IsPerspective
        ? Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(Angle * MathF.PI / 180, aspect, Near, Far)
        : Matrix4x4.CreateOrthographicLeftHanded(2 * Size * aspect, 2 * Size, Near, Far);
}
