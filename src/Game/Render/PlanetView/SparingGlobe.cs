using System.Diagnostics;
using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>
/// Draws a planet and spares slow cards. On those a planet that rests is drawn into a picture, strip by strip. Until that
/// is ready the last two are seen, turned on with the ground, the older one passing into the newer. Quick cards draw the
/// planet itself each time.
/// </summary>
internal sealed class SparingGlobe : IDisposable
{
    private const double QuickMilliseconds = 6, MovingMilliseconds = 8;
    private const int DrawingsBetweenMeasures = 20, FirstMeasure = 4;

    // A picture is ready when the ground has moved by so many of the steps that one sees. What has come round the edge since is
    // missing in it, and on a plate one sees that. The oldest picture shown is three behind.
    private const float StepsAPicture = 16, StepsAPictureOfPlates = 6, PicturesBehind = 3.5f;

    // So many pixels a radius show all that there is on the ground.
    private const float FinestGround = 1400;

    private const float LeastSharpness = 0.5f, LeastPartInHaste = 1 / 12f, LeastStrip = 1 / 8f;

    // Milliseconds a pixel.
    private readonly double[] lastCosts = [double.MaxValue, double.MaxValue, double.MaxValue];
    private int drawings, measures;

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
        var milliseconds = lastCosts.Min() * pixels;
        if (measures < lastCosts.Length || milliseconds < QuickMilliseconds || view.IsPhoto)
        {
            var start = StartMeasure();
            painter.Draw(look, world, spot.Centre, spot.Radius, spot.Detail, opacity);
            EndMeasure(start, pixels);
            IsInHaste = false;
            return;
        }

        // Pictures show a plate from before; it is turned aside when they are laid down.
        var (plain, steps) = look.PlateTurn is null ? (look, StepsAPicture) : (look with { PlateTurn = 0 }, StepsAPictureOfPlates);
        var margin = PicturesBehind * steps * view.LeastMove;
        var sharpest = Math.Min(1, FinestGround / spot.Radius);
        if (spot != shownSpot || opacity < 1 || (isAlone ? before : now).Look.WayTo(look) * spot.Radius > margin)
        {
            // While it flies nobody sees how sharp it is.
            var sharpness = Math.Clamp((float)Math.Sqrt(MovingMilliseconds / milliseconds), LeastSharpness, 1);
            before.Begin(view, plain, spot, Math.Min(sharpness, sharpest), margin);
            var start = StartMeasure();
            before.Draw(painter, world, 0, 1);
            EndMeasure(start, pixels * before.Sharpness * before.Sharpness);
            (isAlone, share, drawn) = (true, 0, 0);
        }
        else
        {
            var part = shownLook.WayTo(look) * spot.Radius / view.LeastMove / steps;
            if (IsInHaste) part = Math.Max(part, LeastPartInHaste);
            if (share == 0 && part > 0) coming.Begin(view, plain, spot, sharpest, margin);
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

    /// <summary>None unless it is time for another one.</summary>
    private long? StartMeasure()
    {
        if (drawings++ % DrawingsBetweenMeasures != FirstMeasure) return null;
        WaitForCard();
        return Stopwatch.GetTimestamp();
    }

    /// <summary>Other programs may have been in the way, so the quickest of a few drawings counts.</summary>
    private void EndMeasure(long? start, double pixels)
    {
        if (start is not { } began) return;
        WaitForCard();
        lastCosts[measures++ % lastCosts.Length] = Stopwatch.GetElapsedTime(began).TotalMilliseconds / pixels;
    }

    /// <summary>Reading a pixel back takes until all is drawn.</summary>
    private static unsafe void WaitForCard()
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
    }
}
