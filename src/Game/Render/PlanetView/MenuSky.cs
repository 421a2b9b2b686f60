using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Takes the sky for a screen that stands before any game, and gives it back to the game in play when that screen goes.</summary>
public sealed class MenuSky : Component
{
    /// <summary>From the left, where the star of the world line stands.</summary>
    public const float FromLeft = -58;

    private float sunOfGame;

    /// <summary>How far the sun stands to the right of the viewer, in degrees. Here no day passes.</summary>
    public float Sun { get; set; } = FromLeft;

    public PlanetView Sky { get; private set; } = null!;

    protected override void OnCreated()
    {
        Sky = AppDelegate.Instance.Sky;
        sunOfGame = Sky.SunAngle;
    }

    protected override void OnStep() => Sky.SunAngle = Sun;

    protected override void OnDestroyed()
    {
        Sky.SunAngle = sunOfGame;
        Sky.Globe.StandIn = null;
        Sky.ShowGame(AppDelegate.Instance.CurrentGame);
    }
}
