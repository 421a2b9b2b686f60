using System.Globalization;

namespace Oravine.Game;

/// <summary>What a player writes to the support desk about. A ticket bears the name, so names stay as they are.</summary>
public enum IssueType { None, Purchase, Bug, Question, Suggestion, Other }

/// <summary>A conversation with the support desk, in the form in which its server sends it. Never changed, only replaced.</summary>
public sealed record SolvaneThread
{
    /// <summary>0 until the server knows it.</summary>
    public int ThreadID { get; init; }

    /// <summary>Who the player was when he began it: the desk talks of it with nobody else.</summary>
    public string PlayerID { get; init; } = "";

    /// <summary>The name of an <see cref="IssueType"/>.</summary>
    public string Category { get; init; } = "";

    public string Subject { get; init; } = "";
    public string Nickname { get; init; } = "";

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<SolvaneMessage> Messages { get; init; } = [];

    public int LastMessageID => Messages.Count == 0 ? 0 : Messages.Max(message => message.MessageID);

    /// <summary>What the staff wrote last; 0 as long as nobody has answered.</summary>
    public int LastReplyID => Messages.Where(message => !message.IsFromPlayer).Select(message => message.MessageID).DefaultIfEmpty().Max();

    /// <summary>Conversations without a word come last.</summary>
    public DateTime LastWritten => Messages.Count == 0 ? DateTime.MinValue : Messages[^1].Written;
}

public sealed record SolvaneMessage
{
    private const string Form = "MMM d yyyy, HH:mm";

    public bool Seen { get; init; }
    public bool IsFromPlayer { get; init; }
    public string Body { get; init; } = "";

    /// <summary>In UTC, written alike in every language.</summary>
    public string Created { get; init; } = "";

    /// <summary>0 for what was sent just now and hasn't come back yet.</summary>
    public int MessageID { get; init; }

    public DateTime Written => DateTime.TryParse(Created, CultureInfo.InvariantCulture, out var written) ? written : DateTime.MinValue;

    public static SolvaneMessage FromPlayer(string body, DateTime utcNow) =>
        new() { IsFromPlayer = true, Body = body, Created = utcNow.ToString(Form, CultureInfo.InvariantCulture) };
}
