using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What a hexagon of the menu opens. For a moment a panel and the one that follows it are both seen.</summary>
public abstract class PlanetPanel : Component
{
    protected static AppDelegate App => AppDelegate.Instance;

    protected LMGame Game { get; private set; } = null!;

    /// <summary>The line below the menu's upper row, counted down from the safe area's upper edge.</summary>
    protected float Top { get; private set; }

    public void Open(LMGame game, float top, float seconds)
    {
        (Game, Top) = (game, top);
        Build();
        Run(UIKit.FadeIn(Node, seconds, seconds / 2, null));
    }

    /// <summary>Takes no touches any more.</summary>
    public void Close(float seconds)
    {
        Leave();
        Run(UIKit.FadeOut(Node, seconds, 0, shouldDestroy: true, null));
    }

    /// <summary>Every two seconds, and when the player comes back to the game.</summary>
    public virtual void Refresh() { }

    /// <summary>Fills the node, which covers the safe area.</summary>
    protected abstract void Build();

    /// <summary>Gives back what belongs to the whole screen.</summary>
    protected virtual void Leave() { }
}
