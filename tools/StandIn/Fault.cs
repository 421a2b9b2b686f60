using System.Collections.Immutable;

namespace Oravine.StandIn;

public enum Reply
{
    /// <summary>The right one, though perhaps late.</summary>
    Usual,

    /// <summary>The fault's own status and body.</summary>
    Other,

    /// <summary>Sends the game elsewhere, and what it has sent with it.</summary>
    Redirection,

    /// <summary>The connection breaks in the middle.</summary>
    Half,

    /// <summary>100 MB of blanks.</summary>
    Flood,
    Silence,
}

/// <summary>What goes wrong with a request.</summary>
public sealed record Fault(Reply Reply)
{
    public TimeSpan Delay { get; init; }

    /// <summary>Before it is over nobody gets an answer.</summary>
    public Task Wait { get; init; } = Task.CompletedTask;
    public int Status { get; init; } = StatusCodes.Status200OK;
    public string Body { get; init; } = "";

    /// <summary>The server does what it was asked, and only its answer goes wrong.</summary>
    public bool IsDone { get; init; }

    /// <summary>So many requests suffer from it; 0 stands for all.</summary>
    public int Times { get; init; }

    /// <summary>What servers do to their callers, by name.</summary>
    public static readonly ImmutableDictionary<string, Fault> Known = new Dictionary<string, Fault>
    {
        ["silence"] = new(Reply.Silence),
        ["slow"] = new(Reply.Usual) { Delay = TimeSpan.FromSeconds(7) }, // too late for those who wait for 5 seconds, but not for others
        ["error 500"] = new(Reply.Other) { Status = StatusCodes.Status500InternalServerError },
        ["a hotel's login page"] = new(Reply.Other) { Body = "<!DOCTYPE html><title>Welcome</title><p>Your room number, please.</p>" },
        ["somebody else's JSON"] = new(Reply.Other) { Body = """{"code":500}""" },
        ["an empty object"] = new(Reply.Other) { Body = "{}" },
        ["an empty success"] = new(Reply.Other) { Body = """{"error":0,"msg":"","data":""}""" },
        ["redirection"] = new(Reply.Redirection),
        ["half an answer"] = new(Reply.Half),
        ["100 MB"] = new(Reply.Flood),
        ["lost answer"] = new(Reply.Silence) { IsDone = true },
    }.ToImmutableDictionary();
}
