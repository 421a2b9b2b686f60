using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Keeps photos in the player's picture folder, and shows him where they lie.</summary>
public static class PhotoAlbum
{
    /// <summary>Takes what is seen now. A worker makes the file, and the player may go on to another screen meanwhile.</summary>
    /// <param name="withInterface">Without it only space is seen.</param>
    public static void TakePhoto(this Stage stage, bool withInterface = true)
    {
        var taken = stage.Clock.LocalNow;
        if (stage.Photograph(withInterface) is { } photo) AppDelegate.Instance.InBackground(() => Save(photo, taken), file => Tell(stage, file));
    }

    private static string? Save(SKImage photo, DateTime taken)
    {
        using (photo)
        using (var png = photo.Encode(SKEncodedImageFormat.Png, 100))
            return PlayerFolder.SavePhoto(png.AsSpan(), taken);
    }

    /// <param name="canShow">Without a program for folders the path stays to be read.</param>
    private static void Tell(Stage stage, string? file, bool canShow = true) => stage.Show(file is null
        ? new Popup(StringForKey("Error"), StringForKey("Your picture can't be saved. Is there room left on the disk?"), "Error")
        : new Popup(StringForKey("Picture Saved"), StringForKey("You will find your picture here:\n\n%@", file), "Icon_Camera", null,
            [
                new PopupButton(StringForKey("Show Folder"), () => FileManager.ShowFolderOf(file, AppDelegate.Instance, () => Tell(stage, file, false)))
                {
                    IsOff = !canShow,
                },
                new PopupButton(StringForKey("Ok")),
                .. PhotoSharing.Button(stage, file),
            ]));
}
