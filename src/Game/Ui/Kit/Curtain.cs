using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Black over all that a screen shows: lifted when it begins, dropped when it ends.</summary>
public sealed class Curtain : Component
{
    public const float Seconds = 0.8f;

    private Image black = null!;
    private bool isDropping;

    /// <summary>Over what stands on the canvas by now.</summary>
    public static Curtain Lift(Node canvas, Action? then = null)
    {
        var curtain = canvas.AddChild(nameof(Curtain)).Add<Curtain>();
        curtain.Fade(from: 1, to: 0, () =>
        {
            if (!curtain.isDropping) then?.Invoke();
        });
        return curtain;
    }

    /// <summary>Also while it still rises. Only the first call counts, and nothing takes touches any more.</summary>
    public void Drop(Action then)
    {
        if (isDropping) return;
        isDropping = true;
        Node.BringToFront();
        black.TakesTouches = true;
        Fade(black.Colour.A, to: 1, then);
    }

    protected override void OnCreated()
    {
        Frame.FillParent();
        black = Node.Add<Image>();
        (black.Colour, black.TakesTouches) = (Tint.Black, false);
    }

    private void Fade(float from, float to, Action then)
    {
        Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.For(Change.Of(Node, nameof(Curtain), 0, Seconds, () => part => black.Colour = Tint.Black.WithAlpha(float.Lerp(from, to, part))));
            then();
        }
    }
}
