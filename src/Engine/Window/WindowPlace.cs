using System.Globalization;
using System.Text;
using Oravine.Core;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>Where the window stood and how large it was, kept in a small file.</summary>
public sealed class WindowPlace
{
    private const int UsualWidth = 1280;
    private const int UsualHeight = 720;

    private readonly string file;
    private readonly int[]? numbers;

    public WindowPlace(string file)
    {
        this.file = file;
        numbers = Read(file);
    }

    public int Width => numbers?[2] ?? UsualWidth;
    public int Height => numbers?[3] ?? UsualHeight;

    private bool WasMaximised => numbers is [.., 1];

    /// <summary>A screen that is gone must not take the window along.</summary>
    internal void Apply()
    {
        if (numbers is null) return;
        var isSeen = Enumerable.Range(0, Raylib.GetMonitorCount()).Any(monitor =>
        {
            var corner = Raylib.GetMonitorPosition(monitor);
            var screen = new Rect(corner.X, corner.Y, Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
            return screen.Contains(new(numbers[0] + numbers[2] / 2f, numbers[1] + numbers[3] / 2f));
        });
        if (isSeen) Raylib.SetWindowPosition(numbers[0], numbers[1]);
        if (WasMaximised) Raylib.MaximizeWindow();
    }

    internal void Remember()
    {
        var at = Raylib.GetWindowPosition();
        var isMaximised = Raylib.IsWindowMaximized() || Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        int[] now = isMaximised && numbers is not null
            ? [.. numbers[..4], 1]
            : [(int)at.X, (int)at.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), isMaximised ? 1 : 0];
        try
        {
            File.WriteAllText(file, string.Join(' ', now));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Remembering the window's place", error);
        }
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
