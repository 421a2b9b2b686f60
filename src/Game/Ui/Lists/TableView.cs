using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A list from top to bottom.</summary>
public sealed class TableView : RecyclingList, IHearsDrag
{
    public const float Gap = 4;

    private const float Speed = 10, Near = 0.25f;

    private IHearsDrag? dragged;
    private float toScroll;

    /// <summary>Not all rows can be seen at once.</summary>
    public bool IsTooLong => Plan.Length > Frame.Height;

    protected override bool IsColumn => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        Spacing = Gap;
    }

    /// <summary>How far the rows are scrolled up.</summary>
    public float ScrollY { get => Offset; set => Offset = Math.Clamp(value, 0, Room); }

    /// <summary>Scrolls a row out of the fading edges, if it lies there.</summary>
    public void Uncover(int row)
    {
        var top = Plan.StartOf(row) + Margin - ScrollY;
        var tooLow = top + Plan[row].Length - Frame.Height * (1 - SoftEdge.UsualPart);
        toScroll = tooLow > 0 ? tooLow : Math.Min(0, top - SoftEdge.Above);
    }

    protected override void OnStep()
    {
        if (toScroll == 0) return;
        if (Scroll.IsHeld) toScroll = 0;
        var by = Math.Abs(toScroll) < Near ? toScroll : toScroll * Math.Min(1, Speed * Stage.Time.Delta);
        ScrollY += by;
        toScroll -= by;
    }

    void IHearsDrag.OnDragBegin(PointerEvent e) => dragged = null;

    /// <summary>A drag to the side turns the page on which the table stands.</summary>
    void IHearsDrag.OnDrag(PointerEvent e)
    {
        if (dragged is null)
        {
            var pages = Math.Abs(e.Moved.X) > Math.Abs(e.Moved.Y) ? Node.GetAbove<CollectionView>() : null;
            dragged = pages ?? (IHearsDrag)Scroll;
            dragged.OnDragBegin(e);
        }

        dragged.OnDrag(e);
    }

    void IHearsDrag.OnDragEnd(PointerEvent e) => dragged?.OnDragEnd(e);
}
