using System.Numerics;

namespace Oravine.Engine;

/// <summary>How a camera sees space: on which pixels what lies where.</summary>
public sealed class View
{
    private Matrix4x4 toField;
    private Vector3 up;

    /// <summary>Another one when the camera has moved.</summary>
    internal int State => HashCode.Combine(toField, Pixels);

    /// <summary>The camera's part of <see cref="Screen.WidePart"/>, in window pixels from the lower left.</summary>
    public Rect Pixels { get; private set; }

    public Vector2 Window { get; private set; }

    /// <summary>Only while a window draws.</summary>
    public CardShaders? Shaders { get; internal set; }

    /// <summary>The picture is kept: it must be as good as it can be, however long that takes.</summary>
    public bool IsPhoto { get; internal set; }

    /// <summary>In window pixels from the upper left.</summary>
    public Vector2 ToPixel(Vector3 world)
    {
        var at = Vector4.Transform(new Vector4(world, 1), toField);
        return new Vector2(
            Pixels.X + (at.X / at.W + 1) / 2 * Pixels.Width,
            Window.Y - Pixels.Y - (at.Y / at.W + 1) / 2 * Pixels.Height);
    }

    /// <summary>How many pixels a length of one has at that depth.</summary>
    public float PixelsPerLength(Vector3 world) =>
        Vector2.Distance(ToPixel(world), ToPixel(world + up));

    /// <summary>
    /// What has moved by less, in pixels, still looks the same. On large displays more of them stand for what the eye parts.
    /// </summary>
    public float LeastMove => Math.Max(0.6f, Window.Y / 1440);

    internal void Look(Camera camera, Screen screen)
    {
        var field = screen.WidePart;
        var part = camera.Part;
        Window = screen.Window;
        Pixels = new Rect(
            field.X + part.X * field.Width, field.Y + part.Y * field.Height,
            part.Width * field.Width, part.Height * field.Height);

        var pose = camera.Node.Pose;
        up = Vector3.Transform(Vector3.UnitY, pose.TurnInWorld);
        Matrix4x4.Invert(
            Matrix4x4.CreateFromQuaternion(pose.TurnInWorld) * Matrix4x4.CreateTranslation(pose.InWorld), out var toCamera);
        toField = toCamera * camera.Projection(Pixels.Width / Pixels.Height);
    }
}
