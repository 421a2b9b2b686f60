using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// Something that stands on the game screen beside its panels: the header, the menu, the side strip. Each part knows for
/// itself where it is in which state.
/// </summary>
public abstract class ScreenPart : Component
{
    private bool isHidden;

    public GameViewController Screen { get; internal set; } = null!;

    protected LMGame Game => Screen.Planet;

    /// <summary>The screen has begun to change.</summary>
    /// <param name="seconds">0 when the player returns to what he left.</param>
    public virtual void Enter(GameState state, float seconds) { }

    /// <summary>Every two seconds, and when the player comes back to the game.</summary>
    public virtual void Refresh() { }

    /// <summary>The model changed something by this name.</summary>
    public virtual void OnNotification(string name) { }

    /// <summary>Fades it in or out, unless that is done already.</summary>
    protected void Show(bool yesno, float seconds)
    {
        if (isHidden != yesno) return;
        isHidden = !yesno;
        Run(UIKit.FadeInOut(Node, seconds, 0, fadeIn: yesno, shouldDestroy: false), nameof(Show));
    }
}
