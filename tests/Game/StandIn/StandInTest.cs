using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>A stand-in of its own for each test, and somebody who asks it.</summary>
public abstract class StandInTest : IDisposable
{
    protected StandInTest() => Client = new HttpClient { BaseAddress = Server.Address };

    protected StandInServer Server { get; } = new();
    protected HttpClient Client { get; }

    public void Dispose()
    {
        Client.Dispose();
        Server.Dispose();
    }
}
