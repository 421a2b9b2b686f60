using System.Security.Cryptography;

namespace Oravine.StandIn;

internal static class Secret
{
    /// <summary>32 lower-case hexadecimal digits that nobody has had before.</summary>
    public static string New() => RandomNumberGenerator.GetHexString(32, lowercase: true);
}
