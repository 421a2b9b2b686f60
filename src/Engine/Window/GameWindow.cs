using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Oravine.Core;
using Raylib_cs;
using SkiaSharp;

namespace Oravine.Engine;

/// <summary>The native window in which a stage is seen and played. One at a time, used by the thread that opened it.</summary>
public sealed class GameWindow : IDisposable
{
    private const int SmallestWidth = 640;
    private const int SmallestHeight = 360;

    // Nobody looks closely at a window behind others, and software renderers are slow.
    private const int FramesInBackground = 20;
    private const double SecondsBetweenSightsInBackground = 0.1;

    // Some displays forget what another window has covered.
    private const double SecondsAPictureLasts = 1;

    private readonly Stage stage;
    private readonly WindowPlace? place;
    private readonly WindowInput input;
    private readonly CardShaders shaders;
    private readonly CardPainter painter;
    private readonly PaintRecord record;
    private readonly SpacePainter space;
    private readonly Pace pace = new();
    private readonly Action show;
    private readonly List<PosixSignalRegistration> signals = [];
    private TimeSpan last;
    private long drawn;
    private Vector2 drawnSize;
    private bool? hadFocus;
    private string shownScene = "";
    private volatile bool isAskedToClose;

    /// <summary>Opens it where it stood the last time.</summary>
    public GameWindow(Stage stage, string title, WindowPlace place)
        : this(stage, title, SmallestWidth, SmallestHeight, ConfigFlags.HiddenWindow)
    {
        // Windows cuts a window that is larger than its screens, and the library only learns of sizes that change.
        this.place = place;
        place.Apply(stage.Screen.SystemScale);
        FitScreen();
    }

    public GameWindow(Stage stage, string title, int width, int height)
        : this(stage, title, width, height, default)
    {
    }

    private GameWindow(Stage stage, string title, int width, int height, ConfigFlags start)
    {
        this.stage = stage;
        Leftovers.KeepFew();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow | start);
        InputMethod.KeepFrom(() => WindowTroubles.OpenOrEnd(width, height, title));
        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        Raylib.SetExitKey(KeyboardKey.Null);
        IsHere = true;
        CardTexture.BeginWindow();
        input = new WindowInput(stage, ToggleFullScreen);
        shaders = new CardShaders(stage.Assets);
        painter = new CardPainter(stage.Screen, shaders);
        record = new PaintRecord(stage.Screen);
        space = new SpacePainter(stage, shaders);
        show = Show;
        stage.Photographer = Photograph;
        stage.Scenes.Loaded += _ => Leftovers.Wait();
        FitScreen();
        last = stage.Clock.Running;

