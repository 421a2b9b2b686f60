/*
 * The tests feed single keys to Set on a fresh OVRemoteResources and check that its typed
 * properties follow, then read values back with Get in a type of the caller's choosing. Each test
 * gets its own instance, and the expected numbers are the shipped defaults.
 */
namespace Oravine.Model.Tests;

public class OVRemoteResourcesTests
{
    private readonly OVRemoteResources resources = new();

    [Fact]
    public void Values_set_by_key_reach_their_properties_until_they_are_defined_again()
    {
        // The values come as int, text and long, and "GamePlay" differs in case from the
        // "gameplay" used below, so Set has to convert and ignore that difference.
        Assert.True(resources.Set("ads.ad_lp_max", 7));
        Assert.True(resources.Set("GamePlay.build_time", "0.75"));
        Assert.True(resources.Set("governors.pack2_ratio_rare", 50));
        Assert.True(resources.Set("governors.daily_epic_increase", 11L));
        Assert.True(resources.Set("store.7_day_fastforward_pack_items", "LP.1"));
        Assert.Equal((7, 0.75f, 50, 11, "LP.1"), Changed());

        resources.DefineResources();
        Assert.Equal((3, 1f, 5, 10, "fastforward.168,LP.75"), Changed());
    }

    /// <summary>
    /// Refusals cover an unknown name, an unknown or absent group, a key that stops at a group, and
    /// text, NaN or sizes that int and float cannot hold.
    /// </summary>
    [Theory]
    [InlineData("ads.ad_lp_most", 5)]
    [InlineData("bads.ad_lp_max", 5)]
    [InlineData("ad_lp_max", 5)]
    [InlineData("governors.pack1", 5)]
    [InlineData("ads.ad_lp_max", "many")]
    [InlineData("ads.ad_lp_max", 1e12)]
    [InlineData("gameplay.build_time", double.NaN)]
    [InlineData("gameplay.build_time", 1e300)]
    public void What_does_not_fit_changes_nothing(string key, object value)
    {
        Assert.False(resources.Set(key, value));
        Assert.Equal((3, 1f), (resources.Ads.AdLpMax, resources.GamePlay.BuildTime));
    }

    [Fact]
    public void By_key_values_are_read_in_the_type_the_reader_wants()
    {
        Assert.Equal("5", resources.Store.Get("daily_lp_amount", ""));
        Assert.Equal(10000f, resources.NewGame.Get("starting_credits", 0f));
        Assert.Equal("False", resources.TesterMode.Get("property_editor", ""));
        Assert.False(resources.LimitedTimeEvents.Get("limited_time_events_enabled", true));
        // An unknown key gives the fallback, but a known one that cannot be converted throws.
        Assert.Equal(8, resources.Store.Get("unheard_of", 8));
        Assert.Throws<FormatException>(() => resources.LimitedTimeEvents.Get("title", 0));
    }

    private (int, float, int, int, string) Changed() => (resources.Ads.AdLpMax, resources.GamePlay.BuildTime,
        resources.Governors.Pack2.Ratio.Rare, resources.Governors.Daily.Epic.Increase, resources.Store.SevenDayPack.Items);
}
