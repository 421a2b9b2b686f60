using System.Collections.Concurrent;

namespace Oravine.Model;

public sealed partial class LMGame
{
    private readonly ConcurrentQueue<string> removeCitiesFromTradeRoutes = new();

    /// <summary>The others forget it with the next tick. May be called from any thread.</summary>
    public void RemoveCityFromTradeRoutes(string cityId) => removeCitiesFromTradeRoutes.Enqueue(cityId);

    private void EndLostTradeRoutes()
    {
        while (removeCitiesFromTradeRoutes.TryDequeue(out var lost))
        {
            foreach (var city in Cities) city.TradeRoutes.Remove(lost);
        }
    }
}
