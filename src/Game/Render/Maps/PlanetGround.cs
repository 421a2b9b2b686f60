using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Answers the game's questions for heights from its planet's height map.</summary>
public sealed class PlanetGround(PlanetTextures textures) : IGround
{
    private const string NamelessWorld = "Lethe";

    public float ElevationAt(LMGame game, double x, double y) =>
        textures.Of(WorldOf(game), game.GameID).Heights.GetAwaiter().GetResult().ElevationAt(x, y);

    public void LavaChanged(LMGame game)
    {
        var lava = game.LavaRatio();
        AppDelegate.Instance.Await(textures.CoolLava(WorldOf(game), game.GameID, lava), isWritten =>
        {
            if (isWritten) game.HighestLavaPercentage = lava;
        });
    }

    private static string WorldOf(LMGame game) => string.IsNullOrEmpty(game.PlanetName) ? NamelessWorld : game.PlanetName;
}
