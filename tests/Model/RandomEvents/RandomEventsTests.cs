using System.Text.RegularExpressions;
using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>The whole table, played in Chinese, in which any text without a translation shows.</summary>
[Collection(nameof(Languages))]
public sealed partial class RandomEventsTests : IDisposable
{
    private const int Draws = 1000, Rounds = 12;

    public RandomEventsTests() =>
        LMLocalization.Open(Path.Combine(AppContext.BaseDirectory, "Texts"), () => Language.ChineseSimplified.Name, _ => { });

    public void Dispose() => LMLocalization.Open("", () => Language.English.Name, _ => { });

    [Fact]
    public void Drawing_changes_nothing_and_every_event_applies_somewhere_with_all_its_texts()
    {
        var (silent, texts) = (RandomEvents.All.Select(card => card.Name).ToHashSet(), new HashSet<string>());
        foreach (var kind in PreparedColonies.All)
        {
            var (_, game) = PreparedColonies.Make(kind);
            var before = Json.Write(game);
            foreach (var card in RandomEvents.All)
            {
                for (var i = 0; i < Draws; i++)
                {
                    if (card.Draw(game, game.Surroundings.Chance) is not { } happening) continue;

                    silent.Remove(card.Name);
                    texts.UnionWith([happening.Title, happening.Text]);
                    texts.UnionWith(happening.Answers.SelectMany(answer => new[] { answer.Caption, answer.Sentence ?? "", answer.Line }));
                    Assert.True(happening.Answers.IsEmpty || happening.Answers.Any(IsFree), card.Name);
                }
            }

            Assert.Equal(before, Json.Write(game));
        }

        Assert.Empty(silent);
        AreTranslated(texts);
    }

    /// <summary>News and answers, also where what they are about has gone meanwhile.</summary>
    [Fact]
    public void Whatever_happens_and_whatever_the_player_answers_all_figures_stay_sound()
    {
        foreach (var kind in PreparedColonies.All)
        {
            foreach (var card in RandomEvents.All)
            {
                var (world, game) = PreparedColonies.Make(kind);
                if (card.Place.Holiday is var (month, day)) world.Clock.SetDate(new DateTime(2031, month, day, 12, 0, 0));
                if (!card.Place.IsOpen(game)) continue;

                world.Surroundings.Account.ErisHolidaysRefreshed = BKDateTime.Now(world.Clock);
                for (var i = 0; i < Rounds; i++)
                {
                    game.ClearPopulationCaches();
                    game.Eris.Events = [.. Enumerable.Repeat(card.Name, 20)];
                    game.Eris.EventOccurence(game);
                    if (i % 4 == 3) LoseSomething(game);
                    Answer(world, choice: i);
                    Assert.True(IsSound(world, game), $"{kind}, {card.Name}");
                }

                var told = game.History.Concat(game.Effects.Effects).Concat(game.Cities.SelectMany(city => city.Effects.Effects));
                string[] keys = ["title", "message", "name"];
                AreTranslated(told.SelectMany(entry => keys.Select(key => entry.ValueForKey(key) ?? "")));
            }
        }
    }

    [Fact]
    public void Every_league_is_new_to_the_planet()
    {
        var (_, game) = PreparedColonies.Make("UNSA");
        var league = RandomEvents.All.Single(card => card.Name == "boonSportsLeague");
        for (var i = 0; i < 100; i++) league.Draw(game, game.Surroundings.Chance)?.Effect!();

        var names = game.Cities[0].Effects.Effects.Select(entry => entry.ValueForKey("name")).ToList();
        Assert.True(names.Count > 40);
        Assert.Distinct(names);
    }

    private static void LoseSomething(LMGame game)
    {
        game.Surroundings.Fleet.FleetData.TotalResources = 1;
        if (game.Cities.Count > 1) game.Cities.RemoveAt(game.Cities.Count - 1);
        if (game.Outposts.Count > 1) game.Outposts.RemoveAt(game.Outposts.Count - 1);
        if (game.Natives.Villages.Count > 1) game.Natives.Villages[^1].Remove(game);
        foreach (var city in game.Cities) city.Facilities.RemoveAll(facility => facility.LevelMax == 3);
    }

    private static void Answer(TestWorld world, int choice)
    {
        while (world.Popups.Count > 0)
        {
            var popup = world.Popups[^1];
            world.Popups.Remove(popup);
            var open = popup.Buttons.Where(button => !button.Current.IsOff).ToList();
            Assert.NotEmpty(open);
            AreTranslated([popup.Text]);
            open[choice % open.Count].Tapped?.Invoke();
        }
    }

    private static bool IsSound(TestWorld world, LMGame game)
    {
        double[] figures =
        [
            world.Surroundings.Fleet.FleetData.TotalResources, game.AirPressure, game.OxygenContent, game.BaseSeaLevel, game.Biomass,
            game.Independence, .. game.Cities.Select(city => city.Population),
            .. game.Biosphere.AllOrganisms().Select(species => species.CurrentHealth),
        ];
        double[] policies = [game.Economy, game.Environmentalism, game.Politics, game.Values];
        return figures.All(figure => double.IsFinite(figure) && figure >= 0) && policies.All(policy => Math.Abs(policy) <= 1)
            && game.Natives.Villages.TrueForAll(village => village.BaseHappiness is >= 0 and <= 1 && village.Population >= 1
                && Enum.IsDefined(village.TechLevel) && Enum.IsDefined(village.AggressionLevel));
    }

    private static bool IsFree(Answer answer) => answer.Price == Price.Free && !answer.CostsCulturePoint;

    private static void AreTranslated(IEnumerable<string> texts)
    {
        var unfinished = texts.Where(IsUnfinished).ToList();
        Assert.True(unfinished.Count == 0, $"""
            These texts have no Chinese translation, or a mark that nobody filled:

            {string.Join('\n', unfinished.Take(10))}

            "dotnet run --project tools/Texts -- merge" collects new texts, "-- missing ChineseSimplified > FILE" lists them,
            and "-- take ChineseSimplified FILE" puts them into their place once they are translated.
            """);
    }

    private static bool IsUnfinished(string text) =>
        text.Contains("%@") || text.Contains("%d") || EnglishWord().IsMatch(Foreign().Replace(InventedName().Replace(text, ""), ""));

    /// <summary>What Chinese writes in these letters, too.</summary>
    [GeneratedRegex("LGBTQ|Oravine|Brakmoor Entertainment|[IVX]+")]
    private static partial Regex Foreign();

    /// <summary>As villages get it that are founded later on.</summary>
    [GeneratedRegex("(?<![a-z])((gr|st|th|[bdgklmnprstvz])?[aeiou])((gr|ll|rs|st|th|[bdfgklmnprstvwz])[aeiou]){1,2}"
        + "(nt|[dlnrst])(ey|oi|[aeiouy])?(?![a-z])", RegexOptions.IgnoreCase)]
    private static partial Regex InventedName();

    [GeneratedRegex("[A-Za-z]{2,}")]
    private static partial Regex EnglishWord();
}
