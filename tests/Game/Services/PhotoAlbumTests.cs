using System.Runtime.Versioning;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class PhotoAlbumTests
{
    private const string MovedBy = "ORAVINE_FOLDER", Programs = "PATH";

    [Fact, UnsupportedOSPlatform("windows")]
    public void A_photo_is_kept_and_its_place_stays_to_be_read_where_no_program_shows_folders()
    {
        var folder = SmallMars.InNewFolder();
        var programs = Environment.GetEnvironmentVariable(Programs);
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

            // As the search for such a program ends that finds none.
            var search = Path.Combine(folder, "xdg-open");
            File.WriteAllText(search, "#!/bin/sh\nexit 3\n");
            File.SetUnixFileMode(search, UnixFileMode.UserRead | UnixFileMode.UserExecute);
            Environment.SetEnvironmentVariable(Programs, folder);
            window.Hand.Wait(0.6);
            window.Hand.Tap("Show Folder");
            window.Hand.Wait(0.2); // the popup has gone
            Assert.True(SpinWait.SpinUntil(() => IsTold(window), TimeSpan.FromSeconds(60)));
            Assert.True(window.Hand.Shows(Path.GetFileName(file)));
        }

        Environment.SetEnvironmentVariable(Programs, programs);

        Environment.SetEnvironmentVariable(MovedBy, before);
        Directory.Delete(folder, recursive: true);
    }

    private static bool IsTold(WindowTest window)
    {
        window.Hand.Wait(0.1);
        return window.Hand.Shows("Picture Saved");
    }
}
