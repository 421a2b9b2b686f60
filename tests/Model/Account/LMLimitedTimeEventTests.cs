using Oravine.Core;

namespace Oravine.Model.Tests;

[Collection(nameof(Configuration))]
public sealed class LMLimitedTimeEventTests : IDisposable
{
    private readonly ResourceGroup settings = OVRemoteResources.Instance.LimitedTimeEvents;
    private readonly ManualClock clock = new();

    public void Dispose() => OVRemoteResources.Instance.DefineResources();

    [Theory]
    [InlineData("", true)]
    [InlineData("autumn,spring", false)]
    [InlineData("autumn, spring", true)]
    [InlineData("springtime", true)]
    public void An_event_can_be_switched_off_from_outside(string killswitch, bool isActive)
    {
        settings["killswitch"] = killswitch;
        var running = new LMLimitedTimeEvent { LeanplumEventId = "spring", StartDate = new(clock.UtcNow), EndDate = new(clock.UtcNow) };

        Assert.Equal(isActive, running.IsActive(new Epoch(clock)));
    }
}
