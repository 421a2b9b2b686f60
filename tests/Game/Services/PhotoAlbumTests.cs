using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class PhotoAlbumTests
{
    private const string MovedBy = "ORAVINE_FOLDER";

    [Fact]
    public void A_photo_is_kept_and_its_place_is_told()
    {
        var folder = SmallMars.InNewFolder();
        var before = Environment.GetEnvironmentVariable(MovedBy);
        Environment.SetEnvironmentVariable(MovedBy, folder);
        using (var window = new WindowTest(_ => { }, 640, 360))
        {
            AppDelegate.Open(window.Stage, folder, language: "English");
            window.Hand.Wait(0.2);
            window.Stage.TakePhoto();
            Assert.True(SpinWait.SpinUntil(() => IsTold(window), TimeSpan.FromSeconds(60)));

            var file = Directory.GetFiles(Path.Combine(folder, "Pictures")).Single();
            Assert.True(window.Hand.Shows(Path.GetFileName(file)));
            using var photo = SKBitmap.Decode(file);
            Assert.Equal((640, 360), (photo.Width, photo.Height));
        }

        Environment.SetEnvironmentVariable(MovedBy, before);
        Directory.Delete(folder, recursive: true);
    }

    private static bool IsTold(WindowTest window)
    {
        window.Hand.Wait(0.1);
        return window.Hand.Shows("Picture Saved");
    }
}
