using Oravine.Core;
using static Oravine.Core.LMLocalization;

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

        foreach (var effect in StartingEffects.Of(planetName)) effect.AddTo(effects, this);
        switch (planetName)
        {
            case "Earth": SettleEarth(); break;
            case "Lethe": LeaveRuins(); break;
            case "Chibania": StartingVillages.Found(this); break;
            default: if (HasArtifact) WakeArtifact(); break;
        }

        Surroundings.Account.governorRoster.Repopulate();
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
        if (!isLTE && currentMissions.Count == 0) BeginMission();

        couldSupportFlora = canSupportFlora();
        couldSupportFauna = canSupportFauna();
    }

    /// <summary>For the first game. An old world has taxpayers.</summary>
    public void activateTutorial()
    {
        money = planetName is "Earth" or "Lethe" ? 62_000 : 1000;
        tutorialStep = TutorialStep.WelcomeAndTapPopulation;
        currentMissions.Clear();
        BeginMission();
    }

    private void BeginMission()
    {
        if (NewCurrentMission() is { } mission) AddMission(mission);
    }

    /// <summary>The same name always gives the same relief.</summary>
    private void DrawRelief()
    {
        var chance = new Chance(planetName[..Math.Min(7, planetName.Length)].ConvertToSeed());
        if (elevationRange < 1) elevationRange = chance.TRRandBetween(500_000, 2_000_000) * (double)planetSize;
        if (idealSeaLevel < 1) idealSeaLevel = elevationRange * (chance.TRRandBetween(30, 70) / 100f);
    }

    private void SettleEarth()
    {
        foreach (var start in StartingCities.Earth)
        {
            var city = new LMCity(this, stringForKey(start.Name), start.X, start.Y)
            {
                elevation = start.Elevation, population = start.Population, warnedAboutDrowning = true,
            };
            start.Effect?.AddTo(city.effects, this);
            cities.Add(city);
        }
    }

    /// <summary>Cities without people, in which some buildings still stand.</summary>
    private void LeaveRuins()
    {
        foreach (var start in StartingCities.Lethe)
        {
            var city = new LMCity(this, start.Name, start.X, start.Y);
            cities.Add(city);
            for (var left = Surroundings.Chance.TRRand(5); left > 0; left--)
            {
                var type = (LMFacilityType)Surroundings.Chance.TRRandBetween(1, (int)LMFacilityType.BiomassIncrease3ForestStand);
                city.addFacilityOfLevel(this, type, Surroundings.Chance.TRRandBetween(1, 3));
            }
        }
    }
}
