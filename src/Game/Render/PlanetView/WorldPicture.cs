using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A world in the interface, as in a list: any of them, whether a game stands on it or not.</summary>
public sealed class WorldPicture : Component
{
    // The rest is air.
    private const float GlobeShare = 0.88f;

    private const int MostKept = 100;

    private PlanetArt art = null!;
    private string world = "";
    private PlanetLevels levels;
    private Task<PlanetMaps>? maps;
    private bool isWanted;

    public Image Picture { get; private set; } = null!;

    /// <summary>May be called again for another world, as when a row of a list is used anew.</summary>
    public void Show(string shownWorld, PlanetLevels shownLevels, PlanetArt planets)
    {
        if (world == shownWorld && levels == shownLevels) return;
        (world, levels, art, maps, isWanted) = (shownWorld, shownLevels, planets, null, true);
        Picture.Texture = null;
    }

    protected override void OnCreated()
    {
        Picture = Node.GetOrAdd<Image>();
        Picture.IsIconPlace = true;
    }

    protected override void OnStep()
    {
        if (!isWanted || !GameWindow.IsHere) return;

        var side = Frame.OnCanvas.Size * Stage.Screen.PixelsPerUnit;
        var size = Math.Max(1, (int)MathF.Min(side.X, side.Y));
        if (!art.Pictures.TryGetValue((world, levels, size), out var picture))
        {
            maps ??= art.Maps.PreviewOf(world);
            if (!maps.IsCompletedSuccessfully || art.Painter is not { } painter || !art.MayPaintPicture(Stage.Time)) return;
            if (art.Pictures.Count >= MostKept) art.Pictures.Clear();
            art.Pictures[(world, levels, size)] = picture = Paint(painter, maps.Result, size);
        }

        Picture.Texture = picture;
        (maps, isWanted) = (null, false);
    }

    private Texture Paint(GlobePainter painter, PlanetMaps ground, int size)
    {
        using var textures = new WorldTextures(ground) { IsPreview = true };
        var look = new GlobeLook(levels)
        {
            Turn = GlobeLook.Facing(WorldSphere.FirstLongitude, 8), Sun = GlobeLook.SunFrom(MenuSky.FromLeft, 20),
            CloudDrift = GlobeLook.DriftOver(world, seconds: 0, isRetrograde: false),
        };
        var picture = OffScreen.Paint(size, size, () =>
            painter.Draw(look, textures, new Vector2(size / 2f), size * GlobeShare / 2, art.Detail));
        Separate(picture.Pixels);
        return picture;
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
