namespace Oravine.Model.Tests;

public sealed class AskersTests : IDisposable
{
    private readonly Disk disk = new();

    public void Dispose() => disk.Dispose();

    [Fact]
    public void What_was_asked_for_before_signing_in_or_with_this_account_is_his()
    {
        var device = new DeviceSettings(disk.Archive);
        var askers = new Askers(device);
        askers.Note("payment", "newcomer");
        device.Data.CloudAccount = "1001";
        askers.Note("payment", "Ann");
        askers.Note("payment", "Ann");
        Assert.Equal("newcomer, Ann, Anna", string.Join(", ", askers.Of("payment", "Anna")));

        // If she has only looked in, nobody knows yet whose that was.
        device.Data.CloudAccount = "1002";
        Assert.Equal("newcomer, Ben", string.Join(", ", askers.Of("payment", "Ben")));
        device.Data.CloudAccount = "1001";
        device.Data.Claim();
        device.Data.CloudAccount = "1002";
        Assert.Equal("Ben", string.Join(", ", askers.Of("payment", "Ben")));
        Assert.False(askers.IsWaiting("payment"));

        // He has what he waited for, and she still waits.
        askers.Note("payment", "Ben");
        device.Data.Claim();
        Assert.False(askers.Forget("payment"));
        Assert.False(askers.IsWaiting("payment"));
        device.Data.CloudAccount = "1001";
        Assert.True(askers.IsWaiting("payment"));
        Assert.True(askers.Forget("payment"));
    }

    /// <summary>It knew with whose worlds these were joined, but not whose they were first.</summary>
    [Fact]
    public void What_an_older_version_left_behind_is_not_the_next_accounts()
    {
        var device = new DeviceSettings(disk.Archive);
        var askers = new Askers(device);
        askers.Note("payment", "newcomer");
        (device.Data.CloudAccount, device.Data.WorldsOf) = ("1001", "1001");
        device.Data.Join("1002", new(), new());
        Assert.False(askers.IsWaiting("payment"));
        device.Data.Join("1001", new(), new());
        Assert.True(askers.IsWaiting("payment"));
    }
}
