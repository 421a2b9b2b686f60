using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>One of <see cref="PanelRules"/>. For a moment a panel and the one that follows it are both seen.</summary>
public abstract class PlanetPanel : Component
{
    protected static AppDelegate App => AppDelegate.Instance;

    protected GameViewController Screen { get; private set; } = null!;
    protected LMGame Game => Screen.Planet;

    /// <summary>The line below the menu's upper row, counted down from the safe area's upper edge.</summary>
    protected float Top { get; private set; }

    /// <summary>Where the planet stands meanwhile.</summary>
    public virtual GlobePlace Place => GlobePlace.Whole;

    public void Open(GameViewController screen, float top, float seconds)
    {
        (Screen, Top) = (screen, top);
        Build();
        Run(UIKit.FadeIn(Node, seconds, seconds / 2, null));
    }

    /// <summary>Takes no touches any more.</summary>
    public void Close(float seconds)
    {
        OnClosing();
        Run(UIKit.FadeOut(Node, seconds, 0, shouldDestroy: true, null));
    }

    /// <summary>Every two seconds, and when the player comes back to the game. Lists and live texts follow by themselves.</summary>
    public virtual void Refresh() { }

    /// <summary>The model changed something by this name.</summary>
    public virtual void OnNotification(string name) { }

    /// <summary>The player goes back: true if the panel had something of its own to close, and stays.</summary>
    public virtual bool StepBack() => false;

    /// <summary>Fills the node, which covers the safe area.</summary>
    protected abstract void Build();

    /// <summary>For what must not outlast it.</summary>
    protected virtual void OnClosing() { }
}
