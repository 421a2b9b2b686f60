/*
 * Checks the order of the world bundles and the search for the bundle of a world.
 */
namespace Oravine.Model.Tests;

public class WorldBundlesTests
{
    [Fact]
    public void Every_bundle_stands_in_its_place_and_no_world_stands_twice()
    {
        // Other code takes a bundle by WorldBundles.All[(int)id], which works only while each one
        // stands at the index of its Id.
        Assert.Equal(Enumerable.Range(0, (int)LMWorldBundle.Count), WorldBundles.All.Select(bundle => (int)bundle.Id));
        Assert.Equal(45, WorldBundles.BuiltInPlanets.Distinct().Count());
        // The 45 built-in worlds fill the indices 0 to 44, so Random follows right after them.
        Assert.Equal("Random", WorldBundles.AllPlanets[45]);
    }

    [Theory]
    [InlineData("Triton", LMWorldBundle.Neptune)]
    [InlineData("triton", LMWorldBundle.Count)]
    [InlineData("Random", LMWorldBundle.Count)]
    public void Worlds_know_their_bundle(string planet, LMWorldBundle bundle)
    {
        // LMWorldBundle.Count stands for no bundle at all. Names must match in case, so triton is
        // not found.
        Assert.Equal(bundle, WorldBundles.BundleForPlanet(planet));
        Assert.Equal(bundle != LMWorldBundle.Count, WorldBundles.IsPlanetInBundle(planet, bundle));
        Assert.Equal(bundle != LMWorldBundle.Count, WorldBundles.PlanetsInBundleAtIndex((int)bundle)?.Contains(planet) == true);
    }
}
