/*
 * Holds the fixed facts about the five modules of the alien ship, which also tie five worlds to
 * their artifacts. LMGame reads the table in two ways: InfoForModuleType takes the entry at a
 * module's number, and TrappistEvent searches for the entry whose World is the current planet. The
 * number links enum, table and saved games, while World links a victory to the module it unlocks
 * and an artifact to the harm it does. Nothing here changes while the game runs.
 */
using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>Saved by number.</summary>
public enum LMRezozozidModuleType { Warrior, Chemist, Sailor, Healer, Teacher, Count }

/// <summary>Whether a module can be fired. <see cref="Unavailable"/> until its world is won, and where the ship never charges.</summary>
public enum RezozozidState { Unavailable, Charging, LabsNotEngaged, Ready }

/// <summary>A part of the alien ship. All texts are English, to be looked up.</summary>
/// <param name="Effect">What firing it does.</param>
/// <param name="World">Whose victory unlocks it, and whose artifact does the opposite.</param>
public sealed record RezozozidModule(
    LMRezozozidModuleType Type, string Name, string World, string Tagline, string Effect, string Summary);

/// <summary>
/// Beyond its entry, a new module needs a case in GoOff, an arm in FireRezozozid, where it would
/// otherwise end in FinishStudy, and a wider draw in TrappistEventClimax, which asks for 4 at most.
/// Its enum value belongs after Teacher and before Count, so that saved numbers keep their meaning.
/// </summary>
public static class RezozozidModules
{
    /// <summary>
    /// Order matters: InfoForModuleType reads All[(int)type] without comparing Type, so each entry
    /// has to stand at its enum number, as Kivuunal does at 2 for Sailor. With an entry too few,
    /// the index would throw. World must match the planet's name letter for letter, or its artifact
    /// is not found; if two entries shared a world, only the first would go off there.
    /// FireRezozozid takes its title from Name, but most reports spell the name out in their own
    /// text, so a new name has to be written there, too.
    /// </summary>
    public static readonly ImmutableArray<RezozozidModule> All =
    [
        new(LMRezozozidModuleType.Warrior, "Dvintek", "Damu", "Defense forces capable of devastating strikes",
            "Delay next\nalien artifact effect",
            "According to the myths translated from the alien artifact, Dvintek was the name of the adventurer who sailed on the Rezozozid in "
            + "search of a worthy enemy. She is said to have fought a storm for nine days, and to have won when it grew tired of her. Songs "
            + "about her are always sung standing up.\n\nHer crew never agreed on how tall she was, but all of them slept soundly while she kept "
            + "watch. The ship's weapons bear her name, and like her they only ever need to strike once. What they strike, however, has the "
            + "troublesome habit of mending itself, and in the myths Dvintek found this the best news of all."),
        new(LMRezozozidModuleType.Chemist, "Qelsetk", "Aja", "Atmospheric controls for pressure & oxygen",
            "Instant adjustment toward\npressure or oxygen goal",
            "Qelsetk was a mythological figure in the saga of the Rezozozid who could taste what the wind was made of. When the ship came to a "
            + "land where nobody could breathe, he uncorked his smallest bottle, waved his hat a few times, and asked the others to wait until "
            + "after lunch.\n\nNot every experiment went that well: three chapters of the saga are missing, and the fourth begins with the crew "
            + "building a new deck. The module named after him mixes air on the scale of a planet, and it too is best left alone while it works."),
        new(LMRezozozidModuleType.Sailor, "Kivuunal", "Ruaumoko", "Sea level management & water distribution",
            "Instant adjustment toward\nwater goal",
            "A sailor of considerable skill and renown, the mythological Kivuunal steered the Rezozozid through seas that were not on any map, "
            + "and through a few that had not been there the day before. Where the water was too low for the keel she called it, and where it "
            + "stood too high she sent it home.\n\nScholars still argue whether the tides of the saga are a metaphor. The module that bears her "
            + "name settles the matter in its own way: give it a few hours, and oceans do move."),
        new(LMRezozozidModuleType.Healer, "Metuurein", "Asintmah", "Medical nanobots to heal any wound",
            "Population boom\nin all cities",
            "Metuurein was the medic or medicine man on board the mythological Rezozozid; the translators could not decide, and by all accounts "
            + "neither could his patients. He carried a jar of silver dust that crawled into every wound and closed it from within. He asked for "
            + "no payment but a good story, and so the oldest parts of the saga may well have been told from a sickbed.\n\nIt is written that "
            + "nobody ever died on a ship that had him on board, which led to quarrels over the bunks. Our own doctors recognized the dust at "
            + "once as a swarm of tiny machines. They have studied it for years, and admit that they would rather have the jar."),
        new(LMRezozozidModuleType.Teacher, "Vuuresal", "Aranyani", "Alien database accelerates research speed",
            "Instantly complete\ncurrent research",
            "Vuuresal was a scholar who lived during the time of the Rezozozid's voyage, and the only member of its crew who is known to have "
            + "existed. She came on board to correct a single mistake in the ship's charts, and stayed for forty years because she kept finding "
            + "others.\n\nEverything that she learned went into a library without books, which answers only those who already have half of the "
            + "answer. Much of what we know about the saga comes from her notes in its margins, most of them rather unkind. Ask her module a good "
            + "question, and it will finish your sentence; ask it a poor one, and it will blow a fuse."),
    ];
}
