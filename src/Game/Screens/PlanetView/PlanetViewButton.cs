using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A round plate in a corner of the planet view. Its node bears the icon's name.</summary>
internal sealed record PlanetViewButton(string Icon, Action Tapped)
{
    private const float PlateSize = 34, IconSize = 17;

    private static readonly Drawing Disc = Shapes.Disc(Glass.Usual);

    /// <summary>The icon that tells how things stand; none if it never changes.</summary>
    public Func<string>? Now { get; init; }

    public Func<bool> IsLit { get; init; } = () => false;

    public void Add(Length x, Length y, float side, Node parent)
    {
        var button = UIKit.AddIconButton(x, y, side, side, parent);
        button.Node.Name = Icon;
        button.Clicked += Tapped;

        var plate = UIKit.AddImage((side - PlateSize) / 2, (side - PlateSize) / 2, PlateSize, PlateSize, button.Node);
        (plate.Drawing, plate.TakesTouches, button.Target) = (Disc, false, plate);

        const float margin = (PlateSize - IconSize) / 2;
        var icon = UIKit.AddImage(margin, margin, IconSize, IconSize, plate.Node);
        icon.TakesTouches = false;
        button.Clicked += Follow;
        icon.Node.EachMoment(Follow);

        void Follow() => (icon.PictureName, icon.Colour) = (Now?.Invoke() ?? Icon, IsLit() ? Tint.White : LMColors.LMColorBlueGlow);
    }
}
