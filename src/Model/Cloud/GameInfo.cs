namespace Oravine.Model;

/// <summary>What decides between two copies of a saved game.</summary>
/// <param name="TicksPlayed">None in a file of an older version.</param>
/// <param name="MoneyFetched">From its purse into the wallet, in thousands.</param>
/// <param name="SessionId">Drawn anew with every save.</param>
public sealed record GameInfo(string GameId, string PlanetName, long Increments, long? TicksPlayed, double MoneyFetched, int SessionId)
{
    public GameInfo(LMSavedGame saved) : this(
        saved.GameID, saved.Game.PlanetName, saved.Game.Increments, saved.Game.TicksPlayed, saved.Game.MoneyFetched, saved.Game.SaveID) { }

    /// <summary>Grows only while somebody plays; for an older file, which doesn't tell that, also while nobody does.</summary>
    public long Progress => TicksPlayed ?? Increments;

    public bool IsFurtherThan(GameInfo other) =>
        TicksPlayed is { } own && other.TicksPlayed is { } others ? own > others : Increments > other.Increments;
}
