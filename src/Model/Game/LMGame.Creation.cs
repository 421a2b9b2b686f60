using System.Text.Json.Serialization;
using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMGame : IAfterLoad
{
    /// <summary>Nobody has played before: an earlier stamp is a damaged one.</summary>
    private const int FirstYear = 2000;

    /// <summary>For a game that is read from its file; <see cref="Attach"/> makes it ready to run.</summary>
    public LMGame() { }

    /// <summary>
    /// A new game. Before it starts it needs <see cref="SetupPlanetSpecifics"/>, unless its world was made up, and
    /// <see cref="SetFaction"/>.
    /// </summary>
    public LMGame(Surroundings surroundings, string inputPlanetName)
    {
        Surroundings = surroundings;
        PlanetName = inputPlanetName;
        GameID = $"{inputPlanetName}-{surroundings.Chance.StringOfLength(32)}";
        CreatedVersion = LatestVersion = surroundings.Version;
        CreatedDate = LastSavedDate = LastIncrement = surroundings.Clock.UtcNow;
        Money = OVRemoteResources.Instance.NewGame.StartingCredits;
        RetrogradeRotation = TurnsBackwards(inputPlanetName);
        if (WorldRules.Of(inputPlanetName) is { } world) Settle(world);
        Orbit = new LMOrbit(this);

        Attach(surroundings);
    }

    [JsonIgnore] public Surroundings Surroundings { get; private set; } = null!;

    /// <summary>Gives the game its surroundings, and countdowns the actions that a file can't hold.</summary>
    public void Attach(Surroundings surroundings)
    {
        Surroundings = surroundings;
        if (LastIncrement.Year < FirstYear) LastIncrement = surroundings.Clock.UtcNow;
        TicksPlayed ??= Increments;

        // Game, wallet and account are files of their own. What a crash left between two of them is made up here.
        surroundings.Fleet.Settle(this);
        new VictoryDay(this).Reward(isLate: true);
        LimitedTimeEvent?.Settle(this);
        new WorldFleet(this).PayPoints();

        BindCountdowns();
        foreach (var part in Parts()) part.Attach(this);
    }

    void IAfterLoad.AfterLoad()
    {
        BirthrateBoostFactor = CultureBoostFactor = MineBoostFactor = 2;
        TrappistTimer.TimeInterval = LMConstants.LMTrappistTimerInterval;
        RezozozidTimer.TimeInterval = LMConstants.LMRezozozidTimerInterval;
        ResearchType = LMFacilityType.Empty;
        Independence = Math.Clamp(Independence, 0, 1);
        (Economy, Environmentalism) = (Math.Clamp(Economy, -1, 1), Math.Clamp(Environmentalism, -1, 1));
        (Politics, Values) = (Math.Clamp(Politics, -1, 1), Math.Clamp(Values, -1, 1));
        RetrogradeRotation |= TurnsBackwards(PlanetName);
        if (ElevationRange < 1 && WorldRules.Of(PlanetName) is { } world) ElevationRange = world.ElevationRange;
    }

    private void Settle(WorldRule world)
    {
        (PlanetSize, ElevationRange, IdealSeaLevel) = (world.Size, world.ElevationRange, world.IdealSeaLevel);
        (BaseHeat, AirPressure, OxygenContent) = (world.BaseHeat, world.AirPressure, world.OxygenContent);
        (BaseSeaLevel, Biomass) = (world.BaseSeaLevel, world.Biomass);
        CultureSpent = world.CultureSpent;

        ResearchLog.Add(LMFacilityType.Habitations1HabUnit);
        if (world.Research != LMFacilityType.Empty) ResearchLog.Add(world.Research);
    }

    private static bool TurnsBackwards(string planetName) => WorldPreset.Of(planetName) is { RetrogradeRotation: true };

    private IEnumerable<IPartOfGame> Parts() => [Orbit, Eris, Natives, .. Cities, .. Orbit.Moons];
}
