using System.Text;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// What may go along with a ticket: how the game stands, and the program's log. Made once, so that the player reads the very bytes that
/// are sent.
/// </summary>
/// <param name="Device">What every message tells of the computer.</param>
/// <param name="Text">How account and game stand.</param>
public sealed record SupportReport(string Device, string Text, byte[] Log)
{
    /// <param name="secret">The player's id. It is the key to his conversations.</param>
    /// <param name="account">Its number, if he is signed in.</param>
    public static Task<SupportReport> Make(
        Surroundings surroundings, LMGame? game, CloudStanding? cloud, LogMessageBuffer log, string secret, string? account)
    {
        var text = DiagnosticsReport.Of(surroundings, game, cloud);
        var device = string.Concat(SupportLetter.Device(surroundings.Version, account).Select(field => $"{field.Key}: {field.Value}\n"));
        var lines = log.NewCopy();

        return Task.Run(() => new SupportReport(device, Clean(text), Encoding.UTF8.GetBytes(string.Concat(lines.Select(Write)))));

        // Older versions kept more in their log than is anybody's business.
        string Write(LogMessage line) => $"{line with { Message = Clean(line.Message), StackTrace = Clean(line.StackTrace) }}\n";

        string Clean(string written) => Redaction.Redact(secret == "" ? written : written.Replace(secret, "(player)", StringComparison.Ordinal));
    }
}
