using System.Text.Json.Serialization;
using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMGame : IAfterLoad
{
    /// <summary>For a game that is read from its file; <see cref="Attach"/> makes it ready to run.</summary>
    public LMGame() { }

    /// <summary>
    /// A new game. Before it starts it needs <see cref="SetupPlanetSpecifics"/>, unless its world was made up, and
    /// <see cref="setFaction"/>.
    /// </summary>
    public LMGame(Surroundings surroundings, string inputPlanetName)
    {
        Surroundings = surroundings;
        planetName = inputPlanetName;
        gameID = $"{inputPlanetName}-{surroundings.Chance.StringOfLength(32)}";
        createdVersion = latestVersion = surroundings.Version;
        createdDate = lastSavedDate = lastIncrement = surroundings.Clock.UtcNow;
        money = OVRemoteResources.Instance.NewGame.Get("starting_credits", 10_000f);
        retrogradeRotation = TurnsBackwards(inputPlanetName);
        if (WorldRules.Of(inputPlanetName) is { } world) Settle(world);
        orbit = new LMOrbit(this);

        Attach(surroundings);
    }

    [JsonIgnore] public Surroundings Surroundings { get; private set; } = null!;

    /// <summary>Gives the game its surroundings, and countdowns the actions that a file can't hold.</summary>
    public void Attach(Surroundings surroundings)
    {
        Surroundings = surroundings;
        if (lastIncrementTimestamp <= 0) lastIncrement = surroundings.Clock.UtcNow;

        BindCountdowns();
        foreach (var part in Parts()) part.Attach(this);
    }

    void IAfterLoad.AfterLoad()
    {
        birthrateBoostFactor = cultureBoostFactor = mineBoostFactor = 2;
        trappistTimer.timeInterval = LMConstants.LMTrappistTimerInterval;
        rezozozidTimer.timeInterval = LMConstants.LMRezozozidTimerInterval;
        researchType = LMFacilityType.Empty;
        retrogradeRotation |= TurnsBackwards(planetName);
    }

    private void Settle(WorldRule world)
    {
        (planetSize, elevationRange, idealSeaLevel) = (world.Size, world.ElevationRange, world.IdealSeaLevel);
        (baseHeat, airPressure, oxygenContent) = (world.BaseHeat, world.AirPressure, world.OxygenContent);
        (baseSeaLevel, biomass) = (world.BaseSeaLevel, world.Biomass);
        cultureSpent = world.CultureSpent;

        researchLog.Add(LMFacilityType.Habitations1HabUnit);
        if (world.Research != LMFacilityType.Empty) researchLog.Add(world.Research);
    }

    private static bool TurnsBackwards(string planetName) => WorldPreset.Of(planetName) is { RetrogradeRotation: true };

    private IEnumerable<IPartOfGame> Parts() => [orbit, eris, .. cities, .. orbit.moons];
}
