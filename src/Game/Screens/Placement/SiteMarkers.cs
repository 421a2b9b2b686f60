using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Something that stands on a map.</summary>
/// <param name="X">In parts of the map's width; <paramref name="Y"/> counts down in parts of its height.</param>
internal sealed record MapMarker(double X, double Y, float Side, string Picture, Tint Colour, string Name);

/// <summary>The places that stand on a planet already, with their names.</summary>
internal static class SiteMarkers
{
    private const float CitySide = 30, OutpostSide = 15, NameHeight = 15, NameSlack = 2;

    private static readonly Shadow Drop = new(Tint.Black.WithAlpha(0.7f), new(0.5f, -0.5f), 1);

    /// <summary>Icons have no patch, and white lines must be seen on white worlds, too.</summary>
    private static readonly Shadow IconDrop = new(Tint.Black, new(0.5f, -0.5f), 2.5f);

    /// <summary>On small planets they are larger.</summary>
    public static void Add(LMGame game, Node map)
    {
        var size = (float)LMConstants.LMPlanetSizeModifier((int)game.PlanetSize);
        Add(
        [
            .. game.Cities.Select(city => Marker(city, CitySide, game.FactionIcon(), Tint.White)),
            .. game.Outposts.Select(outpost => Marker(outpost, OutpostSide, game.FactionIcon(), Tint.White)),
            .. game.Natives.Villages.Select(village => Marker(village, OutpostSide, "Icon_Natives", LMColors.LMColorBlueGlow)),
        ], map);

        MapMarker Marker(LMSite site, float side, string picture, Tint colour) =>
            new(site.X, site.Y, side * size, picture, colour, site.Name);
    }

    /// <summary>Icons with their names. None of them leaves the map.</summary>
    public static void Add(IReadOnlyList<MapMarker> markers, Node map)
    {
        var icons = markers.Select(marker => AddIcon(marker, map)).ToArray();
        List<Rect> taken = [.. icons];
        foreach (var (marker, icon) in markers.Zip(icons)) taken.Add(AddName(marker, icon, taken, map));
    }

    /// <returns>Where it stands, from the map's upper left corner, y counting down.</returns>
    private static Rect AddIcon(MapMarker marker, Node map)
    {
        var side = marker.Side;
        var left = Math.Clamp((float)marker.X * map.Width() - side / 2, 0, map.Width() - side);
        var top = Math.Clamp((float)marker.Y * map.Height() - side / 2, 0, map.Height() - side - NameHeight);
        var icon = UIKit.AddImage(left, top, side, side, map);
        (icon.PictureName, icon.Colour, icon.Shadow, icon.TakesTouches) = (marker.Picture, marker.Colour, IconDrop, false);
        return new Rect(left, top, side, side);
    }

    /// <summary>
    /// In one line on a soft dark patch, so that it can be read on any ground. Below the icon, or above it where that covers fewer neighbours.
    /// </summary>
    private static Rect AddName(MapMarker marker, Rect icon, List<Rect> taken, Node map)
    {
        var patch = DarkPatch.Add(map);
        var label = UIKit.AddLabel(0, 0, map.Width(), NameHeight, map);
        UIKit.SetLabelFont(label, "Montserrat-Regular");
        UIKit.SetLabelSize(label, 10);
        (label.Text, label.Colour, label.Spacing, label.IsPlain, label.Wraps) = (marker.Name, Tint.White, 0, true, false);
        (label.Shadow, label.TakesTouches) = (Drop, false);

        var width = Math.Min(label.PreferredWidth + 1, map.Width());
        var left = Math.Clamp((float)marker.X * map.Width() - width / 2, 0, map.Width() - width);
        var below = new Rect(left, icon.Y + icon.Height, width, NameHeight);
        var above = below with { Y = icon.Y - NameHeight };
        var place = above.Y < 0 || Covered(below) <= Covered(above) ? below : above;
        UIKit.SetToRect(place.X, place.Y, place.Width, place.Height, label.Node);
        DarkPatch.Lay(patch, label);
        return place;

        int Covered(Rect room) => taken.Count(other => other.Overlaps(room.Inset(NameSlack)));
    }
}
