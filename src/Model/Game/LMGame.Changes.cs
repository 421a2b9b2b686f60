namespace Oravine.Model;

// Changes from outside the tick. They neither save nor clamp: the next tick does both.
public sealed partial class LMGame
{
    public void ChangeHeat(double amount) => BaseHeat += amount;
    public void ChangeAirPressure(double amount) => AirPressure += amount;

    /// <param name="amount">In parts per million, whatever the name says.</param>
    public void ChangeOxygenRatio(double amount) => OxygenContent += amount;

    public void ChangeSeaLevel(double amount) => BaseSeaLevel += amount;
    public void ChangeBiomass(double amount) => Biomass += amount;
    public void ChangeMoney(double amount) => Money += amount;

    /// <summary>What the header shows: the sea as it stands, not all water.</summary>
    public double ValueForZone(LMFacilityZone zone) => zone switch
    {
        LMFacilityZone.Heat => Heat(),
        LMFacilityZone.Pressure => AirPressure,
        LMFacilityZone.Oxygen => OxygenContent,
        LMFacilityZone.Water => SeaLevel(),
        LMFacilityZone.Biomass => Biomass,
        _ => 0,
    };

    public void ChangeZone(double amount, LMFacilityZone zone)
    {
        switch (zone)
        {
            case LMFacilityZone.Heat: ChangeHeat(amount); break;
            case LMFacilityZone.Pressure: ChangeAirPressure(amount); break;
            case LMFacilityZone.Oxygen: ChangeOxygenRatio(amount); break;
            case LMFacilityZone.Water: ChangeSeaLevel(amount); break;
            case LMFacilityZone.Biomass: ChangeBiomass(amount); break;
        }
    }
}
