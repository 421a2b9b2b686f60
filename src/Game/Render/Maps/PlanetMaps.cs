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
public sealed record PlanetMaps(int Width, int Height, byte[] Colour, byte[] Slopes)
{
    private const float FewCraters = 0.1f;

    /// <summary>With what the world's name tells besides. Takes a while for some: for workers.</summary>
    public static PlanetMaps Of(string world, int width, int height, byte[] colour, byte[] slopes) => new(width, height, colour, slopes)
    {
        Own = OwnMaps.Of(world),
        IsWorn = GroundRules.Of(world)?.CraterShare < FewCraters,
        MountainFoot = GroundRules.Of(world)?.MountainFoot ?? 0,
    };

    /// <summary>Few worlds have any.</summary>
    public OwnMaps? Own { get; init; }

    /// <summary>Wind, water or fire have wiped out its small craters.</summary>
    public bool IsWorn { get; init; }

    /// <summary>See <see cref="GroundRule.MountainFoot"/>.</summary>
    public float MountainFoot { get; init; }
}
