namespace Oravine.Core.Tests;

public class LanguageTests
{
    [Fact]
    public void Every_language_writes_dates_and_numbers_that_read_apart()
    {
        var december = new DateTime(2031, 12, 5, 15, 4, 0);

        Assert.Equal(Language.All.Length, Language.All.Select(language => language.Name).Distinct().Count());
        Assert.All(Language.All, language =>
        {
            Assert.Equal(12, language.MonthNames.Split(' ').Distinct().Count());
            Assert.Contains("2031", december.ToString(language.LongDate, language.Dates));
            Assert.Equal($"1{language.GroupMark}234{language.DecimalMark}5", 1234.5.ToString("N1", language.Numbers));
            Assert.NotEqual(language.GroupMark, language.DecimalMark);
        });
        Assert.Equal("5 декабря 12031 г.", Language.Named("Russian").DateOf(december, 12_031));
    }

    [Theory]
    [InlineData("Willkommen auf Mars!", "Willkommen auf dem Mars!")]
    [InlineData("Auf Erde und auf Venus", "Auf der Erde und auf der Venus")]
    [InlineData("Leben auf Marsha, Lauf Mars", "Leben auf Marsha, Lauf Mars")]
    public void Some_worlds_have_an_article_in_German(string filled, string expected)
    {
        Assert.Equal(expected, Language.Named("German").Smooth(filled));
        Assert.Equal(filled, Language.Named("French").Smooth(filled));
    }

    [Fact]
    public void Capitals_follow_the_language()
    {
        var turkish = Language.Named("Turkish");

        Assert.Equal("İKLİM IŞIĞI", turkish.Upper("iklim ışığı"));
        Assert.Equal("iklim ışığı", turkish.Lower("İKLİM IŞIĞI"));
        Assert.Equal("ÉNERGIE", Language.Named("French").Upper("énergie"));
        Assert.Equal(("Mars", "ein Kinohit"), (Language.Named("German").Lower("Mars"), Language.Named("German").Lower("Ein Kinohit")));
    }
}
