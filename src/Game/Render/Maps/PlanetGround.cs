using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Answers the game's questions for heights from its planet's height map.</summary>
public sealed class PlanetGround(PlanetTextures textures) : IGround
{
    private const string NamelessWorld = "Lethe";

    public float ElevationAt(LMGame game, double x, double y) =>
        textures.Of(WorldOf(game), game.GameID).Heights.GetAwaiter().GetResult().ElevationAt(x, y);

    public void LavaChanged(LMGame game) => textures.CoolLava(WorldOf(game), game.GameID, game.LavaRatio()).ContinueWith(
        failed => Log.Error(nameof(PlanetTextures.CoolLava), failed.Exception!), TaskContinuationOptions.OnlyOnFaulted);

    private static string WorldOf(LMGame game) => string.IsNullOrEmpty(game.PlanetName) ? NamelessWorld : game.PlanetName;
}
