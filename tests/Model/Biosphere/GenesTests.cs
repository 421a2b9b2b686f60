using static Oravine.Model.LZIdoveismGeneType;

namespace Oravine.Model.Tests;

public class GenesTests
{
    [Fact]
    public void Every_gene_has_its_row_and_all_that_can_be_chosen_are_told_of()
    {
        Assert.Equal(Enum.GetValues<LZIdoveismGeneType>(), GeneRules.All.Select(rule => rule.Type));
        Assert.All(GeneRules.All.Where(rule => rule.Type is >= PhylumSeaMicroArchaea and < Empty), rule =>
        {
            Assert.InRange(rule.Story.Length, 90, 420);
            Assert.NotEmpty(rule.Effects);
            Assert.Equal(rule.Effects.Length, rule.Summary().Split('\n').Length - 2);
        });
    }

    [Theory]
    [InlineData(PhylumSeaMicroArchaea, Empty, 100_050, 100_050, 126_500, 0.8625, 0, 2, 1, 0)]
    [InlineData(PhylumLandPlantTree, Empty, 87_000, 87_000, 110_000, 0.75, 3, 1.5, 1, 2)]
    [InlineData(PhylumSeaAnimalCoral, Empty, 25_000, 25_000, 15_000, 0.5, 2, 1, 0.5, -1)] // its sea may change as any other's
    [InlineData(PhylumLandAnimalInsect, AttributeSocialBehavior, 50_000, 50_000, 30_000, 0.5, 6.75, 1.6875, 16, -1)]
    [InlineData(PhylumLandAnimalReptile, AttributeExtremophile, 109_850, 126_327.5, 65_910, 1.0985, 2, 0.027, 1, -1)]
    [InlineData(PhylumSeaPlantKelp, AttributePhotosynthetic, 87_000, 87_000, 110_000, 0.75, 2, 1, 1.5, 5)]
    [InlineData(Empty, AttributeLarge, 0, 0, 0, 0, 0, 0, 1, 0)]
    public void Shares_multiply_and_growth_adds(
        LZIdoveismGeneType phylum, LZIdoveismGeneType threeTimes, double cold, double warmth, double littleOxygen, double drought,
        double required, double offered, double birthrate, double oxygen)
    {
        var genes = new Genome(phylum, threeTimes, threeTimes, threeTimes);

        double[] figures =
        [
            genes.Heat.Low, genes.Heat.High, genes.Oxygen.Low, genes.Water.Low, genes.SupportRequired, genes.SupportOffered, genes.Birthrate,
            genes.OxygenGrowth,
        ];
        double[] expected = [cold, warmth, littleOxygen, drought, required, offered, birthrate, oxygen];
        Assert.All(figures.Zip(expected), pair => Assert.Equal(pair.Second, pair.First, 6));
    }

    [Theory]
    [InlineData(KingdomSeaMicros, "AAA")]
    [InlineData(KingdomSeaPlants, "AAT")]
    [InlineData(AttributeScavenger, "CCC")]
    [InlineData(Empty, "---")]
    public void Genes_are_written_in_the_letters_of_life(LZIdoveismGeneType gene, string letters) =>
        Assert.Equal(letters, LZIdoveism.GeneStringForType(gene));

    [Theory]
    [InlineData(PhylumSeaAnimalCoral, "-50% Temp Tolerance\n-50% Pressure Tolerance\n-50% Oxygen Tolerance\n-50% Birthrate\n+5,000\u00A0Credits/min")]
    [InlineData(AttributeDelicate, "+3,000\u00A0Credits/min\n-30% All Tolerances")]
    [InlineData(PhylumSeaPlantKelp, "+50% Birthrate\n+2 oxygen ppm/min")]
    public void Effects_are_told_from_their_numbers(LZIdoveismGeneType gene, string effects) =>
        Assert.EndsWith("\n\n" + effects, gene.Rule().Summary());

    [Theory]
    [InlineData(12.7, "13")]
    [InlineData(9.97, "10")]
    [InlineData(2.96, "3")]
    [InlineData(2.94, "2.9")]
    [InlineData(0.04, "0")]
    [InlineData(-3, "0")]
    [InlineData(double.NaN, "0")]
    public void Support_has_a_decimal_only_where_it_says_something(double amount, string text) => Assert.Equal(text, Support.Text(amount));
}
