using Oravine.Core;

namespace Oravine.Model;

// What a new game needs once its world is known.
public sealed partial class LMGame
{
    /// <summary>Remembers the world as it is found, and puts on it what was there before the player.</summary>
    public void SetupPlanetSpecifics()
    {
        baseHeatNative = heat();
        airPressureNative = airPressure;
        oxygenContentNative = oxygenContent;
        baseSeaLevelNative = seaLevel();
        biomassNative = biomass;

        if (planetSize == 0) planetSize = LMPlanetSize.Normal;
        DrawRelief();
    }

    public void setFaction(LMFaction inputFactionID)
    {
        factionID = inputFactionID;
        if (factionID.Rule() is { Culture: var culture })
            (economy, environmentalism, politics, values) =
                (culture.Economy, culture.Environmentalism, culture.Politics, culture.Values);

        // The Sons want none of the tools that change a world.
        if (factionID == LMFaction.Sons) researchLog.Clear();
        researchLog.AddIfAbsent(LMFacilityType.Habitations1HabUnit);

        couldSupportFlora = canSupportFlora();
        couldSupportFauna = canSupportFauna();
    }

    /// <summary>The same name always gives the same relief.</summary>
    private void DrawRelief()
    {
        var chance = new Chance(planetName[..Math.Min(7, planetName.Length)].ConvertToSeed());
        if (elevationRange < 1) elevationRange = chance.TRRandBetween(500_000, 2_000_000) * (double)planetSize;
        if (idealSeaLevel < 1) idealSeaLevel = elevationRange * (chance.TRRandBetween(30, 70) / 100f);
    }
}
