/*
 * Times the sky of a planet in a window, at rest by day, at rest by night and at the nearest zoom.
 * Open builds the window and the view and waits for the globe's world; GoNear does the same and
 * then goes closer. The benchmarks all end in Play, which sets the sun and the rotation and then
 * runs the frames.
 */
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// The whole sky with a living Mars, whose ground moves by a pixel in every frame. Promised: by night and at the nearest zoom it takes no
/// longer than at rest by day.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 1, iterationCount: 10), MinColumn]
public class SkyFrames
{
    /// <summary>
    /// Also given to OperationsPerInvoke, so the reported times are for one frame and not for all
    /// 120.
    /// </summary>
    private const int Frames = 120;
    private const float Morning = -100, Midnight = 175;

    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;
    private WindowTest window = null!;
    private PlanetView sky = null!;

    [GlobalSetup]
    public void Open()
    {
        window = new WindowTest(root =>
        {
            var assets = root.Stage.Assets;
            sky = PlanetView.Open(root, new PlanetArt(assets, new PlanetTextures(folder), () => SharedMaps.Load(assets)));
            sky.Globe.Populate("Mars", new PlanetLevels(0.2, 1, 1, 0.87, 0.95, 0.2));
        });
        sky.MoveTo(GlobePlace.RightHalf, seconds: 0);
        // Each check first lets 0.1 s pass in the window. There is no time limit: it goes on until
        // the world is there.
        SpinWait.SpinUntil(() =>
        {
            window.Hand.Wait(0.1);
            return sky.Globe.World is not null;
        });
        window.Hand.Wait(3);
    }

    [GlobalCleanup]
    public void Close()
    {
        window.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = Frames)]
    public void AtRestByDay() => Play(Morning);

    [Benchmark(OperationsPerInvoke = Frames)]
    public void AtRestByNight() => Play(Midnight);

    /// <summary>
    /// With this target NearestZoom gets GoNear in place of the general setup, which is why it
    /// calls Open itself.
    /// </summary>
    [GlobalSetup(Target = nameof(NearestZoom))]
    public void GoNear()
    {
        Open();
        sky.MoveTo(GlobePlace.PlanetView, seconds: 0);
        sky.Zoom(50, window.Stage.Screen.Units / 2);
        window.Hand.Wait(2);
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void NearestZoom() => Play(Morning);

    private void Play(float sunAngle)
    {
        var radius = sky.Globe.Node.Pose.Scale.Y / 2 * (window.Stage.Screen.Field.Height / 1.6f);
        sky.SunAngle = sunAngle;
        // One pixel at the middle of the globe is 1 / radius radians, or 180 / π / radius degrees;
        // divided by the frame time it becomes a speed. A radius of 360 gives about 0.16° a frame.
        sky.Globe.RotationSpeed = 180 / MathF.PI / radius / (float)Hand.FrameSeconds;
        for (var frame = 0; frame < Frames; frame++) window.Frame(Hand.FrameSeconds);
    }
}
