using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A list from left to right, which can turn whole pages.</summary>
public sealed class CollectionView : RecyclingList, IHearsDrag, IHearsWheel
{
    private const float Near = 0.25f;

    private float? target;
    private int page = -1;

    protected override bool IsColumn => false;
    protected override float Goal => target ?? Offset;

    /// <summary>Comes to rest on whole pages, as wide as the first row.</summary>
    public bool ShouldSnap
    {
        get;
        set
        {
            field = value;
            Node.Get<SoftEdge>()!.FadesAside = !value;
        }
    }

    public float ScrollSpeed { get; set; } = 10;

    /// <summary>Told as soon as the list is on its way there.</summary>
    public event Action<int>? PageChanged;

    public float ScrollX { get => Offset; set => Offset = Math.Clamp(value, 0, Room); }
    public int Page => PageAt(Goal);

    public void ButtonClickScrollTo(float tileXposition) => ScrollTo(tileXposition, speed: 6);

    /// <summary>Without a way there: a book opens where it was closed.</summary>
    public void DirectTileOpen(float tileXposition)
    {
        ScrollTo(tileXposition, speed: 0);
        if (target is { } goal) (ScrollX, target) = (goal, null);
    }

    void IHearsWheel.OnWheel(PointerEvent e, float notches)
    {
        if (ShouldSnap && !IsEmpty) ScrollTo((Page - Math.Sign(notches)) * PageWidth, speed: 10);
        else Scroll.OnWheel(e, notches);
    }

    void IHearsDrag.OnDragBegin(PointerEvent e)
    {
        target = null;
        Scroll.OnDragBegin(e);
    }

    void IHearsDrag.OnDrag(PointerEvent e) => Scroll.OnDrag(e);

    void IHearsDrag.OnDragEnd(PointerEvent e)
    {
        Scroll.OnDragEnd(e);
        var isSideways = Math.Abs(e.Moved.X) > Math.Abs(e.Moved.Y);
        if (ShouldSnap && !IsEmpty) ScrollTo(FindNearest(isSideways ? -e.Moved.X : 0), speed: 10);
    }

    protected override void OnReshaped()
    {
        base.OnReshaped();
        target = null;
    }

    protected override void OnStep()
    {
        if (target is not { } goal) return;

        Scroll.Velocity = default;
        var next = ScrollX + (goal - ScrollX) * Math.Min(1, ScrollSpeed * Stage.Time.Delta);
        var isThere = Math.Abs(goal - next) < Near;
        ScrollX = isThere ? goal : next;
        if (isThere) target = null;
    }

    private float PageWidth => Plan[0].Length;

    /// <summary>The next page in the direction of the drag; the nearest one when there was none.</summary>
    private float FindNearest(float dragDirection)
    {
        var pages = ScrollX / PageWidth;
        return PageWidth * (dragDirection > 0 ? MathF.Ceiling(pages) : dragDirection < 0 ? MathF.Floor(pages) : MathF.Round(pages));
    }

    private void ScrollTo(float x, float speed)
    {
        if (IsEmpty) return;
        target = Math.Clamp(x, 0, Room);
        ScrollSpeed = speed;
        if (Page == page) return;
        page = Page;
        PageChanged?.Invoke(page);
    }

    private int PageAt(float x) => IsEmpty ? 0 : (int)MathF.Round(x / PageWidth);
}
