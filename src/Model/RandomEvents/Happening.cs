using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>
/// What happens, as the player reads it, in his language. Nothing of it is done yet: <see cref="LMEris"/> alone does,
/// shows and notes it.
/// </summary>
public sealed record Happening(string Title, string Text)
{
    /// <summary>For long stories.</summary>
    public bool IsLarge { get; init; }

    /// <summary>The name of a picture; the faction's sign without one. Empty for words that stand alone, in what follows, too.</summary>
    public string? Picture { get; init; }

    /// <summary>Whether the event log keeps it. Of a question it keeps the answer instead.</summary>
    public bool IsNoted { get; init; } = true;

    /// <summary>What is done at once, before the player reads of it.</summary>
    public Action? Effect { get; init; }

    /// <summary>What the player gets at once.</summary>
    public Gain Gain { get; init; }

    /// <summary>
    /// The city, facility, mine or other thing that a question is about. If it is gone when the answer comes, nothing is
    /// paid and nothing happens.
    /// </summary>
    public object? Target { get; init; }

    /// <summary>None for news. The first stands on the right, the second on the left, the third between them. One is always free.</summary>
    public ImmutableArray<Answer> Answers { get; init; } = [];
}

/// <param name="Caption">Of its button.</param>
/// <param name="Sentence">What the event log adds to the question. Without it and without an aftermath, the log keeps nothing.</param>
public sealed record Answer(string Caption, string? Sentence = null)
{
    /// <summary>Below the caption, in small letters.</summary>
    public string Line { get; init; } = "";

    public Price Price { get; init; }
    public bool CostsCulturePoint { get; init; }
    public Gain Gain { get; init; }
    public Action? Effect { get; init; }

    /// <summary>Does what the answer brings, and tells how it ended.</summary>
    public Func<Aftermath>? Aftermath { get; init; }
}

/// <summary>What the player reads after an answer. The event log keeps the text.</summary>
public sealed record Aftermath(string Title, string Text);

/// <param name="Credits">In thousands.</param>
/// <param name="WalletShare">Of what is in the wallet then; below 0 it is lost.</param>
public readonly record struct Gain(double Credits = 0, int LumoraPoints = 0, int CulturePoints = 0, double WalletShare = 0);
