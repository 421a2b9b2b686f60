using Oravine.Core;
using static Oravine.Model.LMGovernorType;

namespace Oravine.Model.Tests;

public class LMGovernorTests
{
    private readonly Colony colony = new();

    private LMGame Game => colony.Game;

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
        Assert.Equal("Governor_43_Face", colony.Shop.Popups[^1].Picture);

        colony.Clock.Advance(TimeSpan.FromMinutes(61));
        Assert.Equal((3, 0.5f, 1), Modifiers());
        Assert.Equal((true, false), (governor.IsCoolingDown(Game), governor.CanActivatePower(Game)));

        colony.Clock.Advance(TimeSpan.FromMinutes(60));
        Assert.True(Json.Read<LMGovernor>(Json.Write(governor))!.CanActivatePower(Game));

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

        second.AssignToCity(Game, moon);
        Assert.Equal((Unknown, Common2), (colony.City.GovernorID, moon.GovernorID));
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
