/*
 * Defines the events dealt to colonies of the Sons faction. Each row of All pairs a saved name
 * with a draw method, which looks for a city or facility, gives null if none fits, and otherwise
 * returns a Happening with its text already filled in. Changes to the colony wait in Effect, Gain
 * or Price until the happening is carried out, so drawing alone leaves the game as it was. The
 * list of memorials is shared with UnsaEvents.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

internal static class SonsEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("factionSonsAvoidEcoTerrorist", DeckPlace.Of(LMFaction.Sons), EcoTerrorist),
        new("factionSonsBoonExtraHabitations", DeckPlace.Of(LMFaction.Sons), Architect),
        new("factionSonsChooseSpyReturn", DeckPlace.Of(LMFaction.Sons), Spy),
        new("factionSonsFlavorLocalHero", DeckPlace.Of(LMFaction.Sons), Hero),
    ];

    /// <summary>
    /// Also written as "Level X" in the spy's text, so the two must change together.
    /// </summary>
    private const int HighestLevel = 10;

    internal static readonly ImmutableArray<string> Memorials = Fate.SmallWords("statue", "monument", "plaque");

    private static Happening? EcoTerrorist(LMGame game, Chance chance)
    {
        if (FactionEvents.CityHalfTheTime(game, chance) is not { } city) return null;

        // Drawn once and kept, so that the sum in the text is the one the answer charges.
        var ransom = Price.Credits(chance.TRRandBetween(100, 250));
        return new(StringForKey("Eco-Terrorist"),
            StringForKey("Authorities in %@ have discovered an eco-terrorist from the Daughters of Gaia, barricaded in a warehouse full of "
                + "terraforming materials and contaminants. Unless we pay a ransom of %@, all of it will be released into the atmosphere.\n\nShould "
                + "we pay, or risk what that would do to the surface of %@?", city.Name, $"{ransom}", game.LocalizedPlanetName()))
        {
            Answers =
            [
                new(StringForKey("Pay the Ransom"), StringForKey("You chose to pay the ransom.")) { Price = ransom },
                new(StringForKey("Refuse"), StringForKey("You refused."))
                {
                    Effect = () =>
                    {
                        // These numbers are drawn only when the refusal takes effect, which is why
                        // the text can't name them. Pressure and sea level share a total of 3000:
                        // a pressure rise of 1200 comes with a sea level rise of 1800, so the
                        // worse one is, the milder the other.
                        var pressure = chance.TRRandBetween(1000, 2000);
                        game.ChangeAirPressure(pressure);
                        game.ChangeOxygenRatio(chance.TRRandBetween(500, 1000));
                        game.ChangeSeaLevel(3000 - pressure);
                        game.ChangeBiomass(10);
                    },
                },
            ],
        };
    }

    private static Happening? Architect(LMGame game, Chance chance)
    {
        if (FactionEvents.CityHalfTheTime(game, chance) is not { } city) return null;

        // Adds 20 to 50 percent of the present habitations. A draw of 3 in a city with 30 gives 3
        // / 10.0 * 30 = 9; the 10.0 keeps the fraction, which whole-number division would cut to
        // 0.
        var homes = Math.Round(chance.TRRandBetween(2, 5) / 10.0 * city.Habitations);
        // In a tiny city the share can round to 0, as 0.2 * 2 = 0.4 does, and then there would be
        // nothing to announce.
        if (homes < 1) return null;

        return new(StringForKey("Itty Bitty Living Space"),
            StringForKey("A talented architect has reconfigured and overhauled several older zones of %@. Walls fold away, beds hang from the "
                + "ceiling, and no corner is left unused: up to %@ new habitations now fit where nobody saw room for a single "
                + "one.", city.Name, NumberText.Of(homes)))
        {
            Effect = () => city.Effects.Leave(game, StringForKey("Hab Efficiency Overhaul"), "habitations", homes),
        };
    }

    private static Happening? Spy(LMGame game, Chance chance)
    {
        // The coin is tossed first, so no facility is looked up when it fails. The pattern turns
        // down a missing facility and also one whose LevelMax is already 10, for which the upgrade
        // on offer would be no gain.
        if (!chance.TRRandPercent(50) || game.RandomFacility(isDisabled: false) is not { LevelMax: < HighestLevel } facility) return null;

        // A multiple of ten from 20 to 500: a draw of 7 offers 70 credits.
        var money = chance.TRRandBetween(2, 50) * 10;
        return new(StringForKey("Plucking Flowers"),
            StringForKey("We have captured a spy from the Daughters of Gaia, who was scattering flower seeds in our air ducts. The Gaians have "
                + "admitted that he is one of theirs, and would like to have him back before he tells us any more.\n\nTheir negotiator is waiting, "
                + "and wants to know which compensation we demand:\n\n- Money: %@\n- Upgrade %@ %@ to Level X",
                LMConstants.LMFormatCurrency(money), facility.CityName(game), facility.Name(game)))
        {
            // The facility is captured here, so the upgrade goes to the one named in the text. The
            // last answer carries neither gain nor effect.
            Target = facility,
            Answers =
            [
                new(StringForKey("Credits"), StringForKey("You chose credits.")) { Gain = new(Credits: money) },
                new(StringForKey("Facility Upgrade"), StringForKey("You chose the facility upgrade."))
                {
                    Effect = () => facility.BecomeWonder(game, HighestLevel),
                },
                new(StringForKey("Refuse All Offers")),
            ],
        };
    }

    private static Happening? Hero(LMGame game, Chance chance)
    {
        if (FactionEvents.CityHalfTheTime(game, chance) is not { } city) return null;

        var memorial = FactionEvents.Landmark(chance, Memorials);
        return new(StringForKey("Local Hero"),
            StringForKey("A local hero among the Sons of Hephaestus has been honored with a new %@ in the center of %@, honoring their sacrifice in "
                + "the pursuit of planet's rights and the preservation of the natural state of %@.", memorial, city.Name, game.LocalizedPlanetName()))
        {
            // Leaves a title only, with no stat or amount, unlike the architect's overhaul. The
            // memorial opens the title and so is capitalized, while in the text above it stands in
            // mid-sentence.
            Effect = () => city.Effects.Leave(game, StringForKey("%@ for a Hephaestian Hero", LMLocalization.Language.Capitalized(memorial))),
        };
    }
}
