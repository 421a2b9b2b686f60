using Oravine.Core;

namespace Oravine.Model;

/// <summary>Something that may befall a colony.</summary>
/// <param name="Name">Decks are saved by it, so it never changes.</param>
/// <param name="Draw">
/// Finds a target, draws the numbers and tests them. It changes nothing: it tells what happens, or gives nothing where
/// the event doesn't apply.
/// </param>
public sealed record RandomEvent(string Name, DeckPlace Place, Func<LMGame, Chance, Happening?> Draw);
