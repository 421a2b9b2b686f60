using Oravine.Engine;

namespace Oravine.Game;

public interface LMCollectionViewDelegate
{
    void didSelectRowInCollectionViewAtIndexPath(CollectionView collectionView, TSIndexPath indexPath);
}

/// <summary>The base of every list from left to right.</summary>
public abstract class LMBaseCollectionViewController : LMBaseListController
{
    public CollectionView collectionView { get; private set; } = null!;
    public LMCollectionViewDelegate? collectionViewDelegate { get; set; }

    /// <summary>From the upper left corner of the safe area, or of another parent.</summary>
    public void SetupCollectionView(float x, float y, float width, float height, Node? parent = null) =>
        collectionView = Setup<CollectionView>("CollectionView", x, y, width, height, parent);

    public virtual void didSelectRowInCollectionViewAtIndexPath(CollectionView collectionView, TSIndexPath indexPath)
    {
        Blip();
        collectionViewDelegate?.didSelectRowInCollectionViewAtIndexPath(collectionView, indexPath);
    }

    public void FadeCollectionIn(float duration, float delay = 0) => Fade(duration, delay, fadeIn: true);
    public void FadeCollectionOut(float duration, float delay = 0) => Fade(duration, delay, fadeIn: false);

    protected override void Select(TSIndexPath path) => didSelectRowInCollectionViewAtIndexPath(collectionView, path);
}
