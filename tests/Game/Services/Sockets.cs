using System.Diagnostics.Tracing;

namespace Oravine.Game.Tests;

/// <summary>
/// Hears of every connection, request and look-up of a name, whatever part of the program begins it. What a server in the same program
/// accepts doesn't count.
/// </summary>
internal sealed class Sockets : EventListener
{
    private readonly List<string> opened = [];

    public string[] Opened
    {
        get
        {
            lock (opened) return [.. opened];
        }
    }

    protected override void OnEventSourceCreated(EventSource source)
    {
        if (source.Name is "System.Net.Sockets" or "System.Net.NameResolution" or "System.Net.Http")
            EnableEvents(source, EventLevel.Informational);
    }

    protected override void OnEventWritten(EventWrittenEventArgs e)
    {
        if (e.EventName is null or "AcceptStart" || !e.EventName.EndsWith("Start") || opened is null) return;
        lock (opened) opened.Add($"{e.EventSource.Name} {e.EventName}");
    }
}
