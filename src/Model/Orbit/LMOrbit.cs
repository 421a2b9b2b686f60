/*
 * Holds the orbit's state: its moons, a countdown and a built flag for each satellite, the
 * elevator's city and the soletta's goals.
 */
using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMOrbit
{
    public List<LMMoon> Moons { get; set; } = [];
    public TRCountdown ConstructSpaceElevator { get; set; } = new();
    public bool HasBuiltSpaceElevator { get; set; }

    /// <summary>The city that holds the elevator's socket.</summary>
    public string ElevatorBase { get; set; } = "";

    public TRCountdown ConstructSoletta { get; set; } = new();
    public bool HasBuiltSoletta { get; set; }

    /// <summary>In millikelvin; 1 or less is off.</summary>
    public double SolettaGoal { get; set; } = 287_000;
    public TRCountdown ConstructSkyFarm { get; set; } = new();
    public bool HasBuiltSkyFarm { get; set; }
    public TRCountdown ConstructAcademy { get; set; } = new();
    public bool HasBuiltAcademy { get; set; }
    public TRCountdown ConstructSurveyor { get; set; } = new();
    public bool HasBuiltSurveyor { get; set; }
    public TRCountdown ConstructShield { get; set; } = new();
    public bool HasBuiltShield { get; set; }
    /// <summary>
    /// Filled by SteerTowards when a running soletta is switched off, so that SwitchSoletta can
    /// restore it. At 1 or less there is nothing to restore, and the usual goal of 287,000 is
    /// taken.
    /// </summary>
    public double LastSolettaGoal { get; set; }
}
