using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Each of these worlds hides a machine that goes off every half hour, until the colony has learned to control it.
public sealed partial class LMGame
{
    private const string WorldOfAllArtifacts = "Ostara";

    public void trappistEvent()
    {
        if (independence >= 1 || paused || !HasArtifact) return;

        if (RezozozidModules.All.FirstOrDefault(module => module.World == planetName) is { } module) GoOff(module.Type);
        else trappistEventClimax();

        Surroundings.Events.LogCustom("TRAPPIST: Trappist Event", new() { ["Planet"] = planetName, ["Difficulty"] = $"{difficulty}" });
    }

    public void trappistEventWarrior()
    {
        if (randomFacility(isDisabled: false) is not { } facility) return;

        TellOfArtifact("Facility Destroyed",
            stringForKey("The alien artifact has fired! Defense systems kicked on across the world for a short time, destroying our Level %@ %@ "
                + "in %@. The artifact appears to have depleted its power for now, but it is already recharging.",
                TRConstants.stringWithRomanNumeral(facility.level), facility.name(this), facility.city(this)?.name ?? ""));
        facility.RemoveFromCity(this);
    }

    public void trappistEventChemist()
    {
        var chance = Surroundings.Chance;
        if (Math.Round(oxygenContent) != 0 && chance.TRRand(1) == 1)
        {
            var oxygen = oxygenContent * chance.TRRandBetween(5, 15) / 100;
            oxygenContent -= oxygen;
            TellOfArtifact("Oxygen Depletion",
                stringForKey("The alien artifact has removed a huge portion of oxygen from our atmosphere! Presumably using it to recharge, the "
                    + "artifact has created a %@ ppm drop in oxygen levels worldwide.", NumberText.Of(oxygen)));
            return;
        }

        var pressure = chance.TRRandBetween(10_000, 30_000);
        airPressure += pressure;
        TellOfArtifact("Pressure Spiking",
            stringForKey("The alien artifact has released a huge cloud of new gases! Atmospheric pressure has risen by %@ Pa globally, a truly "
                + "breathtaking increase for such a short time.", NumberText.Of(pressure)));
    }

    public void trappistEventSailor()
    {
        var dryHeight = elevationRange - seaLevel();
        if (dryHeight <= 0) return;

        var water = dryHeight * Surroundings.Chance.TRRandBetween(5, 15) / 100;
        baseSeaLevel += water;
        TellOfArtifact("Sea Levels Surging",
            stringForKey("The alien artifact has released a surge of new water! Sea levels have risen a shocking %@ cm in mere hours, and while "
                + "the effect seems to have stabilized, we have no way of knowing when it will happen again.", NumberText.Of(water)));
    }

    public void trappistEventHealer()
    {
        if (randomCity(includeMoons: true) is not { } city) return;

        var killed = city.population * Surroundings.Chance.TRRandBetween(30, 70) / 100;
        city.changePopulation(-killed);
        TellOfArtifact("Killing With Kindness",
            stringForKey("The alien artifact has released a swarm of nanobots near %@! Seemingly medical and designed for healing, these bots "
                + "aren't calibrated for human physiology and have killed %@ people in and around the city.", city.name, NumberText.Of(killed)));
    }

    public void trappistEventTeacher()
    {
        if (researchLog.Count == 0) return;

        var type = researchLog.RandomObject(Surroundings.Chance);
        researchLog.Remove(type);
        TellOfArtifact("Database Compromised",
            stringForKey("The alien artifact has accessed our databases! After downloading all our data on %@, it wiped the files completely. "
                + "We're working on patching our systems, but we fear the plans have been completely lost.", LMFacility.NameOf(this, type)));
    }

    /// <summary>Any of the five.</summary>
    public void trappistEventClimax() => GoOff((LMRezozozidModuleType)Surroundings.Chance.TRRand(4));

    private bool HasArtifact =>
        planetName == WorldOfAllArtifacts || RezozozidModules.All.Any(module => module.World == planetName);

    /// <param name="opposite">The module that could undo the harm.</param>
    private void GoOff(LMRezozozidModuleType opposite)
    {
        switch (opposite)
        {
            case LMRezozozidModuleType.Warrior: trappistEventWarrior(); break;
            case LMRezozozidModuleType.Chemist: trappistEventChemist(); break;
            case LMRezozozidModuleType.Sailor: trappistEventSailor(); break;
            case LMRezozozidModuleType.Healer: trappistEventHealer(); break;
            case LMRezozozidModuleType.Teacher: trappistEventTeacher(); break;
        }
    }

    /// <param name="title">In English, to be looked up.</param>
    private void TellOfArtifact(string title, string text)
    {
        Tell(stringForKey(title), text, ShipIcon);
        AddHistoryEntry(stringForKey(title), text);
    }
}
