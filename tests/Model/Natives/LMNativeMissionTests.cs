using Oravine.Core;

namespace Oravine.Model.Tests;

public class LMNativeMissionTests
{
    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    /// <summary>Whatever order things happen in, nobody pays twice, and nothing gives back more than it cost.</summary>
    [Fact]
    public void Each_mission_is_paid_once_and_ends_once()
    {
        for (var seed = 1; seed <= 200; seed++)
        {
            var valley = new Valley(villages: 3);
            valley.World.Surroundings.Chance.State = seed;
            var dice = new Chance(seed);
            var known = new List<LMNativeMission>();
            var spent = new Dictionary<string, double>();

            for (var step = 0; step < 60; step++)
            {
                var before = valley.Wallet;
                var mission = known.RandomObject(dice);
                var id = mission?.MissionID ?? "";
                switch (dice.Integer(0, 8))
                {
                    case 0 when valley.Game.Natives.Villages.RandomObject(dice) is { } village:
                        known.AddRange(new NativeMissionOffer(valley.Game, village).Sections().SelectMany(section => section.Missions)
                            .Where(offered => offered is { SuccessCredits: 0, AddsTradeTreaty: false }));
                        break;
                    case 1 or 2 or 3 when mission is not null:
                        if (mission.BeginMission(valley.Game) != Purchase.Done) goto default;
                        Assert.Equal(before - mission.Cost, valley.Wallet, 6);
                        spent[id] = spent.GetValueOrDefault(id) + mission.Cost;
                        break;
                    case 4 when mission is not null:
                        if (mission.CancelMission(valley.Game) != Purchase.Done) goto default;
                        Assert.InRange(valley.Wallet - before, 0, spent[id] + 1e-6);
                        break;
                    case 5 when mission is not null:
                        mission.HurryMission(valley.Game);
                        goto default;
                    case 6:
                        valley.Pass(dice.Integer(1, 1000));
                        Assert.InRange(valley.Wallet - before, 0, spent.Values.Sum() + 1e-6); // a lost village gives back what isn't spent
                        break;
                    case 7 when dice.TRRandPercent(30):
                        valley.Reopen(); // the offers that the player still reads belong to the game before
                        break;
                    default:
                        Assert.Equal(before, valley.Wallet, 6);
                        break;
                }

                var natives = valley.Game.Natives;
                var finished = natives.Villages.Concat(natives.ExtinctVillages).SelectMany(village => village.Missions).ToList();
                Assert.Equal(finished.Count, finished.DistinctBy(over => over.MissionID).Count());
                Assert.All(natives.ExtinctVillages, village => Assert.Null(village.CurrentMission));
                Assert.True(valley.Wallet >= 0);
            }
        }
    }

    [Fact]
    public void A_second_click_changes_nothing()
    {
        var valley = new Valley();
        var mission = valley.Offered("Something Special");
        Assert.Equal(Purchase.Done, mission.BeginMission(valley.Game, mission.Price));
        Assert.Equal(Purchase.NotPossible, mission.BeginMission(valley.Game, mission.Price));
        Assert.Equal(Purchase.NotPossible, valley.Offered("A Longer Table").BeginMission(valley.Game));
        Assert.Equal(99_950, valley.Wallet);

        valley.Pass(300);
        Assert.Equal(Purchase.Done, mission.CancelMission(valley.Game));
        Assert.Equal(Purchase.NotPossible, mission.CancelMission(valley.Game));
        Assert.Equal(Purchase.NotPossible, mission.HurryMission(valley.Game));
        Assert.Equal(99_950 + 50 * 2 / 3.0, valley.Wallet, 3);
        Assert.Empty(valley.Village.Missions);
    }

