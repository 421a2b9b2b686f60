namespace Oravine.Game;

/// <summary>Something that the player is asked to agree to, whatever it costs.</summary>
/// <param name="Title">In English, to be looked up, like the answers.</param>
/// <param name="Question">As the player reads it.</param>
public sealed record Deal(string Title, string Picture, string Question)
{
    public string Yes { get; init; } = "Confirm";
    public string No { get; init; } = "Cancel";

    /// <summary>Asked before the question and again with the answer: the planet lives on while the player reads.</summary>
    public Func<bool> CanPay { get; init; } = () => true;

    /// <summary>Tells the player what is missing.</summary>
    public Action Refuse { get; init; } = () => { };

    public required Action Close { get; init; }

    /// <summary>A larger deal in place of this one.</summary>
    public (string Caption, Action Tapped)? Other { get; init; }
}
