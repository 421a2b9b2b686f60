using System.Numerics;

namespace Oravine.Engine;

/// <summary>
/// The scale at which something is turned into pixels. It follows the shown one only when that rests, so that growing
/// popups and resized windows stretch what they have.
/// </summary>
internal struct RestingScale
{
    private float shown;

    /// <summary>Pixels for one unit of the frame.</summary>
    public float Value { get; private set; }

    /// <summary>Shown as made: it can stand on whole pixels.</summary>
    public bool IsExact { get; private set; }

    public void Follow(in Matrix3x2 toCanvas, float pixelsPerUnit)
    {
        var scale = new Vector2(toCanvas.M11, toCanvas.M12).Length() * pixelsPerUnit;

        // What appears small is about to grow.
        if (Value == 0) Value = Math.Max(scale, pixelsPerUnit);
        else if (IsSame(scale, shown)) Value = scale;
        shown = scale;
        IsExact = IsSame(scale, Value) && toCanvas.M12 == 0 && toCanvas.M11 > 0 && toCanvas.M22 > 0;
    }

    private static bool IsSame(float a, float b) => Math.Abs(a - b) < 0.0005f * a;
}
