/*
 * Lets the alien artifact of a world harm the colony. The repeating TrappistTimer calls
 * TrappistEvent, which picks the module whose world this is, or else a random one, and GoOff turns
 * that into one of five effects. An effect that finds nothing to harm returns without a word,
 * except that the Chemist turns from oxygen to pressure. Otherwise it changes the game's state and
 * reports through TellOfArtifact, which shows a popup and writes the history. The worlds come from
 * the table of the ship's modules, so harm and remedy share one source.
 */
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Each of these worlds hides a machine that goes off every half hour, until the colony has learned to control it.
public sealed partial class LMGame
{
    /// <summary>
    /// No module names this world, so TrappistEvent finds no match here and draws one of the
    /// effects each time.
    /// </summary>
    private const string WorldOfAllArtifacts = "Ostara";

    /// <summary>Whether <see cref="TrappistTimer"/> counts down to anything.</summary>
    public bool IsArtifactArmed() => HasArtifact && Independence < 1;

    public void TrappistEvent()
    {
        if (Paused || !IsArtifactArmed()) return;

        if (RezozozidModules.All.FirstOrDefault(module => module.World == PlanetName) is { } module) GoOff(module.Type);
        else TrappistEventClimax();

        // Logged even when the effect found nothing to harm, such as a Healer event without any
        // city.
        Surroundings.Events.LogCustom("TRAPPIST: Trappist Event", new() { ["Planet"] = PlanetName, ["Difficulty"] = $"{Difficulty}" });
    }

    public void TrappistEventWarrior()
    {
        if (RandomFacility(isDisabled: false) is not { } facility) return;

        // Told before the removal, because the text still asks the facility for its city.
        TellOfArtifact("Facility Destroyed",
            StringForKey("The alien artifact has fired! Defense systems kicked on across the world for a short time, destroying our Level %@ %@ "
                + "in %@. The artifact appears to have depleted its power for now, but it is already recharging.",
                TRConstants.StringWithRomanNumeral(facility.Level), facility.Name(this), facility.City(this)?.Name ?? ""));
        facility.RemoveFromCity(this);
    }

    public void TrappistEventChemist()
    {
        var chance = Surroundings.Chance;
        // Oxygen that rounds to 0 ppm leaves only the pressure branch. Otherwise a draw decides
        // between the two.
        if (Math.Round(OxygenContent) != 0 && chance.TRRand(1) == 1)
        {
            // From 5 to 15 percent of what is there: 200,000 ppm and a draw of 10 lose 20,000. The
            // division comes last, since 10 / 100 in whole numbers would be 0.
            var oxygen = OxygenContent * chance.TRRandBetween(5, 15) / 100;
            OxygenContent -= oxygen;
            TellOfArtifact("Oxygen Depletion",
                StringForKey("The alien artifact has removed a huge portion of oxygen from our atmosphere! Presumably using it to recharge, the "
                    + "artifact has created a %@ ppm drop in oxygen levels worldwide.", NumberText.Of(oxygen)));
            return;
        }

        var pressure = chance.TRRandBetween(10_000, 30_000);
        AirPressure += pressure;
        TellOfArtifact("Pressure Spiking",
            StringForKey("The alien artifact has released a huge cloud of new gases! Atmospheric pressure has risen by %@ Pa globally, a truly "
                + "breathtaking increase for such a short time.", NumberText.Of(pressure)));
    }

    public void TrappistEventSailor()
    {
        var dryHeight = ElevationRange - SeaLevel();
        // Nothing is left to flood once the sea reaches ElevationRange, and a negative height
        // would even lower the sea.
        if (dryHeight <= 0) return;

        // A share of the height that is still dry, so surges shrink as the sea rises: a range of
        // 10,000 and a sea at 4,000 leave 6,000, and a draw of 10 adds 600.
        var water = dryHeight * Surroundings.Chance.TRRandBetween(5, 15) / 100;
        BaseSeaLevel += water;
        TellOfArtifact("Sea Levels Surging",
            StringForKey("The alien artifact has released a surge of new water! Sea levels have risen a shocking %@ cm in mere hours, and while "
                + "the effect seems to have stabilized, we have no way of knowing when it will happen again.", NumberText.Of(water)));
    }

    public void TrappistEventHealer()
    {
        // Moons can be hit here, though an asteroid spares them.
        if (RandomCity(includeMoons: true) is not { } city) return;

        var killed = city.Population * Surroundings.Chance.TRRandBetween(30, 70) / 100;
        city.ChangePopulation(-killed);
        TellOfArtifact("Killing With Kindness",
            StringForKey("The alien artifact has released a swarm of nanobots near %@! Seemingly medical and designed for healing, these bots "
                + "aren't calibrated for human physiology and have killed %@ people in and around the city.", city.Name, NumberText.Of(killed)));
    }

    public void TrappistEventTeacher()
    {
        if (ResearchLog.Count == 0) return;

        var type = ResearchLog.RandomObject(Surroundings.Chance);
        ResearchLog.Remove(type);
        TellOfArtifact("Database Compromised",
            StringForKey("The alien artifact has accessed our databases! After downloading all our data on %@, it wiped the files completely. "
                + "We're working on patching our systems, but we fear the plans have been completely lost.", LMFacility.NameOf(this, type)));
    }

    /// <summary>Any of the five.</summary>
    public void TrappistEventClimax() => GoOff((LMRezozozidModuleType)Surroundings.Chance.TRRand(4));

    private bool HasArtifact =>
        PlanetName == WorldOfAllArtifacts || RezozozidModules.All.Any(module => module.World == PlanetName);

    /// <param name="opposite">The module that could undo the harm.</param>
    private void GoOff(LMRezozozidModuleType opposite)
    {
        // Count, or a number outside the enum, matches no case and does nothing.
        switch (opposite)
        {
            case LMRezozozidModuleType.Warrior: TrappistEventWarrior(); break;
            case LMRezozozidModuleType.Chemist: TrappistEventChemist(); break;
            case LMRezozozidModuleType.Sailor: TrappistEventSailor(); break;
            case LMRezozozidModuleType.Healer: TrappistEventHealer(); break;
            case LMRezozozidModuleType.Teacher: TrappistEventTeacher(); break;
        }
    }

    /// <param name="title">In English, to be looked up.</param>
    private void TellOfArtifact(string title, string text)
    {
        Tell(StringForKey(title), text, ShipIcon);
        AddHistoryEntry(StringForKey(title), text);
    }
}
