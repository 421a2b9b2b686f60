using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// What an asteroid leaves of the colony. Moons are out of its reach.
public sealed partial class LMGame
{
    public void WorldkillerImpact()
    {
        worldkillersFailed++;
        var chance = Surroundings.Chance;

        var (citiesLost, facilitiesLost, killed) = (0, 0, 0.0);
        foreach (var city in cities.ToArray())
        {
            if (chance.TRRandPercent(50))
            {
                citiesLost++;
                facilitiesLost += city.facilities.Count;
                killed += city.population;
                city.Remove(this);
                continue;
            }

            var dead = Math.Round(city.population * chance.Real(0.5f, 0.75f));
            city.changePopulation(-dead);
            killed += dead;
            facilitiesLost += city.facilities.RemoveAll(_ => chance.TRRandPercent(50));
        }

        var outpostsLost = 0;
        foreach (var outpost in outposts.ToArray())
        {
            if (!chance.TRRandPercent(75)) continue;

            outpostsLost++;
            outpost.Remove(this);
        }

        airPressure += chance.TRRandBetween(170_000, 200_000);
        baseHeat += chance.TRRandBetween(-75_000, 25_000);
        var researchLost = researchLog.RemoveAll(_ => chance.TRRandPercent(50));
        currentMissions.Clear();

        var title = stringForKey("Asteroid Impact");
        var text = stringForKey(
            "An asteroid has impacted the surface of %@, spreading devastation across the entire surface of the world!\n\n%@ outposts and "
            + "cities were destroyed and %@ facilities were lost, and our research databases have been devastated. Between the impact and its "
            + "aftermath, a total of %@ people were killed.",
            localizedPlanetName(), NumberText.Of(citiesLost + outpostsLost), NumberText.Of(facilitiesLost),
            LMConstants.LMFormatPopulation(killed));
        Tell(title, text, "Icon_Satellites");
        AddNotificationPopup(title, text, "", shouldShowFlare: false, shouldTintIcon: false, shouldShowPopup: false);
        Surroundings.Events.LogCustom("Asteroid Impact", new()
        {
            ["Cities Lost"] = citiesLost,
            ["Outposts Lost"] = outpostsLost,
            ["Facilities Lost"] = facilitiesLost,
            ["Research Lost"] = researchLost,
            ["People Lost"] = killed,
        });
        EndWorldkiller();
    }
}
