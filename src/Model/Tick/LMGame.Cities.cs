using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// How people live through a tick: they multiply, flee, drown or give up their city.
public sealed partial class LMGame
{
    private const int DrownedAchievement = 18;

    private void MovePeople(List<LMCity> sites, int days)
    {
        foreach (var city in sites)
        {
            city.IncrementPopulationValues(this, days);
            if (city.elevation < lavaRatio())
            {
                TellOfCity("City Melted", stringForKey(
                    "%@ has been submerged beneath lava on the melting surface of %@! %@ people were killed, and the city has been completely "
                    + "destroyed.", city.name, localizedPlanetName(), LMConstants.LMFormatPopulation(city.population)));
                Lose(city);
            }
            else if (city.heightAboveSeaLevel(this) < 0)
            {
                this.RewardAchievement(DrownedAchievement);
                TellOfCity("City Drowned", stringForKey(
                    "%@ has been submerged beneath the rising sea levels of %@! Evacuations were underway, but %@ people were unable to escape in "
                    + "time, and were killed. The city has been completely destroyed.",
                    city.name, localizedPlanetName(), LMConstants.LMFormatPopulation(city.population)));
                Lose(city);
            }
            else if (city.isEvacuating(this))
            {
                Evacuate(city, days);
            }
            else if (!city.warnedAboutDrowning && city.isThreatened(this))
            {
                city.warnedAboutDrowning = true;
                TellOfCity("City Threatened", stringForKey(
                    "Rising sea levels on %@ are approaching %@. If it gets too close we will try to evacuate as many people as possible, but when "
                    + "a city is submerged, it is destroyed. Keep an eye on your sea levels!", localizedPlanetName(), city.name));
            }
        }
    }

    /// <summary>The first time only with a warning. Without another city the people are lost.</summary>
    private void Evacuate(LMCity city, int days)
    {
        if (!city.warnedAboutEvacuation)
        {
            city.warnedAboutEvacuation = true;
            TellOfCity("City Evacuating", stringForKey(
                "Rising sea levels on %@ have come dangerously close to %@. Evacuations have begun, but if the sea level reaches the city, it will "
                + "be destroyed!", localizedPlanetName(), city.name));
            return;
        }

        var people = Math.Min(Math.Round(PerMonth(city.evacuationGroupSize(), days)), Math.Round(city.population));
        city.changePopulation(-people);
        cities.RandomObjectExcluding(city, Surroundings.Chance)?.changePopulation(people);
    }

    private void Lose(LMCity city)
    {
        city.Remove(this);
        if (city.siteID == orbit.elevatorBase) LoseElevator();
    }

    private void CheckElevator()
    {
        if (!orbit.hasBuiltSpaceElevator) return;

        foreach (var city in cities)
        {
            if (city.siteID == orbit.elevatorBase) return;
        }

        LoseElevator();
    }

    private void LoseElevator()
    {
        orbit.constructSpaceElevator.stopCountdown();
        orbit.hasBuiltSpaceElevator = false;
        orbit.elevatorBase = "";
    }

    /// <summary>Where nobody can live outside, people need a roof.</summary>
    private void HouseOrAbandon(List<LMCity> sites, bool isHabitable)
    {
        foreach (var city in sites)
        {
            if (!isHabitable || city is LMMoon) city.population = Math.Min(city.population, city.habitations);
            if (!city.isErisable())
            {
                if (city.effects.countOfEffects() > 0) city.effects = new LMBackgroundEffects();
                if (Math.Round(city.previousPopulation) >= 1) TellOfGhostTown(city);
            }

            city.previousPopulation = city.population;
        }

        ClearPopulationCaches();
    }

    private void TellOfGhostTown(LMCity city)
    {
        Log.Write($"=========== POPULATION CRASH ({city.name}) =============");
        Log.Write($"    Starting: {city.previousPopulation}");
        Log.Write($"    Habs:     {city.habitations}");
        Log.Write($"    Current:  {city.population}");
        TellOfCity("City Abandoned", stringForKey(
            "Your settlers have abandoned %@, leaving only eerie streets and empty homes behind. All facilities have automatically ceased "
            + "operations and, for now, the city is a ghost town.", city.name));
        Surroundings.Events.LogCustom("City Abandoned", new() { ["Planet Name"] = planetName });
    }

    private void TellOfCity(string title, string text) => TellOfSite(title, text, factionIcon(), isTinted: false);
}
