using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Live texts: what a label or a place shows is asked again and again, so that no refresh can be forgotten.</summary>
public sealed class Follow(Action refresh) : Component
{
    private const double SecondsBetween = 0.25;

    protected override void OnCreated()
    {
        refresh();
        Repeat(nameof(Follow), SecondsBetween, SecondsBetween, refresh);
    }
}

public static class FollowingNodes
{
    /// <summary>The label shows what the function says, now and later.</summary>
    public static T Following<T>(this T label, Func<string> text) where T : Label
    {
        label.Node.Add(new Follow(() => label.Text = text()));
        return label;
    }

    /// <summary>For colours, bars and what else follows the game.</summary>
    public static void EachMoment(this Node node, Action refresh) => node.Add(new Follow(refresh));
}
