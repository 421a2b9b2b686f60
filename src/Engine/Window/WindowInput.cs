using System.Text;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>Tells the interface what mouse and keyboard did since the last frame.</summary>
/// <param name="toggleFullScreen">F11 is the window's own.</param>
internal sealed class WindowInput(Stage stage, Action toggleFullScreen) : IDisposable
{
    // An input method tells of them by X11's numbers.
    private static readonly (KeyboardKey Native, Key Key, nuint Sign)[] Keys =
    [
        (KeyboardKey.Escape, Key.Escape, 0xFF1B),
        (KeyboardKey.Enter, Key.Enter, 0xFF0D),
        (KeyboardKey.KpEnter, Key.Enter, 0xFF8D),
        (KeyboardKey.Backspace, Key.Backspace, 0xFF08),
        (KeyboardKey.Delete, Key.Delete, 0xFFFF),
        (KeyboardKey.Tab, Key.Tab, 0xFF09),
        (KeyboardKey.Left, Key.Left, 0xFF51),
        (KeyboardKey.Right, Key.Right, 0xFF53),
        (KeyboardKey.Up, Key.Up, 0xFF52),
        (KeyboardKey.Down, Key.Down, 0xFF54),
        (KeyboardKey.Home, Key.Home, 0xFF50),
        (KeyboardKey.End, Key.End, 0xFF57),
        (KeyboardKey.A, Key.A, 'a'),
        (KeyboardKey.C, Key.C, 'c'),
        (KeyboardKey.V, Key.V, 'v'),
        (KeyboardKey.X, Key.X, 'x'),
        (KeyboardKey.Space, Key.Space, ' '),
        (KeyboardKey.F11, Key.F11, 0),
        (KeyboardKey.LeftShift, Key.Shift, 0),
        (KeyboardKey.RightShift, Key.Shift, 0),
        (KeyboardKey.LeftControl, Key.Control, 0),
        (KeyboardKey.RightControl, Key.Control, 0),
        (KeyboardKey.LeftSuper, Key.Control, 0),
    ];

    private const int KeysWithLetters = 256;

    private readonly Input input = stage.Input;
    private readonly WindowsText? text = OperatingSystem.IsWindows() ? new WindowsText() : null;
    private readonly StringBuilder typed = new();
    private readonly List<Key> quickKeys = [];
    private readonly QuickClicks clicks = new();
    private System.Numerics.Vector2 pointer = new(-1);
    private InputMethod? method;
    private InputField? field, written;
    private int unseenPresses;

    // With A, C, V and X where they lay when Control was last pressed.
    private (KeyboardKey Native, Key Key, nuint Sign)[] keys = Keys;

    public void Report()
    {
        var at = Raylib.GetMousePosition();
        if (at != pointer) input.ReportMove(pointer = at);
        ReportButton();
        if (Raylib.GetMouseWheelMove() is var notches and not 0) input.ReportWheel(notches);
        ReportKeys(IsWrittenByMethod());
    }

    public void Dispose()
    {
        clicks.Dispose();
        method?.End();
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
        var heldBack = unseenPresses > 0 && presses <= 0 && canClick && clicks.IsHeldBack() ? 1 : 0;
        for (; unseenPresses > heldBack && canClick; unseenPresses--)
        {
            input.ReportPress();
            input.ReportRelease();
        }

        unseenPresses = heldBack + Math.Max(0, presses);
    }

    /// <summary>An input method that ended or hangs is left alone, and the next field asks anew.</summary>
    private bool IsWrittenByMethod()
    {
        if (method is { IsOver: true })
        {
            method.End();
            method = null;
        }

        var next = Raylib.IsWindowFocused() && !input.IsPressed ? input.Focus as InputField : null;
        if (next is not null && next != field) method ??= InputMethod.Begin();
        field = next;
        written = next ?? written;
        var foot = next is null ? default : stage.Screen.ToPixels(next.CaretFoot);
        if (next is not null) text?.Place(foot);
        var isWritten = method?.WritesInto(next, foot) == true;

        // A word that a click breaks off still belongs where it was begun.
        while (next is null && method?.Take(out var late) == true)
            if (late is { Sign: 0, Text: not "" }) input.ReportText(late.Text, written);
        return isWritten;
    }

    private void ReportKeys(bool isWrittenByMethod)
    {
        // This queue also holds what was pressed and released between two frames.
        var hasKeys = false;
        for (; Raylib.GetKeyPressed() is var pressed and not 0; hasKeys = true)
        {
            if ((KeyboardKey)pressed == KeyboardKey.F11) toggleFullScreen();
            var key = KeyOf((KeyboardKey)pressed);
            if (key == Key.Control) FindLetters();
            if (isWrittenByMethod && key is not (Key.Shift or Key.Control)) continue;

            // In a long frame, Backspace takes the letter before it, and Enter all that was typed.
            if (key is Key.Enter or Key.Tab) ReportText();
            if (key is { } known) Press((KeyboardKey)pressed, known);
            if (pressed < KeysWithLetters) ReportText(isOneLetter: true);
        }

        if (isWrittenByMethod) ReportStrokes();
        else
        {
            ReportText();
            method?.TakeOver(hasKeys);
        }

        // Together at the end, so that a quick Control still holds for its letter.
        foreach (var key in quickKeys) input.ReportKey(key, isDown: false);
        quickKeys.Clear();
        foreach (var (native, key, _) in keys)
        {
            if (!isWrittenByMethod && Raylib.IsKeyPressedRepeat(native)) input.ReportKey(key, isDown: true);
            if (Raylib.IsKeyReleased(native)) input.ReportKey(key, isDown: false);
        }
    }

    private void Press(KeyboardKey native, Key key)
    {
        input.ReportKey(key, isDown: true);
        if (!Raylib.IsKeyDown(native)) quickKeys.Add(key);
    }

    private void ReportStrokes()
    {
        var hasStrokes = false;
        for (; method!.Take(out var stroke); hasStrokes = true)
        {
            Hold(stroke.Shift, stroke.Control); // as they were then, however late the method answers
            foreach (var (native, key, sign) in keys)
                if (sign != 0 && sign == stroke.Sign) Press(native, key);
            if (stroke.Text != "") input.ReportText(stroke.Text);
        }

        if (hasStrokes) Hold(IsHeld(Key.Shift), IsHeld(Key.Control));

        static bool IsHeld(Key key) => Keys.Any(known => known.Key == key && Raylib.IsKeyDown(known.Native));
    }

    private void Hold(bool shift, bool control)
    {
        input.ReportKey(Key.Shift, shift);
        input.ReportKey(Key.Control, control);
    }

    private void ReportText(bool isOneLetter = false)
    {
        while (text is null && Raylib.GetCharPressed() is var letter and not 0) typed.Append(new Rune(letter));
        typed.Append(text?.Take());
        if (typed.Length == 0) return;
        var length = !isOneLetter ? typed.Length : typed.Length > 1 && char.IsHighSurrogate(typed[0]) ? 2 : 1;
        input.ReportText(typed.ToString(0, length));
        typed.Remove(0, length);
    }

    /// <summary>The player may change his keyboard at any time. Letters that it lacks lie where Americans have them.</summary>
    private void FindLetters()
    {
        var places = KeyPlaces.ByLetter();
        keys = [.. Keys.Select(key => key with { Native = places.GetValueOrDefault(key.Sign, key.Native) })];
    }

    private Key? KeyOf(KeyboardKey native)
    {
        foreach (var (known, key, _) in keys)
            if (known == native) return key;
        return null;
    }
}
