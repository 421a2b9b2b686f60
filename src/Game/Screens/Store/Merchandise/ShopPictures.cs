using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The pictures of the goods. Each is asked for when its place is seen first, and then kept until the shop closes.</summary>
internal sealed class ShopPictures(Storefront shop)
{
    /// <summary>In pixels: for a row of a list, and for a page of its own.</summary>
    public const int Compact = 240, Large = 800;

    private const string Missing = "Icon_Camera";

    private readonly Dictionary<(string Address, int Width), Task<Drawing?>> known = [];

    /// <summary>Shows a sign in place of a picture that didn't come; it is asked for again next time.</summary>
    public void Show(string address, int width, Image place)
    {
        if (!known.TryGetValue((address, width), out var picture)) known[(address, width)] = picture = Load(address, width);
        if (picture.IsCompletedSuccessfully) Show(picture.Result);
        else place.Await(picture, Show);

        void Show(Drawing? drawing)
        {
            if (drawing is not null)
            {
                place.Drawing = drawing;
                return;
            }

            known.Remove((address, width));
            var side = Math.Min(place.Frame.Width, place.Frame.Height) / 3;
            var sign = UIKit.AddImage((place.Frame.Width - side) / 2, (place.Frame.Height - side) / 2, side, side, place.Node);
            (sign.PictureName, sign.Colour, sign.TakesTouches) = (Missing, LMColors.LMColorBlueGlow.WithAlpha(0.4f), false);
        }
    }

    private async Task<Drawing?> Load(string address, int width) => await shop.Picture(address, width).ConfigureAwait(false) is { } picture
        ? new Drawing($"Goods {width} {address}", (canvas, room) => ShopLook.DrawFitted(canvas, picture, room))
        : null;
}
