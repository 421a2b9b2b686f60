using System.Numerics;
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

    // A picture is ready when the ground has moved by so many of the steps that one sees. What has come round the edge since is
    // missing in it, and on a plate one sees that. The oldest picture shown is three behind.
    private const float StepsAPicture = 32, StepsAPictureOfPlates = 6, PicturesBehind = 3.5f;

    // However fast the view moves, a picture takes twenty frames. Beyond so many steps a frame the planet is drawn anew each time.
    private const float MostPart = 1 / 20f, MostSteps = 12;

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

        // Pictures show a plate from before; it is turned aside when they are laid down.
        var (plain, steps) = look.PlateTurn is null ? (look, StepsAPicture) : (look with { PlateTurn = 0 }, StepsAPictureOfPlates);
        var sharpest = Math.Min(1, FinestGround / spot.Radius);
        var turned = shownLook.WayTo(look) * spot.Radius / view.LeastMove;
        var moved = turned + spot.WayTo(shownSpot, view.Window) / view.LeastMove;
        var part = Math.Min(moved / steps, MostPart) + (float)shownLook.Levels.DistanceTo(look.Levels) / LevelsAPicture;
        var framesSeen = part > 0 ? PicturesBehind / part : 0;
        var ahead = spot.Beyond(shownSpot, framesSeen);
        var margin = Math.Max(PicturesBehind * steps, framesSeen * turned) * view.LeastMove;
        if (opacity < 1 || moved > MostSteps || part > 1 || !before.Holds(view, plain, spot))
        {
            // While it flies nobody sees how sharp it is.
            var sharpness = Math.Clamp((float)Math.Sqrt(MovingMilliseconds / milliseconds), LeastSharpness, 1);
            before.Begin(view, plain, spot, moved > MostSteps ? spot : ahead, Math.Min(sharpness, sharpest), margin);
            var begun = costOfPixel.Begin();
            before.Draw(painter, world, 0, 1);
            costOfPixel.End(begun, pixels * before.Sharpness * before.Sharpness);
            (isAlone, share, drawn) = (true, 0, 0);
        }
        else
        {
            if (IsInHaste) part = Math.Max(part, LeastPartInHaste);
            if (share == 0 && part > 0) coming.Begin(view, plain, spot, ahead, sharpest, margin);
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
