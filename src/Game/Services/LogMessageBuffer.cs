using System.Text;

namespace Oravine.Game;

/// <summary>The newest log lines, oldest first. Safe on any thread.</summary>
public sealed class LogMessageBuffer
{
    public const int MaxBytes = 5 * 1024 * 1024;

    private readonly Lock gate = new();
    private readonly Queue<LogMessage> messages = [];
    private int bytes;

    /// <summary>Makes room first, so the last line may reach beyond the limit.</summary>
    public void Add(LogMessage message)
    {
        lock (gate)
        {
            while (bytes > MaxBytes) bytes -= messages.Dequeue().GetLogSize();

            messages.Enqueue(message);
            bytes += message.GetLogSize();
        }
    }

    /// <summary>Puts lines before all others.</summary>
    public void AddEarlier(IEnumerable<LogMessage> earlier)
    {
        lock (gate)
        {
            LogMessage[] all = [.. earlier, .. messages];
            messages.Clear();
            bytes = 0;
            foreach (var message in all) Add(message);
        }
    }

    public LogMessage[] NewCopy()
    {
        lock (gate) return [.. messages];
    }

    /// <summary>What a support message carries along.</summary>
    public byte[] GetTextFile() => Encoding.UTF8.GetBytes(string.Concat(NewCopy().Select(message => $"{message}\n")));
}
