using Oravine.Engine;

namespace Oravine.Game;

/// <summary>One planet's own maps. What is not set shows nothing.</summary>
public sealed class WorldTextures(PlanetMaps maps) : IDisposable
{
    private static readonly Texture Dark = new(1, 1, [0, 0, 0, 255]);
    private static readonly Texture NoRoutes = new(1, 1, [255, 255, 255, 255]);

    /// <summary>Level ground above all seas, for as long as a planet's own maps are not there.</summary>
    public static WorldTextures Plain(GroundColour colour)
    {
        var pixel = new byte[4];
        colour.Write(pixel, 0, rugged: 0);
        return new WorldTextures(new PlanetMaps(1, 1, pixel, [128, 128, 255, 0]));
    }

    public bool IsWorn { get; } = maps.IsWorn;
    public Texture Ground { get; } = new(maps.Width, maps.Height, maps.Colour) { IsOnlyDrawn = true };
    public Texture Relief { get; } = new(maps.Width, maps.Height, maps.Slopes) { IsOnlyDrawn = true };
    public Texture Lights
    {
        get;
        set
        {
            if (field != Dark) field.Dispose();
            field = value;
        }
    } = Dark;

    /// <summary>Dark on routes, white elsewhere.</summary>
    public Texture Highways
    {
        get;
        set
        {
            if (field != NoRoutes) field.Dispose();
            field = value;
        }
    } = NoRoutes;

    public void Dispose()
    {
        Ground.Dispose();
        Relief.Dispose();
        Lights = Dark;
        Highways = NoRoutes;
    }
}
