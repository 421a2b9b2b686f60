using Oravine.Engine;

namespace Oravine.Game.Tests;

/// <summary>
/// Opens every page in two languages and at the widths that players can choose. With ORAVINE_GALLERY set to a folder it
/// also saves their pictures there.
/// </summary>
[Collection("Languages")]
public sealed class GalleryTests
{
    private static readonly string[] Languages = ["English", "ChineseSimplified"];
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);
    private static readonly int[] Widths = [600, 720, 1500];

    public static TheoryData<string> Pages => [.. GalleryPages.All.Select(page => page.Name)];

    [Theory]
    [MemberData(nameof(Pages))]
    public void Texts_fit_and_buttons_keep_apart(string page)
    {
        foreach (var language in Languages)
        {
            GalleryPage.Speak(language);
            foreach (var width in Widths)
            {
                using var ui = new Headless();
                ui.Stage.Screen.WantedUnits = width;
                ui.Stage.Scenes.Add("Gallery", GalleryPages.All.Single(p => p.Name == page).Open);
                ui.Stage.Scenes.Load("Gallery");
                ui.Hand.Wait(1);

                Assert.Equal([], GalleryFaults.In(ui.Stage).Select(fault => $"{language}, {width}: {fault}"));
            }
        }
    }

    /// <summary>The test's own frame takes 64 bytes. Rows write their figures four times a second, and lists look once a second what came or went.</summary>
    [Theory]
    [MemberData(nameof(Pages))]
    public void A_resting_view_makes_no_garbage(string page)
    {
        const int frames = 60;
        GalleryPage.Speak("English");
        using var ui = Headless.Open(GalleryPages.All.Single(p => p.Name == page).Open);
        ui.Hand.Wait(3);

        // What a garbage collection takes away is made anew, so the best of three seconds counts.
        Assert.InRange(Enumerable.Range(0, 3).Min(_ => InASecond()) / frames, 0, 200);

        long InASecond()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            ui.Hand.Wait(frames * Hand.FrameSeconds);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Fact]
    public void Faults_are_found()
    {
        using var ui = Headless.Open(new GalleryPage("Faulty", canvas =>
        {
            var label = UIKit.AddLabel(10, 10, 20, 8, canvas);
            label.Text = "Far too long for this";
            UIKit.AddLMButton(100, 100, 80, 30, canvas).Text = "One";
            UIKit.AddLMButton(170, 100, 80, 30, canvas).Text = "Two";
        }).Open);

        var faults = GalleryFaults.In(ui.Stage).ToArray();

        Assert.Contains(faults, fault => fault.Contains("Far too long"));
        Assert.Contains(faults, fault => fault.Contains("One") && fault.Contains("Two"));
    }

    [Fact]
    public void Pictures_are_saved_on_request()
    {
        var folder = Environment.GetEnvironmentVariable("ORAVINE_GALLERY");
        Assert.SkipWhen(folder is null, "ORAVINE_GALLERY isn't set.");
        var only = Environment.GetEnvironmentVariable("ORAVINE_GALLERY_PAGE");
        var page = GalleryPages.All[0];
        foreach (var (width, height) in new[] { (960, 540), (2560, 1440) })
        {
            using var window = new WindowTest(root => page.Open(root), width, height);
            foreach (var language in Languages)
            foreach (var units in Widths)
            foreach (var next in GalleryPages.All.Where(p => only is null || p.Name == only))
            {
                page = next;
                GalleryPage.Speak(language);
                window.Stage.Screen.WantedUnits = units;
                window.Stage.Scenes.Load("Test");
                for (var frames = 0; frames < 12; frames++)
                {
                    SpinWait.SpinUntil(() => !window.Stage.Pictures.IsBusy, Patience); // large ones are made aside
                    window.Frame(0.08);
                }

                window.Capture(Path.Combine(folder, $"{page.Name} {language} {units} {height}.png"));
            }
        }
    }
}

[CollectionDefinition("Languages", DisableParallelization = true)]
public sealed class LanguageTests;
