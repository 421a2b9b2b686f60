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

    private enum Mode { Free, Maximised, FullScreen }

    private readonly string file;

    // Left, top, width and height while it was free: what it goes back to.
    private int[]? free;
    private Mode mode;
    private long? resized;
    private int screens;

    public WindowPlace(string file)
    {
        this.file = file;
        if (Read(file) is not { } numbers) return;
        (free, mode) = (numbers[..4], (Mode)numbers[4]);
    }

    public int Width => free?[2] ?? UsualWidth;
    public int Height => free?[3] ?? UsualHeight;

    /// <summary>A screen that is gone must not take the window along, nor leave it too large for the others.</summary>
    internal void Apply(float systemScale)
    {
        var isFirst = free is null;
        if (isFirst) Note(); // it may be maximised before it is ever moved
        if (free is not [var left, var top, var width, var height]) return;
        var middle = new Vector2(left + width / 2f, top + height / 2f);
        var screen = Enumerable.Range(0, Raylib.GetMonitorCount()).Select(ScreenOf)
            .FirstOrDefault(screen => screen.Contains(middle), ScreenOf(Raylib.GetCurrentMonitor()));
        if (isFirst || width > screen.Width || height > screen.Height) PutIntoMiddle(screen, systemScale);
        else if (screen.Contains(middle)) Raylib.SetWindowPosition(left, top);

        if (mode == Mode.Maximised) Raylib.MaximizeWindow();
        if (mode != Mode.FullScreen) return;

        // The library fills the screen where the window still stands, since the display moves it later.
        Raylib.ToggleBorderlessWindowed();
        Fill(screen);
    }

    /// <summary>Once a frame.</summary>
    internal void Follow(bool isResized)
    {
        if (isResized) resized = Stopwatch.GetTimestamp();
        else if (resized is { } since && Stopwatch.GetElapsedTime(since).TotalSeconds > SecondsToSettle) Note();

        // The one it fills may have been unplugged, or stands elsewhere now.
        var count = Raylib.GetMonitorCount();
        if (count == screens) return;
        if (screens > 0 && count > 0 && Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode))
            Fill(ScreenOf(Raylib.GetCurrentMonitor()));
        screens = count;
    }

    /// <summary>Before it fills the screen.</summary>
    internal void Note()
    {
        resized = null;
        mode = Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) ? Mode.FullScreen
            : Raylib.IsWindowMaximized() ? Mode.Maximised
            : Mode.Free;
        if (mode != Mode.Free || Raylib.IsWindowMinimized()) return;
        var at = Raylib.GetWindowPosition();
        free = [(int)at.X, (int)at.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight()];
    }

    internal void Remember()
    {
        Note();
        if (free is null) return;
        try
        {
            File.WriteAllText(file, string.Join(' ', [.. free, (int)mode]));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Remembering the window's place", error);
        }
    }

    /// <summary>At its usual size, which is larger where the system shows everything larger.</summary>
    private static void PutIntoMiddle(Rect screen, float systemScale)
    {
        var room = MostOfScreen * Math.Min(screen.Width / UsualWidth, screen.Height / UsualHeight);
        var scale = Math.Clamp(systemScale, 1, Math.Max(1, room));
        var (width, height) = ((int)(UsualWidth * scale), (int)(UsualHeight * scale));

        // Windows has cut one that was too large, which the library only learns when the size changes again.
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition((int)screen.Centre.X - width / 2, (int)screen.Centre.Y - height / 2);
    }

    private static void Fill(Rect screen)
    {
        Raylib.SetWindowPosition((int)screen.X, (int)screen.Y);
        Raylib.SetWindowSize((int)screen.Width, (int)screen.Height);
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
