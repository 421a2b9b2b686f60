namespace Oravine.Model;

/// <summary>For records within a game whose countdowns act on it: actions aren't saved.</summary>
public interface IPartOfGame
{
    /// <summary>Called for a new part and again after every load.</summary>
    void Attach(LMGame game);
}
