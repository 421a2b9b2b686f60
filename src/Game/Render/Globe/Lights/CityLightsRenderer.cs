using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Keeps a planet's night lights up to date. Workers paint them; of several requests only the newest is shown.</summary>
public sealed class CityLightsRenderer(Lamps streets)
{
    private int latestRequestID;
    private Task<Texture?>? newest;

    /// <summary>Something is being painted or waits to be shown.</summary>
    public bool IsBusy => newest is not null;

    /// <summary>Call it whenever settlements appear, vanish or grow. The worker reads only this list, never the game.</summary>
    public void Refresh(IReadOnlyList<SiteLight> sites, float planetScale)
    {
        var id = Interlocked.Increment(ref latestRequestID);
        newest = Task.Run(() => CityLights.Paint(streets, sites, planetScale, () => Volatile.Read(ref latestRequestID) != id));
    }

    /// <summary>Once a frame: hands finished lights to the planet that is shown.</summary>
    public void Show(WorldTextures world)
    {
        if (newest is not { IsCompletedSuccessfully: true }) return;
        if (newest.Result is { } lights) world.Lights = lights;
        newest = null;
    }
}
