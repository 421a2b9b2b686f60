/*
 * Builds the game that the facility tests share, with its clock, shop, account and fleet joined in
 * one Surroundings object. The constructor makes the game first, because the orbit needs it, and
 * then adds the city and fills the wallet. Facility and Governor put finished pieces straight into
 * place, without any payment.
 */
using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>A game on Mars, past its tutorial, with one city of a thousand people.</summary>
internal sealed class Colony
{
    public Colony(string planetName = "Mars")
    {
        Game = new LMGame(Surroundings, planetName) { HasStarted = true };
        Game.Orbit = new LMOrbit(Game);
        City = new LMCity { SiteID = "city", Name = "Corwick", Population = 1000 };
        Game.Cities.Add(City);
        Wallet = 100_000;
    }

    public ManualClock Clock { get; } = new();
    public Shop Shop { get; } = new();
    public LMData Account { get; } = new();
    public LMGame Game { get; }
    public LMCity City { get; }

    public double Wallet
    {
        get => Surroundings.Fleet.FleetData.TotalResources;
        set => Surroundings.Fleet.FleetData.TotalResources = value;
    }

    public string LastNews => Game.NotificationHistory[^1].ValueForKey("title")!;

    /// <summary>
    /// Created on first use, since a field initializer could not refer to Clock, Shop and Account.
    /// </summary>
    private Surroundings Surroundings => surroundings ??= new Surroundings
    {
        Clock = Clock,
        Chance = new Chance(1),
        Settings = Shop.Settings,
        Account = Account,
        Fleet = new FleetDataSaveLoad(),
        Screens = Shop,
        Events = Shop,
    };

    private Surroundings? surroundings;

    public LMFacility Facility(LMFacilityType type, int level = 1, LMCity? city = null)
    {
        var facility = LMFacility.FacilityOfTypeAndLevelInCity(Game, type, level, city ?? City);
        (city ?? City).Facilities.Add(facility);
        return facility;
    }

    /// <summary>
    /// The governor ends up in the colony's own city.
    /// </summary>
    public LMGovernor Governor(LMGovernorType type, int level)
    {
        var governor = LMGovernor.GovernorForType(Game, type);
        governor.Level = level;
        governor.AssignToCity(Game, City);
        return governor;
    }

    /// <summary>The game as it comes back from its file.</summary>
    public LMGame Reopened()
    {
        // The copy shares the old Surroundings, so wallet and settings carry over, while Game
        // still points to the instance before the save.
        var game = Json.Read<LMGame>(Json.Write(Game))!;
        game.Attach(Surroundings);
        return game;
    }
}
