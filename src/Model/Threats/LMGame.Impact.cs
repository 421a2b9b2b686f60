/*
 * Settles an asteroid's hit when the countdown from StartWorldkiller runs out. Losses are drawn
 * for each city, facility and outpost and added up as they happen, because the report and the log
 * entry at the end need the totals. Air, heat, research and missions follow, then EndWorldkiller
 * stops both countdowns and the player is told.
 */
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// What an asteroid leaves of the colony. Moons are out of its reach.
public sealed partial class LMGame
{
    public void WorldkillerImpact()
    {
        WorldkillersFailed++;
        var chance = Surroundings.Chance;

        var (citiesLost, facilitiesLost, killed) = (0, 0, 0.0);
        // A copy, because Remove takes the city out of the list, and a list that changes while it
        // is looped over throws.
        foreach (var city in Cities.ToArray())
        {
            if (chance.TRRandPercent(50))
            {
                // Counted before Remove, while the city still has its facilities and people.
                citiesLost++;
                facilitiesLost += city.Facilities.Count;
                killed += city.Population;
                city.Remove(this);
                continue;
            }

            // Rounded to whole people: of 1,001 and with a factor of 0.6, 600.6 become 601 dead.
            var dead = Math.Round(city.Population * chance.Real(0.5f, 0.75f));
            city.ChangePopulation(-dead);
            killed += dead;
            // FindAll draws once per facility and returns a list of its own, so the removals do
            // not disturb the search.
            var buried = city.Facilities.FindAll(_ => chance.TRRandPercent(50));
            buried.ForEach(facility => facility.RemoveFromCity(this));
            facilitiesLost += buried.Count;
        }

        var outpostsLost = 0;
        foreach (var outpost in Outposts.ToArray())
        {
            if (!chance.TRRandPercent(75)) continue;

            outpostsLost++;
            outpost.Remove(this);
        }

        AirPressure += chance.TRRandBetween(170_000, 200_000);
        BaseHeat += chance.TRRandBetween(-75_000, 25_000);
        var researchLost = ResearchLog.RemoveAll(_ => chance.TRRandPercent(50));
        CurrentMissions.Clear();

        var title = StringForKey("Asteroid Impact");
        var text = StringForKey(
            "An asteroid has impacted the surface of %@, spreading devastation across the entire surface of the world!\n\n%@ outposts and "
            + "cities were destroyed and %@ facilities were lost, and our research databases have been devastated. Between the impact and its "
            + "aftermath, a total of %@ people were killed.",
            LocalizedPlanetName(), NumberText.Of(citiesLost + outpostsLost), NumberText.Of(facilitiesLost),
            LMConstants.LMFormatPopulation(killed));
        EndWorldkiller();
        Tell(title, text, "Icon_Satellites");
        // Tell has brought the popup already, so this entry comes without one.
        AddNotificationPopup(title, text, "", shouldShowFlare: false, shouldTintIcon: false, shouldShowPopup: false);
        Surroundings.Events.LogCustom("Asteroid Impact", new()
        {
            ["Cities Lost"] = citiesLost,
            ["Outposts Lost"] = outpostsLost,
            ["Facilities Lost"] = facilitiesLost,
            ["Research Lost"] = researchLost,
            ["People Lost"] = killed,
        });
    }
}
