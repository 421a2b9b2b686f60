using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The heads of those whose cards have just come, with their number.</summary>
public sealed class GovernorsCardReceiptViewController(IReadOnlyList<GovernorCardReceipt> receipts) : LMBaseCollectionViewController
{
    private const float CellWidth = 107, HeadSize = 96, CountHeight = 26, ButtonWidth = 290;

    private static readonly Lettering Count = new("Montserrat-Light", 20);

    /// <summary>Shows what has come since the last time, and forgets it.</summary>
    public static void ShowGovernorCardReceipts(Stage stage, LMGovernorRoster roster)
    {
        var receipts = roster.RecentReceipts();
        roster.ClearReceipts();
        if (receipts.Count == 0) return;

        var popup = stage.ShowFilled(
            new Popup(StringForKey("Governor Cards Received"), "", Buttons: new PopupButton(StringForKey("Ok"))), ButtonWidth, out var room);
        popup.ShowGoodNews();
        stage.ShowFlare(seconds: 1);

        var width = Math.Min(room.Width(), receipts.Count * CellWidth);
        var heads = room.AddChild("Heads").Add(new GovernorsCardReceiptViewController(receipts));
        heads.SetupCollectionView((room.Width() - width) / 2, 0, width, room.Height(), room);
    }

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections() => [[.. receipts.Select(RowOf)]];

    private ListRow RowOf(GovernorCardReceipt receipt) => new("")
    {
        Key = receipt, HasFrame = false, CanTap = false, Length = CellWidth,
        Content = new ListContent(receipt, place =>
        {
            var governor = receipt.Governor;
            var top = (place.Height() - HeadSize - CountHeight) / 2;
            var head = UIKit.AddIconButton((CellWidth - HeadSize) / 2, top, HeadSize, HeadSize, place);
            var (portrait, game) = (head.Node.Get<Image>()!, Stage.OpenGame());
            (portrait.PictureName, portrait.TakesTouches) = (governor.Portrait(), game is not null); // what he can do depends on a world
            head.Clicked += () => GovernorPopup.Open(Stage, game!, governor, [.. receipts.Select(other => other.Governor)]);

            var count = UIKit.AddLabel(0, top + HeadSize, CellWidth, CountHeight, place, Count);
            (count.Text, count.Colour, count.TakesTouches) = ($"+{NumberText.Of(receipt.Cards)}", Tint.White, false);
        }),
    };
}
