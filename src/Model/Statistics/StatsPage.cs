using System.Collections.Immutable;

namespace Oravine.Model;

public enum StatsPage { Summary, Temperature, Pressure, Oxygen, Water, Biomass, Population, Money, ZavuradOviruz }

/// <param name="Title">In English, to be looked up, like <paramref name="Help"/>.</param>
/// <param name="Icon">The name of a picture.</param>
/// <param name="Figure">What a page with lists is about.</param>
/// <param name="Unit">Of the figure, to be looked up.</param>
public sealed record StatsPageRule(
    StatsPage Page, string Title, string Icon, FacilityFigure? Figure = null, string Unit = "", string Help = "");

/// <summary>The pages of the statistics, in their order.</summary>
public static class StatsPages
{
    private static readonly ImmutableArray<StatsPageRule> All =
    [
        new(StatsPage.Summary, "Summary", "Icon_Stats"),
        new(StatsPage.Temperature, "Temperature", "Zone_0", FacilityFigure.Heat, " mK",
            "Space is a harsh place, and humans are at home in a very small part of it. We measure warmth in millikelvin (mK): water "
            + "freezes at 273,150 mK and boils at 373,150 mK, and an average day on Earth has 287,000 mK. Thicker air holds more of the "
            + "sun's warmth, so you will feel every change of pressure here, too."),
        new(StatsPage.Pressure, "Pressure", "Zone_1", FacilityFigure.Pressure, " Pa",
            "The most important factor of a planet's atmosphere is simply having one. Air keeps the warmth in and the oceans from boiling "
            + "away, and someday your people will breathe it. At sea level on Earth it weighs on you with 100,000 pascals (Pa). You can "
            + "see it from orbit: the thicker the air, the brighter the haze around the globe."),
        new(StatsPage.Oxygen, "Oxygen", "Zone_2", FacilityFigure.Oxygen, " ppm",
            "For human life to survive you need 18-24% of the air to be breathable O2. With less of it your people faint, and with more of it "
            + "everything burns. We count it in parts per million (ppm), of which Earth has 210,000. You can see it from orbit, too: "
            + "the more oxygen there is, the bluer the atmosphere shines."),
        new(StatsPage.Water, "Water", "Zone_3", FacilityFigure.Water, " cm",
            "One of the most famous keys to life as we know it is water. We measure the sea level in centimeters (cm) above the lowest point "
            + "of the planet. Not all water is in the sea, though: cold worlds lock it away as ice and hot ones as vapor, and it comes back "
            + "when the temperature changes. Leave room for it, or your cities will drown."),
        new(StatsPage.Biomass, "Biomass", "Zone_4", FacilityFigure.Biomass, " Mt",
            "Before your planet is ready to support a human population, something else has to live there. Biomass is the weight of all that "
            + "grows, in megatonnes (Mt): Earth carries about 600,000 of them. Once plants can survive, they spread by themselves, while "
            + "everyone who lives outside your habitations eats from them."),
        new(StatsPage.Population, "Population", "Zone_5", FacilityFigure.Population, "",
            "The ultimate goal of terraforming is to create a world where people can live. At first they come from elsewhere, and no more of "
            + "them than your habitations can hold. Later, more and more are born here. And once the planet supports animal life, your "
            + "people can leave their domes and live freely all over the surface, without asking for a roof."),
        new(StatsPage.Money, "Money", "Icon_Outpost", FacilityFigure.Money, "",
            "No matter what planet you're on, building things costs money, and so does running them. What this planet earns waits in its own "
            + "purse until you collect it. Is it losing money? Research a richer mineral and dig for it. Each facility costs 500 Credits a "
            + "minute for every level and tier: tap one that you can spare, then run it at a lower level or disable it."),
        new(StatsPage.ZavuradOviruz, "Zavurad Oviruz", "Icon_Oviruz"),
    ];

    public static StatsPageRule Rule(this StatsPage page) => All[(int)page];

    /// <summary>The last one belongs to the ages of the Earth.</summary>
    public static ImmutableArray<StatsPageRule> Of(LMGame game) =>
        game.IsInBundle(LMWorldBundle.HistoricalEarths) ? All : All[..^1];
}
