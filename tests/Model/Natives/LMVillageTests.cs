namespace Oravine.Model.Tests;

public class LMVillageTests
{
    private readonly Valley valley = new();

    private LMGame Game => valley.Game;
    private LMVillage Village => valley.Village;

    [Theory]
    [InlineData(1)]
    [InlineData(30)]
    [InlineData(1800)]
    public void A_village_trades_and_grows_by_the_day(int days)
    {
        (Village.Population, Village.HasTradeTreaty) = (100_000, true);
        Game.Natives.IncrementWithCount(Game, days);

        Assert.Equal(100_000 + 0.1 * days, valley.Wallet, 4);
        Assert.Equal(100_000 + 0.05 * days, Village.Population, 6);

        Village.HasPlague = true;
        var sick = Village.Population;
        Game.Natives.IncrementWithCount(Game, days);
        Assert.Equal(-1.5e-6 * sick * days, Village.Population - sick, 6);
    }

    [Fact]
    public void An_unhappy_village_pays_once_more_and_trades_no_longer()
    {
        (Village.Population, Village.HasTradeTreaty, Village.BaseHappiness) = (100_000, true, 0.29f);
        valley.Pass(30);
        valley.Pass(30);

        Assert.False(Village.HasTradeTreaty);
        Assert.Equal(100_003, valley.Wallet, 3);
    }

    [Theory]
    [InlineData("lava", "Village Melted", false)]
    [InlineData("sea", "Village Drowned", false)]
    [InlineData("cold", "Village Abandoned", true)]
    [InlineData("barren", "Village Abandoned", true)]
    [InlineData("empty", "Village Abandoned", false)]
    public void Only_a_dome_helps_and_only_against_the_climate(string fate, string news, bool domeHelps)
    {
        var safe = valley.Add("Dome");
        safe.HasDome = true;
        switch (fate)
        {
            case "lava": (Game.BaseHeat, Game.BaseSeaLevel) = (2_000_000, Game.ElevationRange * 2); break;
            case "sea": Game.BaseSeaLevel = Game.ElevationRange; break;
            case "cold": Game.BaseHeat -= 150_000; break;
            case "barren": Game.Biomass *= 0.3; break;
            case "empty": Village.Population = safe.Population = 0.9; break;
        }

        Game.Natives.IncrementWithCount(Game, 1);
        Game.Natives.IncrementWithCount(Game, 1);

        Assert.Equal(domeHelps ? [safe] : [], Game.Natives.Villages);
        Assert.Equal(domeHelps ? [news] : [news, news], valley.News);
        Assert.All(Game.Natives.ExtinctVillages, village => Assert.Equal("Village Abandoned", village.Refusal(Game)!.Title));
    }

    [Fact]
    public void First_contact_happens_once()
    {
        var village = new LMVillage(Game, "Dessel", 0.5, 0.5);
        village.FirstContact(Game);
        village.FirstContact(Game);

        Assert.Equal((true, true, 0.05f, Game.CurrentYear()),
            (village.HasBeenScouted, village.HasBeenContacted, village.Familiarity, village.FirstContacted));
        Assert.Equal($"First Contact: {Game.CurrentYear()}", village.Effects.Effects.Single().ValueForKey("name"));
        Assert.Equal(["First Contact"], valley.News);
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(0.05, 3)]
    [InlineData(0.25, 5)]
    [InlineData(0.41, 7)]
    [InlineData(1, 7)]
    public void Customs_are_understood_one_by_one(float familiarity, int known)
    {
        Village.Familiarity = familiarity;
        Assert.Equal(
            Enumerable.Range(0, 7).Select(number => number < known), Village.CultureList(Game).Select(custom => custom.Value is not null));
    }

    [Fact]
    public void Lists_tell_of_people_and_their_mood()
    {
        Village.HasDome = true;
        Assert.Equal("pop. 1,000, 60% happiness", Village.Summary(Game));
        Assert.Equal("Protected by Dome", Village.ClimateText(Game));

        (Village.HasDome, Village.HasBeenContacted) = (false, false);
        Game.BaseHeat -= 150_000;
        Assert.Equal(("pop. 1,000", "100% Happiness Penalty"), (Village.Summary(Game), Village.ClimateText(Game)));
    }

    [Fact]
    public void A_daughter_village_thinks_like_its_parent_and_costs_it_nobody()
    {
        Village.ReligionType = NativeReligionType.Dualism;
        var child = Village.FoundChildVillage(Game, (0.25, 0.75));

        Assert.Equal((100, 100, 1000), (child.Population, child.OriginalPopulation, Village.Population));
        Assert.Equal((NativeReligionType.Dualism, 0.6f, 0f, false),
            (child.ReligionType, child.BaseHappiness, child.Familiarity, child.HasBeenContacted));
        Assert.Contains(child, Game.Natives.Villages);
    }
}
