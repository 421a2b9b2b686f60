using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// What a new game needs once its world is known.
public sealed partial class LMGame
{
    /// <summary>Remembers the world as it is found, and puts on it what was there before the player.</summary>
    public void SetupPlanetSpecifics()
    {
        BaseHeatNative = Heat();
        AirPressureNative = AirPressure;
        OxygenContentNative = OxygenContent;
        BaseSeaLevelNative = SeaLevel();
        BiomassNative = Biomass;

        if (PlanetSize == 0) PlanetSize = LMPlanetSize.Normal;
        DrawRelief();

        foreach (var effect in StartingEffects.Of(PlanetName)) effect.AddTo(Effects, this);
        switch (PlanetName)
        {
            case "Earth": SettleEarth(); break;
            case "Lethe": LeaveRuins(); break;
            case "Chibania": StartingVillages.Found(this); break;
            default: if (HasArtifact) WakeArtifact(); break;
        }

        Surroundings.Account.GovernorRoster.Repopulate();
    }

    public void SetFaction(LMFaction inputFactionID)
    {
        FactionID = inputFactionID;
        if (FactionID.Rule() is { Culture: var culture })
            (Economy, Environmentalism, Politics, Values) =
                (culture.Economy, culture.Environmentalism, culture.Politics, culture.Values);

        // The Sons want none of the tools that change a world.
        if (FactionID == LMFaction.Sons) ResearchLog.Clear();
        ResearchLog.AddIfAbsent(LMFacilityType.Habitations1HabUnit);
        if (!IsLTE && CurrentMissions.Count == 0) BeginMission();

        CouldSupportFlora = CanSupportFlora();
        CouldSupportFauna = CanSupportFauna();
    }

    /// <summary>For the first game.</summary>
    public void ActivateTutorial()
    {
        Money = 0;
        TutorialStep = TutorialStep.WelcomeAndTapPopulation;
        CurrentMissions.Clear();
        BeginMission();
    }

    private void BeginMission()
    {
        if (NewCurrentMission() is { } mission) AddMission(mission);
    }

    /// <summary>The same name always gives the same relief.</summary>
    private void DrawRelief()
    {
        var chance = new Chance(PlanetName[..Math.Min(7, PlanetName.Length)].ConvertToSeed());
        if (ElevationRange < 1) ElevationRange = chance.TRRandBetween(500_000, 2_000_000) * (double)PlanetSize;
        if (IdealSeaLevel < 1) IdealSeaLevel = ElevationRange * (chance.TRRandBetween(30, 70) / 100f);
    }

    private void SettleEarth()
    {
        foreach (var start in StartingCities.Earth)
        {
            var city = new LMCity(this, StringForKey(start.Name), start.X, start.Y)
            {
                Elevation = start.Elevation, Population = start.Population, WarnedAboutDrowning = true,
            };
            start.Effect?.AddTo(city.Effects, this);
            Cities.Add(city);
        }
    }

    /// <summary>Cities without people, in which some buildings still stand.</summary>
    private void LeaveRuins()
    {
        foreach (var start in StartingCities.Lethe)
        {
            var city = new LMCity(this, start.Name, start.X, start.Y);
            Cities.Add(city);
            for (var left = Surroundings.Chance.TRRand(5); left > 0; left--)
            {
                var type = (LMFacilityType)Surroundings.Chance.TRRandBetween(1, (int)LMFacilityType.BiomassIncrease3ForestStand);
                city.AddFacilityOfLevel(this, type, Surroundings.Chance.TRRandBetween(1, 3));
            }
        }
    }
}
