using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The planet in play rises over the foot of a panel, as soon as its maps are there. It is painted once: nobody looks there for long.</summary>
internal sealed class PlanetEdge : Component
{
    // The crest lies so far below the picture's upper edge, which leaves room for its glow.
    private const float Height = 70, Crest = 36;

    /// <summary>Of the globe, in widths of the panel.</summary>
    private const float Radius = 1.07f;

    private const float Latitude = -62, SunHeight = 55;
    private const float SecondsToAppear = 0.4f;

    private static readonly Tint Dusk = new(0.55f, 0.55f, 0.55f);

    private Image picture = null!;
    private float opacity;

    private static PlanetView Sky => AppDelegate.Instance.Sky;

    public static void AddTo(Node panel)
    {
        var place = panel.AddChild(nameof(PlanetEdge));
        UIKit.SetToRect(0, panel.Height() - Height, panel.Width(), Height, place);
        place.Add<PlanetEdge>();
    }

    protected override void OnCreated()
    {
        picture = Node.Add<Image>();
        (picture.IsIconPlace, picture.TakesTouches) = (true, false);
    }

    protected override void OnStep()
    {
        if (opacity >= 1 || !GameWindow.IsHere || Sky.Globe.World is not { } world || Sky.Globe.Art.Painter is not { } painter) return;

        if (picture.Texture is null) picture.Texture = Paint(painter, world);
        else opacity = Math.Min(1, opacity + Stage.Time.Delta / SecondsToAppear);
        picture.Colour = Dusk.WithAlpha(opacity);
    }

    private Texture Paint(GlobePainter painter, WorldTextures world)
    {
        var unit = Stage.Screen.PixelsPerUnit;
        var (width, radius) = (Frame.Width * unit, Frame.Width * unit * Radius);
        var look = new GlobeLook(Sky.Globe.Levels)
        {
            Turn = GlobeLook.Facing(Sky.Globe.Longitude, Latitude),
            Sun = GlobeLook.SunFrom(-20, SunHeight),
        };
        var painted = OffScreen.Paint((int)width, (int)(Height * unit), () =>
            painter.Draw(look, world, new Vector2(width / 2, Crest * unit + radius), radius, GlobeDetail.Middle));
        WorldPicture.Separate(painted.Pixels);
        FadeUpwards(painted, (int)(Crest / 2 * unit));
        return painted;
    }

    /// <summary>The glow needs more room than there is. Without this it would end in a line across the panel.</summary>
    private static void FadeUpwards(Texture picture, int rows)
    {
        for (var row = 0; row < rows; row++)
        {
            var line = picture.Pixels.AsSpan((picture.Height - 1 - row) * picture.Width * 4, picture.Width * 4);
            for (var opacity = 3; opacity < line.Length; opacity += 4) line[opacity] = (byte)(line[opacity] * row / rows);
        }
    }
}
