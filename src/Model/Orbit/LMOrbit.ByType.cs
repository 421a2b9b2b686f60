/*
 * Maps a satellite type to the built flag and the countdown that the orbit keeps for it in
 * separate properties. The construction code goes through these four methods and so needs no
 * branch per satellite. A new type needs a case in each of them.
 */
using Oravine.Core;

namespace Oravine.Model;

// The satellites' own fields, found by type.
public sealed partial class LMOrbit
{
    public bool HasBuiltSatelliteOfType(LMSatelliteType type) => type switch
    {
        LMSatelliteType.SpaceElevator => HasBuiltSpaceElevator,
        LMSatelliteType.Soletta => HasBuiltSoletta,
        LMSatelliteType.SkyFarm => HasBuiltSkyFarm,
        LMSatelliteType.LagrangeAcademy => HasBuiltAcademy,
        LMSatelliteType.OrbitalSurveyor => HasBuiltSurveyor,
        LMSatelliteType.PlanetaryDefenseNetwork => HasBuiltShield,
        _ => false,
    };

    /// <summary>
    /// Hands out the stored countdown itself, so stopping it or setting its action works on the
    /// orbit. Unlike the query above it throws for an unknown type, as there is no timer to give.
    /// </summary>
    public TRCountdown ConstructionTimerForSatelliteOfType(LMSatelliteType type) => type switch
    {
        LMSatelliteType.SpaceElevator => ConstructSpaceElevator,
        LMSatelliteType.Soletta => ConstructSoletta,
        LMSatelliteType.SkyFarm => ConstructSkyFarm,
        LMSatelliteType.LagrangeAcademy => ConstructAcademy,
        LMSatelliteType.OrbitalSurveyor => ConstructSurveyor,
        LMSatelliteType.PlanetaryDefenseNetwork => ConstructShield,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    /// <summary>
    /// Replaces the countdown object; one fetched earlier is no longer the orbit's. An unknown type
    /// changes nothing.
    /// </summary>
    private void SetTimer(LMSatelliteType type, TRCountdown timer)
    {
        switch (type)
        {
            case LMSatelliteType.SpaceElevator: ConstructSpaceElevator = timer; break;
            case LMSatelliteType.Soletta: ConstructSoletta = timer; break;
            case LMSatelliteType.SkyFarm: ConstructSkyFarm = timer; break;
            case LMSatelliteType.LagrangeAcademy: ConstructAcademy = timer; break;
            case LMSatelliteType.OrbitalSurveyor: ConstructSurveyor = timer; break;
            case LMSatelliteType.PlanetaryDefenseNetwork: ConstructShield = timer; break;
        }
    }

    /// <summary>
    /// Only ever sets the flag; CheckElevator clears the elevator's directly when its city is lost.
    /// </summary>
    private void SetBuilt(LMSatelliteType type)
    {
        switch (type)
        {
            case LMSatelliteType.SpaceElevator: HasBuiltSpaceElevator = true; break;
            case LMSatelliteType.Soletta: HasBuiltSoletta = true; break;
            case LMSatelliteType.SkyFarm: HasBuiltSkyFarm = true; break;
            case LMSatelliteType.LagrangeAcademy: HasBuiltAcademy = true; break;
            case LMSatelliteType.OrbitalSurveyor: HasBuiltSurveyor = true; break;
            case LMSatelliteType.PlanetaryDefenseNetwork: HasBuiltShield = true; break;
        }
    }
}
