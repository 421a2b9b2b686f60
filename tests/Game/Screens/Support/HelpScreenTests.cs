using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class HelpScreenTests
{
    [Theory]
    [InlineData("ChineseSimplified", 600)]
    [InlineData("English", 600)]
    [InlineData("English", 1000)]
    public void Every_question_can_be_read_and_so_can_its_answer(string language, float units)
    {
        using var game = new OpenGameScreen(language);
        game.StopDays();
        game.Stage.Screen.WantedUnits = units;
        Open(game);
        var faq = FAQ.Read(File.ReadAllText(game.Stage.Assets.PathOf("help", "FAQ.txt")!));
        foreach (var group in faq.Categories)
        {
            game.Tap(StringForKey(group.Title));
            Assert.Equal([], GalleryFaults.In(game.Stage));
            foreach (var question in group.Entries.Select(entry => StringForKey(entry.Question)))
            {
                game.Tap(question);
                Assert.Equal([], GalleryFaults.In(game.Stage));
                Assert.DoesNotContain(game.Hand.Texts(), text => text.Contains('{') || text.Contains("%@"));
                game.Tap("<");
            }

            game.Tap("<");
        }
    }

    [Theory]
    [InlineData("English", "money", "victory", "outpost", "temperature", "oxygen", "air pressure", "sea level", "water level", "language", "save")]
    [InlineData("ChineseSimplified", "没钱", "胜利", "据点", "温度", "太冷", "氧气", "气压", "海平面", "水位", "语言", "存档", "不能建城市")]
    public void What_players_look_for_is_found(string language, params string[] queries)
    {
        using var game = new OpenGameScreen(language);
        var faq = FAQ.Read(File.ReadAllText(game.Stage.Assets.PathOf("help", "FAQ.txt")!));
        var questions = faq.Categories.SelectMany(group => group.Entries).Select(entry => StringForKey(entry.Question)).ToArray();

        Assert.Equal([], queries.Where(query => !questions.Any(question => new FAQSearch(query).Mark(question, "", "") is not null)));
    }

    [Fact]
    public void Without_an_address_there_are_answers_and_no_tickets()
    {
        using var game = new OpenGameScreen();
        game.StopDays();
        Open(game);
        Assert.False(game.Stage.Find("Chat") is not null || game.Stage.Find("NewThread") is not null);

        game.Hand.Tap(game.Stage.Find("Search")!);
        Assert.False(game.Shows("No Results"));
        game.Hand.Type("culture points");
        game.Hand.Wait(0.5);
        Assert.True(game.Shows("How do I get Culture Points?") && !game.Shows("Contact Customer Support"));
        game.Hand.Type(" on Venus");
        game.Hand.Wait(0.5);
        Assert.True(game.Shows("No Results"));
    }

    [Fact]
    public void The_way_back_leads_through_the_group_and_what_was_typed_stays()
    {
        using var game = new OpenGameScreen(services: "server = http://127.0.0.1:1");
        game.StopDays();
        Open(game);
        game.Tap("Cities and Outposts");
        game.Tap("Will rising water flood my city?");
        game.Tap("How do I lower the sea level?");
        game.Tap("<");
        Assert.True(game.Shows("How do I build another city?"));

        game.Hand.Tap(game.Stage.Find("Search")!);
        game.Hand.Type("paradise");
        game.Hand.Wait(0.5);
        game.Tap("When is my planet a paradise?");
        game.Tap("<");
        Assert.True(game.Shows("Getting Started"));
        game.Hand.Tap(game.Stage.Find("Search")!);
        game.Hand.Wait(0.5);
        Assert.True(game.Shows("When is my planet a paradise?") && game.Shows("Contact Customer Support"));

        game.Tap("<");
        game.Tap("Getting Started");
        game.Hand.Tap(game.Stage.Find("Chat")!);
        game.Hand.Wait(0.5);
        Assert.True(game.Shows("No Open Issues"));
        game.Hand.Tap(game.Stage.Find("NewThread")!);
        game.Hand.Wait(0.5);
        Assert.True(game.Shows("How can we help?"));
        Assert.True(game.Game.Paused);
        game.Tap("<");
        game.Tap("<");
        game.Hand.Wait(1);
        Assert.Equal((nameof(GameViewController), false), (game.Screen, game.Game.Paused));
    }

    private static void Open(OpenGameScreen game)
    {
        game.Stage.OpenHelp();
        game.Hand.Wait(1);
    }
}
