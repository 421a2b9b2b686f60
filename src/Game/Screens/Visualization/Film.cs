using System.Collections.Immutable;
using System.Numerics;
using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A flight round the planet in play: how the globe stands at the beginning and at the end, and the light on it.</summary>
/// <param name="Habitability">The word for the worlds on which it is shown, see <see cref="LMGame.HabitabilityDesc"/>.</param>
/// <param name="Longitude">Of the place in the globe's middle, at the beginning.</param>
/// <param name="Spin">In degrees per second.</param>
/// <param name="SunFrom">As <see cref="PlanetView.SunAngle"/>.</param>
public sealed record Film(
    string Habitability, GlobePlace From, GlobePlace To, float Longitude, float Spin, float SunFrom, float SunTo, float Seconds)
{
    private const string Paradise = "Paradise", Habitable = "Habitable", Plantlife = "Plantlife", Barren = "Barren";

    public static readonly ImmutableArray<Film> All =
    [
        // Out of the dark, over the sea, past the towns at night, and up from a coast.
        new(Paradise, At(0, 0, 0.5f, 20, 25), At(0.55f, -0.1f, 2.2f, 8, 28), -20, 3, -75, -40, 20),
        new(Paradise, At(-0.3f, -3.3f, 6.9f, -52, 50), At(0.5f, -2.1f, 4.6f, -34, 40), -60, 1, -30, -50, 22),
        new(Paradise, At(-0.6f, 0.1f, 2.6f, 14, 12), At(0.1f, 0, 1.5f, 10, 26), 30, 3, -130, -62, 24),
        new(Paradise, At(0.8f, -0.9f, 5.2f, -6, 34), At(-0.45f, 0, 1.1f, 12, 28), -70, 2, -35, -55, 20),

        new(Habitable, At(0.9f, 0.4f, 1, 30, 20), At(-0.5f, -0.2f, 2.4f, 6, 30), -90, 3, -85, -45, 20),
        new(Habitable, At(0.4f, -2.7f, 5.8f, -46, 44), At(-0.4f, -2.7f, 5.8f, -46, 44), 10, 1.5f, -48, -48, 20),
        new(Habitable, At(0, 2.4f, 5.2f, 38, 20), At(0, 0, 1.3f, 4, 30), -40, 2, -60, -42, 22),
        new(Habitable, At(-1.1f, 0, 3, 0, 24), At(0.6f, 0, 1.2f, 16, 26), 80, 3, -110, -58, 22),

        new(Plantlife, At(0.2f, -0.1f, 0.7f, 12, 30), At(-0.7f, -0.6f, 3.4f, -8, 34), -60, 2.5f, -55, -40, 20),
        new(Plantlife, At(0, -3, 6.3f, -50, 46), At(0.3f, -0.6f, 2, -10, 32), 20, 1.5f, -70, -52, 22),

        new(Barren, At(-0.7f, 0.2f, 0.9f, 10, 20), At(0.8f, -0.3f, 3, 4, 24), -80, 2, -95, -60, 20),
        new(Barren, At(0.3f, -3.2f, 6.7f, -56, 30), At(-0.5f, -2.4f, 5.1f, -40, 26), -30, 1, -62, -78, 22),
        new(Barren, At(1.2f, 0.3f, 4, 12, 22), At(0, 0, 1.1f, 18, 24), 40, 2, -58, -74, 20),
    ];

    public static Film For(LMGame game, Chance chance)
    {
        Film[] fitting = [.. All.Where(film => film.Habitability == game.HabitabilityDesc())];
        return fitting[chance.Integer(0, fitting.Length)];
    }

    private static GlobePlace At(float x, float y, float scale, float latitude, float sunHeight) => new(new Vector2(x, y), scale, latitude, sunHeight);
}
