using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The root of the running program: kept across scenes, owner of the game in play and of its days.</summary>
public sealed partial class AppDelegate : BKAppDelegate
{
    private static AppDelegate? instance;

    /// <summary>Reached by screens; what lies deeper is given what it needs.</summary>
    public static AppDelegate Instance => instance ?? throw new InvalidOperationException("The program has not started.");

    public LMGame? currentGame { get; private set; }

    /// <summary>Events wait while the player is being welcomed back.</summary>
    public bool hasPassedWelcomeBack { get; set; } = true;
    public bool hasGameScreenFinishedFirstLaunch { get; set; }
    public string hexButtonLastTapped { get; set; } = "";

    protected override void OnCreated()
    {
        if (instance is { IsAlive: true } other && other.Stage == Stage)
        {
            Node.DestroyNow();
            return;
        }

        instance = this;
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (instance == this) instance = null;
    }
}