        // The end of the session closes the game as its own button does.
        foreach (var signal in new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP })
            signals.Add(PosixSignalRegistration.Create(signal, Close));
    }

    /// <summary>The calling thread has a window open.</summary>
    [field: ThreadStatic]
    public static bool IsHere { get; private set; }

    /// <summary>Off: frames follow each other as fast as they can.</summary>
    public bool KeepsPace { get; init; } = true;

    public bool IsClosing => isAskedToClose || Raylib.WindowShouldClose();

    /// <summary>The game goes on without the focus.</summary>
    public event Action<bool>? FocusChanged;

    public void Run()
    {
        while (!IsClosing) Frame();
    }

    public void Close() => isAskedToClose = true;

    /// <summary>One frame: what the player did, a step of everything, and a picture if it differs from the last one.</summary>
    public void Frame()
    {
        if (KeepsPace) pace.Wait();
        Raylib.PollInputEvents();
        var now = stage.Clock.Running;
        input.Report();
        FollowWindow();
        Leftovers.Clear();
        stage.Sounds.Step();
        stage.Frame((now - last).TotalSeconds, show);
        CardTexture.FreeUnneeded();
        last = now;
    }

    /// <summary>Saves what is seen now as a PNG.</summary>
    public void Capture(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var image = Photograph();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, data.AsSpan());
    }

    /// <param name="withInterface">Without it only space is seen.</param>
    public unsafe SKImage Photograph(bool withInterface = true)
    {
        Raylib.ClearBackground(Color.Black);
        if (!withInterface || !stage.Interface.HidesSpace) space.Draw(isPhoto: true);
        if (withInterface)
        {
            painter.Begin();
            stage.Interface.Paint(painter);
            painter.End();
        }

        // What is new in it was not seen yet.
        drawnSize = default;
        Rlgl.DrawRenderBatchActive();
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var pixels = Rlgl.ReadScreenPixels(width, height);
        try
        {
            return SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)pixels);
        }
        finally
        {
            Raylib.MemFree(pixels);
        }
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        stage.Photographer = null;
        place?.Remember();

        // The library would take it for the state of the next window, too.
        if (Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode)) Raylib.ToggleBorderlessWindowed();
        input.Dispose();
        shaders.Dispose();
        Raylib.CloseWindow();
        IsHere = false;
    }

    private void Close(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Close();
    }

    private void Show()
    {
        if (Raylib.IsWindowMinimized()) return;
        if (stage.Scenes is { Active: "", IsSwitching: true })
        {
            // The first scene comes with the next frame. Until then some displays would show what lies behind the window.
            Raylib.ClearBackground(Color.Black);
            Raylib.SwapScreenBuffer();
            return;
        }

        record.Begin();
        stage.Interface.Paint(record);
        var showsSpace = !stage.Interface.HidesSpace;
        var age = Stopwatch.GetElapsedTime(drawn).TotalSeconds;
        var isOutdated = drawnSize != stage.Screen.Window || age >= SecondsAPictureLasts;
        var isWatched = hadFocus != false || !KeepsPace || age >= SecondsBetweenSightsInBackground;
        if (!isOutdated && !record.HasChanged && !(showsSpace && isWatched && space.LooksNew())) return;

        (drawn, drawnSize) = (Stopwatch.GetTimestamp(), stage.Screen.Window);
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        if (showsSpace) space.Draw(isPhoto: false);
        painter.Begin();
        record.Play(painter);
        painter.End();
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
        if (shownScene == stage.Scenes.Active) return;
        shownScene = stage.Scenes.Active;
        var passed = DateTime.Now - Process.GetCurrentProcess().StartTime;
        Log.Write(FormattableString.Invariant($"{shownScene} stood after {passed.TotalSeconds:0.00} s."));
    }

    private void ToggleFullScreen()
    {
        place?.Note();
        Raylib.ToggleBorderlessWindowed();
    }

    private void TellFocus(bool hasFocus) => Log.Guard("Focus", () => FocusChanged?.Invoke(hasFocus));

    private bool FitScreen()
    {
        if (Raylib.IsWindowMinimized()) return false; // Windows calls it empty then

        // macOS counts windows in points, which are as large on every screen.
        stage.Screen.SystemScale = OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().X;
        return stage.Screen.Resize(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
    }

    /// <summary>
    /// Above the bars of some displays while it fills the screen. The library would keep it there for good, and before the
    /// program to which the player turns.
    /// </summary>
    private static void KeepAbove(bool isOn)
    {
        if (Raylib.IsWindowState(ConfigFlags.TopmostWindow) == isOn) return;
        if (isOn) Raylib.SetWindowState(ConfigFlags.TopmostWindow);
        else Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
    }

    private void FollowWindow()
    {
        var isResized = FitScreen();
        place?.Follow(isResized, stage.Screen.SystemScale);
        bool hasFocus = Raylib.IsWindowFocused();
        KeepAbove(hasFocus && !OperatingSystem.IsWindows() && Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode));
        if (hasFocus == hadFocus) return;
        if (hadFocus is not null) TellFocus(hasFocus);
        hadFocus = hasFocus;

        // Asking for the display's rate takes too long for every frame.
        pace.Rate = hasFocus ? Math.Max(60, Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor())) : FramesInBackground;
    }
}
