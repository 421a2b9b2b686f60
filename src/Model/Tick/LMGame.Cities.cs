using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// How people live through a tick: they multiply, flee, drown or give up their city.
public sealed partial class LMGame
{
    private const int DrownedAchievement = 18;

    /// <summary>Who died outside for want of a home, in this tick or in all steps of an absence.</summary>
    private double homelessDead;

    /// <summary>The next tick tells of its end.</summary>
    private bool IsSubmerged(LMCity city) => city.Elevation < LavaRatio() || city.HeightAboveSeaLevel(this) < 0;

    private void MovePeople(List<LMCity> sites, int days)
    {
        foreach (var city in sites)
        {
            city.IncrementPopulationValues(this, days);
            var isGhostTown = !city.IsErisable(); // where nobody is left to be killed
            if (city.Elevation < LavaRatio())
            {
                Lose(city, "City Melted", isGhostTown ? BelowLava(city.Name) : StringForKey(
                    "%@ has been submerged beneath lava on the melting surface of %@! %@ people were killed, and the city has been completely "
                    + "destroyed.", city.Name, LocalizedPlanetName(), LMConstants.LMFormatPopulation(city.Residents())));
            }
            else if (city.HeightAboveSeaLevel(this) < 0)
            {
                this.RewardAchievement(DrownedAchievement);
                Lose(city, "City Drowned", isGhostTown ? BelowSea(city.Name) : StringForKey(
                    "%@ has been submerged beneath the rising sea levels of %@! Evacuations were underway, but %@ people were unable to escape in "
                    + "time, and were killed. The city has been completely destroyed.",
                    city.Name, LocalizedPlanetName(), LMConstants.LMFormatPopulation(city.Residents())));
            }
            else if (city.IsEvacuating(this))
            {
                Evacuate(city, days);
            }
            else if (!city.WarnedAboutDrowning && city.IsThreatened(this))
            {
                city.WarnedAboutDrowning = true;
                TellOfCity(city, "City Threatened", StringForKey(
                    "Rising sea levels on %@ are approaching %@. If it gets too close we will try to evacuate as many people as possible, but when "
                    + "a city is submerged, it is destroyed. Keep an eye on your sea levels!", LocalizedPlanetName(), city.Name));
            }
        }
    }

    /// <summary>The first time only with a warning. Without another city the people are lost.</summary>
    private void Evacuate(LMCity city, int days)
    {
        if (!city.WarnedAboutEvacuation)
        {
            city.WarnedAboutEvacuation = true;
            TellOfCity(city, "City Evacuating", StringForKey(
                "Rising sea levels on %@ have come dangerously close to %@. Evacuations have begun, but if the sea level reaches the city, it will "
                + "be destroyed!", LocalizedPlanetName(), city.Name));
            return;
        }

        var people = Math.Min(Math.Round(PerMonth(city.EvacuationGroupSize(), days)), Math.Round(city.Population));
        city.ChangePopulation(-people);
        Cities.RandomObjectExcluding(city, Surroundings.Chance)?.ChangePopulation(people);
    }

    /// <summary>Where nobody can live outside, people need a roof.</summary>
    private void HouseOrAbandon(List<LMCity> sites, bool isHabitable)
    {
        foreach (var city in sites)
        {
            var (people, residents) = (city.Population, city.Residents());
            city.HousePeople(isHabitable);
            if (!isHabitable) homelessDead += Math.Max(0, residents - city.Population);
            TellIfAbandoned(city, isExplained: Math.Round(people) >= 1);
            city.PreviousPopulation = city.Population;
        }

        ClearPopulationCaches();
    }

    /// <param name="isExplained">Otherwise species may have killed the last people.</param>
    internal void TellIfAbandoned(LMCity city, bool isExplained)
    {
        if (city.IsErisable()) return;

        if (city.Effects.CountOfEffects() > 0) city.Effects = new LMBackgroundEffects();
        if (Math.Round(city.PreviousPopulation) >= 1) TellOfGhostTown(city, isExplained);
        city.PreviousPopulation = 0;
    }

    private void TellOfGhostTown(LMCity city, bool isExplained)
    {
        Log.Write("=========== POPULATION CRASH =============");
        Log.Write($"    Starting: {city.PreviousPopulation}");
        Log.Write($"    Habs:     {city.Habitations}");
        Log.Write($"    Current:  {city.Population}");
        var text = StringForKey(
            "Your settlers have abandoned %@, leaving only eerie streets and empty homes behind. All facilities have automatically ceased "
            + "operations and, for now, the city is a ghost town. A new Hab brings settlers back.", city.Name);
        TellOfCity(city, "City Abandoned", !isExplained && this.DangerIn(city) is { } danger ? $"{text}\n\n{danger}" : text);
        Surroundings.Events.LogCustom("City Abandoned", new() { ["Planet Name"] = PlanetName });
    }

    /// <summary>Whoever comes back reads how it ended. The warnings before that are left to the event log.</summary>
    private void Lose(LMCity city, string title, string text)
    {
        gathered?.RemoveAll(news => news.City == city);
        TellOfCity(city, title, text);
        city.Remove(this);
    }

    internal void TellOfCity(LMCity city, string title, string text) => AddNotificationPopup(
        StringForKey(title), text, FactionIcon(), shouldShowFlare: false, shouldTintIcon: false, shouldShowPopup: true, city: city,
        endsInAdvice: true);
}
