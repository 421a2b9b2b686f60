/*
 * Builds a message from a hacker who shifts one planetary figure a few percent of the way to a
 * faction's goal. Draw picks the figure and the side, works out the change and returns null if it
 * rounds to nothing. Effect applies the change before the message is read, and the aftermath of
 * the only button then has Report tell the amount. Both use the same captured zone and change, so
 * the report matches what was asked for.
 */
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>A stranger moves one of the planet's figures a little towards the goal of his own side.</summary>
internal static class Hacker
{
    public static Happening? Draw(LMGame game, Chance chance)
    {
        var isOldest = game.PlanetName == "Vaalbara";
        // On Vaalbara the bounds leave out zones 0 and 1.
        var zone = (LMFacilityZone)(isOldest ? chance.TRRandBetween(2, 3) : chance.TRRandBetween(0, 3));
        var side = chance.TRRandPercent(50) ? LMFaction.Gaians : LMFaction.Sons;
        // Takes 2 to 10 percent of the distance to the side's goal, and is negative when the
        // figure lies above it. With a goal of 1000, a value of 400 and a draw of 5 it is 600 *
        // 0.05 = 30.
        var change = (game.FactionGoalStats(zone, side) - game.ValueForZone(zone)) * (chance.TRRandBetween(2, 10) / 100.0);
        // Math.Round takes a half to the even neighbor, so anything from -0.5 to 0.5 counts as no
        // change. ChangeZone still gets the unrounded value.
        if (Math.Round(change) == 0) return null;

        var message = (side, game.IsParadiseForFaction(side)) switch
        {
            (LMFaction.Gaians, true) => StringForKey(
                "Your simulation is looking good, green across the board. But in the name of perfection, I've nudged your stats a little closer to "
                + "Paradise levels.\n\nKeep up the good work!"),
            (LMFaction.Gaians, false) => StringForKey(
                "Your simulation hasn't reached Paradise levels yet, so I've nudged your stats a little further in that direction.\n\nPlease "
                + "achieve Paradise habitability!"),
            (_, true) => StringForKey(
                "Your simulation is looking good, very close to the planet's starting conditions. I've nudged your stats still closer to where they "
                + "began.\n\nKeep it up, you're doing this world a great favor!"),
            _ => StringForKey(
                "Your simulation is changing significantly from the starting stats of the planet, so I've nudged them a little back in that "
                + "direction.\n\nPlease keep the planet unchanged!"),
        };
        return new(StringForKey("A Helping Hand"),
            StringForKey("Hey, this connection won't last long, but I've hacked in long enough to give you a helping hand.") + "\n\n" + message)
        {
            IsLarge = true,
            Picture = Face(side, game.PlanetName),
            Effect = () => game.ChangeZone(change, zone),
            Answers = [new(StringForKey("Ok")) { Aftermath = () => new(StringForKey("Stats Adjusted"), Report(zone, change)) }],
        };
    }

    /// <summary>On the first worlds nobody shall know yet who speaks for the Sons.</summary>
    private static string Face(LMFaction side, string planetName)
    {
        // The three names form one pattern, and the && applies to all of it, so a Gaian face is
        // shown openly on these worlds too.
        var isHidden = side == LMFaction.Sons && planetName is "Vaalbara" or "Rodinia" or "Cambria";
        return $"FactionCharacter_{(int)side}_cropped{(isHidden ? "_Silhouette" : "")}";
    }

    private static string Report(LMFacilityZone zone, double change)
    {
        var amount = NumberText.Of(change);
        // The switch binds tighter than the +, so it chooses only the last sentence.
        return StringForKey("Our planetary stats have been adjusted by an unknown third party.") + "\n\n" + zone switch
        {
            LMFacilityZone.Heat => StringForKey("Our surface temperature has been changed by %@ mK.", amount),
            LMFacilityZone.Pressure => StringForKey("Our air pressure has been changed by %@ Pa.", amount),
            LMFacilityZone.Oxygen => StringForKey("Our oxygen ratio has been changed by %@ ppm.", amount),
            _ => StringForKey("Our surface water has been changed by %@ cm.", amount),
        };
    }
}
