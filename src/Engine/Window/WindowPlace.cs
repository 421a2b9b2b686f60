using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using System.Text;
using Oravine.Core;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>Where the window stood and how large it was, kept in a small file.</summary>
public sealed class WindowPlace
{
    private const int UsualWidth = 1280;
    private const int UsualHeight = 720;
    private const float MostOfScreen = 0.85f;

    // A display tells the new size first and then that the window was maximised.
    private const double SecondsToSettle = 1;

    [Flags]
    private enum Mode { Free = 0, Maximised = 1, FullScreen = 2 }

    private readonly string? file;

    // While it is free: what it goes back to.
    private Rect? free;
    private Mode mode;
    private long? resized;
    private long looked;
    private Rect? filled;

    /// <param name="file">None: it is forgotten.</param>
    public WindowPlace(string? file = null)
    {
        this.file = file;
        if (file is null || Read(file) is not { } numbers) return;
        (free, mode) = (new Rect(numbers[0], numbers[1], numbers[2], numbers[3]), (Mode)numbers[4]);
    }

    /// <summary>Shows it as it was. What can't be seen there, or is too large, gets a place of its own.</summary>
    internal void Apply(float systemScale)
    {
        var screen = Enumerable.Range(0, Raylib.GetMonitorCount()).Select(ScreenOf).FirstOrDefault(screen => screen.Contains(Middle));
        if (free is not { } at || at.Width > screen.Width || at.Height > screen.Height)
        {
            screen = ScreenOf(0);
            at = InMiddle(screen, UsualSize(screen, systemScale));
        }

        free = at;
        Raylib.SetWindowSize((int)at.Width, (int)at.Height);
        Raylib.SetWindowPosition((int)at.X, (int)at.Y);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        if (mode.HasFlag(Mode.Maximised)) Raylib.MaximizeWindow();
        if (!mode.HasFlag(Mode.FullScreen)) return;

        // The library fills the screen where the window still stands, since the display moves it later.
        Raylib.ToggleBorderlessWindowed();
        Raylib.SetWindowPosition((int)screen.X, (int)screen.Y);
        Raylib.SetWindowSize((int)screen.Width, (int)screen.Height);
    }

    /// <summary>Once a frame.</summary>
    internal void Follow(bool isResized, float systemScale)
    {
        if (Raylib.IsWindowMinimized()) return;
        if (isResized) resized = Stopwatch.GetTimestamp();
        else if (resized is { } since && Stopwatch.GetElapsedTime(since).TotalSeconds > SecondsToSettle) Note();

        // Asking for screens takes too long for every frame.
        if (Stopwatch.GetElapsedTime(looked).TotalSeconds < SecondsToSettle) return;
        looked = Stopwatch.GetTimestamp();
        Rect? screen = Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) ? ScreenOf(Raylib.GetCurrentMonitor()) : null;
        if (filled is not null && screen is { IsEmpty: false } && screen != filled)
        {
            // The one that it fills was unplugged, or has another size now.
            Note();
            Raylib.ToggleBorderlessWindowed();
            Apply(systemScale);
        }

        filled = screen;
    }

    /// <summary>Before it fills the screen.</summary>
    internal void Note()
    {
        resized = null;
        mode = (Raylib.IsWindowMaximized() ? Mode.Maximised : 0)
            | (Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) ? Mode.FullScreen : 0);
        if (Raylib.IsWindowMinimized()) return;
        var at = Raylib.GetWindowPosition();
        if (mode == Mode.Free) free = new Rect(at.X, at.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        else if (ScreenOf(Raylib.GetCurrentMonitor()) is var screen && !screen.Contains(Middle))
            free = InMiddle(screen, free?.Size ?? default); // it was taken there after it had been free
    }

    internal void Remember()
    {
        Note();
        if (file is null || free is not { } at) return;
        try
        {
            File.WriteAllText(file, FormattableString.Invariant($"{at.X} {at.Y} {at.Width} {at.Height} {(int)mode}"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Remembering the window's place", error);
        }
    }

    private Vector2 Middle => free?.Centre ?? new(float.NaN);

    /// <summary>Larger where the system shows everything larger.</summary>
    private static Vector2 UsualSize(Rect screen, float systemScale)
    {
        var room = MostOfScreen * Math.Min(screen.Width / UsualWidth, screen.Height / UsualHeight);
        return new Vector2(UsualWidth, UsualHeight) * Math.Min(room, Math.Max(1, systemScale));
    }

    private static Rect InMiddle(Rect screen, Vector2 size)
    {
        var corner = screen.Centre - size / 2;
        return new Rect((int)corner.X, (int)corner.Y, (int)size.X, (int)size.Y);
    }

    private static Rect ScreenOf(int monitor)
    {
        var corner = Raylib.GetMonitorPosition(monitor);
        return new Rect(corner.X, corner.Y, Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
    }

    private static int[]? Read(string file)
    {
        if (WholeFile.Read(file) is not { } bytes) return null;
        var words = Encoding.UTF8.GetString(bytes).Split(' ');
        var numbers = new int[words.Length];
        for (var i = 0; i < words.Length; i++)
            if (!int.TryParse(words[i], CultureInfo.InvariantCulture, out numbers[i])) return null;
        return numbers is [_, _, >= 200 and <= 20000, >= 200 and <= 20000, _] ? numbers : null;
    }
}
