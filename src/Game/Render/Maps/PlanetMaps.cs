using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// What the globe's shader reads of a world, four bytes for each point, laid out like a <see cref="HeightMap"/>:
/// row 0 at the south pole, column 0 at 180° west.
/// </summary>
/// <param name="Colour">Red, green and blue of the bare ground; (value/255)² is linear light. Fourth: how rugged it is.</param>
/// <param name="Slopes">
/// The ground's normal eastwards and northwards (½ is level), then its height as a share of the world's range:
/// the third byte its whole 255ths, the fourth what is left of them in 256ths.
/// </param>
/// <param name="IsWorn">Wind, water or fire have wiped out its small craters.</param>
public sealed record PlanetMaps(int Width, int Height, byte[] Colour, byte[] Slopes, bool IsWorn = false)
{
    /// <summary>Few worlds have any.</summary>
    public OwnMaps? Own { get; init; }
}
