/*
 * Checks the catalogue of facility rules that For returns for a difficulty and a choice between
 * biomass and species. One test looks at the shape of each catalogue, and the others pick single
 * rules by casting the type to an index and compare their amounts, tiers and prices.
 */
using static Oravine.Model.FacilityFigure;
using static Oravine.Model.LMFacilityType;

namespace Oravine.Model.Tests;

public class FacilityRulesTests
{
    [Fact]
    public void Every_kind_of_game_has_a_full_catalogue()
    {
        foreach (var difficulty in Enum.GetValues<LMGameDifficulty>())
        foreach (var withBiospheres in new[] { false, true })
        {
            var rules = FacilityRules.For(difficulty, withBiospheres);

            // The rules must stand in enum order, without the last enum value, or a lookup by
            // (int)type would return another facility's rule.
            Assert.Equal(Enum.GetValues<LMFacilityType>().SkipLast(1), rules.Select(rule => rule.Type));
            Assert.All(rules.Skip(1), rule =>
            {
                Assert.True(Enum.IsDefined(rule.Zone), $"{rule.Type} is in no zone, so no list shows it.");
                Assert.NotEmpty(rule.Name);
                Assert.NotEmpty(rule.Summary);
                Assert.NotEmpty(rule.Effects);
                // A figure listed twice would make the Single call in the next test throw.
                Assert.Equal(rule.Effects.Length, rule.Effects.Select(effect => effect.Figure).Distinct().Count());
                // Organisms are counted either as biomass or as species, so a catalogue must not
                // mix the two.
                Assert.DoesNotContain(rule.Effects, effect => withBiospheres ? effect.Figure == Biomass : effect.Figure.IsSpecies());
            });
        }
    }

    /// <summary>
    /// Difficulty can remove an effect's amount yet keep its entry: the spaceport's money is 10 on
    /// Normal and 0 on Expert, where Single still finds it.
    /// </summary>
    [Theory]
    [InlineData(Habitations3HabDome, LMGameDifficulty.Beginner, false, Habitations, 100_000)]
    [InlineData(Habitations3HabDome, LMGameDifficulty.Normal, true, Oxygen, 10)]
    [InlineData(Population3Spaceport, LMGameDifficulty.Expert, false, Money, 0)]
    [InlineData(Population3Spaceport, LMGameDifficulty.Normal, false, Money, 10)]
    [InlineData(WaterIncrease3CometSling, LMGameDifficulty.Expert, true, Heat, -10)]
    [InlineData(BiomassDecrease1AlgaeColony, LMGameDifficulty.Normal, true, AquaticSpecies, 1)]
    public void Difficulty_and_organisms_change_what_facilities_do(
        LMFacilityType type, LMGameDifficulty difficulty, bool withBiospheres, FacilityFigure figure, float amount)
    {
        var effects = FacilityRules.For(difficulty, withBiospheres)[(int)type].Effects;

        Assert.Equal(amount, effects.Single(effect => effect.Figure == figure).Amount);
    }

    /// <summary>
    /// Price and research time double with each tier, from 250 and 2880 to 500 and 5760, then 1000
    /// and 11,520. Empty has tier 0 and costs nothing, so it must not follow the doubling down to
    /// 125.
    /// </summary>
    [Theory]
    [InlineData(Empty, LMFacilityZone.Heat, 0, 0, 0)]
    [InlineData(HeatIncrease3OrbitalMirror, LMFacilityZone.Heat, 3, 1000, 11_520)]
    [InlineData(PressureDecrease1SequestrationPlant, LMFacilityZone.Pressure, 1, 250, 2880)]
    [InlineData(Population2TransitNetwork, LMFacilityZone.Population, 2, 500, 5760)]
    public void The_type_tells_zone_tier_and_price(LMFacilityType type, LMFacilityZone zone, int tier, int buildPrice, int researchTime)
    {
        var rule = FacilityRules.For(LMGameDifficulty.Normal, withBiospheres: false)[(int)type];

        Assert.Equal((zone, tier, buildPrice, researchTime), (rule.Zone, rule.Tier, rule.BuildPrice, rule.ResearchTime));
    }
}
