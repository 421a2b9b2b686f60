using System.Collections.Concurrent;
using System.Numerics;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The one set of ships for everything that flies. Each is built once, by a worker, when somebody first asks for it.</summary>
public sealed class ShipYard(Assets assets) : IDisposable
{
    private readonly ConcurrentDictionary<string, Lazy<Task<ShipModel?>>> ships = [];
    private readonly Lazy<Dictionary<string, ShipPlan>> plans = new(() => Read(assets));
    private ShipPainter? painter;

    /// <summary>For the window's thread.</summary>
    public ShipPainter Painter => painter ??= new ShipPainter(assets);

    public bool IsWarm { get; private set; }

    /// <summary>Draws what every ship needs, where nobody sees it.</summary>
    public void WarmUp()
    {
        IsWarm = true;
        using var speck = new Mesh([.. Mesh.Quad.Corners], [.. Mesh.Quad.Triangles]);
        Painter.Draw(new ShipModel("", default, speck, [new(default, 1)], [new(default, 1)]), new ShipLook(Quaternion.Identity), default, 1);
        Painter.Lay(new Vector2(-9), 1);
    }

    /// <summary>None when no ship has that name, or where no window shows it.</summary>
    public Task<ShipModel?> Of(string name) => GameWindow.IsHere
        ? ships.GetOrAdd(name, new Lazy<Task<ShipModel?>>(() => Task.Run(() => Build(name)))).Value
        : Task.FromResult<ShipModel?>(null);

    /// <summary>Nothing flies for a while.</summary>
    public void Rest() => painter?.Rest();

    public void Dispose() => painter?.Dispose();

    private ShipModel? Build(string name)
    {
        if (plans.Value.TryGetValue(name, out var plan)) return ShipModel.Build(plan);
        Log.Once($"There is no ship \"{name}\".");
        return null;
    }

    private static Dictionary<string, ShipPlan> Read(Assets assets) => assets.PathOf("ships", "ships.txt") is { } file
        ? ShipPlan.Read(File.ReadLines(file)).ToDictionary(plan => plan.Name)
        : [];
}
