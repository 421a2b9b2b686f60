using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// The planet in the sky laid flat, or a part of it, with the maps that its globe shows. A map rests, so it is
/// painted only for a new size and when the planet looks different.
/// </summary>
public sealed class GameMap : Component
{
    private const double SecondsBetweenLooks = 0.25, LeastChange = 0.002;
    private static readonly Rect Whole = new(0, 0, 1, 1);

    private readonly FlatPainter painter = new();
    private LMGame game = null!;
    private WorldSphere globe = null!;
    private Rect part;
    private (Vector2 Size, PlanetLevels Levels, WorldTextures World, Texture Lights, bool IsNight)? painted;

    public Image Picture { get; private set; } = null!;

    /// <summary>Only towns and roads shine.</summary>
    public bool IsNight
    {
        get;
        set
        {
            field = value;
            Look();
        }
    }

    /// <param name="shownPart">In fractions of the map from its lower left corner.</param>
    public void Show(LMGame shownGame, WorldSphere shownGlobe, Rect? shownPart = null)
    {
        (game, globe, part) = (shownGame, shownGlobe, shownPart ?? Whole);
        Picture = Node.Add<Image>();
        Picture.IsIconPlace = true;
        Repeat(nameof(Look), 0, SecondsBetweenLooks, Look);
    }

    protected override void OnDestroyed() => painter.Dispose();

    private void Look()
    {
        if (!GameWindow.IsHere || globe.WorldOrSketch is not { } world || globe.Art.Shared is not { } shared) return;

        var size = Frame.OnCanvas.Size * Stage.Screen.PixelsPerUnit;
        var levels = GameLook.LevelsOf(game);
        if (painted is { } last && (last.World, last.Lights, last.IsNight) == (world, world.Lights, IsNight)
            && size.X <= last.Size.X + 1 && !HasChanged(last.Levels, levels)) return;
        painted = (size, levels, world, world.Lights, IsNight);
        Picture.Texture = painter.Paint(Stage.Assets, levels, world, shared, part, size, IsNight);
    }

    private static bool HasChanged(PlanetLevels before, PlanetLevels now) =>
        Visible(before).Zip(Visible(now)).Any(level => Math.Abs(level.First - level.Second) > LeastChange);

    private static double[] Visible(PlanetLevels levels) =>
        [levels.WaterLevel, levels.BioLevel, levels.BioSpread, levels.IceLevel, levels.LavaLevel];
}
