/*
 * Times one frame of a globe drawn by GlobePainter at three levels of detail and in a second look,
 * next to a sphere mesh that the graphics library draws itself. Open creates the window before it
 * loads models and textures, and Close disposes of the painter and the textures before the window
 * goes. Each benchmark hands its drawing to Frame, so clearing and presenting are part of the time
 * in all of them.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;
using Raylib_cs;

/// <summary>
/// The game's view at 1280 × 720, against a plain textured sphere of the same size. On the software renderer the lowest
/// level of detail may take three times as long, the highest six times. On a busy machine compare the shortest times.
/// </summary>
[SimpleJob(warmupCount: 3, iterationCount: 25), MinColumn]
public class GlobeFrames
{
    /// <summary>
    /// In pixels of the window. The centre lies 35 pixels beyond the right edge, so the globe
    /// begins at x = 1315 − 675 = 640, the middle, and is cut off at the top, the bottom and the
    /// right.
    /// </summary>
    private static readonly Vector2 Centre = new(1315, 360);
    private const float Radius = 675;

    private readonly GlobeLook look = new(new PlanetLevels(0.2, 1, 1, 0.87, 0.95, 0.2))
    {
        Turn = GlobeLook.Facing(-18, 7), Sun = GlobeLook.SunFrom(-74, 34),
    };

    private readonly GlobeLook dead = new(WorldPreset.StartOf("Mars"))
    {
        Turn = GlobeLook.Facing(-18, 7), Sun = GlobeLook.SunFrom(-74, 34),
    };

    private GlobePainter painter = null!;
    private WorldTextures mars = null!;
    private Raylib_cs.Model sphere;

    [GlobalSetup]
    public void Open()
    {
        VirtualDisplay.Ensure();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.InitWindow(1280, 720, "Globe");
        var assets = Assets.Find();
        painter = new GlobePainter(SharedMaps.Load(assets), assets);
        mars = new WorldTextures(PlanetPainter.Paint("Mars"));

        sphere = Raylib.LoadModelFromMesh(Raylib.GenMeshSphere(Radius, 64, 64));
        var picture = Path.Combine(Path.GetTempPath(), "oravine-bench", "mars.png");
        // LoadTexture takes a path, so the painted ground goes through a file in the temporary
        // folder.
        TextureFile.Write(picture, mars.Ground);
        var texture = Raylib.LoadTexture(picture);
        Raylib.GenTextureMipmaps(ref texture);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetMaterialTexture(ref sphere, 0, MaterialMapIndex.Albedo, ref texture);
    }

    [Benchmark(Baseline = true)]
    public void PlainSphere() => Frame(() =>
    {
        // An orthographic height of 720 makes one unit one pixel, with the origin in the middle of
        // the window and y pointing up. The sphere's place is thus (1315 − 640, 360 − 360) = (675,
        // 0), where the globe lies too.
        Raylib.BeginMode3D(new Camera3D(new(0, 0, 900), Vector3.Zero, Vector3.UnitY, 720, CameraProjection.Orthographic));
        Raylib.DrawModel(sphere, new(Centre.X - 640, 360 - Centre.Y, 0), 1, Color.White);
        Raylib.EndMode3D();
    });

    [Benchmark]
    public void Low() => Globe(GlobeDetail.Low);

    [Benchmark]
    public void Middle() => Globe(GlobeDetail.Middle);

    [Benchmark]
    public void High() => Globe(GlobeDetail.High);

    [GlobalCleanup]
    public void Close()
    {
        mars.Dispose();
        painter.Dispose();
        Raylib.CloseWindow();
    }

    private void Globe(GlobeDetail detail) => Frame(() => painter.Draw(look, mars, Centre, Radius, detail));

    /// <summary>The first look of a new player, in high detail.</summary>
    [Benchmark]
    public void DeadWorld() => Frame(() => painter.Draw(dead, mars, Centre, Radius, GlobeDetail.High));

    private static void Frame(Action draw)
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        draw();
        Raylib.EndDrawing();
    }
}
