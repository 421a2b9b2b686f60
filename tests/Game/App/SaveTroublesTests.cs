using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class SaveTroublesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly ManualClock clock = new();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("data_????????????????????????????????.dat", "Older copies took their place")]
    [InlineData("data.dat", "Older copies took their place")]
    [InlineData("FleetInfo.json", "Older copies took their place")]
    [InlineData("FleetInfo*", "your wallet was filled anew")]
    public void What_happened_to_damaged_files_is_told_once(string files, string told)
    {
        for (var i = 0; i < 2; i++) Play(seconds: 100);
        foreach (var file in Directory.GetFiles(folder, files)) File.WriteAllText(file, "This was never one of ours.");

        Assert.Contains(told, Play(seconds: 4));
        Assert.DoesNotContain(folder, Play(seconds: 4));
    }

    [Fact]
    public void Of_a_world_without_files_no_folder_is_promised()
    {
        Play(seconds: 4);
        foreach (var file in Directory.GetFiles(folder, "data_*")) File.Delete(file);

        Assert.Contains("their files are missing: 1", Play(seconds: 4));
        Assert.Empty(Directory.GetDirectories(folder, "Unreadable*"));
    }

    [Fact]
    public void Who_takes_over_saves_from_the_cloud_hears_once_where_the_others_are()
    {
        Play(seconds: 4);
        var saves = new SaveFolder(folder, clock, new Encryption());
        var elsewhere = saves.Beside(Path.Combine(folder, "elsewhere"));
        elsewhere.Write("", Json.WriteBytes(new LMData { LumoraPoints = 777 }));
        Assert.True(new CloudExchange(saves, clock).Take(CloudSet.Read(elsewhere), CloudOption.UseCloudData));

        var told = Play(seconds: 4);
        Assert.Contains("not taken over: Mars", told);
        Assert.Contains(Directory.GetDirectories(folder, "Earlier*").Single(), told);
        Assert.DoesNotContain("not taken over", Play(seconds: 4));
    }

    /// <summary>All that can be read at the end.</summary>
    private string Play(double seconds)
    {
        using var run = new Run(folder, clock);
        run.Wait(seconds);
        run.App.Services.Fleet.FleetData.TotalResources++;
        return run.Text;
    }
}
