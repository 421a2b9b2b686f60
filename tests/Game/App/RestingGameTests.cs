using Oravine.Engine;
using Xunit;

namespace Oravine.Game.Tests;

public sealed class RestingGameTests
{
    [Fact]
    public void A_frame_in_which_nothing_changes_allocates_nothing()
    {
        var folder = Directory.CreateTempSubdirectory("oravine").FullName;
        using (var window = new WindowTest(_ => { }))
        {
            var app = AppDelegate.Open(window.Stage, folder, language: "English");
            Assert.True(SpinWait.SpinUntil(() => HasPlanet(window, app), TimeSpan.FromSeconds(60)));
            window.Hand.Wait(3);

            // What looks after the game now and then may allocate, so the usual frame counts.
            var allocated = new long[101];
            for (var i = 0; i < allocated.Length; i++)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                window.Frame(0.0005);
                allocated[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            }

            Array.Sort(allocated);
            Assert.Equal(0, allocated[allocated.Length / 2]);
        }

        Directory.Delete(folder, recursive: true);
    }

    private static bool HasPlanet(WindowTest window, AppDelegate app)
    {
        window.Hand.Wait(0.1);
        return app.currentWorldSphere.World is not null;
    }
}
