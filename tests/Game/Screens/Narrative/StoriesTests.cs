using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public class StoriesTests
{
    private const int LongestStory = 200;

    private static readonly Assets Files = Assets.Find();
    private static readonly Story Story = Story.Read(File.ReadAllText(Files.PathOf("stories", OviruzChats.File)!));

    public static TheoryData<string, LMFaction> Beginnings()
    {
        var all = new TheoryData<string, LMFaction>();
        foreach (var world in WorldBundles.All[(int)LMWorldBundle.HistoricalEarths].Worlds) all.Add(world, LMFaction.None);
        all.Add("Rodinia", LMFaction.Gaians);
        all.Add("Rodinia", LMFaction.Sons);
        return all;
    }

    /// <param name="winner">Of the first world.</param>
    [Theory]
    [MemberData(nameof(Beginnings))]
    public void Every_story_ends_whatever_the_player_answers(string world, LMFaction winner)
    {
        var victories = new LMVictoryHistory { History = [new LMVictory { PlanetName = "Vaalbara", Faction = winner }] };
        var beginning = OviruzChats.BeginningOn(world, victories);
        var endings = 0;
        Explore([]);
        Assert.InRange(endings, 1, 1000);

        void Explore(int[] answers)
        {
            var teller = Story.Begin(beginning);
            var lines = Listen(teller);
            foreach (var answer in answers)
            {
                teller.Choose(answer);
                lines += Listen(teller);
            }

            Assert.InRange(lines, 1, LongestStory);
            if (teller.Answers.Count == 0) endings++;
            for (var answer = 0; answer < teller.Answers.Count; answer++) Explore([.. answers, answer]);
        }
    }

    [Fact]
    public void No_line_lacks_its_Chinese()
    {
        var chinese = PoFile.Read(File.ReadAllBytes(Files.PathOf("texts", "ChineseSimplified.po")!)).ToDictionary(entry => entry.Key, entry => entry.Text);

        Assert.All(Story.Texts, text => Assert.Contains(chinese.GetValueOrDefault(text, ""), letter => letter > 0x2E80));
    }

    /// <summary>Stops at a question, at the end, or where a story turns in a circle.</summary>
    private static int Listen(StoryTeller teller)
    {
        var lines = 0;
        while (lines <= LongestStory && teller.Next() is not null) lines++;
        return lines;
    }
}
