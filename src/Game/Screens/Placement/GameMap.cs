using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// A game's planet laid flat, or a part of it. A map rests, so it is painted only for a new size and when the planet
/// looks different.
/// </summary>
public sealed class GameMap : Component
{
    private const double SecondsBetweenLooks = 0.25, LeastChange = 0.002;
    private static readonly Rect Whole = new(0, 0, 1, 1);

    private readonly FlatPainter painter = new();
    private LMGame game = null!;
    private PlanetArt art = null!;
    private Task<PlanetMaps>? maps;
    private Rect part;
    private WorldTextures? world;
    private CityLightsRenderer? lights;
    private (Vector2 Size, PlanetLevels Levels, Texture Lights)? painted;

    public Image Picture { get; private set; } = null!;

    /// <param name="shownPart">In fractions of the map from its lower left corner.</param>
    public void Show(LMGame shownGame, PlanetArt planets, Rect? shownPart = null)
    {
        (game, art, part) = (shownGame, planets, shownPart ?? Whole);
        Picture = Node.Add<Image>();
        Picture.IsIconPlace = true;
        Repeat(nameof(Look), 0, SecondsBetweenLooks, Look);
    }

    protected override void OnDestroyed()
    {
        world?.Dispose();
        painter.Dispose();
    }

    private void Look()
    {
        if (!GameWindow.IsHere) return;
        maps ??= art.Maps.Of(game.planetName, game.gameID).Maps;
        if (!maps.IsCompletedSuccessfully || art.Shared is not { } shared) return;
        world ??= new WorldTextures(maps.Result);
        if (part == Whole) ShowLights(world, shared);

        var size = Frame.OnCanvas.Size * Stage.Screen.PixelsPerUnit;
        var levels = GameLook.LevelsOf(game);
        if (painted is { } last && last.Lights == world.Lights && size.X <= last.Size.X + 1 && !HasChanged(last.Levels, levels)) return;
        painted = (size, levels, world.Lights);
        Picture.Texture = painter.Paint(Stage.Assets, levels, world, shared, part, size);
    }

    private void ShowLights(WorldTextures shown, SharedMaps shared)
    {
        if (lights is null)
        {
            lights = new CityLightsRenderer(shared.Streets);
            lights.Refresh(GameLook.LightsOf(game), WorldPreset.ScaleForPlanet(game.planetName));
        }

        lights.Show(shown);
    }

    private static bool HasChanged(PlanetLevels before, PlanetLevels now) =>
        Visible(before).Zip(Visible(now)).Any(level => Math.Abs(level.First - level.Second) > LeastChange);

    private static double[] Visible(PlanetLevels levels) =>
        [levels.WaterLevel, levels.BioLevel, levels.BioSpread, levels.IceLevel, levels.LavaLevel];
}
