/*
 * Picks the wording for a world's road to victory: one of eight fixed stories, chosen by the
 * planet's name, its bundle and how far independence has come. The stories are shared read-only
 * instances, and Of hands one out without copying it. The choice isn't stored, so a caller has to
 * ask again as independence grows, since Lethe and Huanca change their story on the way. The texts
 * are keys for the lookup, so an edit here needs the same edit in the translations.
 */
using Oravine.Core;

namespace Oravine.Model;

/// <summary>What the road to victory is called on a world. All texts are English, to be looked up.</summary>
/// <param name="Start">Where the road begins, and <paramref name="End"/> where it leads.</param>
/// <param name="Term">Within a sentence.</param>
/// <param name="Title">Over the <paramref name="Summary"/>, when the player is asked for a point.</param>
/// <param name="Answer">With which he gives one.</param>
public sealed record TrackStory(string Start, string End, string Term, string Title, string Answer, string Summary);

public static class TrackStories
{
    /// <summary>
    /// Ends in %@ right behind the full stop. The sentences of VictoryCondition begin with their
    /// own blank line, so a space or a break added here would come on top of it. This is also the
    /// story of a world for which Of has no other case.
    /// </summary>
    public static readonly TrackStory Independence = new(
        "COLONY", "INDEPENDENT", "Independence", "The Road to Independence", "+5% Independence",
        "No society can exist forever in the shadow of another. As the settling of this world continues, and as the local culture develops and "
        + "flourishes and begins to distinguish itself from what came before, the people will begin to yearn for the freedom to determine their "
        + "own fate. This is the true, inevitable conclusion of any hominization: the permanent establishment of a free, independent government "
        + "for the newly matured society.%@");

    /// <summary>
    /// Like Independence it leaves its last line open with %@, because what wins here depends on
    /// the faction, too. Of gives it to "Earth" alone, and VictoryCondition tests for the same name
    /// to speak of Unity.
    /// </summary>
    public static readonly TrackStory Unity = new(
        "DIVIDED", "UNITED", "Unification", "The Road to Unification", "+5% Unity",
        "Since the dawn of history, world leaders have shared a common dream: to unite the entire world under a single banner. Some have sought to "
        + "do so through force, others through faith, still others through a hundred other means, but the dream has remained the same. Now, under "
        + "your leadership, that goal is finally achievable. Guide the nations of Earth, lead them, and establish a utopia where all of humanity "
        + "can reside.%@");

    /// <summary>
    /// The first half of Lethe's story, told until independence has passed the threshold in Of. Its
    /// closing line is part of the text, so there is no %@ to fill.
    /// </summary>
    public static readonly TrackStory Plague = new(
        "LANDFALL", "INVESTIGATION", "Investigation", "The Lost Colony of Lethe", "+5% Investigation",
        "All across the surface of this planet, cities lie empty and abandoned. Homes left open, vehicles in the streets. There's no sign of "
        + "struggle or disaster, and there are no bodies to be found. Still, something must have happened to the nearly 50 million people who once "
        + "called Lethe home. It's your task to investigate the issue, and try to figure out what happened here.\n\nInvestigation: Each step "
        + "brings you closer to the answer");

    /// <summary>
    /// Takes over from Plague once the threshold is passed: the summary there asks what happened,
    /// and this one opens with the answer. Signals and Device hand over in the same way on Huanca.
    /// </summary>
    public static readonly TrackStory Cure = new(
        "LANDFALL", "CURE", "the Cure", "The Race for a Cure", "+5% Cure",
        "Your scientists have found the answer, and it is horrifying: an infection, alien in origin, that slowly but inexorably eats away at "
        + "higher brain function. Sometimes it takes months, sometimes years, but ultimately it results in complete memory loss, followed by "
        + "dementia, followed by death. You've placed a quarantine around the planet, but that won't hold forever: you need a cure, and you need "
        + "it now.\n\nCure: At 100%, victory is achieved");

    public static readonly TrackStory Signals = new(
        "LANDFALL", "DECRYPTION", "Decryption", "Exploring a New World", "+5% Investigation",
        "Upon landing on Huanca, our scientists began picking up strange signals coming from beneath the surface. The signals are weak and "
        + "intermittent, but each time they cycle we become more convinced of the impossible: that we are detecting an ancient alien device, long "
        + "left abandoned by its creators. If we can find this device, who knows what we could learn from it?\n\n-Investigation: Each step brings "
        + "you closer to the device");

    public static readonly TrackStory Device = new(
        "LANDFALL", "DECRYPTION", "Decryption", "Decrypting the Device", "+5% Decryption",
        "Your scientists have found the device, but cannot understand it. It seems willing to interface with our systems, but it is simply too "
        + "alien to be intelligible. Our best linguists are working on it, though, and we hope to have an answer soon.\n\n-Decryption: At 100%, "
        + "victory is achieved");

    /// <summary>
    /// Shared by the worlds of the Trappist bundle, so the text says "this world" and doesn't name
    /// it. It takes the Rezozozid as already known to the player.
    /// </summary>
    public static readonly TrackStory Artifact = new(
        "LANDFALL", "DECRYPTION", "Decryption", "Emergency Decryption", "+5% Decryption",
        "Another ancient device has been found on the surface of this world. Unlike the Rezozozid this device seems to be active and functioning, "
        + "but it has been calibrated for the needs of its creators. As such, it poses a very real threat to our hominization efforts, and the "
        + "lives of our settlers. Only by decrypting the system can we learn to control it, and ultimately recalibrate it for our "
        + "needs.\n\n-Decryption: At 100%, victory is achieved");

    /// <summary>
    /// For the bundle of historical Earths. The two sides in the summary come back as results in
    /// the reports of VictoryPassages.
    /// </summary>
    public static readonly TrackStory Simulation = new(
        "INITIALIZATION", "COMPLETION", "Completion", "Zavurad Oviruz", "+5% Completion",
        "You have been granted access to a secret project under development by a foreign power: an automated system currently being taught how to "
        + "terraform a planet.\n\nOne side wants you to terraform to Paradise, the other wants you to maintain the starting stats of the planet. "
        + "It's up to you who to side with. At the time you reach completion for each world, your choice will be finalized in the computer's "
        + "memory.\n\n-Completion: At 100%, victory is achieved");

    public static TrackStory Of(LMGame game)
    {
        // Strictly above: at exactly the threshold, the first story still runs. The constant is
        // named after Lethe but steers Huanca as well, so changing it moves both turning points.
        var isKnown = game.Independence > LMConstants.LMLetheInvestigationBreakthroughThreshold;
        // Names come before bundles: a world named here keeps its own story, whatever bundle it is
        // in. A bundle without a case ends at Independence.
        return game.PlanetName switch
        {
            "Earth" => Unity,
            "Lethe" => isKnown ? Cure : Plague,
            "Huanca" => isKnown ? Device : Signals,
            _ => WorldBundles.BundleForPlanet(game.PlanetName) switch
            {
                LMWorldBundle.Trappist => Artifact,
                LMWorldBundle.HistoricalEarths => Simulation,
                _ => Independence,
            },
        };
    }
}
