using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// Draws a planet and spares slow cards. On those a planet that moves slowly is drawn into a picture, strip by strip. Until that
/// is ready the last two are seen, moved on with the ground, the older one passing into the newer. Quick cards draw the
/// planet itself each time.
/// </summary>
internal sealed class SparingGlobe : IDisposable
{
    // A software renderer keeps all cores busy for as long: even so short a time, again and again, adds up to one or two.
    private const double QuickMilliseconds = 2, MovingMilliseconds = 8;

    // Ground that has come round the edge since is missing in a picture. The oldest one shown is three behind, and lacks so many of the
    // steps that one sees when it has passed into a newer one.
    private const float PicturesBehind = 3.5f, MostMissing = 4;

    // While the planet only flies nothing is missing, and a picture takes twenty frames. Where it moves by half a picture a frame it is
    // drawn anew each time.
    private const float MostPartInFlight = 1 / 20f, MostPart = 1 / 2f;

    // Of a planet that comes alive before the viewer's eyes.
    private const float LevelsAPicture = 0.05f;

    // So many pixels a radius show all that there is on the ground.
    private const float FinestGround = 1400;

    private const float LeastSharpness = 0.5f, LeastPartInHaste = 1 / 12f, LeastStrip = 1 / 8f;

    private readonly DrawingCost costOfPixel = new();
    private KeptPicture before = new(), now = new(), coming = new();
    private GlobeSpot shownSpot;
    private GlobeLook shownLook;

    /// <summary>How much of the coming picture should be drawn, and how far the older one has passed into the newer.</summary>
    private float share;

    /// <summary>How much of it is drawn. A card has its trouble with each strip, however thin.</summary>
    private float drawn;

    /// <summary>There is no newer one yet.</summary>
    private bool isAlone;

    /// <summary>What was drawn quickly on the way is to be replaced by something sharper.</summary>
    public bool IsInHaste { get; private set; }

    public void Draw(View view, GlobePainter painter, in GlobeLook look, WorldTextures world, in GlobeSpot spot, float opacity)
    {
        var pixels = spot.PixelsIn(view.Window);
        var milliseconds = costOfPixel.Milliseconds * pixels;
        if (!costOfPixel.IsKnown || milliseconds < QuickMilliseconds || view.IsPhoto)
        {
            var begun = costOfPixel.Begin();
            painter.Draw(look, world, spot.Centre, spot.Radius, spot.Detail, opacity);
            costOfPixel.End(begun, pixels);
            IsInHaste = false;
            return;
        }

        // So far the ground may move while a picture is seen, in pixels.
        var farthest = MathF.Sqrt(2 * MostMissing * view.LeastMove * spot.Radius);
        var turned = shownLook.WayTo(look) * spot.Radius / farthest * PicturesBehind;
        var flown = spot.WayTo(shownSpot, view.Window) / farthest * PicturesBehind;
        var isFast = Math.Max(turned, flown) > MostPart;
        var part = turned + Math.Min(flown, MostPartInFlight) + (float)shownLook.Levels.DistanceTo(look.Levels) / LevelsAPicture;
        var ahead = isFast || part == 0 ? spot : spot.Beyond(shownSpot, PicturesBehind / part);

        // The faster it moves, the less one sees how sharp it is. So no frame takes longer than a whole planet in haste.
        var sharpest = Math.Min(1, FinestGround / spot.Radius);
        var inHaste = Math.Clamp((float)Math.Sqrt(MovingMilliseconds / milliseconds), LeastSharpness, 1);
        if (opacity < 1 || isFast || part > 1 || !before.Holds(view, look, spot))
        {
            before.Begin(view, look, spot, ahead, Math.Min(inHaste, sharpest), farthest);
            var begun = costOfPixel.Begin();
            before.Draw(painter, world, 0, 1);
            costOfPixel.End(begun, pixels * before.Sharpness * before.Sharpness);
            (isAlone, share, drawn) = (true, 0, 0);
        }
        else
        {
            if (IsInHaste) part = Math.Max(part, LeastPartInHaste);
            if (share == 0 && part > 0) coming.Begin(view, look, spot, ahead, Math.Min(inHaste / MathF.Sqrt(part), sharpest), farthest);
            DrawStrip(painter, world, part);
        }

        (shownSpot, shownLook, IsInHaste) = (spot, look, before.Sharpness < sharpest);
        painter.Kept.Draw(look, before.Globe, (isAlone ? before : now).Globe, share, spot.Centre, spot.Radius, opacity);
    }

    public void Dispose()
    {
        before.Dispose();
        now.Dispose();
        coming.Dispose();
    }

    private void DrawStrip(GlobePainter painter, WorldTextures world, float part)
    {
        share = Math.Min(1, share + part);
        if (share < 1 && share - drawn < LeastStrip) return;
        coming.Draw(painter, world, drawn, share);
        drawn = share;
        if (share < 1) return;
        (before, now, coming) = isAlone ? (before, coming, now) : (now, coming, before);
        (isAlone, share, drawn) = (false, 0, 0);
    }
}
