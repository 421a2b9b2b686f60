using System.Collections.Concurrent;

namespace Oravine.StandIn;

/// <summary>Which paths misbehave, and how. "/" stands for all, and what ends in a slash for all below it.</summary>
public sealed class Faults(CancellationToken closing)
{
    /// <summary>Where redirections lead.</summary>
    public const string Elsewhere = "/elsewhere";

    private static readonly byte[] Megabyte = [.. Enumerable.Repeat((byte)' ', 1 << 20)];

    private readonly ConcurrentDictionary<string, Fault> faults = [];

    public IEnumerable<KeyValuePair<string, Fault>> All => faults;

    public void Set(string path, Fault? fault)
    {
        path = $"/{path.TrimStart('/')}";
        if (fault is null) faults.TryRemove(path, out _);
        else faults[path] = fault;
    }

    internal async Task Answer(HttpContext context, RequestDelegate next)
    {
        if (StaffPages.Owns(context.Request.Path) || Take(context.Request.Path) is not { } fault)
        {
            await next(context);
            return;
        }

        using var end = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted, closing);
        try
        {
            var usual = fault.IsDone || fault.Reply is Reply.Usual or Reply.Half ? await UsualAnswer(context, next) : [];
            await Task.WhenAll(fault.Wait.WaitAsync(end.Token), Task.Delay(fault.Delay, end.Token));
            await Send(context, fault, usual, end.Token);
        }
        catch (OperationCanceledException)
        {
            context.Abort();
        }
    }

    private Fault? Take(string path)
    {
        var (key, fault) = faults
            .Where(fault => fault.Key == path || (fault.Key.EndsWith('/') && path.StartsWith(fault.Key)))
            .OrderBy(fault => fault.Key.Length)
            .LastOrDefault();
        if (fault is { Times: > 0 }) Set(key, fault.Times == 1 ? null : fault with { Times = fault.Times - 1 });
        return fault;
    }

    private static async Task<byte[]> UsualAnswer(HttpContext context, RequestDelegate next)
    {
        var (line, usual) = (context.Response.Body, new MemoryStream());
        context.Response.Body = usual;
        await next(context);
        await context.Response.BodyWriter.FlushAsync();
        context.Response.Body = line;
        return usual.ToArray();
    }

    private static async Task Send(HttpContext context, Fault fault, byte[] usual, CancellationToken end)
    {
        var response = context.Response;
        switch (fault.Reply)
        {
            case Reply.Usual:
                await response.Body.WriteAsync(usual, end);
                break;
            case Reply.Other:
                (response.StatusCode, response.ContentType, response.ContentLength) = (fault.Status, "text/html;charset=utf-8", null);
                await response.WriteAsync(fault.Body, end);
                break;
            case Reply.Redirection:
                (response.StatusCode, response.ContentLength) = (StatusCodes.Status307TemporaryRedirect, 0);
                response.Headers.Location = fault.Body == "" ? Elsewhere : fault.Body;
                break;
            case Reply.Half:
                response.ContentLength = Math.Max(usual.Length, 1);
                await response.Body.WriteAsync(usual.AsMemory(0, usual.Length / 2), end);
                await response.Body.FlushAsync(end);
                context.Abort();
                break;
            case Reply.Flood:
                response.ContentLength = null;
                for (var sent = 0; sent < 100; sent++) await response.Body.WriteAsync(Megabyte, end);
                break;
            case Reply.Silence:
                await Task.Delay(Timeout.Infinite, end);
                break;
        }
    }
}
