using System.Diagnostics;
using Oravine.Engine;
using static Oravine.EngineTests.Display;

namespace Oravine.EngineTests;

public sealed class InputMethodTests : IDisposable
{
    private const string Setting = "XMODIFIERS";

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly string? before = Environment.GetEnvironmentVariable(Setting);

    public void Dispose() => Environment.SetEnvironmentVariable(Setting, before);

    /// <summary>The display's own method makes letters with accents, as others make Chinese words.</summary>
    [Fact]
    public void What_is_struck_while_a_letter_is_made_reaches_nobody_else()
    {
        using var test = Open("@im=local");
        var field = test.Stage.First<InputField>()!;
        var taken = "";
        field.Submitted += () => taken = field.Text;

        // Until the method is there, the window tells of all keys.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            field.Text = "a";
            Strike(test, "--delay 300 dead_acute BackSpace");
            return field.Text == "a";
        }, Patience));
        Strike(test, "--delay 300 dead_acute e");
        Strike(test, "b BackSpace c Return");
        SpinWait.SpinUntil(() =>
        {
            test.Frame(Hand.FrameSeconds);
            return taken != "";
        }, Patience);

        Assert.Equal("aéc", taken);
    }

    /// <summary>It takes over anew in every field. The window remembers sixteen letters, however long a frame lasts.</summary>
    [Fact]
    public void What_is_typed_while_it_takes_over_arrives_once()
    {
        const string Words = "quickbrownfoxes";
        using var test = Open("@im=local");
        var field = test.Stage.First<InputField>()!;
        for (var round = 0; round < 8; round++)
        {
            test.Stage.Input.FocusOn(null);
            test.Hand.Wait(0.1);
            field.Text = "";
            field.Focus();
            using var tool = Process.Start("xdotool", "mousemove 300 200 type --delay 35 " + Words);
            SpinWait.SpinUntil(() =>
            {
                test.Frame(Hand.FrameSeconds);
                return tool.HasExited && field.Text.Length >= Words.Length;
            }, Patience);
            Assert.Equal(Words, field.Text);
        }
    }

    [Fact]
    public void One_that_never_answers_holds_up_neither_picture_nor_letters()
    {
        VirtualDisplay.Ensure();
        var display = OpenDisplay(0);
        var root = DefaultRootWindow(display);
        var silent = InternAtom(display, "@server=silent", 0);
        SetSelectionOwner(display, silent, root, 0);
        ChangeProperty(display, root, InternAtom(display, "XIM_SERVERS", 0), kind: 4, bits: 32, mode: 2, ref silent, 1);
        foreach (var question in (string[])["LOCALES", "TRANSPORT"]) InternAtom(display, question, 0);
        Sync(display, 0);
        using var alarm = new Timer(_ => Environment.FailFast("The window waits for an input method."), null, 600_000, Timeout.Infinite);

        using (var test = Open("@im=silent"))
        {
            Strike(test, "a b BackSpace");
            Assert.Equal("a", test.Stage.First<InputField>()!.Text);
        }

        CloseDisplay(display);
    }

    private static WindowTest Open(string method)
    {
        Environment.SetEnvironmentVariable(Setting, method);
        var test = new WindowTest(root =>
        {
            var canvas = root.AddChild("Canvas");
            canvas.Add<Canvas>();
            canvas.AddChild("Field").Add<InputField>();
        });
        test.Stage.First<InputField>()!.Focus();
        return test;
    }

    /// <param name="keys">The tool lends the keyboard an accent key, but only for as long as it is held.</param>
    private static void Strike(WindowTest test, string keys)
    {
        using var tool = Process.Start("xdotool", "mousemove 300 200 key " + keys);
        while (!tool.HasExited) test.Frame(Hand.FrameSeconds);
        test.Hand.Wait(0.1);
    }
}
