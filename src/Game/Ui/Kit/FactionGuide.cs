using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Who speaks for a faction, drawn down to the knees. The window's lower edge hides where he ends, however tall it is.</summary>
internal static class FactionGuide
{
    /// <summary>Has him drawn, which takes longer than a frame may last, and keeps that for whoever shows him next in this size.</summary>
    public static void Prepare(string picture, float width, float height, Node screen)
    {
        var guide = UIKit.AddImage(0, 0, width, height, screen);
        (guide.PictureName, guide.IsEnabled) = (picture, false);
        guide.Node.EachMoment(() => guide.Prepare());
    }

    public static Image Add(LMFaction faction, Area place, Node screen)
    {
        var window = screen.AddChild("Guide");
        window.Add(new WholeWindow(isWide: false));
        var guide = UIKit.AddImage(place.X, place.Y, place.Width, place.Height, window);
        (guide.PictureName, guide.TakesTouches) = ($"FactionCharacter_{(int)faction}", false);
        return guide;
    }
}
