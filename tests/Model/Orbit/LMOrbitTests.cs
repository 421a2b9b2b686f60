using Oravine.Core;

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

        Assert.Equal((price, seconds), (LMOrbit.PriceForSatelliteOfType(Game, type), LMOrbit.BuildTimeForType(Game, type)));
    }

    [Fact]
    public void Every_satellite_is_built_once_and_stays()
    {
        (colony.Wallet, colony.Account.LumoraPoints) = (1_000_000, 1000);

        foreach (var rule in SatelliteRules.All)
        {
            Assert.Equal(Purchase.Done, Orbit.BeginSatelliteConstructionOfType(Game, rule.Type, colony.City));
            Assert.Equal(Purchase.NotPossible, Orbit.BeginSatelliteConstructionOfType(Game, rule.Type, colony.City));

            var orbit = colony.Reopened().Orbit;
            orbit.ConstructionTimerForSatelliteOfType(rule.Type).IncrementWithCount(rule.BuildTime / 2);
            Assert.True(orbit.HasBuiltSatelliteOfType(rule.Type));

            Assert.True(Orbit.HurrySatelliteConstructionOfType(Game, rule.Type));
            Assert.Equal("Construction Complete", colony.LastNews);
            Assert.Equal(Purchase.NotPossible, Orbit.BeginSatelliteConstructionOfType(Game, rule.Type, colony.City));
        }

        Assert.Equal(colony.City.SiteID, Orbit.ElevatorBase);
    }

    [Fact]
    public void The_elevator_needs_the_equator()
    {
        colony.Wallet = 1_000_000;

        Assert.Equal(Purchase.NotPossible, Orbit.BeginSatelliteConstructionOfType(Game, LMSatelliteType.SpaceElevator));
        Assert.Equal(1_000_000, colony.Wallet);
    }

    [Fact]
    public void Calling_off_gives_back_what_is_not_spent()
    {
        (Game.FactionID, colony.Wallet) = (LMFaction.UNSA, 50_000);
        Orbit.BeginSatelliteConstructionOfType(Game, LMSatelliteType.Soletta);
        Orbit.ConstructSoletta.IncrementWithCount(10_800);

        Orbit.CancelSatelliteConstructionOfType(Game, LMSatelliteType.Soletta);
        Orbit.CancelSatelliteConstructionOfType(Game, LMSatelliteType.Soletta);

        Assert.Equal(37_500, colony.Wallet);
    }

    [Theory]
    [InlineData("Mars", "Phobos 2, Deimos 1")]
    [InlineData("Rodinia", "Moon 3")]
    [InlineData("Venus", "")]
    public void Worlds_have_their_moons(string world, string expected) =>
        Assert.Equal(expected, string.Join(", ", new Colony(world).Game.Orbit.Moons.Select(moon => $"{moon.Name} {(int)moon.Size}")));
}
