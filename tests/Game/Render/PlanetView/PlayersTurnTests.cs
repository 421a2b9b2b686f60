using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game.Tests;

public sealed class PlayersTurnTests : IDisposable
{
    private static readonly Vector2 Middle = new(360, 202.5f);

    private readonly Headless ui = new();
    private readonly PlanetView sky;

    public PlayersTurnTests()
    {
        sky = PlanetView.Open(ui.Stage.Kept, new PlanetArt(ui.Stage.Assets, new PlanetTextures(""), () => SharedMaps.Plain));
        sky.MoveTo(GlobePlace.PlanetView, seconds: 0);
        ui.Hand.Wait(0.1);
    }

    public void Dispose() => ui.Dispose();

    [Theory]
    [InlineData(0, 0, 0, 60, -30)]
    [InlineData(0, -100, 40, 30, 55)]
    [InlineData(5, 20, -60, -150, 10)]
    [InlineData(20, -200, 100, 10, -70)]
    public void The_ground_stays_under_the_pointer_at_every_zoom(int notches, float fromX, float fromY, float byX, float byY)
    {
        sky.Zoom(notches, Middle);
        ui.Hand.Wait(1);
        var (from, way) = (Middle + new Vector2(fromX, fromY), new Vector2(byX, byY));
        var held = GroundUnder(from);

        // In many small steps, as a hand does it.
        for (var i = 0; i < 10; i++)
        {
            sky.Drag(from + way * i / 10, from + way * (i + 1) / 10);
            ui.Frame(Hand.FrameSeconds);
        }

        Assert.True(Vector3.Distance(held, GroundUnder(from + way)) < 0.002f);
    }

    [Fact]
    public void The_wheel_goes_nearer_to_what_lies_under_the_pointer_and_ends_at_both_limits()
    {
        var at = Middle + new Vector2(90, 70);
        var ground = GroundUnder(at);

        sky.Zoom(3, at);
        ui.Hand.Wait(1);
        Assert.InRange(Scale, 2.5f, 2.7f);
        Assert.True(Vector3.Distance(ground, GroundUnder(at)) < 0.002f);

        sky.Zoom(50, at);
        ui.Hand.Wait(1);
        Assert.Equal(8, Scale, 0.01f);
        sky.Zoom(-50, at);
        ui.Hand.Wait(1);
        Assert.Equal(1.5f, Scale, 0.01f);
    }

    [Fact]
    public void Held_it_stands_still_and_let_go_it_glides_back_within_a_second_and_spins_on()
    {
        sky.Hold();
        var longitude = sky.Globe.Longitude;
        ui.Hand.Wait(1);
        Assert.Equal(longitude, sky.Globe.Longitude);

        sky.Drag(Middle, Middle + new Vector2(-150, 90));
        sky.Zoom(4, Middle);
        ui.Hand.Wait(1);
        Assert.True(MathF.Abs(sky.Globe.Latitude - GlobePlace.PlanetView.Latitude) > 20);

        sky.LetGo();
        ui.Hand.Wait(0.5);
        Assert.InRange(Scale, 1.6f, 3);
        ui.Hand.Wait(0.6);
        Assert.Equal(1.5f, Scale, 0.001f);
        Assert.Equal(GlobePlace.PlanetView.Latitude, sky.Globe.Latitude, 0.01f);
        Assert.Equal(longitude - 1.1f * GlobePlace.PlanetView.Spin, sky.Globe.Longitude, 1f);
    }

    private float Scale => sky.Globe.Node.Pose.Scale.Y;

    /// <summary>Found by the turn with which the globe is drawn.</summary>
    private Vector3 GroundUnder(Vector2 canvas)
    {
        // The field is 1.6 high.
        var place = (canvas - Middle) * (1.6f / 405) / (Scale / 2);
        var seen = new Vector3(place, MathF.Sqrt(1 - place.LengthSquared()));
        return Vector3.Transform(seen, Quaternion.Conjugate(GlobeLook.Facing(sky.Globe.Longitude, sky.Globe.Latitude)));
    }
}
