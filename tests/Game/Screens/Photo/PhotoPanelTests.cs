using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class PhotoPanelTests : IDisposable
{
    private readonly OpenGameScreen screen = new();

    public PhotoPanelTests()
    {
        screen.CloseNews();
        screen.StopDays();
    }

    public void Dispose() => screen.Dispose();

    [Fact]
    public void A_photo_shows_its_texts_and_no_control()
    {
        screen.City.Name = "<b>Dawn</b>";
        screen.OpenPanel("Photo");
        var controls = screen.Hand.Texts().ToArray();
        Assert.Equal(["Mars", "Light", "Star Background", "Info Overlay"], controls);

        var photo = TextsOfPhoto();
        Assert.Empty(photo.Intersect(controls));
        Assert.Contains($"<b>Dawn</b> - pop. {NumberText.Of(screen.City.Population)}", photo);
        Assert.Contains("Meridian Gate", photo);
        Assert.Equal(controls, screen.Hand.Texts());

        screen.Tap("Info Overlay");
        Assert.Equal(["Made with Oravine"], TextsOfPhoto());
    }

    [Fact]
    public void More_cities_than_the_picture_holds_end_with_dots()
    {
        for (var i = 0; i < 60; i++) screen.Game.Cities.Add(new LMCity { SiteID = $"{i}", Name = $"City {i}", Population = 1 });
        screen.OpenPanel("Photo");

        var photo = TextsOfPhoto();
        Assert.Contains("…", photo);
        Assert.DoesNotContain("City 59 - pop. 1", photo);
    }

    [Fact]
    public void Popups_come_after_it_and_the_sky_is_as_it_was()
    {
        var sky = screen.App.Sky;
        screen.OpenPanel("Photo");
        var sun = sky.SunAngle;
        Slide("Light", 0.75f);
        Slide("Mars", 0.75f);
        screen.Tap("Star Background");
        screen.Game.Surroundings.Screens.Show(new Popup("A comet", "It passed by."));
        screen.Hand.Wait(2);
        Assert.Equal(90, MathF.IEEERemainder(sky.SunAngle - sun, 360), 1f);
        Assert.False(sky.ShowsStars);
        Assert.False(screen.Shows("It passed by."));

        screen.Planet.ClosePanel();
        screen.Hand.Wait(0.1);
        Assert.InRange(MathF.IEEERemainder(sky.SunAngle - sun, 360), 60, 90);
        screen.Hand.Wait(1);
        Assert.Equal(sun, sky.SunAngle, 2f);
        Assert.True(sky.ShowsStars);
        Assert.True(screen.Shows("It passed by."));
    }

    [Fact]
    public void A_moon_poses_with_its_giant()
    {
        var moon = new LMGame(screen.Game.Surroundings, "Titan") { TutorialStep = TutorialStep.Infinity };
        moon.SetupPlanetSpecifics();
        screen.App.SetCurrentGame(moon, savePreviousGame: false);
        screen.Return();
        screen.StopDays();
        screen.OpenPanel("Photo");
        Assert.Equal(["Titan", "Saturn", "Light"], screen.Hand.Texts().Take(3));

        var giant = screen.App.Sky.Companion.Node.Pose;
        Slide("Saturn", 1);
        Assert.InRange(giant.Position.X, 1, 2);
        screen.Planet.ClosePanel();
        screen.Hand.Wait(1.5);
        Assert.Equal(Companion.Place, giant.Position);
    }

    [Fact]
    public void A_knob_at_its_end_is_out_of_the_next_line_s_reach()
    {
        screen.OpenPanel("Photo");
        var sliders = screen.Stage.First<PhotoPanel>()!.Node.AllBelow<Slider>().ToArray();
        Slide("Mars", 1);
        screen.Hand.Tap(sliders[0].Knob!.OnCanvas.Centre + new System.Numerics.Vector2(11, 0));
        Assert.Equal([1, 0.5f], sliders.Select(slider => slider.Value));
    }

    private void Slide(string name, float part) =>
        screen.Stage.First<PhotoPanel>()!.Node.AllBelow<Slider>().Single(slider => slider.Node.Name == name).Value = part;

    private string[] TextsOfPhoto()
    {
        string[] texts = [];
        screen.Stage.First<PhotoPanel>()!.Compose(() => texts = [.. screen.Hand.Texts()]);
        return texts;
    }
}
