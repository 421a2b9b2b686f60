using Oravine.Core;

namespace Oravine.Model;

// The satellites' own fields, found by type.
public sealed partial class LMOrbit
{
    public bool hasBuiltSatelliteOfType(LMSatelliteType type) => type switch
    {
        LMSatelliteType.SpaceElevator => hasBuiltSpaceElevator,
        LMSatelliteType.Soletta => hasBuiltSoletta,
        LMSatelliteType.SkyFarm => hasBuiltSkyFarm,
        LMSatelliteType.LagrangeAcademy => hasBuiltAcademy,
        LMSatelliteType.OrbitalSurveyor => hasBuiltSurveyor,
        LMSatelliteType.PlanetaryDefenseNetwork => hasBuiltShield,
        _ => false,
    };

    public TRCountdown constructionTimerForSatelliteOfType(LMSatelliteType type) => type switch
    {
        LMSatelliteType.SpaceElevator => constructSpaceElevator,
        LMSatelliteType.Soletta => constructSoletta,
        LMSatelliteType.SkyFarm => constructSkyFarm,
        LMSatelliteType.LagrangeAcademy => constructAcademy,
        LMSatelliteType.OrbitalSurveyor => constructSurveyor,
        LMSatelliteType.PlanetaryDefenseNetwork => constructShield,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    private void SetTimer(LMSatelliteType type, TRCountdown timer)
    {
        switch (type)
        {
            case LMSatelliteType.SpaceElevator: constructSpaceElevator = timer; break;
            case LMSatelliteType.Soletta: constructSoletta = timer; break;
            case LMSatelliteType.SkyFarm: constructSkyFarm = timer; break;
            case LMSatelliteType.LagrangeAcademy: constructAcademy = timer; break;
            case LMSatelliteType.OrbitalSurveyor: constructSurveyor = timer; break;
            case LMSatelliteType.PlanetaryDefenseNetwork: constructShield = timer; break;
        }
    }

    private void SetBuilt(LMSatelliteType type)
    {
        switch (type)
        {
            case LMSatelliteType.SpaceElevator: hasBuiltSpaceElevator = true; break;
            case LMSatelliteType.Soletta: hasBuiltSoletta = true; break;
            case LMSatelliteType.SkyFarm: hasBuiltSkyFarm = true; break;
            case LMSatelliteType.LagrangeAcademy: hasBuiltAcademy = true; break;
            case LMSatelliteType.OrbitalSurveyor: hasBuiltSurveyor = true; break;
            case LMSatelliteType.PlanetaryDefenseNetwork: hasBuiltShield = true; break;
        }
    }
}
