namespace Oravine.Game.Tests;

public class UnneededMapsTests
{
    private static readonly UnneededMaps Maps = new(new HashSet<string> { "Mars", "Grutilo" }, new HashSet<string> { "Mars-deleted" });

    [Theory]
    [InlineData("Planet_Mars_Height.png", false)]
    [InlineData("Planet_Mars_Height_Mars-played.png", false)]
    [InlineData("Planet_Mars_Height_Mars-deleted.png", true)]
    [InlineData("Planet_Grutilo_Diffuse.png", false)]
    [InlineData("Planet_Seen once_Diffuse.png", true)]
    [InlineData("ResourceDist_site_Iron_Mars-played.png", false)]
    [InlineData("ResourceDist_site_Iron_Mars-deleted.png", true)]
    public void Only_what_no_game_can_need_again_goes(string file, bool isUnneeded) => Assert.Equal(isUnneeded, Maps.IsUnneeded(file));
}
