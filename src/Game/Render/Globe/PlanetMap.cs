using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// A planet's flat map in the interface, or a small part of it. It is drawn by the globe's own shader from the same
/// levels, so both always agree.
/// </summary>
public sealed class PlanetMap : Graphic
{
    private readonly Material material = new("planet");

    public PlanetLevels Levels { get; set; }

    /// <summary>Asked in every frame: a planet's maps come late. Those of its globe need no second place on the card.</summary>
    public Func<WorldTextures?> World { get; set; } = () => null;
    public Func<SharedMaps?> Shared { get; set; } = () => null;

    /// <summary>Which part is seen, as fractions of the map from its lower left corner.</summary>
    public Rect Part { get; set; } = new(0, 0, 1, 1);

    protected override void Paint(Painter painter, float opacity)
    {
        if (World() is not { } world || Shared() is not { } shared) return;
        material.Show(Levels);
        material.Show(world, shared);
        material.Vectors["part"] = new(Part.X, Part.Y, Part.Width, Part.Height);
        painter.Draw(material, Frame.ToCanvas, Frame.Bounds, Colour.WithAlpha(Colour.A * opacity));
    }
}
