using System.Numerics;
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Shows that a ship has something to say: corners round it that pulse, and words beside it. Both fade with the distance.</summary>
internal sealed class ShipsCall : Component
{
    private const float Width = 220, Height = 18, PulseSeconds = 0.8f, SecondsPerBracket = 0.2f;

    /// <summary>How large the ship is seen when its words are gone, and when they can be read well.</summary>
    private const float Gone = 44, Near = 60;

    private const float Arm = 7;
    private const int MostBrackets = 3;

    private string[] steps = [];
    private Group group = null!;
    private Label words = null!;

    protected override void OnCreated()
    {
        Frame.FillParent();
        group = Node.Add<Group>();
        AddCorners();
        steps = [.. Enumerable.Range(0, MostBrackets + 1).Select(
            brackets => $"{new string('<', brackets)} {StringForKey("Incoming Transmission")} {new string('>', brackets)}")];
        var line = Node.AddChild("Line");
        var patch = DarkPatch.Add(line);
        words = UIKit.AddLabel(0, 0, Width, Height, line, Lettering.SectionLine);
        (words.IsPlain, words.TakesTouches, words.Colour, words.Text) = (true, false, LMColors.LMColorBlueGlow, steps[^1]);
        DarkPatch.Lay(patch, words);
        OnStep();
    }

    protected override void OnStep()
    {
        group.Opacity = Math.Clamp((Frame.Width - Gone) / (Near - Gone), 0, 1);
        UIKit.SetToRect((Frame.Width - Width) / 2, Frame.Height, Width, Height, words.Node.Parent!);
        words.Text = steps[(int)(Stage.Time.Now / SecondsPerBracket) % steps.Length];
    }

    /// <summary>Out of lines, which needn't be drawn anew while the ship gets smaller.</summary>
    private void AddCorners()
    {
        var corners = Node.AddChild("Corners");
        corners.Frame.FillParent();
        foreach (var corner in new Vector2[] { new(0, 0), new(0, 1), new(1, 0), new(1, 1) })
        foreach (var size in new Vector2[] { new(Arm, 1), new(1, Arm) })
        {
            var line = corners.AddChild("Line").Add<Image>();
            (line.Colour, line.TakesTouches) = (LMColors.LMColorBlueGlow, false);
            line.Frame.AnchorAt(corner);
            (line.Frame.Position, line.Frame.Size) = (Vector2.Zero, size);
        }

        Run(UIKit.AnimateAlphaBackAndForth(corners, PulseSeconds));
    }
}
