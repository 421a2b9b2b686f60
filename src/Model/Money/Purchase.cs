namespace Oravine.Model;

/// <summary>What comes of an offer. Whatever isn't <see cref="Done"/> has changed nothing.</summary>
public enum Purchase { Done, TooExpensive, NotPossible, PriceChanged }
