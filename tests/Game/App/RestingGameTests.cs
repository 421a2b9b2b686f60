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

            // Code that the runtime has not optimised yet allocates more, and a busy machine takes its time over it.
            Assert.True(SpinWait.SpinUntil(() => UsualFrame(window) == 0, TimeSpan.FromSeconds(60)), $"{UsualFrame(window)} bytes a frame");
        }

        Directory.Delete(folder, recursive: true);
    }

    /// <summary>What looks after the game now and then may allocate, so the middle one of many counts.</summary>
    private static long UsualFrame(WindowTest window)
    {
        var allocated = new long[101];
        for (var i = 0; i < allocated.Length; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            window.Frame(0.0005);
            allocated[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Array.Sort(allocated);
        return allocated[allocated.Length / 2];
    }

    private static bool HasPlanet(WindowTest window, AppDelegate app)
    {
        window.Hand.Wait(0.1);
        return app.CurrentWorldSphere.World is not null;
    }
}
