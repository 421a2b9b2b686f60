using System.Runtime.InteropServices;

namespace Oravine.Core;

/// <summary>The language that the computer is set to. The runtime does not tell it, as the program brings its own marks and months.</summary>
internal static class DeviceLanguage
{
    private const int LongestName = 85;

    /// <summary>Its two letters, or nothing where none is set.</summary>
    public static string Code()
    {
        var locale = OperatingSystem.IsWindows() ? WindowsLocale() : UnixLocale();
        return locale.Length >= 2 && locale != "POSIX" ? locale[..2].ToLowerInvariant() : "";
    }

    private static string UnixLocale() =>
        new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable)
            .FirstOrDefault(value => !string.IsNullOrEmpty(value))?.Split('.')[0] ?? "";

    private static string WindowsLocale()
    {
        var name = new char[LongestName];
        return new string(name, 0, Math.Max(GetUserDefaultLocaleName(name, name.Length) - 1, 0));
    }

    [DllImport("kernel32.dll", CharSet = CharSet.Unicode)]
    private static extern int GetUserDefaultLocaleName([Out] char[] name, int length);
}
