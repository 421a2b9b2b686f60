using Oravine.Core;

namespace Oravine.Model;

/// <param name="World">In English, to be looked up.</param>
/// <param name="Money">In thousands of credits; none while no game is played there.</param>
public sealed record WorldPurse(string World, double? Money);

/// <summary>What the games on all worlds have earned and nobody has fetched yet, and the way of it into the wallet.</summary>
/// <param name="openGame">None while a menu shows. Its purse counts as it is now, all others as they were saved.</param>
public sealed class WorldPurses(SavedGameStatsController games, FleetDataSaveLoad fleet, Func<LMGame?> openGame)
{
    /// <summary>Pirates leave transports of up to a hundred million alone.</summary>
    internal const float SafeTransport = 100_000;

    private const double OneCredit = 1 / LMConstants.LMCurrencyModifier;

    /// <summary>Nothing is fetched before the tutorial is over.</summary>
    public bool CanCollect => openGame()?.HasCompletedTutorial ?? true;

    /// <summary>The worlds from which the player last chose, whether a game is played there or not.</summary>
    public List<WorldPurse> Worlds()
    {
        var purses = Purses();
        return
        [
            .. from world in Section
               let here = purses.FindAll(purse => purse.World == world)
               select new WorldPurse(world, here.Count == 0 ? null : here.Sum(purse => purse.Money)),
        ];
    }

    /// <summary>Everything that the player owns in credits: all purses and the wallet.</summary>
    public double Total() => fleet.FleetData.TotalResources + Purses().Sum(purse => purse.Money);

    /// <summary>Fetches what lies on <see cref="Worlds"/> and in the open game. None when there is nothing to fetch.</summary>
    public Collection? Collect()
    {
        if (!CanCollect) return null;

        var (open, section) = (openGame()?.GameID, Section);
        return Pay(Purses().FindAll(purse => purse.GameID == open || section.Contains(purse.World)));
    }

    /// <summary>Fetches what a single game has earned, before it is lost. None when there is nothing to fetch.</summary>
    public Collection? CollectFrom(string gameID) => Pay(Purses().FindAll(purse => purse.GameID == gameID));

    /// <summary>What lies on some worlds together, in thousands.</summary>
    public double On(params IReadOnlyCollection<string> worlds) => Math.Max(0, Purses().Where(purse => worlds.Contains(purse.World)).Sum(purse => purse.Balance));

    /// <summary>
    /// Fetches what lies on the worlds of all galaxies, with a bonus for those that are won. Worlds that chance has made keep their own. None
    /// when there is nothing to fetch.
    /// </summary>
    public Collection? CollectGalaxies()
    {
        if (!CanCollect) return null;

        var purses = Purses().FindAll(purse => GalaxyRules.OfWorld(purse.World) is not null);
        var bonus = GalaxyRules.All
            .Where(galaxy => games.PercentCompleteForBundle(galaxy.Id) >= 100)
            .Sum(galaxy => purses.Where(purse => galaxy.Worlds.Contains(purse.World)).Sum(purse => purse.Money) * galaxy.Bonus / 100);
        return Pay(purses, bonus);
    }

    private IReadOnlyList<string> Section => WorldBundles.PlanetsInBundleAtIndex(fleet.FleetData.SelectedSection) ?? [];

    /// <summary>One write of the wallet's file pays and notes what was taken. Games that aren't open are neither read nor written.</summary>
    private Collection? Pay(List<Earnings> purses, double bonus = 0)
    {
        var total = purses.Sum(purse => purse.Money) + bonus;
        if (total < OneCredit) return null;

        var arrived = total <= SafeTransport ? total : MathF.Sqrt((float)total / SafeTransport) * (double)SafeTransport;
        foreach (var purse in purses) fleet.FleetData.MoneyFetched[purse.GameID] = purse.Fetched + purse.Balance;
        fleet.FleetData.TotalResources += arrived;
        fleet.SaveByJson();

        if (openGame() is { } open)
        {
            fleet.Settle(open);
            open.SaveGame();
        }

        return new Collection(arrived, total - arrived) { Bonus = bonus };
    }

    private List<Earnings> Purses()
    {
        var open = openGame();
        var purses = games.SavedGamesList().FindAll(game => game.GameID != open?.GameID)
            .ConvertAll(game => Of(game.GameID, game.PlanetName, games.MoneyOf(game), game.MoneyFetched));
        if (open is not null) purses.Add(Of(open.GameID, open.PlanetName, open.Money, open.MoneyFetched));
        return purses;

        Earnings Of(string gameID, string world, double money, double fetchedThen)
        {
            var fetched = fleet.FetchedFrom(gameID, fetchedThen);
            return new(gameID, world, money + fetchedThen - fetched, fetched);
        }
    }

    /// <param name="Balance">Below 0 it is a debt, which whoever empties the purse forgives.</param>
    /// <param name="Fetched">All that was taken from there before.</param>
    private sealed record Earnings(string GameID, string World, double Balance, double Fetched)
    {
        public double Money => Math.Max(0, Balance);
    }
}
