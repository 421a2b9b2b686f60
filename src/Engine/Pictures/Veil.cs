namespace Oravine.Engine;

/// <summary>
/// What covers the whole field covers the whole window: a dim layer must not leave bright strips beside the interface,
/// nor let touches through there.
/// </summary>
internal static class Veil
{
    private const float Slack = 0.5f;

    public static bool Covers(Graphic graphic)
    {
        var frame = graphic.Frame;
        var units = graphic.Stage.Screen.Units;
        if (frame.Size.X < units.X - Slack || frame.Size.Y < units.Y - Slack) return false;
        var area = frame.OnCanvas;
        return frame.ToCanvas.M12 == 0 && area.X < Slack && area.Y < Slack
            && area.Right > units.X - Slack && area.Top > units.Y - Slack;
    }

    public static Rect Area(Graphic graphic)
    {
        var own = graphic.Frame.OnCanvas;
        var window = graphic.Stage.Screen.WindowInUnits;
        var left = Math.Min(own.X, window.X);
        var bottom = Math.Min(own.Y, window.Y);
        return new Rect(left, bottom, Math.Max(own.Right, window.Right) - left, Math.Max(own.Top, window.Top) - bottom);
    }
}
