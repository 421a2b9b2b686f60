using System.Runtime.InteropServices;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>Where letters lie on the player's keyboard. The window's library calls each key by what an American one bears in its place.</summary>
internal static unsafe partial class KeyPlaces
{
    // In the order of their numbers. Between the rows are some without a letter.
    private const string AmericanKeys = "QWERTYUIOP[]\0\0ASDFGHJKL;'`\0\\ZXCVBNM,./";
    private const int FirstKey = 16, AddedByX11 = 8;
    private const int EveryKeyboard = 0x100;
    private const int KeyOfNumber = 1;

    /// <summary>By the small letter that it bears in the present layout, the library's name of each key.</summary>
    public static Dictionary<nuint, KeyboardKey> ByLetter()
    {
        var places = new Dictionary<nuint, KeyboardKey>();
        var display = OperatingSystem.IsLinux() ? OpenDisplay(0) : 0; // an older guest of the display would remember the layouts of his time
        var state = stackalloc byte[64]; // begins with the number of the layout
        if (display != 0) GetState(display, EveryKeyboard, state);
        for (var i = 0; i < AmericanKeys.Length; i++)
        {
            nuint letter = display != 0 ? GetSign(display, (byte)(FirstKey + AddedByX11 + i), state[0], 0)
                : OperatingSystem.IsWindows() ? char.ToLowerInvariant((char)MapKey((uint)(FirstKey + i), KeyOfNumber))
                : '\0';
            if (char.IsAsciiLetterLower((char)letter)) places.TryAdd(letter, (KeyboardKey)AmericanKeys[i]);
        }

        if (display != 0) CloseDisplay(display);
        return places;
    }

    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapKey(uint code, uint kind);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbGetState")]
    private static partial int GetState(nint display, uint keyboard, byte* state);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbKeycodeToKeysym")]
    private static partial nuint GetSign(nint display, byte code, int layout, int level);
}
