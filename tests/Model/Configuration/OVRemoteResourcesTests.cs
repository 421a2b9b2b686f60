namespace Oravine.Model.Tests;

public class OVRemoteResourcesTests
{
    private readonly OVRemoteResources resources = new();

    [Fact]
    public void The_fallback_holds_only_until_the_values_are_defined()
    {
        Assert.True(resources.LimitedTimeEvents.Get("limited_time_events_enabled", true));

        resources.DefineResources();

        Assert.False(resources.LimitedTimeEvents.Get("limited_time_events_enabled", true));
        Assert.Equal("dailylp.14", resources.Store.Get("daily_lp_sku", "dailylp.14"));
    }

    [Fact]
    public void Values_are_read_in_the_type_the_reader_wants()
    {
        resources.DefineResources();

        Assert.Equal(-1, resources.LimitedTimeEvents.Get("spaceship_override", 0));
        Assert.Equal("5", resources.Store.Get("daily_lp_amount", ""));
        Assert.Equal(5, resources.Store.Get("daily_lp_amount", 0));
        Assert.Equal(10000f, resources.NewGame.Get("starting_credits", 0f));
        Assert.Equal(0.25, resources.GamePlay.Get("build_time_beginner", 0.0));
        Assert.Equal("False", resources.TesterMode.Get("property_editor", ""));
        Assert.Throws<FormatException>(() => resources.LimitedTimeEvents.Get("title", 0));
    }

    [Fact]
    public void Defining_again_forgets_every_change()
    {
        resources.DefineResources();
        resources.Mining["iron_value"] = 800;
        resources.Mining["dust_value"] = 1;

        resources.DefineResources();

        Assert.Equal(8, resources.Mining.Get("iron_value", 0));
        Assert.Equal(0, resources.Mining.Get("dust_value", 0));
    }

    [Fact]
    public void A_value_of_another_type_is_refused() =>
        Assert.Throws<ArgumentException>(() => resources.GamePlay["build_time"] = 1.0);
}
