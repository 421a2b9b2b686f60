using System.Numerics;

namespace Oravine.Game.Tests;

public sealed class ShipFlightTests : IDisposable
{
    private static readonly Course Across = new(10, new(-0.5f, 0.3f, 0), new(0.5f, 0.3f, 0));

    private readonly OpenGameScreen game = new();
    private readonly List<string> told = [];

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false, false, "gone")]
    [InlineData(true, false, "tapped, gone after a tap")]
    [InlineData(false, true, "gone")]
    [InlineData(true, true, "tapped, gone after a tap")]
    public void A_ship_tells_when_it_was_tapped_and_when_it_is_gone(bool isTapped, bool leaves, string news)
    {
        var ship = Fly();
        game.Hand.Wait(5);
        Assert.True(Math.Abs(ship.Frame.OnCanvas.Centre.X - game.Stage.Screen.Units.X / 2) < 10);
        Assert.Equal([], told);

        if (isTapped)
        {
            game.Hand.Tap(ship.Node);
            game.Hand.Tap(ship.Node);
        }

        if (leaves) ship.Leave();
        game.Hand.Wait(1);
        Assert.Equal(!leaves, ship.IsAlive);
        game.Hand.Wait(5);
        Assert.Equal(news, string.Join(", ", told));
    }

    /// <summary>What stands on the screen lies before the sky.</summary>
    [Fact]
    public void A_tap_on_a_button_is_none_on_the_ship_behind_it()
    {
        var ship = Fly();
        game.OpenPanel("Sites");
        game.Hand.Tap(ship.Node);
        game.Hand.Wait(0.5);
        Assert.Equal([], told);
    }

    /// <summary>None is missing, none too large for its mesh, and each has lamps or engines where its hull is.</summary>
    [Fact]
    public void Every_ship_can_be_built()
    {
        string[] names =
        [
            "Ship_0", "Ship_1", "Ship_2", "Ship_3", "Ship_4", "Ship1_Guard", "Ship3_Attack", "Ship_SpaceShuttle", "Ship_incomingTransmition",
            "Traffic_Tug", "Traffic_Hauler", "Traffic_Tanker", "Traffic_Ferry", "Traffic_Sailer",
        ];
        var plans = ShipPlan.Read(File.ReadLines(game.Stage.Assets.PathOf("ships", "ships.txt")!)).ToDictionary(plan => plan.Name);
        Assert.Equal(names.Order(), plans.Keys.Order());

        foreach (var plan in plans.Values)
        {
            var ship = ShipModel.Build(plan);
            Assert.InRange(ship.Mesh.Corners.Length, 1_000, ushort.MaxValue);
            Assert.All(ship.Mesh.Corners.ToArray(), corner =>
            {
                Assert.InRange(corner.At.Length(), 0, ShipModel.Length);
                Assert.InRange(corner.Normal.Length(), 0.24f, 1.01f);
            });
            Assert.All(ship.Lamps.Concat(ship.Nozzles), glow =>
                Assert.Contains(ship.Mesh.Corners.ToArray(), corner => Vector3.Distance(corner.At, glow.At) < 3 * glow.Radius));
        }
    }

    private ShipFlight Fly()
    {
        game.CloseNews();
        game.StopDays();
        var ship = game.Planet.AddToSky("Ship").Add(new ShipFlight(game.App.Sky, "Ship_SpaceShuttle", Across));
        ship.Tapped += () => told.Add("tapped");
        ship.Gone += wasTapped => told.Add(wasTapped ? "gone after a tap" : "gone");
        return ship;
    }
}
