using Oravine.Core;

namespace Oravine.Game.Tests;

public sealed class ScreensTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>A village's screen needs to know of which village.</summary>
    [Fact]
    public void Screens_that_need_nothing_are_known_by_their_names()
    {
        using var run = new Run(folder, new ManualClock());
        string[] names =
        [
            nameof(MainMenu), nameof(StorePageViewController), nameof(VillageViewController), nameof(ViewController), nameof(AppDelegate), "Nowhere",
        ];

        Assert.Equal([nameof(MainMenu), nameof(StorePageViewController)], names.Where(run.App.Stage.Scenes.Knows));
    }
}
