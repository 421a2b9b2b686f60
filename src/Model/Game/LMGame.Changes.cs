namespace Oravine.Model;

// Changes from outside the tick. They neither save nor clamp: the next tick does both.
public sealed partial class LMGame
{
    public void changeHeat(double amount) => baseHeat += amount;
    public void changeAirPressure(double amount) => airPressure += amount;

    /// <param name="amount">In parts per million, whatever the name says.</param>
    public void changeOxygenRatio(double amount) => oxygenContent += amount;

    public void changeSeaLevel(double amount) => baseSeaLevel += amount;
    public void changeBiomass(double amount) => biomass += amount;
    public void changeMoney(double amount) => money += amount;

    /// <summary>What the header shows: the sea as it stands, not all water.</summary>
    public double valueForZone(LMFacilityZone zone) => zone switch
    {
        LMFacilityZone.Heat => heat(),
        LMFacilityZone.Pressure => airPressure,
        LMFacilityZone.Oxygen => oxygenContent,
        LMFacilityZone.Water => seaLevel(),
        LMFacilityZone.Biomass => biomass,
        _ => 0,
    };

    public void changeZone(double amount, LMFacilityZone zone)
    {
        switch (zone)
        {
            case LMFacilityZone.Heat: changeHeat(amount); break;
            case LMFacilityZone.Pressure: changeAirPressure(amount); break;
            case LMFacilityZone.Oxygen: changeOxygenRatio(amount); break;
            case LMFacilityZone.Water: changeSeaLevel(amount); break;
            case LMFacilityZone.Biomass: changeBiomass(amount); break;
        }
    }
}
