using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// While the program starts, the planet in play comes alive: from how its world was found to how far the player has brought it.
/// One where nearly nothing lives yet shows what may become of it.
/// </summary>
public sealed class WakingPlanet : Component
{
    private const float SecondsToWake = 2.5f, SecondsToSettle = 1, Sun = -52, Longitude = -48;

    /// <summary>From here on a planet has something to show.</summary>
    private const double SomeLife = 0.2;

    private static readonly PlanetLevels Promise =
        new(WaterLevel: 0.233, BioLevel: 1, BioSpread: 1, IceLevel: 0.9, CloudLevel: 1, CloudColorLevel: 0.2);

    private PlanetView sky = null!;
    private GrowingPlanet growing = null!;
    private float settled;
    private bool isLeaving;

    /// <summary>Sleeps until then.</summary>
    public bool IsAwake { set => growing.IsAwake = value; }

    /// <summary>It becomes what it really is while it glides to its place, and the day begins.</summary>
    public void Settle() => isLeaving = true;

    protected override void OnCreated()
    {
        sky = Node.Get<PlanetView>()!;
        (sky.SunAngle, sky.Globe.Longitude) = (Sun, Longitude);
        growing = Node.Add(new GrowingPlanet(sky.Globe, SecondsToWake, LevelsAt) { IsAwake = false });
    }

    protected override void OnLateStep()
    {
        if (isLeaving) settled = Math.Min(1, settled + Stage.Time.Delta / SecondsToSettle);
        sky.SunAngle = float.Lerp(Sun, PlanetView.FirstSun, Change.Eased(settled));
        if (settled < 1) return;
        Node.Remove(growing);
        Node.Remove(this);
    }

    private PlanetLevels LevelsAt(float awake)
    {
        if (sky.Game is not { } game) return sky.Globe.Levels;
        var now = GameLook.LevelsOf(game);
        var grown = now.BioLevel < SomeLife ? Promise : now;
        return WorldPreset.StartOf(game.PlanetName).Towards(grown, awake).Towards(now, Change.Eased(settled));
    }
}
