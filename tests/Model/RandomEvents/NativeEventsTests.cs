namespace Oravine.Model.Tests;

public class NativeEventsTests
{
    [Theory]
    [InlineData(false, LMGameDifficulty.Expert, "nativesBoonPlagueEnds", 0)]
    [InlineData(true, LMGameDifficulty.Normal, "nativesDisasterNaturalPlague", 1)]
    [InlineData(true, LMGameDifficulty.Expert, "nativesDisasterNaturalPlague", 2)]
    [InlineData(true, LMGameDifficulty.Expert, "nativesBoonPlagueEnds", 1)]
    [InlineData(true, LMGameDifficulty.Expert, "lethePlagueStrike", 0)]
    public void Only_inhabited_worlds_have_their_cards(bool hasVillages, LMGameDifficulty difficulty, string card, int copies)
    {
        var game = new Valley(villages: hasVillages ? 1 : 0).Game;
        game.Difficulty = difficulty;

        Assert.Equal(copies, RandomEvents.Named(card)!.Place.Copies(game));
    }

    [Theory]
    [InlineData("nativesBoonAggressionDecrease", NativeAggressionLevel.Pacifist, 0.5, false)]
    [InlineData("nativesBoonAggressionDecrease", NativeAggressionLevel.Defensive, 0.5, true)]
    [InlineData("nativesBoonAggressionDecrease", NativeAggressionLevel.Defensive, 0.3, false)]
    [InlineData("nativesDisasterAggressionIncrease", NativeAggressionLevel.Hyperaggressive, 0.5, false)]
    [InlineData("nativesDisasterAggressionIncrease", NativeAggressionLevel.Aggressive, 0.5, true)]
    public void Moods_change_within_bounds_and_only_where_one_is_known(string card, NativeAggressionLevel level, float familiarity, bool happens)
    {
        var valley = new Valley();
        (valley.Village.AggressionLevel, valley.Village.Familiarity) = (level, familiarity);

        Assert.Equal(happens, Draw(valley.Game, card) is not null);
    }

    [Fact]
    public void Whoever_lets_a_killer_go_reads_what_the_village_makes_of_it()
    {
        var valley = new Valley();
        var village = valley.Village;
        var releases = Draw(valley.Game, "nativesChoosePunishHomicide")!.Answers[1].Aftermath!;
        var outcomes = new HashSet<string>();
        for (var i = 0; i < 100; i++)
        {
            var before = village.AggressionLevel;
            var text = releases().Text;
            Assert.Equal(village.AggressionLevel != before, text.Contains("increased to"));
            outcomes.Add(text);
        }

        Assert.Equal(NativeAggressionLevel.Hyperaggressive, village.AggressionLevel);
        Assert.Equal(3, outcomes.Count);
    }

    [Fact]
    public void A_friendly_village_takes_over_its_neighbours_government_once()
    {
        var valley = new Valley();
        (valley.Village.BaseHappiness, valley.Village.HasDome, valley.Game.Politics) = (1, true, 0);
        Draw(valley.Game, "nativesFlavorGovernmentChange")!.Effect!();

        Assert.Equal(NativeGovernmentStructure.Democracy, valley.Village.GovernmentStructure);
        Assert.Null(Draw(valley.Game, "nativesFlavorGovernmentChange"));
    }

    [Fact]
    public void Strangers_who_stumble_into_us_are_met_for_good_or_ill()
    {
        var moods = new HashSet<float>();
        for (var i = 0; i < 30; i++)
        {
            var valley = new Valley();
            (valley.Village.HasBeenContacted, valley.Village.BaseHappiness) = (false, 0.5f);
            valley.World.Surroundings.Chance.State = i;
            Draw(valley.Game, "nativesFlavorAccidentalFirstContact")!.Effect!();

            Assert.True(valley.Village.HasBeenContacted);
            moods.Add(MathF.Round(valley.Village.BaseHappiness, 1));
        }

        Assert.Equal([0.3f, 0.7f], moods.Order());
    }

    [Fact]
    public void How_strangers_met_us_is_read_before_what_comes_of_it()
    {
        var valley = new Valley();
        valley.Village.HasBeenContacted = false;
        Assert.True(valley.Game.Eris.Fire(valley.Game, RandomEvents.Named("nativesFlavorAccidentalFirstContact")!));

        Assert.Equal([(true, false), (false, true)],
            valley.World.Popups.Select(popup => (popup.Text.StartsWith("A native villager"), popup.Waits)));
    }

    [Fact]
    public void Earth_hides_a_village_of_humans_who_can_live_there()
    {
        var game = new TestWorld { Elevation = 0.9f }.Game("Earth");
        game.SetupPlanetSpecifics();
        var told = Draw(game, "earthNativesDiscovered")!;
        Assert.False(game.Natives.HasPopulated);
        told.Effect!();

        var village = Assert.Single(game.Natives.Villages);
        Assert.Contains(village.Name, told.Text);
        Assert.False(village.HasBeenContacted);
        Assert.Equal((NativeSpeciesType.Mammalian, "Homo sapiens"), (game.Natives.SpeciesType, game.Natives.SpeciesScientificName));
        Assert.True(game.Natives.TotalToleranceScore(game) > 0);
        Assert.Equal(0, game.Natives.OriginalVillageCount);
    }

    [Theory]
    [InlineData(0.33, false)]
    [InlineData(0.5, true)]
    [InlineData(0.99, false)]
    public void The_plague_of_Lethe_comes_half_way_and_never_kills_more_than_there_are(double independence, bool comes)
    {
        var game = new Valley().Game;
        game.Independence = independence;
        var outbreak = Draw(game, "lethePlagueStrike");
        Assert.Equal(comes, outbreak is not null);

        outbreak?.Effect!();
        Assert.InRange(game.Cities[0].Population, 0, comes ? 500 : 1000);
    }

    /// <summary>The first time that it happens, if it ever does.</summary>
    private static Happening? Draw(LMGame game, string card) => Enumerable.Range(0, 500)
        .Select(_ => RandomEvents.Named(card)!.Draw(game, game.Surroundings.Chance)).FirstOrDefault(happening => happening is not null);
}
