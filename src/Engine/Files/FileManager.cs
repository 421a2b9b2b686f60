using System.ComponentModel;
using System.Diagnostics;
using Oravine.Core;

namespace Oravine.Engine;

/// <summary>The player's own program for folders.</summary>
public static class FileManager
{
    private static readonly TimeSpan LongestSearch = TimeSpan.FromSeconds(3);

    /// <summary>Opens the folder in which a file lies.</summary>
    /// <param name="failed">There is no program for it.</param>
    public static void ShowFolderOf(string file, Component owner, Action failed) =>
        owner.Await(Task.Run(() => HasShown(Path.GetDirectoryName(file)!)), isShown =>
        {
            if (!isShown) failed();
        });

    private static bool HasShown(string folder)
    {
        try
        {
            using var started = Process.Start(new ProcessStartInfo(folder) { UseShellExecute = true });

            // On Linux a script looks for the program, and only its end tells whether it has found one.
            return !OperatingSystem.IsLinux() || started is null || !started.WaitForExit(LongestSearch) || started.ExitCode == 0;
        }
        catch (Exception error) when (error is Win32Exception or InvalidOperationException)
        {
            Log.Error("Opening a folder", error);
            return false;
        }
    }
}
