using Oravine.Engine;

namespace Oravine.Game;

public interface LMCollectionViewDelegate
{
    void DidSelectRowInCollectionViewAtIndexPath(CollectionView collectionView, TSIndexPath indexPath);
}

/// <summary>The base of every list from left to right.</summary>
public abstract class LMBaseCollectionViewController : LMBaseListController
{
    public CollectionView CollectionView { get; private set; } = null!;
    public LMCollectionViewDelegate? CollectionViewDelegate { get; set; }

    /// <summary>From the upper left corner of the safe area, or of another parent.</summary>
    public void SetupCollectionView(Length x, Length y, Length width, Length height, Node? parent = null) =>
        CollectionView = Setup<CollectionView>("CollectionView", x, y, width, height, parent);

    public virtual void DidSelectRowInCollectionViewAtIndexPath(CollectionView collectionView, TSIndexPath indexPath)
    {
        Blip();
        CollectionViewDelegate?.DidSelectRowInCollectionViewAtIndexPath(collectionView, indexPath);
    }

    public void FadeCollectionIn(float duration, float delay = 0) => Fade(duration, delay, fadeIn: true);
    public void FadeCollectionOut(float duration, float delay = 0) => Fade(duration, delay, fadeIn: false);

    protected override void Select(TSIndexPath path) => DidSelectRowInCollectionViewAtIndexPath(CollectionView, path);
}
