using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Offers side by side, as the shelf holds them at this moment.</summary>
/// <param name="cards">Asked again and again.</param>
public sealed class StorePageCollectionViewController(Func<IReadOnlyList<StoreCard>> cards) : LMBaseCollectionViewController
{
    private const float WidestCard = 169, NarrowestCard = 130, HighestCard = 330, Gap = 8;
    private const int FewestInView = 4;
    private const float PartOfNext = 0.4f;

    private Area room;
    private float cardWidth, margin;

    /// <summary>In the middle; four stand side by side, on wide fields more. Where there are still more, the next one peeks out.</summary>
    /// <param name="beside">Free on both sides of the place. What doesn't fit into it runs on to there.</param>
    public void Fill(Area place, Node parent, float beside = 0)
    {
        margin = beside;
        var height = Length.Min(place.Height, HighestCard);
        room = place with { Y = place.Y + (place.Height - height) / 2, Height = height };
        SetupCollectionView(room.X, room.Y, room.Width, room.Height, parent);
        CollectionView.Spacing = Gap;
    }

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        var shelf = cards();
        var inView = Math.Max(FewestInView, (int)((room.Width + Gap) / (WidestCard + Gap)));
        var parts = shelf.Count > inView ? inView + PartOfNext : inView;
        cardWidth = Math.Clamp((room.Width - (inView - 1) * Gap) / parts, NarrowestCard, WidestCard);
        var width = shelf.Count * (cardWidth + Gap) - Gap;
        var isWider = width > room.Width;
        CollectionView.Margin = isWider ? margin : 0;
        if (isWider) width = room.Width + 2 * margin;
        UIKit.SetToRect(room.X + (room.Width - width) / 2, room.Y, width, room.Height, CollectionView.Node);
        return [[.. shelf.Select(RowOf)]];
    }

    private ListRow RowOf(StoreCard card)
    {
        object key = (card.Key, cardWidth);
        return new ListRow("")
        {
            Key = key, HasFrame = false, CanTap = false, Length = cardWidth,
            Content = new ListContent(key, place => place.Add(new StoreCardView(card)).Bought += CollectionView.FollowSoon),
        };
    }
}
