namespace Oravine.Model;

/// <summary>Films for which the player is rewarded.</summary>
public interface IFilms
{
    /// <summary>Nothing is offered for a film as long as there is none.</summary>
    bool CanPlay { get; }

    /// <param name="ended">
    /// Runs when the player is back on his screen, and hears whether he has seen the film to its end. Otherwise he gets nothing for it, and
    /// keeps what he had.
    /// </param>
    void Play(Action<bool> ended);
}
