using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMOrbit
{
    public List<LMMoon> moons { get; set; } = [];
    public TRCountdown constructSpaceElevator { get; set; } = new();
    public bool hasBuiltSpaceElevator { get; set; }

    /// <summary>The city that holds the elevator's socket.</summary>
    public string elevatorBase { get; set; } = "";

    public TRCountdown constructSoletta { get; set; } = new();
    public bool hasBuiltSoletta { get; set; }

    /// <summary>In millikelvin; 1 or less is off.</summary>
    public double solettaGoal { get; set; } = 287_000;
    public TRCountdown constructSkyFarm { get; set; } = new();
    public bool hasBuiltSkyFarm { get; set; }
    public TRCountdown constructAcademy { get; set; } = new();
    public bool hasBuiltAcademy { get; set; }
    public TRCountdown constructSurveyor { get; set; } = new();
    public bool hasBuiltSurveyor { get; set; }
    public TRCountdown constructShield { get; set; } = new();
    public bool hasBuiltShield { get; set; }
    public double lastSolettaGoal { get; set; }
}
