/*
 * Shows a popup with pictures to choose from and hands the bytes of the chosen one to the caller.
 * Open shows the popup at once, Find gathers the offers, and Fill lays them out as a grid or says
 * that there are none. Each offer carries two functions, one for its small preview and one for the
 * bytes to send, so a photo is read for sending only after it has been chosen. Both run in the
 * background, and either may give null.
 */
using Oravine.Engine;
using SkiaSharp;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Offers what the player may show to the support desk: the screen from which he came, and his photos.</summary>
internal static class PicturePicker
{
    private const int MostPhotos = 30, PreviewPixels = 480;
    private const float Width = 600, Height = 330, Top = 42, Foot = 50, Margin = 14, NameHeight = 18;

    private static readonly Grid Album = new(Columns: 3, CellHeight: 104, Gap: 8);

    /// <summary>
    /// Counted up by Draw, so that each preview's drawing gets a name of its own.
    /// </summary>
    private static int previews;

    /// <param name="Read">Makes it anew for sending; none when it can't be read.</param>
    private sealed record Offered(string Key, Func<SKImage?> Preview, Func<byte[]?> Read);

    /// <param name="chosen">Gets the picture as it will be sent.</param>
    /// <param name="removed">For a letter that has one already.</param>
    public static void Open(Stage stage, Solvane support, Action<byte[]> chosen, Action? removed = null)
    {
        var popup = TRPopupView.New<LMPermissionPopup>(stage);
        popup.InitWithSize(Width, Height);
        popup.SetTitle(StringForKey("Choose a Picture"));
        popup.ImageView.Node.IsOn = popup.ScrollView.Node.IsOn = false;
        // With nothing to remove, a single button is enough, and the yes button serves as Cancel.
        // Otherwise no cancels and yes removes the picture that the letter has.
        if (removed is null)
        {
            popup.HideNoButton();
            popup.SetYesTitle(StringForKey("Cancel"));
        }
        else
        {
            popup.SetNoTitle(StringForKey("Cancel"));
            popup.SetYesTitle(StringForKey("Remove"));
            popup.SetYesBlock(removed);
        }

        popup.Show();
        popup.Await(Find(support), pictures => Fill(popup, pictures, picture =>
        {
            popup.DismissPopupAnimated(animated: true);
            // Run by the AppDelegate and not by the popup, which is already being dismissed. If
            // the bytes can't be read, an error appears and chosen isn't called.
            AppDelegate.Instance.InBackground(picture.Read, read =>
            {
                if (read is null) stage.ShowErrorPopup("Failed to load image.", 108);
                else chosen(read);
            });
        }));
    }

    private static async Task<Offered[]> Find(Solvane support)
    {
        // Null if there is no last view; the list then begins with the photos. The view is offered
        // for sending with the very bytes that were awaited here.
        var view = await support.LastView.ConfigureAwait(false);
        // Looks for the photos on a pool thread, so the file system doesn't hold up the stage.
        var photos = await Task.Run(() => PlayerFolder.Photos(MostPhotos)).ConfigureAwait(false);
        return
        [
            .. view is null ? Array.Empty<Offered>() : [new("", () => SupportPicture.Preview(view, PreviewPixels), () => view)],
            .. photos.Select(file => new Offered(file, () => SupportPicture.Preview(file, PreviewPixels), () => SupportPicture.Read(file))),
        ];
    }

    private static void Fill(LMPermissionPopup popup, Offered[] pictures, Action<Offered> choose)
    {
        // What title and buttons leave free: 572 wide and 330 - 42 - 50 = 238 high.
        var room = new Rect(Margin, Top, Width - 2 * Margin, Height - Top - Foot);
        if (pictures.Length > 0)
        {
            var rows = Album.Rows(pictures, picture => picture.Key, (picture, cell) => AddPicture(picture, cell, () => choose(picture)));
            RowsTable.Add(room, popup.PopupView, () => [rows]).FollowsByItself = false;
            return;
        }

        var none = UIKit.AddLabel(room.X, room.Y, room.Width, room.Height, popup.PopupView);
        Lettering.Dialog.SetOn(none);
        none.Text = StringForKey("There are no pictures yet. Photos that you take of your planet will be found here.");
    }

    private static void AddPicture(Offered picture, Node cell, Action tapped)
    {
        // The image fills the cell and is also the button's target, so a tap anywhere on the
        // picture chooses it.
        var image = UIKit.AddImage(0, 0, cell.Width(), cell.Height(), cell);
        (image.IsIconPlace, image.KeepsAspect) = (true, false);
        var button = image.Node.Add<TRButton>();
        button.Target = image;
        button.Clicked += tapped;
        cell.AddOutline(LMColors.LMColorBlueGlow.WithAlpha(0.6f));
        if (picture.Key == "") AddName(StringForKey("Your Last Screen"), cell);
        // The cell can be tapped before its preview is there, and stays without a picture if none
        // can be made. The drawing holds on to the preview and paints from it later, so the
        // preview must not be disposed here.
        button.InBackground(picture.Preview, preview => image.Drawing = preview is null ? null : Draw(preview));
    }

    private static void AddName(string name, Node cell)
    {
        // A dark strip along the foot of the cell, from 86 to 104 in a cell 104 high. Neither it
        // nor its label takes touches, so the button below still gets them.
        var ground = UIKit.AddImage(0, cell.Height() - NameHeight, cell.Width(), NameHeight, cell);
        (ground.KeepsAspect, ground.Colour, ground.TakesTouches) = (false, LMColors.DeepShade, false);
        var label = UIKit.AddLabel(4, 0, cell.Width() - 8, NameHeight, ground.Node);
        Lettering.RowLine.SetOn(label);
        (label.Text, label.Colour, label.TakesTouches) = (name, Tint.White, false);
    }

    /// <summary>Fills the whole place, whatever its shape.</summary>
    private static Drawing Draw(SKImage preview) => new($"Preview {++previews}", (canvas, size) =>
    {
        // The larger scale covers the place in both directions. A preview of 400 by 200 in a place
        // of 100 by 100 has scales of 0.25 and 0.5; with 0.5 it becomes 200 by 100 and starts at
        // -50, so its middle shows.
        var scale = Math.Max(size.X / preview.Width, size.Y / preview.Height);
        var (width, height) = (preview.Width * scale, preview.Height * scale);
        var (left, top) = ((size.X - width) / 2, (size.Y - height) / 2);
        // The scaled picture may reach beyond the place, and without the clip it would be painted
        // over its neighbours.
        canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        canvas.DrawImage(preview, new SKRect(left, top, left + width, top + height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    });
}
