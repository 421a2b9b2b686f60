/*
 * Checks that a game keeps working when the player changes the language, with names of effects,
 * missions and summaries made in one language and read in another. The constructor writes a small
 * German text file into a temporary folder and opens it with English as the current language.
 * Tests switch by calling LMLocalization.Open again with another language name. These texts belong
 * to the process, so Dispose must turn them away from the folder before deleting it.
 */
using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>Texts of the whole process, so nothing else may run beside it.</summary>
[CollectionDefinition(nameof(Languages), DisableParallelization = true)]
public sealed class Languages;

[Collection(nameof(Languages))]
public sealed class LanguagesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine-texts").FullName;
    private readonly LMGame game = new TestWorld().Game("Earth");

    public LanguagesTests()
    {
        // The file name must match the name given to Open, "German". Only the texts the tests need
        // are here, and %@ marks the place where a name is put in.
        File.WriteAllText(Path.Combine(folder, "German.po"), """
            msgid "Climate Change"
            msgstr "Klimawandel"

            msgid "Establish a City"
            msgstr "Eine Stadt errichten"

            msgid "Achieve Unification"
            msgstr "Die Einigung erreichen"

            msgid "Trade Route with %@"
            msgstr "Handelsroute mit %@"

            msgid "Local Legend: %@"
            msgstr "Lokale Legende: %@"

            msgid "Heroic Doctor"
            msgstr "Heldenhafter Arzt"

            msgid "Casual Local Fashion"
            msgstr "Lässige lokale Mode"

            msgid "Not Yet Achieved"
            msgstr "Noch nicht errungen"
            """);
        LMLocalization.Open(folder, () => Language.English.Name, _ => { });
    }

    public void Dispose()
    {
        // This comes before the deletion, since the opened texts outlive the test and would
        // otherwise still point to a folder that is gone.
        LMLocalization.Open("", () => Language.English.Name, _ => { });
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void What_was_named_in_another_language_is_still_known()
    {
        // Cities and effects carry German names while English is current, as in a game begun in
        // German.
        var (rome, troy) = (new LMCity { Name = "Rom" }, new LMCity { Name = "Troja" });
        game.Cities.AddRange([rome, troy]);
        troy.Effects.AddEntryWithEffects(game, "Handelsroute mit Rom", new LMDictionary("money", "5"));
        game.Effects.AddEntryWithEffects(game, "Klimawandel", new LMDictionary("heat", "10"));

        // The route in the other city names its target only in its text. Renaming must recognise
        // the German pattern around "Rom" and put in the new name without translating the rest.
        rome.Rename(game, "Rome");
        // The finished Soletta ends "Climate Change", which must also be found under its German
        // name.
        game.Orbit.FinishConstruction(game, LMSatelliteType.Soletta);

        Assert.NotNull(troy.Effects.EntryWithName("Handelsroute mit Rome"));
        Assert.Empty(game.Effects.Effects);
    }

    [Fact]
    public void A_city_has_each_legend_and_style_once_whatever_the_language()
    {
        var city = new LMCity { Name = "Troja", Population = 5000 };
        game.Cities.Add(city);

        // Two hundred rounds are meant to use up all legends and styles the only city can get. If
        // the same ones were not recognised after the switch, German copies would be added and the
        // count would grow.
        var stories = CountAfterManyStories();
        LMLocalization.Open(folder, () => "German", _ => { });
        Assert.Equal(stories, CountAfterManyStories());

        int CountAfterManyStories()
        {
            for (var i = 0; i < 200; i++)
            {
                game.Eris.Fire(game, RandomEvents.Named("flavorLocalLegend")!);
                game.Eris.Fire(game, RandomEvents.Named("flavorUniqueFashion")!);
            }

            return city.Effects.CountOfEffects();
        }
    }

    /// <summary>The first mission is there before the player can choose his language.</summary>
    [Theory]
    [InlineData(0, "Eine Stadt errichten", "Establish a City")]
    [InlineData(1, "Die Einigung erreichen", "Achieve Unification")]
    public void Missions_are_read_in_the_language_of_the_day(int cities, string german, string english)
    {
        game.TutorialStep = TutorialStep.WelcomeAndTapPopulation;
        // With this mission done, the number of cities decides the next one: none asks for a city,
        // one for unification.
        game.CompletedMissions.Add(new LMMission { MissionType = LMMissionType.ConstructOutpost });
        for (var i = 0; i < cities; i++) game.Cities.Add(new LMCity());

        LMLocalization.Open(folder, () => "German", _ => { });
        var mission = game.NewCurrentMission()!;
        Assert.Equal(german, LMLocalization.StringForKey(mission.Title));

        // The same mission object is read again, so its title must not be fixed to the language in
        // which it was made.
        LMLocalization.Open(folder, () => Language.English.Name, _ => { });
        Assert.Equal(english, LMLocalization.StringForKey(mission.Title));
    }

    [Fact]
    public void A_saved_game_is_told_of_in_the_language_of_the_day_and_with_what_is_left_in_its_purse()
    {
        game.Money = 7;
        var saved = Json.Read<LMGame>(Json.WriteBytes(game))!;
        // The fleet takes 5 after the copy was written, so the copy still holds 7. The summary
        // must subtract what was fetched since: 7 - 5 = 2, shown in thousands with the German
        // separator as 2.000.
        game.Surroundings.Fleet.FleetData.MoneyFetched[game.GameID] = game.MoneyFetched + 5;

        LMLocalization.Open(folder, () => "German", _ => { });
        var summary = saved.SummaryNow(game.Surroundings);
        Assert.Contains("Noch nicht errungen", summary);
        Assert.Contains("Credits: 2.000\n", summary);
    }
}
