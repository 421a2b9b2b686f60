using Oravine.Engine;

namespace Oravine.Game;

// The roads between cities that trade with each other. A worker looks for their ways; of several lists only the newest is shown.
public sealed partial class WorldSphere
{
    private static readonly Texture NoRoads = new(1, 1, [255, 255, 255, 255]);

    private Task<Texture>? highways;
    private (IReadOnlyList<TradeRoute> Routes, WorldTextures? World) shownRoutes = ([], null);

    /// <summary>Give a new list when something has changed.</summary>
    public IReadOnlyList<TradeRoute> Routes { get; set; } = [];

    private void ShowHighways(WorldTextures world)
    {
        if (shownRoutes != (Routes, world) && ground is not null)
        {
            shownRoutes = (Routes, world);
            var (routes, heights) = (Routes, ground.Heights);
            highways = routes.Count == 0 ? Task.FromResult(NoRoads) : Task.Run(async () => Highways.Paint(await heights, routes));
        }

        if (highways is not { IsCompletedSuccessfully: true }) return;
        world.Highways = highways.Result;
        highways = null;
    }
}
