using Oravine.Core;

namespace Oravine.Game;

/// <summary>What a player answered who was asked how he likes the game.</summary>
public enum BKRaterResponse { Unrated, UnhappyDeclined, UnhappyAccepted, HappyDeclined, HappyAccepted }

/// <summary>The versions that were played since players are asked, the oldest first.</summary>
public sealed class BKRaterInfo : BKObject
{
    public List<BKRaterEntry> Entries { get; private set; } = [];
}

public sealed class BKRaterEntry : BKObject
{
    public string Version { get; set; } = "";

    /// <summary>In seconds since 1970.</summary>
    public long FirstInstalled { get; set; }

    public BKRaterResponse Response { get; set; }

    /// <summary>Also when he closed the question without an answer.</summary>
    public bool WasAsked { get; set; }
}
