using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Something small that hangs before the resting planet's edge, until the player goes and looks.</summary>
public sealed class DriftingFind : ScreenPart
{
    private const float Size = 48, IconSize = 38, DotSize = 7, FadeSeconds = 0.5f, Drift = 2.4f, SecondsPerDrift = 2.5f;

    /// <summary>On the planet's edge, in parts of the field.</summary>
    private static readonly Vector2 Middle = new(0.458f, 0.375f);

    private Image icon = null!, dot = null!;
    private Length top;

    private static SpecialAdvertisement Finds => AppDelegate.Instance.Services.Finds;

    public override void Enter(GameState state, float seconds) => Follow(seconds);

    protected override void OnCreated()
    {
        var field = Node.Parent!;
        top = Size / 2 - field.Height() * Middle.Y;
        UIKit.SetToRect(field.Width() * Middle.X - Size / 2, top, Size, Size, Node);
        var button = UIKit.AddIconButton(0, 0, Size, "satellite", IconSize, Node);
        icon = (Image)button.Target!;
        button.Clicked += () =>
        {
            if (Finds.Question() is { } question) Stage.Show(question);
        };

        dot = UIKit.AddImage(Size - DotSize, 0, DotSize, DotSize, Node);
        (dot.IsRound, dot.Colour, dot.TakesTouches) = (true, LMColors.RedDot, false);
        Show(false, 0);
        Node.Parent!.EachMoment(() => Follow(FadeSeconds));
    }

    protected override void OnStep()
    {
        if (dot.Node.IsOn) Node.SetTop(top + Drift * MathF.Sin((float)(Stage.Time.Now % SecondsPerDrift) / SecondsPerDrift * MathF.Tau));
    }

    private void Follow(float seconds)
    {
        var find = Screen.State == GameState.Rest && Game.HasCompletedTutorial ? Finds.Here : null;
        if (find is not null) icon.PictureName = find.Picture;
        dot.Node.IsOn = find is not null;
        Show(find is not null, seconds);
    }
}
