using Oravine.Model;

namespace Oravine.Game.Tests;

public class ResourceMapFilesTests
{
    [Fact]
    public void A_map_comes_back_the_right_way_up_and_a_damaged_one_not_at_all()
    {
        var folder = Directory.CreateTempSubdirectory("oravine").FullName;
        var files = new ResourceMapFiles(folder);
        var richness = new float[ResourceMap.Size * ResourceMap.Size];
        richness[3] = 1;

        files.Write("map.png", richness);
        Assert.Equal(richness, files.Read("map.png"));

        File.WriteAllText(Path.Combine(folder, "map.png"), "no picture");
        Assert.Null(files.Read("map.png"));
        Assert.Null(files.Read("missing.png"));
        Directory.Delete(folder, recursive: true);
    }
}
