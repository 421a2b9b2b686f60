using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class WorldSphereTests : IDisposable
{
    private readonly Headless ui = new();
    private readonly WorldSphere globe;

    public WorldSphereTests()
    {
        globe = ui.Stage.Kept.AddChild("WorldSphere").Add<WorldSphere>();
        globe.Art = new PlanetArt(ui.Stage.Assets, new PlanetTextures(""), () => SharedMaps.Plain);
    }

    public void Dispose() => ui.Dispose();

    [Fact]
    public void A_flat_planet_is_thin_at_every_size()
    {
        globe.ActivateFlatPlanet(true);
        globe.Resize(2);
        Assert.Equal(new Vector3(2, 2, 0.01f), globe.Node.Pose.Scale);

        globe.ActivateFlatPlanet(false);
        Assert.Equal(new Vector3(2), globe.Node.Pose.Scale);
    }

    [Fact]
    public void A_parked_size_is_restored_once()
    {
        globe.Resize(1);
        globe.RestorePlanetScale();
        Assert.Equal(1, globe.Node.Pose.Scale.X);

        globe.BackupPlanetScale(3);
        globe.RestorePlanetScale();
        globe.Resize(2);
        globe.RestorePlanetScale();
        Assert.Equal(2, globe.Node.Pose.Scale.X);
    }

    [Fact]
    public void Worlds_side_by_side_keep_their_sizes_and_their_way_of_turning()
    {
        globe.PopulateWithDefaultValues("Venus");
        Assert.True(globe.RetrogradeRotation);

        globe.PopulateWithPercentOfIdeal("Mars", 1);
        globe.SetScaleForPlanet(3, includeWorldScale: true);
        Assert.Equal(2.01f, globe.Node.Pose.Scale.X, 3);
        Assert.Equal(0.2, globe.Levels.WaterLevel, 6);
        Assert.False(globe.RetrogradeRotation);
    }

    [Theory]
    [InlineData(false, -1)]
    [InlineData(true, 1)]
    public void Retrograde_worlds_turn_the_other_way(bool isRetrograde, int direction)
    {
        globe.Populate("Mars", WorldPreset.StartOf("Mars"), isRetrograde);
        globe.Longitude = 0;
        globe.RotationSpeed = 10;
        ui.Hand.Wait(1);
        Assert.Equal(direction * 10, globe.Longitude, 0.5f);
    }
}
