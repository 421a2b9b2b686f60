using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

// Routines that change colours, and things in space.
public static partial class GraphicExtensions
{
    private const float FlatDepth = 0.1f;

    public static IEnumerator<Wait> FadeCellColor(this Image image, Tint color, float duration) => FadeColor(image, color, duration);
    public static IEnumerator<Wait> FadeTextColor(this Label text, Tint color, float duration) => FadeColor(text, color, duration);

    /// <summary>In the world, whatever the parent does.</summary>
    public static IEnumerator<Wait> AnimatePosition(this Node thing, Vector3 newPosition, float duration) =>
        Change.Of(thing, "Place", 0, duration, () =>
        {
            var from = thing.Pose.InWorld;
            return part => thing.Pose.InWorld = Vector3.Lerp(from, newPosition, part);
        });

    /// <param name="rotation">Degrees round x, y and z, in the world. It takes the shorter way.</param>
    public static IEnumerator<Wait> AnimateRotation(this Node thing, Vector3 rotation, float duration) =>
        Change.Of(thing, "Turn", 0, duration, () =>
        {
            var from = thing.Pose.TurnInWorld;
            var angles = rotation * MathF.PI / 180;
            var to = Quaternion.CreateFromYawPitchRoll(angles.Y, angles.X, angles.Z);
            return part => thing.Pose.TurnInWorld = Quaternion.Slerp(from, to, part);
        });

    /// <param name="limitZScale">For what is flat and shall stay so.</param>
    public static IEnumerator<Wait> AnimateScale(this Node thing, float newScale, float duration, bool limitZScale = false) =>
        Change.Of(thing, "Size", 0, duration, () =>
        {
            var (from, to) = (thing.Pose.Scale, new Vector3(newScale));
            if (limitZScale) from.Z = to.Z = FlatDepth;
            return part => thing.Pose.Scale = Vector3.Lerp(from, to, part);
        });

    public static IEnumerator<Wait> AnimateCameraScale(this Camera camera, float newScale, float duration) =>
        Change.Of(camera.Node, "CameraSize", 0, duration, () =>
        {
            var from = camera.Size;
            return part => camera.Size = float.Lerp(from, newScale, part);
        });

    private static IEnumerator<Wait> FadeColor(Graphic graphic, Tint color, float duration) =>
        Change.Of(graphic.Node, "Colour", 0, duration, () =>
        {
            var from = graphic.Colour;
            return part => graphic.Colour = Tint.Mix(from, color, part);
        });
}
