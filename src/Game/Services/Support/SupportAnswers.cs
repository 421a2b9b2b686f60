using System.Globalization;
using System.Text.RegularExpressions;
using Oravine.Core;

namespace Oravine.Game;

/// <summary>Tells the support desk's own answers from whatever else comes in their place, such as a hotel's login page.</summary>
public static partial class SupportAnswers
{
    /// <summary>"12,40;13,7;" names the newest message of each conversation. None for anything else, and for no conversation at all.</summary>
    public static LongLongDictionary? Newest(string answer)
    {
        if (!Numbers().IsMatch(answer)) return null;

        var newest = new LongLongDictionary();
        foreach (var piece in answer.Split(';', StringSplitOptions.TrimEntries))
        {
            if (piece.Split(',') is [var thread, var message] && Number(thread) is > 0 and var id) newest[id] = Number(message);
        }

        return newest.Count > 0 ? newest : null;
    }

    /// <summary>Only a conversation that has a number is one.</summary>
    public static SolvaneThread? Thread(string answer) =>
        answer.AsSpan().TrimStart().StartsWith("{") && Json.Read<SolvaneThread>(answer) is { ThreadID: > 0 } thread ? thread : null;

    private static int Number(string digits) => int.TryParse(digits.Trim(), NumberStyles.None, null, out var number) ? number : 0;

    [GeneratedRegex(@"^[\d,;\s]+$")]
    private static partial Regex Numbers();
}
