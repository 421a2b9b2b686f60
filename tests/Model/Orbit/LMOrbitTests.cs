namespace Oravine.Model.Tests;

public class LMOrbitTests
{
    private readonly Colony colony = new();

    public LMOrbitTests() => colony.Game.Economy = 0;

    private LMGame Game => colony.Game;
    private LMOrbit Orbit => colony.Game.Orbit;

    [Theory]
    [InlineData(LMSatelliteType.SpaceElevator, LMFaction.FFI, 50_000, 129_600)]
    [InlineData(LMSatelliteType.SpaceElevator, LMFaction.Sons, 100_000, 129_600)]
    [InlineData(LMSatelliteType.SkyFarm, LMFaction.Sons, 25_000, 86_400)]
    [InlineData(LMSatelliteType.PlanetaryDefenseNetwork, LMFaction.Gaians, 50_000, 86_400)]
    public void A_faction_builds_its_own_satellite_for_half(LMSatelliteType type, LMFaction faction, double price, int seconds)
    {
        Game.FactionID = faction;

        Assert.Equal((Price.Credits(price), seconds), (LMOrbit.PriceForSatelliteOfType(Game, type), LMOrbit.BuildTimeForType(Game, type)));
    }

    [Fact]
    public void Every_satellite_is_built_once_and_stays()
    {
        var colony = new Colony("Cretacea") { Wallet = 1_000_000 };
        var (game, orbit, city) = (colony.Game, colony.Game.Orbit, colony.City);
        (game.Economy, colony.Account.LumoraPoints, city.Y) = (0, 1000, 0.5);

        foreach (var rule in SatelliteRules.All)
        {
            Assert.Equal(Purchase.Done, orbit.BeginSatelliteConstructionOfType(game, rule.Type, socket: city));
            Assert.Equal(Purchase.NotPossible, orbit.BeginSatelliteConstructionOfType(game, rule.Type, socket: city));

            var reopened = colony.Reopened().Orbit;
            reopened.ConstructionTimerForSatelliteOfType(rule.Type).IncrementWithCount(rule.BuildTime / 2);
            Assert.True(reopened.HasBuiltSatelliteOfType(rule.Type));

            Assert.Equal(Purchase.Done, orbit.HurrySatelliteConstructionOfType(game, rule.Type));
            Assert.Equal("Construction Complete", colony.LastNews);
            Assert.Equal(Purchase.NotPossible, orbit.HurrySatelliteConstructionOfType(game, rule.Type));
            Assert.Equal(Purchase.NotPossible, orbit.BeginSatelliteConstructionOfType(game, rule.Type, socket: city));
        }

        Assert.Same(city, orbit.ElevatorCity(game));
    }

    [Fact]
    public void An_order_holds_only_as_it_was_read()
    {
        var price = LMOrbit.PriceForSatelliteOfType(Game, LMSatelliteType.Soletta);
        colony.Wallet = price.Amount - 1;
        Assert.Equal(Purchase.TooExpensive, Begin(LMSatelliteType.Soletta));

        colony.Wallet = 1_000_000;
        Assert.Equal(Purchase.PriceChanged, Begin(LMSatelliteType.Soletta, Price.Credits(price.Amount / 2)));
        Assert.Equal(Purchase.NotPossible, Begin(LMSatelliteType.PlanetaryDefenseNetwork));
        Assert.Equal(Purchase.NotPossible, Begin(LMSatelliteType.SpaceElevator));
        Assert.Equal(Purchase.NotPossible, Begin(LMSatelliteType.SpaceElevator, socket: colony.City));

        colony.City.Y = 0.5;
        colony.City.Remove(Game);
        Assert.Equal(Purchase.NotPossible, Begin(LMSatelliteType.SpaceElevator, socket: colony.City));
        Assert.Equal(1_000_000, colony.Wallet);

        Game.Difficulty = LMGameDifficulty.Expert;
        Assert.Equal(Purchase.NotPossible, Begin(LMSatelliteType.Soletta));
        Assert.Equal(Purchase.Done, Begin(LMSatelliteType.PlanetaryDefenseNetwork));
    }

    [Fact]
    public void Calling_off_gives_back_what_is_not_spent()
    {
        (Game.FactionID, colony.Wallet) = (LMFaction.UNSA, 50_000);
        Begin(LMSatelliteType.Soletta);
        Orbit.ConstructSoletta.IncrementWithCount(10_800);

        Orbit.CancelSatelliteConstructionOfType(Game, LMSatelliteType.Soletta);
        Orbit.CancelSatelliteConstructionOfType(Game, LMSatelliteType.Soletta);

        Assert.Equal(37_500, colony.Wallet);
    }

    [Theory]
    [InlineData(64_799, "Construction Canceled", 1)]
    [InlineData(64_800, "Space Elevator Lost", 0)]
    public void The_elevator_falls_with_its_city(int ticks, string news, double refund)
    {
        (Game.FactionID, colony.Wallet, colony.City.Y) = (LMFaction.UNSA, 100_000, 0.5);
        Begin(LMSatelliteType.SpaceElevator, socket: colony.City);
        Orbit.ConstructSpaceElevator.IncrementWithCount(ticks);

        colony.City.Remove(Game);
        Game.IncrementResources(2, 2);

        Assert.Equal((false, news), (Orbit.HasBuiltSpaceElevator, colony.LastNews));
        Assert.InRange(colony.Wallet, refund, 2 * refund);
    }

    [Theory]
    [InlineData("Mars", LMGameDifficulty.Beginner, true, "Beginner Mode", 5)]
    [InlineData("Mars", LMGameDifficulty.Normal, false, "Spaceport Required", 5)]
    [InlineData("Mars", LMGameDifficulty.Normal, true, null, 5)]
    [InlineData("Mars", LMGameDifficulty.Expert, true, null, 6)]
    [InlineData("Cretacea", LMGameDifficulty.Beginner, true, null, 6)]
    public void The_orbit_opens_with_a_spaceport(string world, LMGameDifficulty difficulty, bool isAtWork, string? refusal, int listed)
    {
        var colony = new Colony(world);
        colony.Game.Difficulty = difficulty;
        colony.Facility(LMFacilityType.Population3Spaceport).IsDisabled = !isAtWork;

        Assert.Equal(refusal, LMOrbit.WhyNot(colony.Game)?.Title);
        Assert.Equal(listed, LMOrbit.ListedSatellites(colony.Game).Count());
        Assert.Equal(difficulty == LMGameDifficulty.Expert ? 4 : 0,
            SatelliteRules.All.Count(rule => LMOrbit.WhyNot(colony.Game, rule.Type) is not null));

        colony.Game.Orbit.HasBuiltSkyFarm = true;
        Assert.Equal(difficulty == LMGameDifficulty.Beginner ? refusal : null, LMOrbit.WhyNot(colony.Game)?.Title);
    }

    [Theory]
    [InlineData("Mars", "Phobos 2, Deimos 1")]
    [InlineData("Rodinia", "Moon 3")]
    [InlineData("Venus", "")]
    public void Worlds_have_their_moons(string world, string expected) =>
        Assert.Equal(expected, string.Join(", ", new Colony(world).Game.Orbit.Moons.Select(moon => $"{moon.Name} {(int)moon.Size}")));

    private Purchase Begin(LMSatelliteType type, Price? agreed = null, LMCity? socket = null) =>
        Orbit.BeginSatelliteConstructionOfType(Game, type, agreed, socket);
}
