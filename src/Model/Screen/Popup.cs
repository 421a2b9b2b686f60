using System.Collections.Immutable;

namespace Oravine.Model;

/// <param name="Caption">In the current language.</param>
public sealed record PopupButton(string Caption, Action? Tapped = null)
{
    /// <summary>Below the caption, in small letters.</summary>
    public string Line { get; init; } = "";

    /// <summary>An answer that can't be given now; its caption says why.</summary>
    public bool IsOff { get; init; }

    /// <summary>Why it can't be given, if so. Asked when the popup is shown, which may be long after it was made.</summary>
    public Func<string?>? Refusal { get; init; }

    /// <summary>As the player sees it who looks now.</summary>
    public PopupButton Current => Refusal?.Invoke() is { } reason ? this with { Caption = reason, IsOff = true } : this;
}

/// <param name="Text">In the current language. "&amp;value" in it counts up to <paramref name="CountsTo"/>.</param>
/// <param name="Picture">The name of a picture, or nothing.</param>
/// <param name="Buttons">Without any, a tap closes the popup.</param>
public sealed record Popup(
    string Title, string Text, string Picture = "", double? CountsTo = null, params ImmutableArray<PopupButton> Buttons)
{
    /// <summary>In units of the screen; the usual size without one.</summary>
    public (float Width, float Height)? Size { get; init; }

    /// <summary>Whether a tap beside it closes it without an answer.</summary>
    public bool ClosesBeside { get; init; } = true;

    /// <summary>Escape gives the first answer, also when there are others.</summary>
    public bool EscapeActs { get; init; }

    /// <summary>Escape closes it without an answer, also where a tap beside it doesn't.</summary>
    public bool EscapeCloses { get; init; }

    /// <summary>
    /// Comes when the player watches his planet, nothing else is left to be read and his hand lies still. What he has just
    /// asked for comes at once.
    /// </summary>
    public bool Waits { get; init; }

    /// <summary>The player has got something.</summary>
    public bool IsGoodNews { get; init; }

    /// <summary>Its sign stands before the planet.</summary>
    public bool ShowsPlanet { get; init; }

    /// <summary>For a few words without a picture.</summary>
    public bool IsCentred { get; init; }
}
