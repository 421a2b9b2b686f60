using System.Collections.Immutable;
using System.Numerics;

namespace Oravine.Game;

/// <summary>A ball of gas: bands of colour from pole to pole, stirred by storms.</summary>
/// <param name="Bands">How many there are.</param>
/// <param name="Storms">How far they push the bands about.</param>
public sealed record GiantPlanet(string Name, float Bands, float Storms, params ImmutableArray<Vector3> Colours)
{
    private const int Width = 1024, Height = 512;

    private static readonly ImmutableArray<GiantPlanet> All =
    [
        new("Jupiter", 15, 0.4f, new(0.93f, 0.88f, 0.78f), new(0.74f, 0.55f, 0.4f), new(0.9f, 0.82f, 0.7f), new(0.6f, 0.42f, 0.33f), new(0.86f, 0.74f, 0.6f)),
        new("Saturn", 11, 0.35f, new(0.92f, 0.84f, 0.66f), new(0.83f, 0.72f, 0.53f), new(0.95f, 0.89f, 0.74f), new(0.78f, 0.68f, 0.52f)),
        new("Uranus", 5, 0.2f, new(0.68f, 0.87f, 0.89f), new(0.62f, 0.83f, 0.87f), new(0.72f, 0.9f, 0.9f)),
        new("Neptune", 8, 0.7f, new(0.28f, 0.45f, 0.85f), new(0.22f, 0.36f, 0.76f), new(0.4f, 0.58f, 0.92f)),
    ];

    public static GiantPlanet? Of(string name) => All.FirstOrDefault(giant => giant.Name == name);

    public PlanetMaps Paint()
    {
        var colour = new byte[Width * Height * 4];
        var slopes = new byte[Width * Height * 4];
        Parallel.For(0, Height, y =>
        {
            for (var x = 0; x < Width; x++)
            {
                var at = (y * Width + x) * 4;
                var shade = ColourAt(Sphere.Point((x + 0.5f) / Width, (y + 0.5f) / Height)) * 255;
                (colour[at], colour[at + 1], colour[at + 2]) = ((byte)shade.X, (byte)shade.Y, (byte)shade.Z);
                (slopes[at], slopes[at + 1], slopes[at + 2]) = (128, 128, 128);
            }
        });
        return new PlanetMaps(Width, Height, colour, slopes);
    }

    private Vector3 ColourAt(Vector3 ground)
    {
        // Stretched along the winds, so that storms become streaks.
        var wind = new Vector3(ground.X, ground.Y * 5, ground.Z);
        var storm = Grain.Sum(wind + new Vector3(Grain.Sum(wind, 1.6f, 3, 0.5f, 3)), 2.2f, 5, 0.55f, 7);
        var band = (ground.Y * 0.5f + 0.5f) * Bands + Storms * storm + 0.8f * Grain.Sum(new Vector3(0, ground.Y, 0), 6, 3, 0.6f, 5);
        var step = (int)MathF.Floor(band);
        var part = band - step;
        return Vector3.Lerp(Of(step), Of(step + 1), part * part * (3 - 2 * part)) * (1 + 0.05f * storm);

        Vector3 Of(int index) => Colours[(index % Colours.Length + Colours.Length) % Colours.Length] * 0.95f;
    }
}
