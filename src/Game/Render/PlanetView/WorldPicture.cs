using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A world in the interface, as in a list: any of them, whether a game stands on it or not.</summary>
public sealed class WorldPicture : Component
{
    // The rest is air.
    private const float GlobeShare = 0.88f;

    private PlanetArt art = null!;
    private string world = "";
    private PlanetLevels levels;
    private Task<PlanetMaps>? maps;

    public Image Picture { get; private set; } = null!;

    /// <summary>May be called again for another world, as when a row of a list is used anew.</summary>
    public void Show(string shownWorld, PlanetLevels shownLevels, PlanetArt planets)
    {
        if (world == shownWorld && levels == shownLevels) return;
        (world, levels, art) = (shownWorld, shownLevels, planets);
        maps = art.Maps.PreviewOf(world);
        Picture.Texture = null;
    }

    protected override void OnCreated()
    {
        Picture = Node.GetOrAdd<Image>();
        Picture.IsIconPlace = true;
    }

    protected override void OnStep()
    {
        if (maps is not { IsCompletedSuccessfully: true } || !GameWindow.IsHere || art.Painter is not { } painter) return;
        if (!art.MayPaintPicture(Stage.Time)) return;
        using var textures = new WorldTextures(maps.Result);
        maps = null;

        var side = Frame.OnCanvas.Size * Stage.Screen.PixelsPerUnit;
        var size = Math.Max(1, (int)MathF.Min(side.X, side.Y));
        var look = new GlobeLook(levels) { Turn = GlobeLook.Facing(WorldSphere.FirstLongitude, 8), Sun = GlobeLook.SunFrom(-44, 26) };
        var picture = OffScreen.Paint(size, size, () =>
            painter.Draw(look, textures, new Vector2(size / 2f), size * GlobeShare / 2, GlobeDetail.Middle));
        Separate(picture.Pixels);
        Picture.Texture = picture;
    }

    /// <summary>The interface multiplies colours by their opacity itself.</summary>
    internal static void Separate(byte[] pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var opacity = pixels[i + 3];
            if (opacity is 0 or 255) continue;
            for (var part = i; part < i + 3; part++) pixels[part] = (byte)Math.Min(255, pixels[part] * 255 / opacity);
        }
    }
}
