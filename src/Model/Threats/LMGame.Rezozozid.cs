/*
 * Runs the alien ship that answers the player on certain worlds. A module fires only if
 * StateOfModule says Ready: the ship is found, the module's world is won and the charge is full.
 * FireRezozozid then lets one method change the game and return the text about it, clears
 * IsRezozozidReady and starts RezozozidTimer; when that runs out, RezozozidCharged sets the flag
 * again. Victories are read from the account and not from this game. Air and sea move by Step, a
 * small share of the gap, and so do not overshoot their goal.
 */
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// The alien ship that helps the colonies around one distant star.
public sealed partial class LMGame
{
    private const string ShipIcon = "Icon_Rezozozid";
    private const string WorldOfRezozozid = "Huanca";

    public bool IsTrappistWorld() => IsArtifactWorld(PlanetName);

    /// <summary>None for a number that is no module.</summary>
    public static RezozozidModule? InfoForModuleType(LMRezozozidModuleType type) =>
        type is >= 0 and < LMRezozozidModuleType.Count ? RezozozidModules.All[(int)type] : null;

    /// <summary>Whether the ship orbits this world and answers the player.</summary>
    public bool HasFoundRezozozid() => IsTrappistWorld() && HasWonOn(WorldOfRezozozid);

    public bool HasUnlockedModule(LMRezozozidModuleType type) => InfoForModuleType(type) is { } module && HasWonOn(module.World);

    /// <summary>Whether a module can be fired, and if not, why.</summary>
    public RezozozidState StateOfModule(LMRezozozidModuleType type)
    {
        // A number that is no module ends here, too, as HasUnlockedModule is false without an
        // entry.
        if (!HasFoundRezozozid() || !HasUnlockedModule(type)) return RezozozidState.Unavailable;
        // Without a charge and without a running countdown there is nothing to wait for, hence
        // Unavailable and not Charging.
        if (!IsRezozozidReady) return RezozozidTimer.IsActive() ? RezozozidState.Charging : RezozozidState.Unavailable;

        // FinishStudy takes the first project, so the Teacher must not fire while there is none.
        return type == LMRezozozidModuleType.Teacher && Research.Projects.Count == 0 ? RezozozidState.LabsNotEngaged : RezozozidState.Ready;
    }

    public void RezozozidCharged()
    {
        IsRezozozidReady = true;
        // The countdown repeats, and stopping it keeps it from running out again while the charge
        // waits to be used.
        RezozozidTimer.StopCountdown();
        Surroundings.Screens.PostNotification(LMConstants.LMNotificationSatelliteChanged);
    }

    /// <summary>Uses up the charge for one strong effect, or does nothing and answers so.</summary>
    public bool FireRezozozid(int moduleID)
    {
        var type = (LMRezozozidModuleType)moduleID;
        if (Paused || StateOfModule(type) != RezozozidState.Ready || InfoForModuleType(type) is not { } module) return false;

        var title = LMLocalization.Language.Upper(StringForKey(module.Name));
        // The switch does the deed: each method changes the game and returns the report, so it
        // must run just once per charge. Teacher takes the last arm, since the check above lets no
        // other value get there.
        var text = module.Type switch
        {
            LMRezozozidModuleType.Warrior => StrikeArtifact(),
            LMRezozozidModuleType.Chemist => CorrectAir(),
            LMRezozozidModuleType.Sailor => CorrectSea(),
            LMRezozozidModuleType.Healer => Heal(),
            _ => FinishStudy(),
        };
        Tell(title, text, ShipIcon);

        IsRezozozidReady = false;
        RezozozidTimer = Repeating(LMConstants.LMRezozozidTimerInterval, RezozozidCharged);
        AddNotificationPopup(title, text, ShipIcon, shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: false);
        Surroundings.Events.LogCustom("TRAPPIST: Rezozozid Fired", new()
        {
            ["Planet"] = PlanetName,
            ["Difficulty"] = $"{Difficulty}",
            ["ModuleID"] = $"{module.Type}",
        });
        Surroundings.Screens.PostNotification(LMConstants.LMNotificationSatelliteChanged);
        SaveGame();
        return true;
    }

    private bool HasWonOn(string world) => Surroundings.Account.VictoryHistory.HasAchievedVictoryOnWorld(world);

    /// <summary>A twentieth to a tenth of the way to the goal.</summary>
    private double Step(double gap) => gap * Surroundings.Chance.TRRandBetween(50, 90) / 1000;

    private string StrikeArtifact()
    {
        // A new countdown with the full interval takes the place of the old one, so the time that
        // had already passed counts for nothing.
        TrappistTimer = Repeating(LMConstants.LMTrappistTimerInterval, TrappistEvent);
        return StringForKey("Direct hit! Dvintek has launched a devastating assault on the alien artifact, destroying key components and "
            + "dispersing the charge it had built up.\n\nThe device is already self-repairing, but you've bought us some time before it fires "
            + "again.");
    }

    private string CorrectAir()
    {
        var hasGoodOxygen = TRConstants.TRIsBetween(205_000, OxygenContent, 215_000);
        var hasGoodPressure = TRConstants.TRIsBetween(99_000, AirPressure, 101_000);
        // && binds before ||. Good oxygen leads to pressure at once, even if that is good as well.
        // With oxygen off, the draw may pick pressure, but only if that is off, too: at 150,000
        // ppm and 100,000 Pa it is oxygen, whatever is drawn.
        if (hasGoodOxygen || Surroundings.Chance.TRRand(1) == 0 && !hasGoodPressure)
        {
            // Negative when the pressure is above its goal: a gap of −20,000 and a draw of 70 give
            // −1,400 Pa.
            var pressure = Step(IdealAirPressure - AirPressure);
            AirPressure += pressure;
            return StringForKey("With startling speed, Qelsetk has drawn in huge quantities of atmospheric gas and processed it according to "
                + "our needs, resulting in a %@ Pa shift in global atmospheric pressure!", NumberText.Of(pressure));
        }

        var oxygen = Step(IdealOxygen - OxygenContent);
        OxygenContent += oxygen;
        return StringForKey("With startling speed, Qelsetk has drawn in huge quantities of atmospheric gas and processed it according to "
            + "our needs, resulting in a %@ ppm shift in global oxygen levels!", NumberText.Of(oxygen));
    }

    private string CorrectSea()
    {
        var water = Step(IdealSeaLevel - SeaLevel());
        BaseSeaLevel += water;
        return StringForKey("Success! In a matter of hours, Kivuunal has adjusted global sea levels by %@ cm, moving us signficantly closer to "
            + "our ideal sea level in a single stroke.", NumberText.Of(water));
    }

    private string Heal()
    {
        foreach (var city in AllCitiesAndMoons(onlySettledMoons: false)) city.ChangePopulation(city.Population + Step(city.Population));
        return StringForKey("As a swarm of nanobots washes over the planet's surface, your citizens everywhere feel themselves being "
            + "rejuvinated and strengthened.\n\nThe sharp decline in mortality won't last long, but for now we're seeing a signficantly "
            + "increased birthrate, and a mortality rate approaching zero!");
    }

    private string FinishStudy()
    {
        var project = Research.Projects[0];
        // The variable keeps hold of the project, whose type the text names after it is finished.
        project.FinishResearch(this);
        return StringForKey("Eureka! Although it blew a few fuses along the way, Vuuresal has infused our databases with a wealth of new data!"
            + "\n\nIt will take some time to sort through it all, but our experts say we can begin construction on the %@ immediately.",
            LMFacility.NameOf(this, project.Type));
    }
}
