using Oravine.Core;

namespace Oravine.Model;

/// <summary>Whose decks hold an event.</summary>
/// <param name="Copies">How many of its cards lie in a game's deck. A card that has lost its place there isn't played.</param>
public sealed record DeckPlace(Func<LMGame, int> Copies)
{
    /// <summary>Month and day on which the event lies on top of every deck. It happens on no other.</summary>
    public (int Month, int Day)? Holiday { get; private init; }

    /// <summary>For all; experts may get more of it.</summary>
    public static DeckPlace Usual(int onExpert = 1) => new(game => IsExpert(game) ? onExpert : 1);

    public static DeckPlace ExpertOnly { get; } = new(game => IsExpert(game) ? 1 : 0);

    public static DeckPlace FlatPlanet { get; } = new(game => game.Surroundings.Settings.LoadBool(LMConstants.LMFlatEarthEnabled) ? 1 : 0);

    /// <summary>Where natives live; experts may get more of it.</summary>
    public static DeckPlace Villages(int onExpert = 1) =>
        new(game => game.Natives.Villages.Count == 0 ? 0 : IsExpert(game) ? onExpert : 1);

    /// <summary>For one world alone.</summary>
    public static DeckPlace World(string name, int copies, int onExpert) =>
        new(game => game.PlanetName != name ? 0 : IsExpert(game) ? onExpert : copies);

    public static DeckPlace Of(LMFaction faction) => new(game => game.FactionID == faction ? 1 : 0);

    public static DeckPlace On(int month, int day) => new(_ => 0) { Holiday = (month, day) };

    public bool IsOpen(LMGame game) => Holiday is null ? Copies(game) > 0 : IsHoliday(game.Surroundings.Clock);

    public bool IsHoliday(Clock clock) => Holiday == (clock.LocalNow.Month, clock.LocalNow.Day);

    private static bool IsExpert(LMGame game) => game.Difficulty == LMGameDifficulty.Expert;
}
