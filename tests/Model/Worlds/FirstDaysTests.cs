/*
 * Plays the first two days on every preset world, to show that a player who does nothing but dig
 * can settle there and earns money. Settler does the playing: it shapes the ground, begins a game
 * on it, looks for building sites and digs on each visit before time passes. An outpost has to be
 * founded before PassDay, because mines are dug only around outposts.
 */
namespace Oravine.Model.Tests;

public sealed class FirstDaysTests
{
    public static TheoryData<string> Worlds => [.. WorldPreset.All.Select(preset => preset.World)];

    [Theory, MemberData(nameof(Worlds))]
    public void Whoever_only_digs_can_settle_on_every_world_and_earns_on_the_second_day(string world)
    {
        var settler = new Settler(world);
        Assert.Equal(Founding.Done, settler.Found(isCity: false));
        Assert.Equal(Founding.Done, settler.Found(isCity: true));

        settler.PassDay();
        // Only the second day is compared, so whatever the first one cost or brought doesn't
        // matter.
        var earned = settler.Game.Money;
        settler.PassDay();

        Assert.True(settler.Game.Money > earned);
    }

    /// <summary>Looks in three times a day and knows nothing of research, facilities and trade.</summary>
    private sealed class Settler
    {
        /// <summary>The Earth has them from the start.</summary>
        private const double PriceBesideTwelveCities = 60_000;

        private readonly RealGround ground;

        public Settler(string world)
        {
            ground = new RealGround(Ground.Shape(GroundRules.Of(world)!, 256).Heights);
            Game = new NewGame(world) { Faction = LMFaction.UNSA }.Begin(ground.Surroundings);
            Game.HasStarted = true;
            // The same sum on all worlds: the highest price expected, named above, and 10,000 to
            // spare.
            ground.Surroundings.Fleet.FleetData.TotalResources = PriceBesideTwelveCities + 10_000;
        }

        public LMGame Game { get; }

        /// <summary>In the middle of high land, as nobody trusts the sea.</summary>
        public Founding Found(bool isCity)
        {
            // A grid of 3000 places, with X from 0 to 0.99 and Y from 0.2 to 0.78, which leaves
            // out the top and bottom of the map.
            var places = from x in Enumerable.Range(0, 100) from y in Enumerable.Range(10, 30) select (X: x / 100.0, Y: y / 50.0);
            // If no place on the grid is allowed, MaxBy throws on the empty sequence, and the test
            // fails here rather than at the founding.
            var best = places.Where(place => LMCity.CanFoundSiteAtCoordinatesXAndY(Game, place.X, place.Y, isCity) == SitePlacement.Allowed)
                .MaxBy(place => LowestAround(place.X, place.Y));
            return Game.FoundSite(isCity, isCity ? "City" : "Post", best.X, best.Y).Answer;
        }

        public void PassDay()
        {
            for (var visit = 0; visit < 3; visit++)
            {
                // Digging comes before the wait, so that new mines already work during these eight
                // hours. Three visits fill the day and add at most 15 mines.
                Dig(5);
                ground.Leave(Game, hours: 8);
            }
        }

        /// <summary>
        /// The lowest of the place and its four neighbours counts, so a narrow peak beside deep
        /// ground loses to a broad plateau: heights of 900, 800, 850, 700 and 20 are worth only 20.
        /// </summary>
        private float LowestAround(double x, double y) => new[] { (0, 0), (-1, 0), (1, 0), (0, -1), (0, 1) }
            .Min(((int Right, int Down) way) => ground.ElevationAt(Game, x + 0.015 * way.Right, y + 0.03 * way.Down));

        private void Dig(int mines)
        {
            const int Across = 10, Step = 60;
            foreach (var outpost in Game.Outposts)
            {
                var scanner = new MineScanner(Game, outpost, ground, Across * Step);
                scanner.SetFocus(MineScanner.TightestFocus);
                // The number of mines is shared by all outposts, and the search ends as soon as
                // they are dug.
                for (var i = 0; i < Across * Across && mines > 0; i++)
                {
                    // Aims at the middle of each field of a ten by ten grid, row by row: i = 37 is
                    // column 7 in row 3, thus the point 450, 210 on a view 600 wide.
                    scanner.MoveTo((i % Across + 0.5) * Step, (i / Across + 0.5) * Step);
                    // A deposit that EstablishMine refuses doesn't count, so the search goes on at
                    // the next field.
                    if (scanner.Survey().Deposit is { } deposit && outpost.EstablishMine(Game, deposit) == Purchase.Done) mines--;
                }
            }
        }
    }
}
