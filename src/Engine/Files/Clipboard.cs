using Raylib_cs;

namespace Oravine.Engine;

/// <summary>The system's clipboard; without a window one of our own.</summary>
public static class Clipboard
{
    private static string own = "";

    public static string Text
    {
        get => GameWindow.IsHere ? Raylib.GetClipboardText_() ?? "" : own; // none when it holds no text
        set
        {
            if (GameWindow.IsHere) Raylib.SetClipboardText(value);
            else own = value;
        }
    }
}
