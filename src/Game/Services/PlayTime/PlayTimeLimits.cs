namespace Oravine.Game;

/// <param name="Id">By which his hours are kept.</param>
/// <param name="Born">As his identity number says; none for a visitor, and where it can't be read: then there are no limits for him.</param>
public sealed record KnownPlayer(string Id, DateOnly? Born, bool IsVisitor);

/// <summary>How long minors and visitors may play.</summary>
public sealed class PlayTimeLimits
{
    /// <summary>Whose time runs from now on.</summary>
    public KnownPlayer? Player { get; private set; }

    public void Begin(KnownPlayer player) => Player = player;
}
