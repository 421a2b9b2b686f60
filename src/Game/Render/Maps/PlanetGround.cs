using Oravine.Model;

namespace Oravine.Game;

/// <summary>Answers the game's questions for heights from its planet's height map.</summary>
public sealed class PlanetGround(PlanetTextures textures) : IGround
{
    private const string NamelessWorld = "Lethe";

    public float ElevationAt(LMGame game, double x, double y)
    {
        var world = string.IsNullOrEmpty(game.planetName) ? NamelessWorld : game.planetName;
        return textures.Of(world, game.gameID).Heights.GetAwaiter().GetResult().ElevationAt(x, y);
    }

    /// <summary>The globe shows lava by its level alone; the ground under it stays.</summary>
    public void LavaChanged(LMGame game) { }
}
