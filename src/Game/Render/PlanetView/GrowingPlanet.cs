using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Lets a planet come alive before the viewer's eyes. It begins when the planet's maps are there.</summary>
/// <param name="levelsAt">What it shows at each part of the way, from 0 to 1.</param>
public sealed class GrowingPlanet(WorldSphere planet, float seconds, Func<float, PlanetLevels> levelsAt) : Component
{
    private float grown;

    /// <summary>Sleeps until then.</summary>
    public bool IsAwake { get; set; } = true;

    /// <summary>Last of all: what shows the game in play has its say before.</summary>
    protected override void OnLateStep()
    {
        var isSeen = planet.World is not null || !GameWindow.IsHere;
        if (IsAwake && isSeen) grown = Math.Min(1, grown + Stage.Time.Delta / seconds);
        planet.Levels = levelsAt(grown);
    }
}
