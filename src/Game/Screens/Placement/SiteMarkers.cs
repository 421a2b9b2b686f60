using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The places that stand on a planet already, with their names.</summary>
internal static class SiteMarkers
{
    private const float CitySide = 30, OutpostSide = 15, NameHeight = 15, NameSlack = 2;

    private static readonly Shadow Drop = new(Tint.Black.WithAlpha(0.7f), new(0.5f, -0.5f), 1);

    /// <summary>On small planets they are larger.</summary>
    public static void Add(LMGame game, Node map)
    {
        var size = (float)LMConstants.LMPlanetSizeModifier((int)game.PlanetSize);
        foreach (var city in game.Cities) Add(city, CitySide, game.FactionIcon(), Tint.White);
        foreach (var outpost in game.Outposts) Add(outpost, OutpostSide, game.FactionIcon(), Tint.White);
        foreach (var village in game.Natives.Villages) Add(village, OutpostSide, "Icon_Natives", LMColors.LMColorBlueGlow);

        void Add(LMSite site, float side, string picture, Tint colour) =>
            SiteMarkers.Add((float)site.X, (float)site.Y, side * size, picture, colour, site.Name, map);
    }

    /// <summary>An icon with its name below it. Neither leaves the map.</summary>
    /// <param name="x">In parts of the map's width; y counts down in parts of its height.</param>
    public static void Add(float x, float y, float side, string picture, Tint colour, string name, Node map)
    {
        var left = Math.Clamp(x * map.Width() - side / 2, 0, map.Width() - side);
        var top = Math.Clamp(y * map.Height() - side / 2, 0, map.Height() - side - NameHeight);
        var icon = UIKit.AddImage(left, top, side, side, map);
        (icon.PictureName, icon.Colour, icon.Shadow, icon.TakesTouches) = (picture, colour, Drop, false);
        AddName(x * map.Width(), top, side, name, map);
    }

    /// <summary>
    /// In one line on a soft dark patch, so that it can be read on any ground. Where a neighbour's name stands already, it stands above.
    /// </summary>
    private static void AddName(float centre, float iconTop, float iconSide, string name, Node map)
    {
        var patch = DarkPatch.Add(map);
        var label = UIKit.AddLabel(0, 0, map.Width(), NameHeight, map);
        UIKit.SetLabelFont(label, "Montserrat-Regular");
        UIKit.SetLabelSize(label, 10);
        (label.Text, label.Colour, label.Spacing, label.IsPlain, label.Wraps) = (name, Tint.White, 0, true, false);
        (label.Shadow, label.TakesTouches) = (Drop, false);

        var width = Math.Min(label.PreferredWidth + 1, map.Width());
        var left = Math.Clamp(centre - width / 2, 0, map.Width() - width);
        var (below, above) = (iconTop + iconSide, iconTop - NameHeight);
        var top = IsFree(below) || above < 0 || !IsFree(above) ? below : above;
        UIKit.SetToRect(left, top, width, NameHeight, label.Node);
        DarkPatch.Lay(patch, label);

        bool IsFree(float y)
        {
            var room = new Rect(left, -y, width, NameHeight).Inset(NameSlack);
            return !map.Children.Any(other => other != label.Node && other.Get<Label>() is not null && other.Frame().Overlaps(room));
        }
    }
}
