using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The places that stand on a planet already, with their names.</summary>
internal static class SiteMarkers
{
    private const float CitySide = 30, OutpostSide = 15, NameHeight = 15, NameMargin = 20;

    private static readonly Shadow Drop = new(Tint.Black.WithAlpha(0.7f), new(0.5f, -0.5f), 1);
    private static readonly Shadow DarkPatch = new(Tint.Hex(0x04101B, 0.85f), Blur: 6);

    /// <summary>On small planets they are larger.</summary>
    public static void Add(LMGame game, Node map)
    {
        var size = (float)LMConstants.LMPlanetSizeModifier((int)game.PlanetSize);
        foreach (var city in game.Cities) Add(map, city, CitySide * size, game.FactionIcon(), Tint.White);
        foreach (var outpost in game.Outposts) Add(map, outpost, OutpostSide * size, game.FactionIcon(), Tint.White);
        foreach (var village in game.Natives.Villages)
            Add(map, village, OutpostSide * size, "Icon_Natives", LMColors.LMColorBlueGlow);
    }

    private static void Add(Node map, LMSite site, float side, string picture, Tint colour)
    {
        var (left, top) = (map.Width() * (float)site.X - side / 2, map.Height() * (float)site.Y - side / 2);
        AddIcon(left, top, side, picture, colour, map);
        var nameWidth = side + 2 * NameMargin;
        var lowest = map.Height() - NameHeight;
        AddName(Math.Clamp(left - NameMargin, 0, map.Width() - nameWidth), Math.Min(top + side, lowest), nameWidth, site.Name, map);
    }

    public static Image AddIcon(float left, float top, float side, string picture, Tint colour, Node map)
    {
        var icon = UIKit.AddImage(left, 0, side, side, map);
        icon.Node.SetTop(-top);
        (icon.PictureName, icon.Colour, icon.Shadow, icon.TakesTouches) = (picture, colour, Drop, false);
        return icon;
    }

    /// <summary>On a soft dark patch, so that it can be read on any ground.</summary>
    public static Label AddName(float left, float top, float width, string name, Node map)
    {
        var label = UIKit.AddLabel(left, 0, width, NameHeight, map);
        label.Node.SetTop(-top);
        UIKit.SetLabelFont(label, "Montserrat-Regular");
        UIKit.SetLabelSize(label, 10);
        (label.Text, label.Colour, label.Spacing, label.IsPlain) = (name, Tint.White, 0, true);
        (label.Shadow, label.Glow, label.TakesTouches) = (Drop, DarkPatch, false);
        return label;
    }
}
