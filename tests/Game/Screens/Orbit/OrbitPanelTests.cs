using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class OrbitPanelTests : IDisposable
{
    private readonly OpenGameScreen screen = new();
    private readonly LMFacility spaceport;

    public OrbitPanelTests()
    {
        spaceport = screen.City.AddFacilityOfLevel(Game, LMFacilityType.Population3Spaceport, 1);
        (Game.Economy, Game.FactionID, screen.City.Y) = (0, LMFaction.UNSA, 0.3);
        screen.OpenPanel("Satellites");
        screen.StopDays();
    }

    private LMGame Game => screen.Game;
    private LMOrbit Orbit => screen.Game.Orbit;
    private Slider Slider => screen.Stage.First<Slider>()!;

    public void Dispose() => screen.Dispose();

    private void CloseNews()
    {
        screen.Hand.Wait(0.6);
        screen.Hand.Strike(Key.Escape);
    }

    private void Return()
    {
        screen.Return();
        screen.StopDays();
    }

    [Fact]
    public void The_menu_stays_down_without_a_spaceport_and_comes_down_when_it_is_lost()
    {
        Assert.Equal(GameState.Panel, screen.Planet.State);
        Assert.False(screen.Planet.Hexagon("Satellites").IsLocked);

        spaceport.IsDisabled = true;
        Return();
        Assert.Equal((GameState.Rest, ""), (screen.Planet.State, screen.App.LastPanel));
        Assert.True(screen.Planet.Hexagon("Satellites").IsLocked);

        screen.Tap("SATELLITES");
        Assert.True(screen.Shows("Spaceport Required"));
        Assert.Equal(GameState.Rest, screen.Planet.State);
    }

    [Fact]
    public void A_satellite_is_ordered_called_off_and_hurried_and_its_panel_follows()
    {
        screen.Tap("Sky Farm");
        screen.Tap("Begin Construction");
        screen.Answer("Confirm");
        Assert.Equal(950_000, screen.Wallet);

        screen.Answer("Cancel");
        screen.Answer("Confirm");
        Assert.Equal(1_000_000, screen.Wallet);

        screen.Answer("Begin Construction");
        screen.Answer("Confirm");
        screen.Points = 72;
        screen.Answer("Hurry");
        screen.Answer("Confirm");
        Assert.Equal((true, 0), (Orbit.HasBuiltSkyFarm, screen.Points));
        screen.Answer("Ok");
        Assert.True(screen.Shows("Operational"));
        Assert.False(screen.Shows("Hurry"));
    }

    [Fact]
    public void An_elevator_needs_its_city_until_the_last_moment()
    {
        screen.Tap("Space Elevator");
        screen.Tap("Begin Construction");
        Assert.True(screen.Shows("No Socket Site Available"));
        screen.Answer("Ok");

        screen.City.Y = 0.5;
        screen.Answer("Begin Construction");
        Assert.True(screen.Shows("Space Elevator in Dawnreach"));
        Game.Cities.Clear();
        screen.Answer("Confirm");
        Assert.True(screen.Shows("This is no longer possible."));
        Assert.Equal((1_000_000, false), (screen.Wallet, Orbit.ConstructSpaceElevator.IsActive()));

        CloseNews();
        screen.Answer("Begin Construction");
        screen.Answer("Found a New City");
        Assert.Equal(nameof(NewCityPlacementViewController), screen.Screen);
    }

    [Fact]
    public void A_soletta_changes_its_goal_only_by_the_players_hand()
    {
        (Orbit.HasBuiltSoletta, Orbit.SolettaGoal) = (true, 700_000);
        screen.Tap("Soletta");
        Tap(Slider.Node.Frame.OnCanvas.Right + 3); // still on the knob
        Assert.Equal(700_000, Orbit.SolettaGoal);

        var (line, middle) = (Slider.Node.Frame.OnCanvas, Slider.Node.Frame.OnCanvas.Centre);
        screen.Hand.Press(middle with { X = line.Right });
        screen.Stage.Input.ReportMove(screen.Stage.Screen.ToPixels(middle));
        screen.Hand.Wait(0.3);
        Assert.True(screen.Shows("287,000"));
        Assert.Equal(700_000, Orbit.SolettaGoal);
        screen.Hand.Release(middle);
        Assert.Equal(287_000, Orbit.SolettaGoal, 100.0);

        Game.Paused = true;
        Tap(line.X + line.Width / 4);
        Assert.True(screen.Shows("Game Paused"));
        Assert.True(screen.Shows("287,000"));
        Assert.Equal((287_000, 0.5), (Math.Round(Orbit.SolettaGoal), Math.Round(Slider.Value, 2)));
        Game.Paused = false;
        CloseNews();

        screen.Answer("Disable");
        screen.Answer("Enable");
        Assert.Equal(287_000, Orbit.SolettaGoal, 100.0);

        screen.Stage.First<InputField>()!.Focus();
        screen.Hand.Type("warm");
        screen.Hand.Strike(Key.Enter);
        screen.Hand.Wait(0.2);
        Assert.True(screen.Shows("Number Required"));
        Assert.Equal(287_000, Orbit.SolettaGoal, 100.0);
        CloseNews();

        foreach (var (rest, goal) in new[] { ("", 287_000), ("2000", 252_000) })
        {
            screen.Stage.First<InputField>()!.Focus();
            screen.Hand.Type("25");
            screen.Stage.Show(new Popup("News", "They come before the last figure is typed.", "", null, new PopupButton("Ok")));
            screen.Hand.Wait(0.2);
            Assert.Equal(287_000, Orbit.SolettaGoal, 100.0);

            screen.Answer("Ok");
            screen.Hand.Wait(0.5);
            screen.Hand.Type(rest);
            screen.Hand.Strike(Key.Enter);
            screen.Hand.Wait(0.2);
            Assert.Equal(goal, Orbit.SolettaGoal, 100.0);
        }

        void Tap(float x) => screen.Hand.Tap(Slider.Node.Frame.OnCanvas.Centre with { X = x });
    }

    [Fact]
    public void A_window_that_changes_while_the_player_types_leaves_the_soletta_its_goal()
    {
        (Orbit.HasBuiltSoletta, Orbit.SolettaGoal) = (true, 287_000);
        screen.Tap("Soletta");
        screen.Stage.First<InputField>()!.Focus();
        screen.Hand.Type("25");
        screen.Stage.Screen.Resize(1280, 1024);
        screen.Hand.Wait(1);
        Assert.Equal(287_000, Orbit.SolettaGoal, 100.0);

        screen.Hand.Type("2000");
        screen.Hand.Strike(Key.Enter);
        screen.Hand.Wait(0.2);
        Assert.Equal(252_000, Orbit.SolettaGoal);
    }

    [Fact]
    public void Experts_read_why_most_satellites_are_not_for_them()
    {
        Game.Difficulty = LMGameDifficulty.Expert;
        screen.Tap("Soletta");
        Assert.True(screen.Shows("Expert Mode"));
        Assert.Null(screen.Stage.First<SidePanel>());
    }

    [Theory]
    [InlineData("English")]
    [InlineData("ChineseSimplified")]
    public void Nothing_is_cut_or_covered_at_any_width(string language)
    {
        GalleryPage.Speak(language);
        Orbit.HasBuiltSoletta = true;
        screen.City.Y = 0.5;
        Orbit.BeginSatelliteConstructionOfType(Game, LMSatelliteType.SpaceElevator, socket: screen.City);
        foreach (var width in new[] { 600, 720, 1500 })
        {
            screen.Stage.Screen.WantedUnits = width;
            Return();
            foreach (var (name, scrolled) in new[] { ("Space Elevator", 100), ("Soletta", 150) })
            {
                screen.Stage.First<TableView>()!.ScrollY = scrolled;
                screen.Hand.Wait(0.1);
                screen.Tap(LMLocalization.StringForKey(name));
                Assert.Equal([], GalleryFaults.In(screen.Stage).Select(fault => $"{name}, {width}: {fault}"));
            }
        }
    }
}
