/*
 * Makes up an object shaped like a saved game, for measuring the archive without the game's model.
 * SampleSummary holds the few fields of a summary, and SampleGame inherits them and adds the bulk.
 * OfSize grows a game until its JSON is large enough, and Tick then changes it between saves.
 */
using Oravine.Core;

namespace Oravine.Bench;

public class SampleSummary
{
    public string gameID = "";
    public string planetName = "Mars";
    public double oceanLevel = 0.25;
    public long savedDateTimestamp;
}

/// <summary>A game as large as a long-played one: many sites with facilities, countdowns and a history.</summary>
public sealed class SampleGame : SampleSummary
{
    /// <summary>
    /// The fixed seed gives each sample game the same random values.
    /// </summary>
    private readonly Chance chance = new(1);

    public double heat;
    public List<Site> sites = [];
    public List<LMDictionary> notificationHistory = [];

    public static SampleGame OfSize(int bytes)
    {
        var game = new SampleGame();
        // Writes the whole game anew before each step and stops at the first length that isn't
        // below the wanted one, so the result is usually a little larger. Zero gives a game
        // without sites.
        while (Json.WriteBytes(game).Length < bytes)
        {
            for (var i = 0; i < 10; i++) game.sites.Add(Site.Of(game.chance));
            game.notificationHistory.Add(new("title", "A city was founded"));
        }

        return game;
    }

    public void Tick()
    {
        // Changes values at the top and in each site, so that the next save differs throughout
        // while its size stays about the same. A population of 1,000,000 becomes 1,000,100.
        savedDateTimestamp++;
        heat = chance.Real(0, 300_000);
        foreach (var site in sites) site.population *= 1.0001;
    }

    public sealed class Site
    {
        public string siteID = "";
        public double x;
        public double y;
        public double elevation;
        public double population;
        public BKDateTime founded = new(new DateTime(2030, 1, 1));
        public List<Facility> facilities = [];

        public static Site Of(Chance chance) => new()
        {
            siteID = chance.StringOfLength(32),
            x = chance.Real(0, 1),
            y = chance.Real(0, 1),
            elevation = chance.Real(0, 1),
            population = chance.Real(0, 1e7f),
            facilities = [.. Enumerable.Range(0, 6).Select(i => new Facility { facilityID = i, type = i * 6 })],
        };
    }

    public sealed class Facility
    {
        public int facilityID;
        public int type;
        public int level = 1;
        public bool isDisabled;
        public TRCountdown constructionTimer = new();
        public TRCountdown upgradeTimer = new();
    }
}
