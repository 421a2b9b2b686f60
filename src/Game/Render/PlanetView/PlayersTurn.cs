using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>How far the player has turned and zoomed a planet away from where it rests. Let go, it glides back.</summary>
internal sealed class PlayersTurn(WorldSphere globe, Camera camera)
{
    private const float SecondsToGlideBack = 1, ZoomOfANotch = 1.2f, ZoomASecond = 15;
    private const float SmallestScale = 1.5f, LargestScale = 8;

    // Nearer to the edge the ground would race, and beside it there is none.
    private const float Edge = 0.95f;

    private (GroundView Turned, float Zoom) letGo;
    private GroundView turned;
    private float glided = 1, zoom = 1, zoomWanted = 1, spin;
    private Vector2 zoomedAt;
    private bool isHeld;

    /// <summary>Also on its way back. It stands still, or the ground would run from under the hand.</summary>
    public void Hold()
    {
        if (isHeld) return;
        (isHeld, zoomWanted, spin) = (true, zoom, glided < 1 ? spin : globe.RotationSpeed);
        (glided, globe.RotationSpeed) = (1, 0);
    }

    public void LetGo()
    {
        if (!isHeld) return;
        turned = turned with { Longitude = MathF.IEEERemainder(turned.Longitude, 360) };
        (isHeld, letGo, glided, globe.RotationSpeed) = (false, (turned, zoom), 0, spin);
    }

    public GlobePlace On(in GlobePlace place) =>
        place with { Scale = place.Scale * zoom, Latitude = place.Latitude + turned.Latitude };

    /// <summary>How far a drag from one point of the canvas to another turns the planet.</summary>
    public GroundView TurnOf(Vector2 from, Vector2 to)
    {
        var (start, end) = (OnDisc(from), OnDisc(to));

        // Where there is no ground to hold it turns as much as in the middle.
        if (Math.Max(start.Length(), end.Length()) > Edge) (start, end) = (default, Vector2.Clamp(end - start, new(-0.5f), new(0.5f)));
        return View.WithUnder(end, View.Under(start)) - View;
    }

    public void Turn(GroundView by)
    {
        turned += by;
        globe.Longitude += by.Longitude;
        globe.Latitude += by.Latitude;
    }

    /// <param name="at">In canvas units: the ground there stays where it is.</param>
    public void Zoom(float notches, Vector2 at, in GlobePlace place)
    {
        var scale = Math.Clamp(place.Scale * zoomWanted * MathF.Pow(ZoomOfANotch, notches), SmallestScale, LargestScale);
        (zoomWanted, zoomedAt) = (scale / place.Scale, at);
    }

    public void Step(float seconds)
    {
        if (isHeld) FollowZoom(seconds);
        else if (glided < 1) GlideBack(seconds);
    }

    private GroundView View => new(globe.Longitude, globe.Latitude);

    private void FollowZoom(float seconds)
    {
        if (zoom == zoomWanted) return;
        var before = zoom;
        zoom *= MathF.Pow(zoomWanted / zoom, Math.Min(1, seconds * ZoomASecond));
        if (MathF.Abs(zoom / zoomWanted - 1) < 0.001f) zoom = zoomWanted;

        var (point, ahead) = (OnDisc(zoomedAt), OnDisc(zoomedAt) * before / zoom);
        if (Math.Max(point.Length(), ahead.Length()) < Edge) Turn(View.WithUnder(ahead, View.Under(point)) - View);
    }

    private void GlideBack(float seconds)
    {
        glided = Math.Min(1, glided + seconds / SecondsToGlideBack);
        var left = 1 - glided * glided * (3 - 2 * glided);
        Turn(new GroundView(letGo.Turned.Longitude * left, letGo.Turned.Latitude * left) - turned);
        zoom = MathF.Pow(letGo.Zoom, left);
    }

    /// <summary>In radii from the globe's middle, y upwards.</summary>
    private Vector2 OnDisc(Vector2 canvas)
    {
        var (view, middle) = (camera.Look(), globe.Node.Pose.InWorld);
        var way = globe.Stage.Screen.ToPixels(canvas) - view.ToPixel(middle);
        return new Vector2(way.X, -way.Y) / (view.PixelsPerLength(middle) * globe.Node.Pose.Scale.Y / 2);
    }
}
