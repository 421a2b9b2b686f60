using System.Numerics;
using System.Text.RegularExpressions;
using Oravine.Engine;

namespace Oravine.Game.Tests;

/// <summary>What a player would stumble over: letters beyond their room, and buttons that claim the same spot.</summary>
public static partial class GalleryFaults
{
    private const float Slack = 0.6f, Step = 2;

    /// <summary>Below this, strokes of ideographs run together.</summary>
    private const float SmallestIdeographs = 10;

    public static IEnumerable<string> In(Stage stage) => CutTexts(stage).Concat(ShownTags(stage)).Concat(SharedSpots(stage));

    /// <summary>Colours and sizes that are read instead of seen, also in what scrolls.</summary>
    public static IEnumerable<string> ShownTags(Stage stage) =>
        from label in stage.Interface.Shown().Select(shown => shown.Graphic).OfType<Label>()
        where Tag().IsMatch(label.Layout.Letters)
        select $"\"{label.Layout.Letters}\" shows its tags";

    public static IEnumerable<string> CutTexts(Stage stage)
    {
        var window = stage.Screen.WindowInUnits.Inset(-Slack);
        foreach (var (graphic, opacity) in stage.Interface.Shown())
        {
            if (graphic is not Label { Text: not "" } label || opacity < 0.05f || label.Node.GetAbove<ScrollArea>() is not null) continue;
            var letters = label.Layout.Box;
            if (letters.Width > label.Frame.Width + Slack || letters.Height > label.Frame.Height + Slack)
                yield return $"\"{label.Text}\" needs {letters.Width:0} x {letters.Height:0} and has {label.Frame.Width:0} x {label.Frame.Height:0}";
            else if (CutsAWord(label.Layout))
                yield return $"\"{label.Text}\" is cut within a word";
            else if (IsOutside(letters.X, letters.Y) || IsOutside(letters.Right, letters.Top))
                yield return $"\"{label.Text}\" leaves the screen";
            else if (label.FittedSize < SmallestIdeographs && label.Text.Any(letter => letter >= '\u3000'))
                yield return $"\"{label.Text}\" is set in {label.FittedSize}";

            bool IsOutside(float x, float y)
            {
                var room = label.Frame.Bounds;
                return !window.Contains(Vector2.Transform(new Vector2(room.X + x, room.Top - y), label.Frame.ToCanvas));
            }
        }
    }

    /// <summary>Chinese and its neighbours have no spaces, and may end a line nearly everywhere.</summary>
    private static bool CutsAWord(TextLayout layout)
    {
        foreach (var line in layout.Lines[..Math.Max(0, layout.Lines.Length - 1)])
        {
            var last = layout.Letters[Math.Max(0, line.End - 1)];
            if (line.Next == line.End && char.IsLetterOrDigit(last) && last < '\u1100') return true;
        }

        return false;
    }

    private static IEnumerable<string> SharedSpots(Stage stage)
    {
        var buttons = stage.All<Button>().Where(button => button.IsActive).Select(button => button.Node).ToArray();
        for (var i = 0; i < buttons.Length; i++)
        for (var j = 0; j < i; j++)
        {
            var (one, other) = (buttons[i], buttons[j]);
            if (one.IsBelow(other) || other.IsBelow(one)) continue;
            if (Spots(one.Frame.OnCanvas.Intersect(other.Frame.OnCanvas)).Any(spot => Answer(stage, spot, one, other)))
                yield return $"{Name(one)} and {Name(other)} overlap";
        }
    }

    private static IEnumerable<Vector2> Spots(Rect area)
    {
        for (var x = area.X + Step / 2; x < area.Right; x += Step)
        for (var y = area.Y + Step / 2; y < area.Top; y += Step)
            yield return new Vector2(x, y);
    }

    /// <summary>Both would, were the other one not there. What covers the whole screen ends the search.</summary>
    private static bool Answer(Stage stage, Vector2 spot, Node one, Node other)
    {
        var answering = stage.Interface.Under(spot)
            .TakeWhile(graphic => graphic.Frame.Width < stage.Screen.Units.X - Slack || graphic.Frame.Height < stage.Screen.Units.Y - Slack)
            .Select(graphic => graphic.Node.GetAbove<Button>()?.Node).ToHashSet();
        return answering.Contains(one) && answering.Contains(other);
    }

    [GeneratedRegex("<(color|size|link)=|</(color|size|link|b)>")]
    private static partial Regex Tag();

    private static string Name(Node button) => $"{button.Name} \"{button.GetBelow<Label>()?.Text}\"";
}