    [Theory]
    [InlineData("poor", Purchase.TooExpensive)]
    [InlineData("paused", Purchase.NotPossible)]
    [InlineData("lost", Purchase.NotPossible)]
    [InlineData("alone", Purchase.NotPossible)]
    [InlineData("cured", Purchase.NotPossible)]
    [InlineData("", Purchase.Done)]
    public void Beginning_asks_anew_whether_it_is_possible(string change, Purchase answer)
    {
        var valley = new Valley();
        valley.Village.HasPlague = true;
        var mission = valley.Offered("The Cure");
        switch (change)
        {
            case "poor": valley.Wallet = 49; break;
            case "paused": valley.Game.Paused = true; break;
            case "lost": valley.Village.Remove(valley.Game); break;
            case "alone": valley.Game.Cities.Clear(); break;
            case "cured": valley.Village.HasPlague = false; break;
        }

        var wallet = valley.Wallet;
        Assert.Equal(answer, mission.BeginMission(valley.Game));
        Assert.Equal(answer == Purchase.Done ? wallet - 50 : wallet, valley.Wallet);
    }

    [Fact]
    public void After_a_restart_and_a_day_away_it_has_ended()
    {
        var valley = new Valley();
        valley.Offered("Something Special").BeginMission(valley.Game);
        valley.Reopen();
        valley.World.Clock.Advance(Day);
        valley.Game.IncrementResourcesFromLast();

        Assert.Null(valley.Village.CurrentMission);
        Assert.True(valley.Village.Missions.Single().IsComplete);
        Assert.Contains("Something Special", valley.News);
    }

    [Fact]
    public void Missions_that_end_together_each_tell_how()
    {
        var valley = new Valley(villages: 3);
        foreach (var village in valley.Game.Natives.Villages)
        {
            var tour = valley.Offered("The Grand Tour", village);
            tour.ChanceOfSuccess = 100;
            Assert.Equal(Purchase.Done, tour.BeginMission(valley.Game));
        }

        valley.Pass(days: 20_000);
        var popup = Assert.Single(valley.World.Popups, popup => popup.Title == "The Grand Tour");
        Assert.Equal(3, popup.Text.Split("The mission was a success!").Length - 1);
    }

    /// <summary>The last popup lies on top and is read first. The log has them in the order of happening.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_comes_of_a_mission_is_told_after_it(bool isHurried)
    {
        var valley = new Valley();
        valley.Village.HasBeenContacted = false;
        (valley.Game.Cities[0].Population, valley.Game.Cities[0].PreviousPopulation) = (5, 5);
        var mission = valley.Offered("A Show of Strength");
        (mission.ChanceOfSuccess, mission.FailureHumanPopChange) = (0, -10);
        Assert.Equal(Purchase.Done, mission.BeginMission(valley.Game));

        if (isHurried) Assert.Equal(Purchase.Done, mission.HurryMission(valley.Game));
        else valley.Pass(20_000);
        string[] news = ["A Show of Strength", "First Contact", "City Abandoned"];
        Assert.Equal(news, valley.World.Popups.Select(popup => popup.Title).Where(news.Contains).Reverse());
        Assert.Equal(news, valley.News.Where(news.Contains));

        valley.Pass(1);
        Assert.Single(valley.News, "City Abandoned");
    }

    [Fact]
    public void A_mission_that_ends_within_a_day_leaves_saving_to_it()
    {
        var valley = new Valley();
        valley.Offered("Something Special").BeginMission(valley.Game);
        valley.World.Saved.Clear();
        valley.Pass(900);

        Assert.Single(valley.Village.Missions);
        Assert.Single(valley.World.Saved);
    }

    [Theory]
    [InlineData("Annihilation")]
    [InlineData("Tainted Water")]
    [InlineData("Trail of Tears")]
    public void Whoever_empties_a_village_meets_all_who_live_there_then(string title)
    {
        var valley = new Valley(villages: 2);
        var (village, other) = (valley.Village, valley.Game.Natives.Villages[1]);
        var mission = valley.Offered(title);
        village.Population = 5_000_000_000.5;
        valley.Send(mission, succeeds: true);

        Assert.Equal(0, village.Population);
        Assert.Equal(title == "Trail of Tears" ? 5_000_001_000.5 : 1000, other.Population);
        Assert.Contains("-5,000,000,000 Village 0 Pop.", mission.FinalResult(valley.Game));

        valley.Pass(1);
        Assert.Equal([other], valley.Game.Natives.Villages);
        Assert.Equal(1, valley.News.Count(title => title == "Village Abandoned"));
    }

