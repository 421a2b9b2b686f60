using Oravine.Engine;

namespace Oravine.Game.Tests;

/// <summary>Pictures of what a window shows, in artifacts/play.</summary>
internal static class Album
{
    private const int FramesUntilThePlanetShows = 15;

    /// <summary>Once the planet is there.</summary>
    public static void Keep(WindowTest host, AppDelegate app, string album, string station)
    {
        for (var tries = 0; tries < 600 && (app.Sky.Globe.World is null || app.Services.Planets.Shared is null); tries++)
        {
            Thread.Sleep(100);
            host.Hand.Wait(0.01);
        }

        host.Hand.Wait(FramesUntilThePlanetShows * Hand.FrameSeconds);
        host.Window.Capture(Path.Combine(host.Stage.Assets.Folder, "..", "artifacts", "play", album, $"{station}.png"));
    }
}
