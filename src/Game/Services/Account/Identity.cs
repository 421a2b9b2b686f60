namespace Oravine.Game;

/// <summary>What a question about who plays has brought.</summary>
public abstract record Identity;

public sealed record Known(KnownPlayer Player) : Identity;

/// <summary>He may play for a while without being known.</summary>
public sealed record Visitor(VisitorReason Reason) : Identity;

/// <summary>He has to sign in first.</summary>
public sealed record Stranger : Identity;

/// <summary>His real name and identity number are wanted.</summary>
public sealed record Nameless : Identity;

/// <summary>The name and the number that he gave weren't taken.</summary>
/// <param name="Words">The service's own, in Chinese; empty when it gave none.</param>
public sealed record NameRefused(string Words) : Identity;

public enum VisitorReason
{
    NoLogin,
    LoginRefused,
    NoNameCheck,

    /// <summary>The national service takes up to two days to look at a name.</summary>
    NameUnderWay,
    NameRefusedTooOften,
}