    [Fact]
    public void Who_destroys_a_village_is_not_told_that_it_was_abandoned()
    {
        var valley = new Valley();
        var mission = valley.Offered("Annihilation");
        (mission.DestroysVillage, mission.ChanceOfSuccess) = (true, 100);
        mission.BeginMission(valley.Game);
        valley.Pass(900);

        Assert.Single(valley.Game.Natives.ExtinctVillages);
        Assert.DoesNotContain("Village Abandoned", valley.News);
    }

    [Fact]
    public void A_march_into_a_lost_village_leads_elsewhere_or_nowhere()
    {
        var valley = new Valley(villages: 3);
        var mission = valley.Offered("Trail of Tears");
        mission.BeginMission(valley.Game);
        valley.Game.Natives.VillageForID(mission.TargetVillageID)!.Remove(valley.Game);
        var last = valley.Game.Natives.Villages[1];
        Assert.Equal(last.SiteID, mission.TargetVillageID);

        last.Remove(valley.Game);
        Assert.Null(valley.Village.CurrentMission);
        Assert.Equal(100_000, valley.Wallet);
        Assert.Contains("Mission Canceled", valley.News);
    }

    [Theory]
    [InlineData("Alien Abduction", 0.11, 0.5, 11)] // in double precision 10
    [InlineData("Alien Abduction", 1, 0.5, 80)]
    [InlineData("Reconnaissance", 0, 0.25, 50)]
    [InlineData("Protection Money", 0, 0, 95)]
    [InlineData("Death on the Wind", 0, 0, 75)]
    [InlineData("Occupation", 0, 0.1, 25)]
    [InlineData("Peace in Our Time", 0, 1, 100)]
    public void Chances_follow_happiness_and_familiarity(string title, float familiarity, float happiness, int chance)
    {
        var valley = new Valley();
        (valley.Village.Familiarity, valley.Village.BaseHappiness, valley.Village.HasDome) = (familiarity, happiness, true);
        Assert.Equal(chance, valley.Offered(title).ChanceOfSuccess);
    }

    [Fact]
    public void First_contact_changes_what_is_on_offer()
    {
        var valley = new Valley();
        (valley.Village.HasBeenContacted, valley.Village.HasPeaceTreaty) = (false, true);
        var offer = new NativeMissionOffer(valley.Game, valley.Village);
        var before = offer.Sections();
        Assert.Equal(["We Come in Peace", "A Show of Strength"], before.Single().Missions.Select(mission => mission.Title));
        Assert.Equal(before, offer.Sections());

        valley.Village.FirstContact(valley.Game);
        Assert.Equal(["Stealth", "Diplomacy", "Conquest"], offer.Sections().Select(section => section.Title));
        Assert.Equal("Things Fall Apart", offer.Sections()[2].Missions.Single().Title);
        Assert.Equal(Purchase.NotPossible, before[0].Missions[0].BeginMission(valley.Game));
    }

    [Fact]
    public void Scouts_are_either_unseen_or_the_first_contact()
    {
        var valley = new Valley(villages: 2);
        foreach (var village in valley.Game.Natives.Villages)
            (village.HasBeenScouted, village.HasBeenContacted, village.Familiarity) = (false, false, 0);
        var (seen, unseen) = (valley.Game.Natives.Villages[0], valley.Game.Natives.Villages[1]);
        Assert.Equal("???", valley.Offered("We Come in Peace", seen).SuccessResult(valley.Game));

        valley.Send(valley.Offered("Scouting Ahead", seen), succeeds: false);
        valley.Send(valley.Offered("Scouting Ahead", unseen), succeeds: true);

        Assert.Equal((true, true), (seen.HasBeenScouted, seen.HasBeenContacted));
        Assert.Equal((true, false), (unseen.HasBeenScouted, unseen.HasBeenContacted));
        Assert.Equal(0.06, seen.Familiarity, 4);
        Assert.Equal(0.1, unseen.Familiarity, 4);
        Assert.NotEqual("???", valley.Offered("We Come in Peace", unseen).SuccessResult(valley.Game));
    }
}
