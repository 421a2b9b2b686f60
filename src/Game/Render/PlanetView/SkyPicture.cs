using System.Collections.Immutable;
using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using Raylib_cs;
using Image = Oravine.Engine.Image;

namespace Oravine.Game;

/// <summary>What a piece of sky shows. Places count from its upper left corner, all lengths in parts of its height.</summary>
public sealed record SkyScene
{
    /// <summary>None for a sky without a globe.</summary>
    public string World { get; init; } = "";

    /// <summary>As it is found, unless told otherwise.</summary>
    public PlanetLevels? Levels { get; init; }

    public Vector2 Globe { get; init; }
    public float Radius { get; init; }
    public float Longitude { get; init; } = WorldSphere.FirstLongitude;
    public float Latitude { get; init; } = 8;
    public Vector3 Sun { get; init; } = GlobeLook.SunFrom(-50, 30);

    /// <summary>By its name in "ships.txt".</summary>
    public string Ship { get; init; } = "";

    public ShipLook Look { get; init; }

    /// <summary>All of one kind. The first ones lie behind the others.</summary>
    public ImmutableArray<(Vector2 At, float Length)> Ships { get; init; } = [];

    /// <summary>The light that they leave behind, in their lengths.</summary>
    public float Trail { get; init; }

    /// <summary>How many faint ones lie behind everything.</summary>
    public int Stars { get; init; }
}

/// <summary>A piece of sky in the interface, painted once with the same globes and ships as the sky itself. Clear where it is dark.</summary>
public sealed class SkyPicture(PlanetView sky, PlanetArt art) : Component
{
    private SkyScene? wanted;
    private Task<PlanetMaps>? maps;
    private Task<ShipModel?>? ship;

    public Image Picture { get; private set; } = null!;

    public void Show(SkyScene scene)
    {
        if (scene.Equals(wanted)) return;
        wanted = scene;
        maps = scene.World == "" || !GameWindow.IsHere ? null : art.Maps.PreviewOf(scene.World);
        ship = scene.Ship == "" ? null : sky.Ships.Of(scene.Ship);
        Picture.Texture = null;
    }

    protected override void OnCreated()
    {
        Picture = Node.GetOrAdd<Image>();
        Picture.IsIconPlace = true;
        Picture.TakesTouches = false;
    }

    protected override void OnStep()
    {
        if (Picture.Texture is not null || wanted is not { } scene || !GameWindow.IsHere || art.Painter is not { } globes) return;
        if (maps is { IsCompleted: false } || ship is { IsCompleted: false } || !art.MayPaintPicture(Stage.Time)) return;

        var size = Frame.OnCanvas.Size * Stage.Screen.PixelsPerUnit;
        var (width, height) = (Math.Max(1, (int)MathF.Round(size.X)), Math.Max(1, (int)MathF.Round(size.Y)));
        if (ship is { IsCompletedSuccessfully: true, Result: { } model })
        {
            var (at, length) = scene.Ships.MaxBy(one => one.Length);
            sky.Ships.Painter.Draw(model, scene.Look, at * height, length * height);
        }

        var picture = OffScreen.Paint(width, height, () =>
        {
            DrawStars(scene.Stars, width, height);
            if (maps is { IsCompletedSuccessfully: true }) DrawGlobe(scene, globes, height);
            if (ship is { IsCompletedSuccessfully: true, Result: not null }) DrawShips(scene, height);
        });
        Separate(picture.Pixels);
        Picture.Texture = picture;
    }

    private static void DrawStars(int count, int width, int height)
    {
        var chance = new Random(7);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        for (var i = 0; i < count; i++)
        {
            var at = new Vector2(chance.NextSingle() * width, chance.NextSingle() * height);
            var size = MathF.Pow(chance.NextSingle(), 3);
            var light = 0.2f + 0.6f * size;
            Raylib.DrawCircleV(at, (0.5f + 0.6f * size) * Math.Max(1, height / 250f), new Raylib_cs.Color(0.85f * light, 0.93f * light, light, light));
        }

        Raylib.EndBlendMode();
    }

    private void DrawGlobe(SkyScene scene, GlobePainter globes, float height)
    {
        using var textures = new WorldTextures(maps!.Result);
        var look = new GlobeLook(scene.Levels ?? WorldPreset.StartOf(scene.World))
        {
            Turn = GlobeLook.Facing(scene.Longitude, scene.Latitude), Sun = scene.Sun,
            CloudDrift = GlobeLook.DriftOver(scene.World, seconds: 0, isRetrograde: false),
        };
        globes.Draw(look, textures, scene.Globe * height, scene.Radius * height, GlobeDetail.Middle);
    }

    private void DrawShips(SkyScene scene, float height)
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, scene.Look.Turn);
        foreach (var (at, length) in scene.Ships)
        {
            var back = new Vector2(-ahead.X, ahead.Y) * length * height;
            if (scene.Trail > 0) DrawTrail(at * height + back * 0.4f, back * scene.Trail, MathF.Max(1.6f, height / 150));
            sky.Ships.Painter.Lay(at * height, length * height);
        }
    }

    /// <summary>The interface multiplies colours by their opacity itself. Light that covers nothing gets as much as it is bright.</summary>
    private static void Separate(byte[] pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var opacity = Math.Max(Math.Max(pixels[i], pixels[i + 1]), Math.Max(pixels[i + 2], pixels[i + 3]));
            pixels[i + 3] = opacity;
            if (opacity is 0 or 255) continue;
            for (var part = i; part < i + 3; part++) pixels[part] = (byte)(pixels[part] * 255 / opacity);
        }
    }

    /// <summary>A thread of light that fades away.</summary>
    private static void DrawTrail(Vector2 from, Vector2 way, float halfWidth)
    {
        const float Light = 0.8f;
        var aside = halfWidth * Vector2.Normalize(new Vector2(way.Y, -way.X));
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.SetTexture(Rlgl.GetTextureIdDefault());
        Rlgl.Begin(DrawMode.Triangles);
        foreach (var (first, second) in new[] { (aside, Vector2.Zero), (Vector2.Zero, -aside) })
        {
            // Brightest along its middle: so thin a line would show steps.
            Corner(from + first, first == Vector2.Zero ? Light : 0);
            Corner(from + second, second == Vector2.Zero ? Light : 0);
            Corner(from + way, 0);
        }

        Rlgl.End();
        Rlgl.SetTexture(0);
        Raylib.EndBlendMode();

        static void Corner(Vector2 at, float light)
        {
            Rlgl.Color4f(0.55f * light, 0.8f * light, light, 0);
            Rlgl.Vertex2f(at.X, at.Y);
        }
    }
}
