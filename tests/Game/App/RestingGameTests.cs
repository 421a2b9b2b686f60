using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class RestingGameTests
{
    [Fact]
    public void A_frame_in_which_nothing_changes_allocates_nothing()
    {
        var folder = SmallMars.InNewFolder();
        using (var window = new WindowTest(_ => { }, 640, 360))
        {
            var app = AppDelegate.Open(window.Stage, folder, language: "English");
            Assert.True(SpinWait.SpinUntil(() => HasPlanet(window, app), TimeSpan.FromSeconds(60)));
            window.Hand.Wait(3);

            // Code that the runtime has not optimised yet allocates more, and a busy machine takes its time over it.
            Assert.True(SpinWait.SpinUntil(() => UsualFrame(window) == 0, TimeSpan.FromSeconds(60)), $"{UsualFrame(window)} bytes a frame");
        }

        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void At_rest_a_picture_is_drawn_only_when_the_ground_has_moved()
    {
        var folder = SmallMars.InNewFolder();
        using (var window = new WindowTest(_ => { }, 640, 360))
        {
            var app = AppDelegate.Open(window.Stage, folder, language: "English");
            window.Hand.Wait(0.1);
            app.CurrentGame!.TutorialStep = TutorialStep.Infinity;
            app.Archive.Save(false, LMConstants.LMSpaceshipsEnabledUDKey); // whoever passes is seen in every frame
            window.Stage.Scenes.Load(nameof(GameViewController));
            Assert.True(SpinWait.SpinUntil(() => HasPlanet(window, app), TimeSpan.FromSeconds(60)));
            var counter = window.Stage.Kept.AddChild("Counter").Add<Counter>();
            window.Hand.Wait(3);

            // It moves by six pixels a second. What workers still paint of the sky fades in first.
            Assert.True(SpinWait.SpinUntil(() => DrawnIn(2) is >= 15 and <= 35, TimeSpan.FromSeconds(60)), $"{DrawnIn(2)} pictures");
            app.Sky.MoveTo(GlobePlace.Whole, seconds: 0);
            window.Hand.Wait(1);
            Assert.InRange(DrawnIn(2), 1, 12);

            int DrawnIn(double seconds)
            {
                counter.Drawn = 0;
                window.Hand.Wait(seconds);
                return counter.Drawn;
            }
        }

        Directory.Delete(folder, recursive: true);
    }

    private sealed class Counter : Scenery
    {
        public int Drawn { get; set; }
        protected override bool LooksNew(View view) => false;
        protected override void Draw(View view) => Drawn++;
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
