using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Plants and animals come to a planet, and may lose it again.
public sealed partial class LMGame
{
    private const int CollapseAchievement = 16;

    /// <summary>What a tick, or all steps of an absence, have brought: whether plants and people can live here, and since when that is new.</summary>
    /// <param name="Collapse">The first day on which people couldn't live here, even if they can again.</param>
    private sealed record Lived(
        double Earned, (bool Can, Moment? Since) Flora, (bool Can, Moment? Since) Fauna, Moment? Collapse,
        List<(LZIdoveism Species, Moment Since)> Extinctions);

    /// <summary>What befalls the whole planet comes before what it brings on the same day.</summary>
    private void TellOfLife(Lived lived)
    {
        var consequences = gathered ?? [];
        gathered = [];
        happened = lived.Flora.Since;
        TellOfPlants(lived.Flora.Can);
        happened = lived.Fauna.Can && CouldSupportFauna ? lived.Collapse : lived.Fauna.Since;
        TellOfPeople(lived.Fauna.Can);
        happened = null;
        gathered.AddRange(consequences);
        (CouldSupportFlora, CouldSupportFauna) = (lived.Flora.Can, lived.Fauna.Can);
    }

    private void TellOfPlants(bool flora)
    {
        if (flora && !CouldSupportFlora)
        {
            var world = Surroundings.Account.WorldForKey(PlanetName);
            var points = OVRemoteResources.Instance.LumoraPoints.HabitabilityBonusFlora;
            RewardLife("plants", points, HasAchievedFlora || world is { HasAchievedFlora: true });
            HasAchievedFlora = true;
            if (world is not null) world.HasAchievedFlora = true;

            TellOfPlanet("LIFE TAKES ROOT", "Zone_4", isGood: true, StringForKey(
                "The first plants have begun to take root on the surface of %@!  Continue your terraforming efforts, and before long we'll be able "
                + "to introduce animal life, including humans.  For now, humanity watches breathlessly as green begins to spread across a formerly "
                + "dead world.", LocalizedPlanetName()));
            Surroundings.Achievements.Report("flora", 100);
        }
        else if (!flora && CouldSupportFlora)
        {
            TellOfPlanet("BIOSPHERE COLLAPSE", "Zone_4", isGood: false, StringForKey(
                "As the surface conditions of %@ spin out of control, the planet has been rendered unable to support plant life.  Massive die-offs "
                + "have already begun, and only those plants, animals, and humans already safe in sealed habitations are safe.\n\n%@ has become a "
                + "lifeless rock.", LocalizedPlanetName(), LocalizedPlanetName()));
        }
    }

    private void TellOfPeople(bool fauna)
    {
        if (fauna && !CouldSupportFauna)
        {
            var world = Surroundings.Account.WorldForKey(PlanetName);
            var points = OVRemoteResources.Instance.LumoraPoints.HabitabilityBonusFauna;
            RewardLife("people", points, HasAchievedFauna || world is { HasAchievedFauna: true });
            HasAchievedFauna = true;
            if (world is not null) world.HasAchievedFauna = true;

            TellOfPlanet("A NEW WORLD", "Zone_5", isGood: true, StringForKey(
                "It's been a long time coming, but %@ is finally capable of supporting human life!  As your settlers take their first unaided "
                + "breaths on the surface of %@, a new era of civilization begins.\n\nAll that remains is to forge your people into a thriving "
                + "community, and declare yourself an independent world.", LocalizedPlanetName(), LocalizedPlanetName()));
            Surroundings.Achievements.Report("fauna", 100);
        }
        else if (!fauna && CouldSupportFauna)
        {
            this.RewardAchievement(CollapseAchievement);
            TellOfPlanet("ECOLOGICAL COLLAPSE", "Zone_4", isGood: false, StringForKey(
                "%@ is in crisis.  As conditions continue to deteriorate, animals and humans alike have become unable to survive on the surface.  "
                + "The survivors huddle in sealed habitations, but if action isn't taken quickly, the next to go will be the remaining plantlife "
                + "all across the planet.  By that point, %@ will be a dead world.\n\nAct quickly.", LocalizedPlanetName(), LocalizedPlanetName()));
            Surroundings.Achievements.Report("collapse", 100);
        }
        else if (fauna && homelessDead >= 1)
        {
            // The first and the last day of an absence were good ones.
            TellOfPlanet("ECOLOGICAL COLLAPSE", "Zone_4", isGood: false, StringForKey(
                "While you were gone, nobody could live on the surface of %@ for a time. %@ people found no room in sealed habitations and died.\n\n"
                + "If too many people eat up the plants, a Sky Farm feeds them.", LocalizedPlanetName(), LMConstants.LMFormatPopulation(homelessDead)));
        }
    }

    /// <summary>Premium points, once for every game and once for every generated world.</summary>
    private void RewardLife(string life, int points, bool wasPaid)
    {
        var goods = $"LP.{points}";
        if (!wasPaid && !IsLTE && Surroundings.Account.Take(new($"{life} of {GameID}", goods))) Surroundings.Deliver(goods);
    }

    private void TellOfPlanet(string title, string icon, bool isGood, string text)
    {
        AddNotificationPopup(StringForKey(title), text, icon, shouldShowFlare: isGood, shouldTintIcon: true, shouldShowPopup: true);
        Surroundings.Events.AdjustTrackCustomEvent("planet.progress", new() { ["action"] = "habitability_change" });
        if (!isGood) return;

        Surroundings.Events.LogCustom("Habitability Increased", new()
        {
            ["Planet Name"] = PlanetName,
            ["Habitability"] = HabitabilityDesc(),
        });
    }

    private void TellOfVapor() => AddNotificationPopup(
        StringForKey("Hidden Oceans"),
        StringForKey("The water content of %@ is rising significantly. While the planet is still too hot to retain much liquid on the surface, this "
            + "water will rain back down when the temperature is reduced.\n\nKeep an eye on the vapor in your atmosphere, and make sure it doesn't "
            + "threaten to flood your world when the planet cools!", LocalizedPlanetName()),
        "Zone_3", shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: true);
}
