namespace Oravine.Game;

public sealed record LogMessage
{
    public string Message { get; init; } = "";

    /// <summary>Empty but for exceptions.</summary>
    public string StackTrace { get; init; } = "";

    /// <summary>"Log", or "Exception" for what ended the program.</summary>
    public string LogType { get; init; } = "Log";

    /// <summary>UTC, "MM/dd/yyyy HH:mm:ss".</summary>
    public string Timestamp { get; init; } = "";

    /// <summary>In bytes of memory.</summary>
    public int GetLogSize() => sizeof(char) * (Message.Length + StackTrace.Length + LogType.Length + Timestamp.Length);

    public override string ToString()
    {
        var line = $"{Timestamp} - {LogType}: {Message}";
        if (LogType != "Exception") return line;
        return $"{line}\nStackTrace: {(string.IsNullOrWhiteSpace(StackTrace) ? "N/A\n" : StackTrace)}";
    }
}
