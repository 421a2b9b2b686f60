using System.Collections.Immutable;
using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What waits beside the planet: a plate for each rule that holds now.</summary>
public sealed class SideStrip(ImmutableArray<SideStripRule> rules) : ScreenPart
{
    /// <summary>That it takes from the right edge.</summary>
    public const float Room = Width + Margin;

    private const float Width = 58, Margin = 2, Top = 44, LongestPlate = 66;

    private IReadOnlyList<SideStripRule> shown = [];

    /// <summary>How far down its plates reach, from the field's upper edge.</summary>
    public Length Foot => Top + shown.Count * PlateLength(shown.Count);

    public override void Enter(GameState state, float seconds) => Show(state is GameState.Rest or GameState.InMenusPlace, seconds);

    protected override void OnCreated()
    {
        var field = Node.Parent!;
        UIKit.SetToRect(field.Width() - Width - Margin, Top, Width, field.Height() - Top, Node);
        Node.Add(new WindowCorner(Vector2.One));
        Node.EachMoment(Follow);
    }

    private void Follow()
    {
        // The tutorial ends first.
        var wanted = Game.TutorialStep < TutorialStep.GoodLuck ? [] : rules.Where(rule => rule.IsShown(Screen)).ToArray();
        if (wanted.SequenceEqual(shown)) return;

        shown = wanted;
        UIKit.DestroyAllChildren(Node);
        var length = PlateLength(wanted.Length);
        for (var i = 0; i < wanted.Length; i++)
        {
            var place = Node.AddChild("Plate");
            UIKit.SetToRect(0, i * length, Width, SideStripPlate.Length, place);

            // A large interface has no room for many of them.
            place.Frame.Zoom = Length.Min(1, length / SideStripPlate.Length);
            place.SetLeft(Width * (1 - place.Frame.Zoom) / 2);
            SideStripPlate.Add(wanted[i], Screen, place);
        }
    }

    private Length PlateLength(int count) => Length.Min(LongestPlate, Node.Height() / Math.Max(1, count));
}
