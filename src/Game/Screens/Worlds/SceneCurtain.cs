using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Falls over one screen and rises over the next.</summary>
public sealed class SceneCurtain : Component
{
    private const float Seconds = 1.7f;

    private Group group = null!;
    private Action change = null!;

    /// <param name="change">Opens the next screen while nobody sees it.</param>
    public static void Fall(Stage stage, Action change)
    {
        if (stage.First<SceneCurtain>() is null) stage.Kept.AddChild("CourseCanvas").Add<SceneCurtain>().change = change;
    }

    protected override void OnCreated()
    {
        Node.Add<Canvas>();
        group = Node.Add<Group>();
        group.Opacity = 0;
        var cloth = Node.AddChild("Cloth").Add<Image>();
        cloth.Frame.FillParent();
        cloth.Colour = Tint.Black;
    }

    protected override void OnStarted() => Run(FallAndRise());

    private IEnumerator<Wait> FallAndRise()
    {
        yield return Wait.For(Fade(0, 1));
        change();
        yield return Wait.Until(() => !Stage.Scenes.IsSwitching);
        group.TakesTouches = false;
        yield return Wait.For(Fade(1, 0));
        Node.Destroy();
    }

    private IEnumerator<Wait> Fade(float from, float to)
    {
        for (var passed = 0f; passed < Seconds; passed += Stage.Time.Delta)
        {
            group.Opacity = float.Lerp(from, to, passed / Seconds);
            yield return Wait.Frame;
        }

        group.Opacity = to;
    }
}
