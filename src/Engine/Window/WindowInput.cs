using System.Text;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>Tells the interface what mouse and keyboard did since the last frame.</summary>
internal sealed class WindowInput(Input input)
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

    private readonly StringBuilder typed = new();
    private System.Numerics.Vector2 pointer = new(-1);

    public void Report()
    {
        var at = Raylib.GetMousePosition();
        if (at != pointer) input.ReportMove(pointer = at);
        if (Raylib.IsMouseButtonPressed(MouseButton.Left)) input.ReportPress();
        if (Raylib.IsMouseButtonReleased(MouseButton.Left)) input.ReportRelease();
        if (Raylib.GetMouseWheelMove() is var notches and not 0) input.ReportWheel(notches);
        foreach (var (native, key) in Keys)
        {
            if (Raylib.IsKeyPressed(native) || Raylib.IsKeyPressedRepeat(native)) input.ReportKey(key, isDown: true);
            if (Raylib.IsKeyReleased(native)) input.ReportKey(key, isDown: false);
        }

        while (Raylib.GetCharPressed() is var letter and not 0) typed.Append(new Rune(letter));
        if (typed.Length == 0) return;
        input.ReportText(typed.ToString());
        typed.Clear();
    }
}
