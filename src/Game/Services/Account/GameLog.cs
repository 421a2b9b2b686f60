namespace Oravine.Game;

/// <summary>The publisher's log of what players gain and spend. What the numbers mean is the service's own business.</summary>
public sealed class GameLog(GameConfig services)
{
    private static readonly TimeSpan Limit = TimeSpan.FromSeconds(5);

    /// <returns>Whether the service has taken it; never while nobody is signed in.</returns>
    public async Task<bool> PushItemLog(int logType, int itemType, int getType, int useType, int amount, int total)
    {
        if (services.Target is not { } target) return false;

        var reply = await services.Ask(services.Settings.ItemLogServer, "pushitemlog", Limit,
            ("target", target), ("deviceid", services.DeviceID), ("logType", logType), ("itemType", itemType),
            ("getMode", getType), ("useMode", useType), ("amount", amount), ("total", total)).ConfigureAwait(false);
        return reply.IsSuccess;
    }
}
