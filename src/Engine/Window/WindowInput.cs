using System.Text;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>Tells the interface what mouse and keyboard did since the last frame.</summary>
/// <param name="toggleFullScreen">F11 is the window's own.</param>
internal sealed class WindowInput(Stage stage, Action toggleFullScreen) : IDisposable
{
    private static readonly (KeyboardKey Native, Key Key)[] Keys =
    [
        (KeyboardKey.Escape, Key.Escape),
        (KeyboardKey.Enter, Key.Enter),
        (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Backspace, Key.Backspace),
        (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right),
        (KeyboardKey.Up, Key.Up),
        (KeyboardKey.Down, Key.Down),
        (KeyboardKey.Home, Key.Home),
        (KeyboardKey.End, Key.End),
        (KeyboardKey.A, Key.A),
        (KeyboardKey.C, Key.C),
        (KeyboardKey.V, Key.V),
        (KeyboardKey.X, Key.X),
        (KeyboardKey.Space, Key.Space),
        (KeyboardKey.F11, Key.F11),
        (KeyboardKey.LeftShift, Key.Shift),
        (KeyboardKey.RightShift, Key.Shift),
        (KeyboardKey.LeftControl, Key.Control),
        (KeyboardKey.RightControl, Key.Control),
        (KeyboardKey.LeftSuper, Key.Control),
    ];

    private readonly Input input = stage.Input;
    private readonly X11Keyboard? keyboard = X11Keyboard.Open(stage.Input, toggleFullScreen);
    private readonly WindowsText? text = OperatingSystem.IsWindows() ? new WindowsText() : null;
    private readonly StringBuilder typed = new();
    private readonly List<Key> quickKeys = [];
    private readonly QuickClicks clicks = new();
    private System.Numerics.Vector2 pointer = new(-1);
    private int unseenPresses;

    public void Report()
    {
        var at = Raylib.GetMousePosition();
        if (at != pointer) input.ReportMove(pointer = at);
        ReportButton();
        if (Raylib.GetMouseWheelMove() is var notches and not 0) input.ReportWheel(notches);
        if (keyboard is not null)
        {
            keyboard.Report(stage.Screen.ToPixels((input.Focus as InputField)?.CaretFoot ?? default));
            return;
        }

        ReportKeys();
        ReportText();
    }

    public void Dispose()
    {
        clicks.Dispose();
        keyboard?.Dispose();
        text?.Dispose();
    }

    private void ReportButton()
    {
        var presses = clicks.Count();
        if (Raylib.IsMouseButtonReleased(MouseButton.Left)) input.ReportRelease();
        if (Raylib.IsMouseButtonPressed(MouseButton.Left))
        {
            input.ReportPress();
            if (unseenPresses > 0) unseenPresses--;
            else presses--;
        }

        // The window may see a press one frame after it was counted. What it still hasn't seen then was a quick click. Windows
        // only tells of the window's own, and a finger may have left it by then.
        var canClick = (OperatingSystem.IsWindows() || Raylib.IsCursorOnScreen()) && !Raylib.IsMouseButtonDown(MouseButton.Left);
        for (; unseenPresses > 0 && canClick; unseenPresses--)
        {
            input.ReportPress();
            input.ReportRelease();
        }

        unseenPresses = Math.Max(0, presses);
    }

    private void ReportKeys()
    {
        // This queue also holds what was pressed and released between two frames.
        while (Raylib.GetKeyPressed() is var pressed and not 0)
        {
            if ((KeyboardKey)pressed == KeyboardKey.F11) toggleFullScreen();
            if (KeyOf((KeyboardKey)pressed) is not { } key) continue;
            if (key is Key.Enter or Key.Tab) ReportText(); // in a long frame the last letters come with the key that ends them
            input.ReportKey(key, isDown: true);
            if (!Raylib.IsKeyDown((KeyboardKey)pressed)) quickKeys.Add(key);
        }

        // Together at the end, so that a quick Control still holds for its letter.
        foreach (var key in quickKeys) input.ReportKey(key, isDown: false);
        quickKeys.Clear();
        foreach (var (native, key) in Keys)
        {
            if (Raylib.IsKeyPressedRepeat(native)) input.ReportKey(key, isDown: true);
            if (Raylib.IsKeyReleased(native)) input.ReportKey(key, isDown: false);
        }
    }

    private void ReportText()
    {
        while (text is null && Raylib.GetCharPressed() is var letter and not 0) typed.Append(new Rune(letter));
        typed.Append(text?.Take());
        if (typed.Length == 0) return;
        input.ReportText(typed.ToString());
        typed.Clear();
    }

    private static Key? KeyOf(KeyboardKey native)
    {
        foreach (var (known, key) in Keys)
            if (known == native) return key;
        return null;
    }
}
