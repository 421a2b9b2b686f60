namespace Oravine.Core;

/// <summary>Where every part of the program tells what went wrong. The services add a file to it.</summary>
public static class Log
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<string> Told = [];

    /// <summary>Heard on the thread that wrote the line.</summary>
    public static event Action<string>? Written;

    /// <summary>An exception ended here, on this thread.</summary>
    public static event Action<string, Exception>? Failed;

    public static void Write(string line)
    {
        Console.Error.WriteLine(line);
        Written?.Invoke(line);
    }

    public static void Error(string where, Exception error)
    {
        Write($"{where}: {error}");
        Failed?.Invoke(where, error);
    }

    /// <summary>Calls what isn't ours to mend: its faults are told and end here.</summary>
    public static void Guard(string where, Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Error(where, error);
        }
    }

    /// <summary>For a fault that would repeat in every frame.</summary>
    public static void Once(string line)
    {
        lock (Gate)
        {
            if (!Told.Add(line)) return;
        }

        Write(line);
    }
}
