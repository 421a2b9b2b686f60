using Oravine.Core;
using static Oravine.Model.LMGovernorType;

namespace Oravine.Model.Tests;

public class LMGovernorTests
{
    private readonly Colony colony = new();

    private LMGame Game => colony.Game;
    private LMGovernorRoster Roster => colony.Account.GovernorRoster;

    [Fact]
    public void Every_type_has_its_card()
    {
        Assert.Equal(Enum.GetValues<LMGovernorType>().Where(type => type < Count), GovernorRules.All.Select(rule => rule.Type));
        Assert.Equal(Enum.GetValues<GovernorSkill>(), GovernorSkills.All.Select(rule => rule.Skill));
        Assert.All(GovernorRules.All, rule => Assert.Equal(
            rule.Type.Tier() switch { LMGovernorTier.Common => 1, LMGovernorTier.Rare => 2, _ => 3 }, rule.Skills.Distinct().Count()));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 1)]
    [InlineData(6, 2)]
    [InlineData(370, 9)]
    [InlineData(10_000, 10)]
    public void Cards_allow_levels(int shards, int level) =>
        Assert.Equal(level, new LMGovernor(Common1) { Shards = shards }.CalculateLevel());

    [Fact]
    public void An_upgrade_takes_one_level_at_a_time()
    {
        var governor = new LMGovernor(Common1) { Shards = 60, Level = 4 };

        governor.Upgrade(Game);
        Assert.Equal((5, 4, 35), (governor.Level, governor.ShardsAboveThreshold(), governor.ShardsNeededForNextThreshold()));

        governor.Upgrade(Game);
        Assert.Equal(5, governor.Level);
    }

    [Fact]
    public void A_power_boost_lifts_what_the_governor_raises_and_then_rests()
    {
        var governor = colony.Governor(Legendary1, level: 10);
        Assert.Equal((3, 0.5f, 1), Modifiers());

        governor.ActivatePower(Game, shouldShowPopup: true);
        Assert.Equal((21, 0.5f, 1), Modifiers());
        Assert.Equal("Governor_43", colony.Shop.Popups[^1].Picture);

        colony.Clock.Advance(TimeSpan.FromMinutes(61));
        Assert.Equal((3, 0.5f, 1), Modifiers());
        Assert.Equal((true, false), (governor.IsCoolingDown(Game), governor.CanActivatePower(Game)));

        colony.Clock.Advance(TimeSpan.FromMinutes(60));
        Assert.True(Json.Read<LMGovernor>(Json.Write(governor))!.CanActivatePower(Game));

        governor.ActivatePower(Game, shouldShowPopup: false);
        colony.Clock.SetDate(colony.Clock.UtcNow.AddYears(-1)); // where it had been a year ahead
        Assert.True(governor.CanActivatePower(Game));

        (float, float, float) Modifiers() => (
            governor.ModifierForEffectAndValue(Game, FacilityFigure.Heat, -1),
            governor.Modifier(Game, GovernorSkill.FacilityMaintenance),
            governor.ModifierForEffectAndValue(Game, FacilityFigure.Heat, 1));
    }

    [Theory]
    [InlineData(Common8, false)]
    [InlineData(Rare8, false)]
    [InlineData(Rare13, false)]
    [InlineData(Epic2, true)]
    [InlineData(Unknown, false)]
    public void Homes_and_savings_make_no_power(LMGovernorType type, bool hasPower) =>
        Assert.Equal(hasPower, new LMGovernor(type).HasActivatedPower());

    [Fact]
    public void A_governor_serves_one_city_and_a_city_has_one_governor()
    {
        var moon = Game.Orbit.Moons[0];
        var first = colony.Governor(Common1, level: 1);
        var second = colony.Governor(Common2, level: 1);
        Assert.Equal((false, colony.City), (first.HasBeenAssigned(Game), second.AssignedCity(Game)));

        moon.Population = 0.9;
        Assert.Equal(GovernorObstacle.EmptyCity, second.AssignToCity(Game, moon));
        Assert.Equal(Common2, colony.City.GovernorID);

        moon.Population = 1;
        Assert.Equal(GovernorObstacle.None, second.AssignToCity(Game, moon));
        Assert.Equal((Unknown, Common2), (colony.City.GovernorID, moon.GovernorID));

        second.Unassign(Game);
        Assert.Equal((Unknown, Unknown), (colony.City.GovernorID, moon.GovernorID));
    }

    [Fact]
    public void A_card_is_found_then_unlocked_then_raised_level_by_level()
    {
        var (found, known) = (LMGovernor.GovernorForType(Game, Common1), LMGovernor.GovernorForType(Game, Common2));
        Assert.Equal(GovernorObstacle.Unknown, found.ObstacleTo(colony.City));

        found.ChangeShards(100);
        known.ChangeShards(100);
        known.Unlock(Game);
        Assert.Equal((GovernorObstacle.Locked, GovernorObstacle.None), (found.ObstacleTo(colony.City), known.ObstacleTo(colony.City)));
        Assert.Equal((1, 2), (Roster.GovernorsAwaitingUpgrade(mustBeUnlocked: true), Roster.GovernorsAwaitingUpgrade(mustBeUnlocked: false)));

        Roster.UpgradeAll(Game);
        known.Unlock(Game);
        Assert.Equal((0, 2), (found.Level, known.Level));
    }

    [Fact]
    public void No_governor_is_the_same_for_everybody_and_never_changes()
    {
        var nobody = LMGovernor.GovernorForType(Game, Unknown);
        nobody.ChangeShards(10);
        nobody.Unlock(Game);
        nobody.Upgrade(Game);

        Assert.Equal((0, 0), (nobody.Shards, nobody.Level));
        Assert.Equal(GovernorObstacle.Unknown, nobody.AssignToCity(Game, colony.City));
    }

    [Theory]
    [InlineData(GovernorsSortStyle.Index, "3, 1, 2, 20")]
    [InlineData(GovernorsSortStyle.Unlocked, "3, 2, 20, 1")]
    [InlineData(GovernorsSortStyle.Level, "3, 20, 2, 1")]
    [InlineData(GovernorsSortStyle.Assigned, "3, 20, 1, 2")]
    public void Who_can_be_raised_comes_first_in_every_order(GovernorsSortStyle style, string order)
    {
        foreach (var (type, shards, level) in new[] { (Common3, 1, 1), (Common4, 6, 1), (Rare1, 16, 3) })
        {
            var governor = LMGovernor.GovernorForType(Game, type);
            (governor.Shards, governor.Level) = (shards, level);
        }

        LMGovernor.GovernorForType(Game, Rare1).AssignToCity(Game, colony.City);
        var sorted = Roster.Sorted(Game, style).Select(governor => (int)governor.Type).Where(type => type is 1 or 2 or 3 or 20);
        Assert.Equal(order, string.Join(", ", sorted));
    }

    [Fact]
    public void All_who_can_give_their_best_at_once()
    {
        var governor = colony.Governor(Common1, level: 1);
        Assert.Equal((1, 1), (Roster.BoostableGovernors(Game), Roster.ActivateAll(Game)));
        Assert.Equal((GovernorPower.Boosting, 0), (governor.PowerState(Game), Roster.ActivateAll(Game)));
        Assert.Equal([governor], Roster.UnlockedGovernors());
        Assert.StartsWith("0/0/A", Roster.DiagnosticsSummary(Game));
    }

    /// <summary>Ten minutes of the boost make as much more as they last, wherever in the absence they lay.</summary>
    [Theory]
    [InlineData(0, 3, 10)] // fired, then closed for three hours
    [InlineData(3, 0, 0)] // fired in another world, a moment before this one was opened again
    [InlineData(2, 1, 10)]
    [InlineData(240, 0.05, 3)]
    public void An_absence_counts_a_boost_for_the_time_it_ran(double hoursBefore, double hoursAfter, double minutesBoosted)
    {
        colony.Facility(LMFacilityType.HeatDecrease1CoolingPlant);
        colony.Facility(LMFacilityType.Habitations1HabUnit); // nobody works without a home, or under water
        colony.City.Elevation = 0.9;
        var governor = colony.Governor(Common1, level: 1);
        var perMinute = colony.City.Facilities[0].Heat(Game) / 1.1;
        var (heat, start) = (Game.BaseHeat, colony.Clock.UtcNow);
        Game.LastIncrement = start;

        colony.Clock.Advance(TimeSpan.FromHours(hoursBefore));
        governor.ActivatePower(Game, shouldShowPopup: false);
        colony.Clock.Advance(TimeSpan.FromHours(hoursAfter));
        Game.IncrementResourcesFromLast();

        var minutes = (colony.Clock.UtcNow - start).TotalMinutes;
        Assert.Equal(perMinute * (1.1 * minutes + 0.9 * minutesBoosted), Game.BaseHeat - heat, tolerance: Math.Abs(perMinute) * 0.01);
    }

    [Fact]
    public void The_card_tells_what_the_governor_does()
    {
        Assert.Equal("+10% Heat Reduction, -5% Facility Maintenance, -5% Upgrade Time",
            new LMGovernor(Legendary1) { Level = 1 }.EffectString(", ", includeNumbers: true));
        Assert.Equal("+0% Biomass Consumption", new LMGovernor(Common16).EffectString(", ", includeNumbers: true));
        Assert.EndsWith("+10% Heat Reduction\n\nPOWER BOOST: +100% for 10 min (60 min cooldown)\n\nASSIGNMENT: Corwick",
            colony.Governor(Common1, level: 1).FullDescription(Game));
    }
}
