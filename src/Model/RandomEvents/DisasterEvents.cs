/*
 * Draws the disasters that can befall a world, its cities, facilities, outposts and research. A
 * handler first looks for a victim and tests the conditions and odds, and returns null if the
 * disaster can't happen now. Otherwise it makes its random choices at once, writes them into the
 * text, and returns a Happening whose Effect carries them out when it is run. Nothing in the game
 * changes before that, so whatever the text promises has to be captured by the Effect and not
 * drawn again there.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Bad news.</summary>
internal static class DisasterEvents
{
    /// <summary>
    /// Two things decide how often a disaster strikes: the copies in the deck and the handler's own
    /// test. Usual(onExpert: 2) puts two fires in an expert's deck and one in any other, but Fire
    /// still comes to nothing unless its TRRandPercent(10) succeeds as well.
    /// </summary>
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("disasterEarthquake", DeckPlace.Usual(onExpert: 3), Earthquake.Draw),
        new("disasterFacilityCrushed", DeckPlace.Usual(onExpert: 3), Crushed),
        new("disasterFacilityDowngraded", DeckPlace.Usual(onExpert: 3), Inspection),
        new("disasterFacilityMelted", DeckPlace.Usual(), Melted),
        new("disasterFire", DeckPlace.Usual(onExpert: 2), Fire),
        new("disasterNewBackgroundEffect", DeckPlace.ExpertOnly, Forces),
        new("disasterOutpostExplosion", DeckPlace.Usual(onExpert: 2), Explosion),
        new("disasterResearchCanceled", DeckPlace.Usual(onExpert: 3), Overload),
        new("disasterRisingCrimeRate", DeckPlace.Usual(onExpert: 3), Crime),
        new("disasterTerroristDestroysFacility", DeckPlace.Usual(onExpert: 3), TerroristAttack.Draw),
        new("disasterVolcanicEruption", DeckPlace.Usual(), Eruption),
        new("disasterWorldkillerDetected", DeckPlace.Usual(onExpert: 2), Asteroid),
    ];

    private const int CrimeAchievement = 2;

    /// <summary>
    /// Keys that Inspection looks up and sets into "engineers discovered %@ which have led them",
    /// so a new one has to be a plural phrase that reads well there, and needs its own translation.
    /// </summary>
    private static readonly ImmutableArray<string> Flaws =
    [
        "several potentially disastrous construction flaws", "several potentially disastrous design oversights",
        "several potentially disastrous fungus colonies", "several potentially disastrous radiation leaks",
        "several potentially disastrous safety violations",
    ];

    /// <summary>
    /// Title and Text are keys to be looked up, and each Text has a single %@ for the planet. Zone
    /// is the value that the entry changes, and Sign its direction, because Forces draws a positive
    /// amount. Titles repeat: "Fissure Vents" may mean heat, pressure or oxygen, so the title alone
    /// doesn't tell what an entry does.
    /// </summary>
    private static readonly ImmutableArray<(string Title, string Zone, int Sign, string Text)> NewForces =
    [
        ("Fissure Vents", "heat", 1,
            "A massive fissure vent has opened on the surface of %@! It is spilling heat onto the surface, and our engineers have no way to close it "
            + "anytime soon."),
        ("Fissure Vents", "pressure", 1,
            "A massive fissure vent has opened on the surface of %@! It is spilling toxic gasses into the air and thickening our atmosphere "
            + "significantly."),
        ("Fissure Vents", "oxygen", -1,
            "A massive fissure vent has opened on the surface of %@! It is spilling toxic gasses into the atmosphere and diluting the oxygen content "
            + "significantly."),
        ("Solar Activity", "heat", 1,
            "A massive increase in solar activity has resulted in spiking temperatures all across %@! We hope the effects will die down eventually, "
            + "but for now we will just have to adapt to these new conditions."),
        ("Solar Winds", "pressure", -1,
            "A massive increase in solar activity has resulted in significantly stronger solar winds heading toward %@. Already they have begun "
            + "stripping away the upper layers of the atmosphere."),
    ];

    private static Happening? Crushed(LMGame game, Chance chance)
    {
        // Facilities on moons are passed over, since the text blames the planet's own atmosphere.
        // The pressure has to exceed 2,000,000, and exactly that much is not enough. There is no
        // further roll: once both conditions hold, the event takes place.
        if (game.RandomFacility(isDisabled: false) is not { IsOnMoon: false } facility || game.AirPressure <= 2_000_000) return null;

        string level = facility.Numeral(), name = facility.Name(game), city = facility.CityName(game), planet = game.LocalizedPlanetName();
        // The wording follows from what is left. A facility with LevelMax 3 is reported as
        // dropping from III to II, while one with LevelMax 1 would drop to 0 and is reported as
        // destroyed.
        return new(StringForKey("Facility Crushed"), facility.LevelMax > 1
            ? StringForKey("Due to a flaw in construction, your Level %@ %@ in %@ has been crushed by the intense atmospheric pressure of %@, "
                + "reducing its rating to a Level %@.", level, name, city, planet, TRConstants.StringWithRomanNumeral(facility.LevelMax - 1))
            : StringForKey("Due to a flaw in construction, your Level %@ %@ in %@ has been crushed by the intense atmospheric pressure of %@, "
                + "destroying it in seconds.", level, name, city, planet))
        {
            // One call serves both wordings, as a LevelMax of 1 becomes 0 here, the level that
            // Earthquake also passes for a facility that is gone.
            Effect = () => facility.ChangeLevelMax(game, facility.LevelMax - 1),
        };
    }

    private static Happening? Inspection(LMGame game, Chance chance)
    {
        // LevelMax has to be above 1 so that at least Level 1 remains: an inspection lowers a
        // rating but doesn't destroy. Level is tested separately from LevelMax, and it is LevelMax
        // that the text quotes and the effect lowers.
        if (game.RandomFacility(isDisabled: false) is not { Level: <= LMConstants.LMFacilityMaximumLevel, LevelMax: > 1 } facility) return null;

        return new(StringForKey("Facility Downgraded"),
            StringForKey("During a routine inspection of the %@ %@, engineers discovered %@ which have led them to downgrade its rating from Level "
                + "%@ to Level %@.", facility.CityName(game), facility.Name(game), StringForKey(Flaws.RandomObject(chance)),
                facility.Numeral(), TRConstants.StringWithRomanNumeral(facility.LevelMax - 1)))
        {
            Effect = () => facility.ChangeLevelMax(game, facility.LevelMax - 1),
        };
    }

    private static Happening? Melted(LMGame game, Chance chance)
    {
        // As with Crushed, the threshold itself is not enough and no odds are rolled, so a world
        // that stays this hot loses a facility whenever the card is played and a facility is
        // found.
        if (game.RandomFacility(isDisabled: false) is not { } facility || game.Heat() <= 2_000_000) return null;

        return new(StringForKey("Facility Melted"),
            StringForKey("The blistering heat of %@ has melted our Level %@ %@ in %@ into slag.\n\nWe should work to rapidly decrease the surface "
                + "temperature, or more facilities will suffer the same fate!",
                game.LocalizedPlanetName(), facility.Numeral(), facility.Name(game), facility.CityName(game)))
        {
            // Removes the facility whatever its level, where Crushed would take a single level
            // from it.
            Effect = () => facility.RemoveFromCity(game),
        };
    }

    private static Happening? Fire(LMGame game, Chance chance)
    {
        // Needs no special conditions on the world, which is why it has to pass a roll that
        // Crushed and Melted do without.
        if (game.RandomFacility(isDisabled: false) is not { } facility || !chance.TRRandPercent(10)) return null;

        return new(StringForKey("Fire"),
            StringForKey("A fire has broken out in %@! Emergency responders were on the scene in minutes, but were unable to save our Level %@ %@. "
                + "The facility has been completely destroyed.", facility.CityName(game), facility.Numeral(), facility.Name(game)))
        {
            Effect = () => facility.RemoveFromCity(game),
        };
    }

    private static Happening? Forces(LMGame game, Chance chance)
    {
        if (!chance.TRRandPercent(15)) return null;

        var (title, zone, sign, text) = NewForces.RandomObject(chance);
        // Doubling makes the amount even, from 10 to 60 in size: a draw of 12 for the oxygen row,
        // whose sign is -1, gives 12 * 2 * -1 = -24.
        var amount = chance.TRRandBetween(5, 30) * 2 * sign;
        return new(StringForKey(title), StringForKey(text, game.LocalizedPlanetName()))
        {
            // The entry goes to the effects of the whole game, not to those of one city as in
            // Crime, and lasts beyond the event.
            Effect = () => game.Effects.Leave(game, StringForKey(title), zone, amount),
        };
    }

    private static Happening? Explosion(LMGame game, Chance chance)
    {
        if (game.RandomOutpost() is not { } outpost || !chance.TRRandPercent(3)) return null;

        // Drawn once, outside the effect, so that the Pa named in the text are the same that are
        // added to the air.
        var gas = chance.TRRandBetween(5000, 15_000);
        return new(StringForKey("Industrial Accident"),
            StringForKey("A team of miners at %@ has hit a subterranean pocket of highly volatile gasses, causing an explosion.\n\nThe outpost has "
                + "been completely destroyed, and %@ Pa worth of gasses have been released into the atmosphere of %@.",
                outpost.Name, NumberText.Of(gas), game.LocalizedPlanetName()))
        {
            Effect = () =>
            {
                game.ChangeAirPressure(gas);
                outpost.Remove(game);
            },
        };
    }

    private static Happening? Overload(LMGame game, Chance chance)
    {
        // Needs research that is under way, and then goes on only if the draw from 0 to 2 gives 0.
        if (game.Research.RandomResearch(game) is not { } project || chance.TRRand(2) != 0) return null;
        // The city merely gives the text a place for the power surge; the effect doesn't touch it.
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        return new(StringForKey("Network Overload"),
            StringForKey("A massive power surge in %@ has led to a cascading failure in our data network. The damage has been contained, but "
                + "unfortunately not before it overloaded our science systems and reset all of our research into "
                + "%@.", city.Name, LMFacility.NameOf(game, project.Type)))
        {
            Effect = () =>
            {
                // Putting the remaining increments back to the total wipes out the progress, but
                // keeps the project itself. The notification comes afterwards, so that whoever
                // listens reads the new state.
                project.IncrementsRemaining = project.IncrementsTotal;
                game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationResearchChanged);
            },
        };
    }

    private static Happening? Crime(LMGame game, Chance chance)
    {
        // A city of exactly 10,000 people is still too small.
        if (game.RandomCity(includeMoons: true) is not { Population: > 10_000 } city || !chance.TRRandPercent(60)) return null;

        // Kept positive here and negated when the entry is left: a draw of 4 lowers the
        // "population" zone of this city by 4.
        var fewer = chance.TRRandBetween(2, 10);
        return new(StringForKey("Rising Crime Rates"),
            StringForKey("A rash of organized crime has spread throughout %@. The local police are doing their best to get it under control, but in "
                + "the meantime %@ has become a substantially less attractive place to live.", city.Name, city.Name))
        {
            Effect = () =>
            {
                game.RewardAchievement(CrimeAchievement);
                city.Effects.Leave(game, StringForKey("Organized Crime"), "population", -fewer);
            },
        };
    }

    private static Happening? Eruption(LMGame game, Chance chance)
    {
        const int MostSpared = 5;
        // On Expert any world counts as volcanic. On other difficulties it takes some lava or one
        // of the four named worlds.
        var isVolcanic = game.Difficulty == LMGameDifficulty.Expert || game.LavaRatio() > 0
            || game.PlanetName is "Io" or "Ragnarok" or "Damu" or "Vaalbara";
        if (!isVolcanic || !chance.TRRandPercent(5)) return null;
        // Cities with up to five facilities are spared. This also keeps the draw below in order,
        // as its upper bound, Count - 1, is then at least 5 and can't fall under 3.
        if (game.RandomCity(includeMoons: true) is not { Facilities.Count: > MostSpared } city) return null;

        // Takes the first few of a shuffled copy, and at least one facility survives: a city with
        // 6 loses from 3 to 5. The result is a list of its own, so the effect can go through it
        // while it removes facilities from the city.
        var lost = city.Facilities.ShuffledCopy(chance)[..chance.TRRandBetween(3, city.Facilities.Count - 1)];
        // Between a fifth and a half of the people die: of 10,000, from 2,000 to 5,000.
        var killed = Math.Min(Math.Round(city.Population), chance.People(0.2 * city.Population, 0.5 * city.Population));
        return new(StringForKey("Fire From Below"),
            StringForKey("%@ has been hit by a devastating volcanic eruption! %@ facilities lie buried under ash and glowing rock, and %@ people "
                + "were killed before help could reach them. %@ will take years to recover.",
                city.Name, NumberText.Of(lost.Count), LMConstants.LMFormatPopulation(killed), city.Name))
        {
            Effect = () =>
            {
                city.ChangePopulation(-killed);
                lost.ForEach(facility => facility.RemoveFromCity(game));
            },
        };
    }

    private static Happening? Asteroid(LMGame game, Chance chance)
    {
        // The odds grow with independence and shrink with each failed worldkiller. At an
        // independence of 1 they are 1 / 5 * 100 = 20 percent with none failed, and 1 / 10 * 100 =
        // 10 percent after five. The cast drops any fraction.
        var percent = (int)(game.Independence / (game.WorldkillersFailed + 5) * 100);
        // Until a first one has failed, having more than 4 culture points available lifts the odds
        // to at least 10 percent.
        if (game.WorldkillersFailed == 0 && game.CulturePointsAvailable() > 4) percent = Math.Max(percent, 10);
        if (!chance.TRRandPercent(percent) || game.WorldkillerTimer.IsActive()) return null;
        // The deck gives this card to games of any difficulty, so it is this line that keeps
        // asteroids to Expert, with Cretacea as the exception.
        if (game.Difficulty != LMGameDifficulty.Expert && game.PlanetName != "Cretacea") return null;

        return new(StringForKey("Incoming Asteroid!"),
            StringForKey("An enormous asteroid has been detected on a collision course with %@!\n\nExperts are advising that we take immediate "
                + "action, or else the impact could devastate our entire world!", game.LocalizedPlanetName()))
        {
            Picture = "Icon_Satellites",
            Effect = () =>
            {
                // Started before the notification goes out, so that listeners find the worldkiller
                // already running.
                game.StartWorldkiller();
                game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationWorldkillerBegun);
            },
        };
    }
}
