namespace Oravine.Model.Tests;

public class WorldPresetTests
{
    [Fact]
    public void Every_world_has_one_preset_and_one_ground() =>
        Assert.Equal(WorldPreset.All.Select(preset => preset.World).Order(), GroundRules.All.Select(rule => rule.World).Order());

    [Theory]
    [InlineData(0, 0, 0, 1, 0)]
    [InlineData(1, 0.2, 1, 0.87, 0.2)]
    public void Mars_by_degree_of_terraforming(float degree, double water, double bio, double ice, double oxygen)
    {
        var levels = WorldPreset.Of("Mars")!.AtPercentOfIdeal(degree);

        Assert.Equal(water, levels.WaterLevel, 6);
        Assert.Equal(ice, levels.IceLevel, 6);
        Assert.Equal(oxygen, levels.CloudColorLevel, 6);
        Assert.Equal((bio, 1, bio), (levels.BioLevel, levels.BioSpread, levels.CloudLevel));
    }

    [Fact]
    public void Unlisted_worlds_are_dry_cloudless_and_of_common_size()
    {
        Assert.Equal(new PlanetLevels(0, 0, 1, 1, 0, 0), WorldPreset.StartOf("Zugunda"));
        Assert.Equal(1, WorldPreset.ScaleForPlanet("Zugunda"));
        Assert.Equal(1, WorldPreset.ScaleForPlanet("mars"));
    }
}
