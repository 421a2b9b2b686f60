using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A screen that asks who plays, over the horizon of the sleeping planet. Meanwhile the game is loaded.</summary>
public abstract class FrontDoorViewController(PlayerCheck check) : ViewController, IHearsBack
{
    /// <summary>Below the buttons of a popup it still shows.</summary>
    private static readonly GlobePlace Place = GlobePlace.Horizon with { Position = new Vector2(0, -3.74f), SunHeight = 8, Dusk = 0 };

    protected PlayerCheck Check => check;

    public override bool LetsPopupsWait => true;

    protected override bool HasFixedPlaces => true;
    protected override GlobePlace? Sky => Place;

    public bool OnBack()
    {
        Stage.AskToQuit(App.Quit);
        return true;
    }

    protected override void OnStarted() => App.Sky.Node.GetOrAdd<WakingPlanet>();

    /// <summary>The player sees that he has to wait, until there is an answer.</summary>
    /// <param name="words">In the player's language.</param>
    protected void Ask(string words, Func<Task<Identity>> question, double secondsBefore = 0)
    {
        var waiting = Connecting.Add(SafeArea, words);
        After(secondsBefore, () => this.Await(Begin(question), who =>
        {
            waiting.Destroy();
            Follow(who);
        }));
    }

    /// <summary>What it does after each wait happens between two frames.</summary>
    protected Task<Identity> Begin(Func<Task<Identity>> question)
    {
        Task<Identity> answer = null!;
        Node.GetOrAdd<FrameTasks>().Begin(() => answer = question());
        return answer;
    }

    protected virtual void Follow(Identity who)
    {
        switch (who)
        {
            case Known known:
                check.Admit(known.Player);
                Stage.Open<SplashScreen>();
                break;
            case Visitor visitor:
                Stage.TellVisitor(visitor.Reason, () =>
                {
                    check.AdmitVisitor();
                    Stage.Open<SplashScreen>();
                });
                break;
            case Nameless:
                Stage.Open(() => new IDCardVerifyViewController(check));
                break;
        }
    }
}
