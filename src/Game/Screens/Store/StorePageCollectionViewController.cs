using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Offers side by side, as the shelf holds them at this moment.</summary>
/// <param name="cards">Asked again and again.</param>
public sealed class StorePageCollectionViewController(Func<IReadOnlyList<StoreCard>> cards) : LMBaseCollectionViewController
{
    private const float WidestCard = 169, NarrowestCard = 130, HighestCard = 330, Gap = 8;
    private const int CardsInView = 4;

    private Rect room;
    private float cardWidth;

    /// <summary>In the middle; four stand side by side, if there is room for them.</summary>
    public void Fill(Rect place, Node parent)
    {
        var height = Math.Min(place.Height, HighestCard);
        room = place with { Y = place.Y + (place.Height - height) / 2, Height = height };
        cardWidth = Math.Clamp((room.Width - (CardsInView - 1) * Gap) / CardsInView, NarrowestCard, WidestCard);
        SetupCollectionView(room.X, room.Y, room.Width, room.Height, parent);
        CollectionView.Spacing = Gap;
    }

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        var shelf = cards();
        var width = Math.Min(room.Width, shelf.Count * (cardWidth + Gap) - Gap);
        UIKit.SetToRect(room.X + (room.Width - width) / 2, room.Y, width, room.Height, CollectionView.Node);
        return [[.. shelf.Select(RowOf)]];
    }

    private ListRow RowOf(StoreCard card)
    {
        var key = card.Key;
        return new ListRow("")
        {
            Key = key, HasFrame = false, CanTap = false, Length = cardWidth,
            Content = new ListContent(key, place => place.Add(new StoreCardView(card)).Bought += CollectionView.FollowSoon),
        };
    }
}
