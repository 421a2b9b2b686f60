using Oravine.Engine;

namespace Oravine.Game;

/// <summary>One planet's own maps. What is not set shows nothing.</summary>
public sealed class WorldTextures(PlanetMaps maps) : IDisposable
{
    private static readonly Texture Dark = new(1, 1, [0, 0, 0, 255]);
    private static readonly Texture NoRoutes = new(1, 1, [255, 255, 255, 255]);

    public Texture Ground { get; } = new(maps.Width, maps.Height, maps.Colour);
    public Texture Relief { get; } = new(maps.Width, maps.Height, maps.Slopes);
    public Texture Lights { get; set; } = Dark;

    /// <summary>Dark on routes, white elsewhere.</summary>
    public Texture Highways { get; set; } = NoRoutes;

    public void Dispose()
    {
        foreach (var texture in (Texture[])[Ground, Relief, Lights, Highways])
            if (texture != Dark && texture != NoRoutes) texture.Dispose();
    }
}
