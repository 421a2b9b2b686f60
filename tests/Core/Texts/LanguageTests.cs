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
    [InlineData("German", "Vom Orbit auf Mars, von Mond nach Venus", "Vom Orbit auf dem Mars, vom Mond zur Venus")]
    [InlineData("German", "Auf Kollisionskurs mit Erde", "Auf Kollisionskurs mit der Erde")]
    [InlineData("German", "Leben auf Marsha, Lauf Mars, auf Titan", "Leben auf Marsha, Lauf Mars, auf Titan")]
    [InlineData("German", "Das Ende von Mond, im Meer von Erde", "Das Ende des Mondes, im Meer der Erde")]
    [InlineData("French", "Un séisme sur Lune, près de Alba et plus fort que Io", "Un séisme sur la Lune, près d'Alba et plus fort qu'Io")]
    [InlineData("French", "De Europe de l'Est à Afrique du Nord", "D'Europe de l'Est en Afrique du Nord")]
    [InlineData("French", "À Asie centrale, près de Asie centrale", "En Asie centrale, près de l'Asie centrale")]
    [InlineData("Italian", "Su Terra, intorno a Luna e in centro di Terra Nova", "Sulla Terra, intorno alla Luna e in centro di Terra Nova")]
    [InlineData("Italian", "A Alba, a Asia orientale. Vicino a Asia orientale", "Ad Alba, in Asia orientale. Vicino all'Asia orientale")]
    [InlineData("Italian", "Il 9% e il 8%, del 11% e del 1.100%", "Il 9% e l'8%, dell'11% e del 1.100%")]
    [InlineData("Portuguese", "Jogos de Lua em Norte da África", "Jogos da Lua no Norte da África")]
    [InlineData("English", "Half Moon quakes on Moon, as Moon Base in Moon says", "Half Moon quakes on the Moon, as Moon Base on the Moon says")]
    [InlineData("English", "Moon is in crisis. By then, Moon will be dead.", "The Moon is in crisis. By then, the Moon will be dead.")]
    [InlineData("English", "a 80 ppm drop near a iron mine, and a 7 Pa shift", "an 80 ppm drop near an iron mine, and a 7 Pa shift")]
    [InlineData("ChineseTraditional", "花了 5,000\u00A0資金 的火星 大圖書館", "花了 5,000\u00A0資金的火星大圖書館")]
    [InlineData("Korean", "화성이(가) 정착지 II을(를) 서울(으)로", "화성이 정착지 II를 서울로")]
    [InlineData("Spanish", "En curso (45%)", "En curso (45\u00A0%)")]
    [InlineData("Turkish", "Mutluluk: %-5 / %+10, 12,5% ve %100", "Mutluluk: -%5 / +%10, %12,5 ve %100")]
    public void A_filled_place_bends_what_stands_beside_it(string language, string filled, string expected) =>
        Assert.Equal(expected, Language.Named(language).Smooth(filled));

    [Fact]
    public void Capitals_follow_the_language()
    {
        var turkish = Language.Named("Turkish");

        Assert.Equal("İKLİM IŞIĞI", turkish.Upper("iklim ışığı"));
        Assert.Equal("iklim ışığı", turkish.Lower("İKLİM IŞIĞI"));
        Assert.Equal("AUSSENPOSTEN", Language.Named("German").Upper("Außenposten"));
        Assert.Equal("ÉNERGIE", Language.Named("French").Upper("énergie"));
        Assert.Equal(("Mars", "ein Kinohit"), (Language.Named("German").Lower("Mars"), Language.Named("German").Lower("Ein Kinohit")));
    }
}
