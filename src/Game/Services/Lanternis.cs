using System.Globalization;
using Oravine.Core;

namespace Oravine.Game;

/// <summary>
/// Keeps every line of the program's log in <see cref="FileName"/>, which a worker writes whole: every half a minute, and sooner when something
/// has failed. <see cref="Update"/> runs once a frame; closing writes what is left.
/// </summary>
public sealed class Lanternis : IDisposable
{
    public const string FileName = "logs.json";

    private static readonly TimeSpan SaveInterval = TimeSpan.FromSeconds(30), AfterFailure = TimeSpan.FromSeconds(3);

    private readonly Clock clock;
    private readonly string logFilePath;
    private readonly LogMessageBuffer logBuffer = new();
    private readonly Lock writing = new();
    private readonly Task reading;
    private int newLogs;
    private volatile bool hasFailure;
    private Task? currentSaveTask;
    private TimeSpan lastSave;

    public Lanternis(string folder, Clock clock)
    {
        this.clock = clock;
        logFilePath = Path.Combine(folder, FileName);
        reading = Task.Run(Load);

        Log.Written += Add;
        Log.Failed += NoteFailure;
        AppDomain.CurrentDomain.UnhandledException += KeepLastWords;
        Log.Write("===== New Session =====");
    }

    /// <summary>With the lines of earlier runs.</summary>
    public LogMessageBuffer GetLogMessageBuffer()
    {
        reading.Wait();
        return logBuffer;
    }

    public void Update()
    {
        if (Volatile.Read(ref newLogs) < 1) return;
        if (currentSaveTask is { } last && (!last.IsCompleted || clock.Running - lastSave <= (hasFailure ? AfterFailure : SaveInterval))) return;

        (lastSave, hasFailure) = (clock.Running, false);
        currentSaveTask = Task.Run(Save);
    }

    /// <summary>For what nobody caught: the program ends, so the file is written at once.</summary>
    public void HandleException(Exception error)
    {
        Add(new LogMessage
        {
            Message = Redaction.Redact($"{error.GetType().Name}: {error.Message}"),
            StackTrace = Redaction.Redact(error.StackTrace ?? ""),
            LogType = "Exception",
            Timestamp = Stamp(),
        });
        Save();
    }

    public void Dispose()
    {
        Log.Written -= Add;
        Log.Failed -= NoteFailure;
        AppDomain.CurrentDomain.UnhandledException -= KeepLastWords;
        Save();
    }

    /// <summary>Its line is written already.</summary>
    private void NoteFailure(string where, Exception error) => hasFailure = true;

    private void KeepLastWords(object sender, UnhandledExceptionEventArgs end)
    {
        if (end.ExceptionObject is Exception error) HandleException(error);
    }

    private void Add(string line) => Add(new LogMessage { Message = Redaction.Redact(line), Timestamp = Stamp() });

    private void Add(LogMessage message)
    {
        logBuffer.Add(message);
        Interlocked.Increment(ref newLogs);
    }

    private string Stamp() => clock.UtcNow.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    private void Load()
    {
        try
        {
            if (!File.Exists(logFilePath)) return;

            var stored = Json.Read<LogFile>(File.ReadAllBytes(logFilePath));
            logBuffer.AddEarlier((stored?.Buffer ?? []).OfType<LogMessage>());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Reading the log", error);
        }
    }

    /// <summary>Lines that couldn't be written stay counted and go out with the next save.</summary>
    private void Save()
    {
        reading.Wait(); // or the file would lose what it holds
        lock (writing)
        {
            var count = Volatile.Read(ref newLogs);
            if (count < 1) return;

            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(logFilePath)!);
                File.WriteAllBytes(logFilePath + ".new", Json.WriteBytes(new LogFile { Buffer = logBuffer.NewCopy() }));
                File.Move(logFilePath + ".new", logFilePath, overwrite: true);
                Interlocked.Add(ref newLogs, -count);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Once($"The log cannot be written: {error.Message}");
            }
        }
    }

    private sealed class LogFile
    {
        public LogMessage?[] Buffer = [];
    }
}
