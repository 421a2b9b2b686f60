using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Who speaks for a faction, drawn down to the knees. The window's lower edge hides where he ends, however tall it is.</summary>
internal static class FactionGuide
{
    public static void Add(LMFaction faction, Rect place, Node screen)
    {
        var window = screen.AddChild("Guide");
        window.Add(new WholeWindow(isWide: false));
        var guide = UIKit.AddImage(place.X, place.Y, place.Width, place.Height, window);
        (guide.PictureName, guide.TakesTouches) = ($"FactionCharacter_{(int)faction}", false);
    }
}
