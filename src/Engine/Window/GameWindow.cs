using System.Diagnostics;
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

    private readonly Stage stage;
    private readonly WindowPlace? place;
    private readonly WindowInput input;
    private readonly CardShaders shaders;
    private readonly CardPainter painter;
    private readonly SpacePainter space;
    private readonly Action show;
    private readonly List<PosixSignalRegistration> signals = [];
    private TimeSpan last;
    private bool? hadFocus;
    private bool hasShown;
    private volatile bool isAskedToClose;

    /// <summary>Opens it where it stood the last time.</summary>
    public GameWindow(Stage stage, string title, WindowPlace place)
        : this(stage, title, place.Width, place.Height)
    {
        this.place = place;
        place.Apply();
    }

    public GameWindow(Stage stage, string title, int width, int height)
    {
        this.stage = stage;
        Leftovers.KeepFew();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady()) throw new InvalidOperationException("No window could be opened: is there a display with OpenGL 3.3?");

        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        Raylib.SetExitKey(KeyboardKey.Null);
        IsHere = true;
        CardTexture.BeginWindow();
        input = new WindowInput(stage.Input);
        shaders = new CardShaders(stage.Assets);
        painter = new CardPainter(stage.Screen, shaders);
        space = new SpacePainter(stage, shaders);
        show = Show;
        stage.Photographer = Photograph;
        stage.Screen.Resize(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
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

    /// <summary>One frame: what the player did, a step of everything, a picture.</summary>
    public void Frame()
    {
        var now = stage.Clock.Running;
        if (Raylib.IsKeyPressed(KeyboardKey.F11)) Raylib.ToggleBorderlessWindowed();
        input.Report();
        FollowWindow();
        CardTexture.FreeForgotten();
        Leftovers.Clear();
        stage.Sounds.Step();
        stage.Frame((now - last).TotalSeconds, show);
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
        Draw(withInterface);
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
        Raylib.BeginDrawing();
        if (!Raylib.IsWindowMinimized()) Draw(withInterface: true);
        Raylib.EndDrawing();
        if (hasShown || stage.Scenes.Active == "") return;
        hasShown = true;
        var passed = DateTime.Now - Process.GetCurrentProcess().StartTime;
        Log.Write(FormattableString.Invariant($"The first picture stood after {passed.TotalSeconds:0.00} s."));
    }

    private void Draw(bool withInterface)
    {
        Raylib.ClearBackground(Color.Black);
        if (!withInterface || !stage.Interface.HidesSpace) space.Draw();
        if (!withInterface) return;
        painter.Begin();
        stage.Interface.Paint(painter);
        painter.End();
    }

    private void TellFocus(bool hasFocus) => Log.Guard("Focus", () => FocusChanged?.Invoke(hasFocus));

    private void FollowWindow()
    {
        stage.Screen.Resize(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        bool hasFocus = Raylib.IsWindowFocused();
        if (hasFocus == hadFocus) return;
        if (hadFocus is not null) TellFocus(hasFocus);
        hadFocus = hasFocus;

        // Where the display doesn't set the pace. Asking for its rate takes too long for every frame.
        var rate = hasFocus ? Math.Max(60, Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor())) : FramesInBackground;
        Raylib.SetTargetFPS(KeepsPace ? rate : 0);
    }
}
