namespace Oravine.Model.Tests;

public class UnlockedWorldsTests
{
    private readonly Shop shop = new();

    private UnlockedWorlds Worlds => shop.Purchases.Worlds;

    [Theory]
    [InlineData("Io", PlayersPlace.Elsewhere, false, true)]
    [InlineData("Io", PlayersPlace.Elsewhere, true, false)]
    [InlineData("Io", PlayersPlace.Worlds, false, false)]
    [InlineData("Venus", PlayersPlace.Planet, true, true)] // played in an event
    public void A_new_world_is_greeted_where_it_disturbs_nobody(string planet, PlayersPlace place, bool popupOpen, bool greeted)
    {
        (shop.Place, shop.IsInformationOpen) = (place, popupOpen);

        shop.Purchases.DeliverProduct($"Planets.{planet}", isPurchase: false);

        Assert.True(Worlds.HasPurchasedPlanet(planet));
        Assert.Equal(greeted, shop.Popups.Any(popup => popup.Title == "Planet Unlocked" && popup.Text.Contains(planet)));
        Assert.Contains("LMNotificationAvailablePlanetsChanged", shop.Posted);
    }

    [Fact]
    public void A_bundle_unlocks_its_worlds_under_its_exact_key()
    {
        shop.Purchases.DeliverProduct("bundle.jupiter", isPurchase: false);
        Assert.False(Worlds.HasPurchasedPlanet("Io"));

        shop.Purchases.DeliverProduct("bundle.Jupiter", isPurchase: false);
        Assert.True(Worlds.HasPurchasedBundleAtIndex((int)LMWorldBundle.Jupiter));
        Assert.False(Worlds.HasPurchasedBundleAtIndex((int)LMWorldBundle.Saturn));
        Assert.Equal("Planets Unlocked", Assert.Single(shop.Popups).Title);
    }

    [Fact]
    public void Everything_includes_the_generator()
    {
        shop.Purchases.DeliverProduct("Planets.AllAccess", isPurchase: true);

        Assert.Equal(46, shop.Settings.LoadList("LMAvailablePlanets")!.Count);
        Assert.True(Worlds.HasPurchasedPlanet("Random"));
        Assert.True(shop.Settings.LoadBool("LMHasBoughtAllPlanetsUDKey"));
        Assert.Equal(["Planets.All"], shop.Settings.LoadList("LMPurchaseHistoryUDKey"));
    }
}
