using System.ComponentModel;
using System.Diagnostics;
using Oravine.Core;

namespace Oravine.Engine;

/// <summary>Opens pages and new letters in the player's own programs, and nothing else.</summary>
public static class Browser
{
    public static bool CanOpen(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto";

    /// <summary>Begins a letter in the player's own mail program.</summary>
    public static bool Write(string to, string subject, string body) =>
        Open($"mailto:{to}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");

    /// <summary>False when it may not be opened or there is no program for it.</summary>
    public static bool Open(string address)
    {
        if (!CanOpen(address))
        {
            Log.Write("Only web pages and mail can be opened.");
            return false;
        }

        try
        {
            using var started = Process.Start(new ProcessStartInfo(new Uri(address).AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception error) when (error is Win32Exception or InvalidOperationException)
        {
            Log.Error("Opening the browser", error);
            return false;
        }
    }
}
