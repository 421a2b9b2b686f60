using System.ComponentModel;
using System.Diagnostics;
using Oravine.Core;

namespace Oravine.Engine;

/// <summary>The player's own program for folders.</summary>
public static class FileManager
{
    /// <summary>Opens the folder in which a file lies; false when there is no program for it.</summary>
    public static bool ShowFolderOf(string file)
    {
        try
        {
            using var started = Process.Start(new ProcessStartInfo(Path.GetDirectoryName(file)!) { UseShellExecute = true });
            return true;
        }
        catch (Exception error) when (error is Win32Exception or InvalidOperationException)
        {
            Log.Error("Opening a folder", error);
            return false;
        }
    }
}
