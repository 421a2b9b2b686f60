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

    [Theory]
    [InlineData("data_backup*", "Your worlds are all still there.", "of your worlds")]
    [InlineData("data_*", "1 of your worlds could not be read.", "all still there")]
    public void Whose_account_is_lost_reads_what_begins_anew_and_what_became_of_his_worlds(string alsoDamaged, string told, string neverTold)
    {
        Play(seconds: 4);
        foreach (var file in Directory.GetFiles(folder, "data.dat").Concat(Directory.GetFiles(folder, alsoDamaged)))
            File.WriteAllText(file, "This was never one of ours.");

        var text = Play(seconds: 4);
        Assert.Contains($"so they begin anew.\n\n{told}", text);
        Assert.DoesNotContain(neverTold, text);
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
