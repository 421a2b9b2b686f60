using System.Runtime.InteropServices;

namespace Oravine.Game;

/// <summary>What the makers may learn of it, in the words that they know.</summary>
internal static class ThisComputer
{
    public static readonly string Platform = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";
    public static readonly string DeviceType = $"{RuntimeInformation.OSArchitecture}";
    public static readonly string OSVersion = RuntimeInformation.OSDescription;
}
