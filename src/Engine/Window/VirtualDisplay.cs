using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Oravine.Engine;

/// <summary>A screen that nobody sees, for machines without one. It lives as long as the program.</summary>
public static partial class VirtualDisplay
{
    private static readonly Lock Gate = new();
    private static Process? server;

    private static bool HasDisplay => !OperatingSystem.IsLinux()
        || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"));

    /// <summary>Starts one unless there is a display; true when it is needed.</summary>
    public static bool Ensure()
    {
        lock (Gate)
        {
            if (HasDisplay) return server is not null;
            server = Process.Start(new ProcessStartInfo("Xvfb")
            {
                ArgumentList = { "-displayfd", "1", "-screen", "0", "2560x1440x24", "-nolisten", "tcp" },
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            AppDomain.CurrentDomain.ProcessExit += (_, _) => server.Kill();
            var number = server.StandardOutput.ReadLine()
                ?? throw new InvalidOperationException("The virtual display doesn't start: " + server.StandardError.ReadToEnd());

            // Native libraries don't see what is only set for this runtime.
            Environment.SetEnvironmentVariable("DISPLAY", $":{number}");
            SetNative("DISPLAY", $":{number}", 1);
            return true;
        }
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetNative(string name, string value, int replaces);
}
