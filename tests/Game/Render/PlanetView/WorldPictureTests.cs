using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public class WorldPictureTests
{
    [Fact]
    public void Any_world_has_a_round_picture_without_leaving_files()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        Node place = null!;
        using (var window = new WindowTest(root =>
        {
            var art = new PlanetArt(root.Stage.Assets, new PlanetTextures(folder), () => SharedMaps.Plain);
            var canvas = root.AddChild("Canvas");
            canvas.Add<Canvas>();
            place = canvas.AddChild("World");
            UIKit.SetToRect(10, 10, 60, 60, place);
            place.Add<WorldPicture>().Show("Europa", WorldPreset.StartOf("Europa"), art);
        }, 720, 405))
        {
            Assert.True(SpinWait.SpinUntil(() => Picture(window) is not null, TimeSpan.FromSeconds(30)));

            var picture = Picture(window)!;
            Assert.Equal(60, picture.Width);
            Assert.True(At(30, 30).Light > 80, "the middle is bright ice");
            Assert.Equal((0, 0), At(2, 2));

            (int Light, int Opacity) At(int x, int y) =>
                (picture.Pixels[(y * 60 + x) * 4], picture.Pixels[(y * 60 + x) * 4 + 3]);
        }

        Assert.Empty(Directory.GetFiles(folder));
        Directory.Delete(folder, recursive: true);

        Texture? Picture(WindowTest window)
        {
            window.Hand.Wait(0.02);
            return place.Get<WorldPicture>()!.Picture.Texture;
        }
    }
}
