using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>
/// Opens the native window. Where that fails, its library goes on without one and breaks down, so the program has to end before
/// that, with a word to the player.
/// </summary>
internal static unsafe partial class WindowTroubles
{
    // No OpenGL at all, not this version, a platform without windows, no pixels of the kind. All other warnings are harmless.
    private static readonly string[] Fatal = ["Error: 65542 ", "Error: 65543 ", "Error: 65545 ", "Error: 65550 "];

    public static void OpenOrEnd(int width, int height, string title)
    {
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        if (!Raylib.IsWindowReady()) End();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* text, sbyte* values)
    {
        var warning = Logging.GetLogMessage((nint)text, (nint)values);
        Console.Error.WriteLine(warning);
        if (Fatal.Any(warning.Contains)) End();
    }

    private static void End()
    {
        const string trouble = "No window could be opened: is there a display with OpenGL 3.3?";
        Console.Error.WriteLine(trouble);
        if (OperatingSystem.IsWindows()) ShowMessage(0, trouble, "Oravine", 0); // there the game has no console
        Environment.Exit(1);
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint kind);
}
