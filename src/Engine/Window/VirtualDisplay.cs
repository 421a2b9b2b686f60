using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Oravine.Engine;

/// <summary>A screen that nobody sees, for machines without one. It goes with the program, however that ends.</summary>
public static partial class VirtualDisplay
{
    private static readonly Lock Gate = new();

    // Displays may begin anew, or end, when their last client leaves, and refuse whoever comes at that moment. This one stays
    // while windows come and go.
    private static nint hold;
    private static bool isVirtual;

    /// <summary>Starts one unless there is a display; true when it is needed.</summary>
    public static bool Ensure()
    {
        if (!OperatingSystem.IsLinux()) return false;
        lock (Gate)
        {
            if (hold == 0) hold = OpenDisplay(0);
            if (hold == 0) Start();
            return isVirtual;
        }
    }

    private static void Start()
    {
        // In a session of its own: what interrupts the program must leave it time to close its window.
        var server = Process.Start(new ProcessStartInfo("setsid")
        {
            ArgumentList = { "Xvfb", "-displayfd", "1", "-screen", "0", "2560x1440x24", "-nolisten", "tcp", "-terminate" },
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        var number = server.StandardOutput.ReadLine()
            ?? throw new InvalidOperationException("There is no display, and a virtual one doesn't start: " + server.StandardError.ReadToEnd());

        // Native libraries don't see what is only set for this runtime.
        Environment.SetEnvironmentVariable("DISPLAY", $":{number}");
        SetNative("DISPLAY", $":{number}", 1);
        hold = OpenDisplay(0);
        isVirtual = true;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    internal static partial int SetNative(string name, string value, int replaces);
}
