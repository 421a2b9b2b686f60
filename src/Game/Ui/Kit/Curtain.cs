using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Black over all that is seen: it falls over one screen and rises over the next.</summary>
public sealed class Curtain : Component
{
    public const float Seconds = 0.8f;

    private Image cloth = null!;

    /// <summary>From a screen that begins in the dark.</summary>
    public static void Rise(Stage stage)
    {
        var curtain = On(stage);
        curtain.cloth.Colour = Tint.Black;
        curtain.Rise(Seconds);
    }

    /// <summary>Also while it still rises. Only the first call counts, and nothing takes touches until the next screen is there.</summary>
    /// <param name="change">Opens that screen while nobody sees it.</param>
    public static void Fall(Stage stage, Action change, float seconds = Seconds)
    {
        var curtain = On(stage);
        if (curtain.cloth.TakesTouches) return;
        curtain.cloth.TakesTouches = true;
        curtain.Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.For(curtain.FadeTo(1, seconds));
            change();
            yield return Wait.Until(() => !stage.Scenes.IsSwitching);
            curtain.cloth.TakesTouches = false;
            curtain.Rise(seconds);
        }
    }

    protected override void OnCreated()
    {
        Node.Add<Canvas>();
        cloth = Node.AddChild("Cloth").Add<Image>();
        cloth.Frame.FillParent();
        (cloth.Colour, cloth.TakesTouches) = (Tint.Black.WithAlpha(0), false);
    }

    private static Curtain On(Stage stage) => stage.First<Curtain>() ?? stage.Kept.AddChild("CourseCanvas").Add<Curtain>();

    private void Rise(float seconds)
    {
        Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.For(FadeTo(0, seconds));
            if (cloth.Colour.A == 0) Node.Destroy();
        }
    }

    /// <summary>Whatever moves it next takes over.</summary>
    private IEnumerator<Wait> FadeTo(float goal, float seconds) => Change.Of(Node, nameof(Curtain), 0, seconds, () =>
    {
        var from = cloth.Colour.A;
        return part => cloth.Colour = Tint.Black.WithAlpha(float.Lerp(from, goal, part));
    });
}
