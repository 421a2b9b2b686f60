namespace Oravine.Game;

public sealed record LogMessage
{
    public string message { get; init; } = "";

    /// <summary>Empty but for exceptions.</summary>
    public string stackTrace { get; init; } = "";

    /// <summary>"Log", or "Exception" for what ended the program.</summary>
    public string logType { get; init; } = "Log";

    /// <summary>UTC, "MM/dd/yyyy HH:mm:ss".</summary>
    public string timestamp { get; init; } = "";

    /// <summary>In bytes of memory.</summary>
    public int GetLogSize() => sizeof(char) * (message.Length + stackTrace.Length + logType.Length + timestamp.Length);

    public override string ToString()
    {
        var line = $"{timestamp} - {logType}: {message}";
        if (logType != "Exception") return line;
        return $"{line}\nStackTrace: {(string.IsNullOrWhiteSpace(stackTrace) ? "N/A\n" : stackTrace)}";
    }
}
