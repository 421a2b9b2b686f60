namespace Oravine.Model.Tests;

public class EventDefinitionTests
{
    private const string Short = """
        event_id = spring
        start_date = 2030_01_01_00_00_00+0
        end_date = 2030_01_31_23_59_59
        planet_name = Europa
        milestones = Cold/Warm it up/It is warm/ChangeTemperature_150000/LP.50
        """;

    private readonly TestWorld world = new();

    /// <summary>The event that comes with the program, as the tests find it beside them.</summary>
    internal static string Shipped => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "event.txt"));

    [Fact]
    public void What_a_definition_leaves_out_is_as_on_any_such_world()
    {
        var offer = EventDefinition.Read(Short);
        var (game, usual) = (offer.Begin(world.Surroundings), world.Game("Europa"));

        Assert.Equal((usual.BaseHeat, usual.AirPressure, usual.ElevationRange), (game.BaseHeat, game.AirPressure, game.ElevationRange));
        Assert.Equal((LMFaction.Gaians, LMGameDifficulty.Normal), (game.FactionID, game.Difficulty));
        Assert.Equal("FactionCharacter_0_cropped", game.LimitedTimeEvent!.Host());
        Assert.Equal(new DateTime(2030, 1, 31, 23, 59, 59, DateTimeKind.Utc), offer.EndDate);
        Assert.Empty(game.CurrentMissions);
        Assert.True(LMOrbit.WhyNot(game)!.Title != "Limited Time Event" && FastForwardEstimate.IsOffered(game));
    }

    [Fact]
    public void A_definition_shapes_the_world_before_it_is_remembered()
    {
        var game = EventDefinition.Read(Short + """

            faction = 1
            is_biosphere = true
            governor_host_id = 5
            start_temperature = 230000
            start_pressure = 900
            start_elevation_range = 1
            hephaestian_stats = 1,2,3,4,5
            are_satellites_allowed = false
            is_fast_forward_allowed = false
            """).Begin(world.Surroundings);

        Assert.Equal((230_000, 900, 1, 2), (game.BaseHeat, game.AirPressure, game.BaseHeatNative, game.AirPressureNative));
        Assert.Equal((world.Game("Europa").ElevationRange, "Governor_5"), (game.ElevationRange, game.LimitedTimeEvent!.Host()));
        Assert.True(game.IsUsingBiospheres);
        var reopened = world.Reopened(game);
        Assert.Equal(("Limited Time Event", false), (LMOrbit.WhyNot(reopened)!.Title, FastForwardEstimate.IsOffered(reopened)));
    }

    /// <summary>Pressure first, then heat, and after these two the world bears its first green.</summary>
    [Fact]
    public void The_goals_of_the_shipped_event_lead_to_each_other()
    {
        var game = EventDefinition.Read(Shipped).Begin(world.Surroundings);
        var goals = game.LimitedTimeEvent!.Milestones.ConvertAll(milestone => Assert.Single(milestone.SubGoals));
        Assert.DoesNotContain(goals, goal => goal.ShouldComplete(game));

        game.AirPressure = goals[0].SuccessThreshold;
        Assert.False(game.CanSupportFlora() || goals[1].ShouldComplete(game));
        game.ChangeHeat(goals[1].SuccessThreshold - game.Heat());
        world.Wait(60); // until the sea is measured anew
        Assert.True(game.CanSupportFlora());
        Assert.Equal(LMMissionType.ChangeBiomass, goals[2].MissionType);
    }

    [Theory]
    [InlineData("event_id = mars_awakens_{year}", "", "event_id is missing")]
    [InlineData("title = Mars", "titel = Mars", "Line 8, titel")]
    [InlineData("title = Mars", "title Mars", "Line 8")]
    [InlineData("faction = 2", "planet_size = 2", "planet_size: stands there twice")]
    [InlineData("faction = 2", "faction = 5", "faction")]
    [InlineData("governor_host_id = -1", "governor_host_id = 44", "governor_host_id")]
    [InlineData("{year}_01_01_00_00_00+0", "{year}_01_01_00_00_00+1", "start_date")]
    [InlineData("{year}_12_31", "2025_12_31", "ends before it begins")]
    [InlineData("planet_name = Mars", "planet_name = Marz", "planet_name")]
    [InlineData("start_oxygen = 174011", "start_oxygen = NaN", "start_oxygen")]
    [InlineData("milestones =\n", "killswitch =\n", "milestones is missing")]
    [InlineData("ChangePressure_20000 /", "", "less than five parts")]
    [InlineData("ChangePressure_20000", "ChangePresure_20000", "ChangePresure")]
    [InlineData("ChangePressure_20000", "ResearchFacility_1", "ResearchFacility")]
    [InlineData("ChangePressure_20000", "ChangePressure", "needs a number")]
    [InlineData("ChangePressure_20000", "ChangePressure_1e39x", "milestones")]
    [InlineData("ChangePressure_20000", "ConstructMine_4_9", "LMMineResource 9")]
    [InlineData("LP.50 +", "LP.many +", "milestones")]
    [InlineData("LP.50 +", "gouverneur.3.1 +", "gouverneur.3.1 can't be a reward")]
    [InlineData("LP.500, ", "culturepoints.1, ", "total_reward")]
    [InlineData("lteStatChange/40/-900", "lteStateChange/40/-900", "random_events")]
    [InlineData("/heat +", "/hat +", "random_events")]
    public void A_slip_is_found_before_anything_exists(string written, string slip, string told)
    {
        var text = Shipped.Replace("\r", "");
        Assert.Contains(written, text);

        var error = Assert.Throws<FormatException>(() => EventDefinition.Read(text.Replace(written, slip)));
        Assert.Contains(told, error.Message);
    }

    [Theory]
    [InlineData("ChangeTemperature_150000", 150_000, "Increase Temperature")]
    [InlineData("ConstructMine_4_2", 4, "Construct Silver Mines")]
    [InlineData("ConstructMine_4", 4, "Construct Carbon Mines")]
    [InlineData("ConstructSatellite_3", 1, "Construct Lagrange Academy")]
    [InlineData("ConstructSatellite_1_3", 1, "Construct Space Elevator")]
    [InlineData("ChangeCredits_50000", 50_000_000, "Increase Revenue")]
    [InlineData("ChangeIndependence_0.5", 50, "")]
    public void Goals_are_measured_from_where_the_world_begins(string written, double threshold, string title)
    {
        var game = world.Game("Europa");
        (game.IsLTE, game.Money) = (true, 10_000);
        var goal = EventGoal.Read(written).Begin(game);

        Assert.Equal((threshold, title), (goal.SuccessThreshold, goal.Title));
        Assert.False(goal.ShouldComplete(game));
    }

    [Fact]
    public void It_is_offered_on_its_days_unless_it_is_switched_off()
    {
        var (offer, epoch) = (EventDefinition.Read(Short), world.Surroundings.Epoch);
        Assert.True(offer.IsOffered(epoch));
        Assert.False((offer with { IsEnabled = false }).IsOffered(epoch));

        world.Clock.SetDate(offer.EndDate);
        Assert.True(offer.IsOffered(epoch));
        world.Wait(1);
        Assert.False(offer.IsOffered(epoch));
    }

    [Fact]
    public void Events_bring_their_own_translations()
    {
        var texts = EventTexts.Read("\"One\" = \"Eins\"; \"Two\"; \"One\" = \"Uno\"; \"Three\" = \"Tres\";");

        Assert.Equal(["One Uno", "Three Tres"], texts.Select(pair => $"{pair.Key} {pair.Value}").Order());
    }
}
