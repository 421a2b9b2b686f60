using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// Scrolls through any number of rows with cells for those in view alone. It reads its rows again and again, so that it
/// shows by itself what came, went or changed. A tap belongs to the row on which it began, even if others have moved.
/// </summary>
public abstract class RecyclingList : Component, IHearsPress
{
    private const float TapTravel = 10;

    /// <summary>A row that ends at the edge isn't in view.</summary>
    private const float Sliver = 0.1f;

    /// <summary>Free below the last row of a list that reaches down to the field's lower edge.</summary>
    private const float Foot = 10;

    private const float SecondsBetweenFigures = 0.25f, SecondsBetweenReads = 1;

    private readonly Dictionary<int, ListCell> cells = [];
    private readonly Stack<ListCell> spare = new();
    private Node content = null!;
    private ListPlan? plan;
    private (ListPlan Plan, int Row, float Scroll)? pressed;
    private bool isStale = true, isOutdated;

    public LMBaseListController Controller { get; internal set; } = null!;
    public ListPlan Plan => plan ?? Read();
    public ScrollArea Scroll { get; private set; } = null!;
    public bool IsEmpty => Plan.Count == 0;

    /// <summary>Between two rows.</summary>
    public float Spacing { get; set; }

    /// <summary>Free before the first row and after the last one, for lists that end at the window's edge.</summary>
    public float Margin { get; set; }

    /// <summary>Rows that don't fill it stand in its middle.</summary>
    public bool IsCentred { get; set; }

    /// <summary>Off for lists so long that reading them takes time; they are told when something has changed.</summary>
    public bool FollowsByItself { get; set; } = true;

    /// <summary>For the few lists whose rows must all exist, seen or not.</summary>
    public bool CreatesAllRows { get; set; }

    public ListCell? GetCellAtRow(int row) => cells.GetValueOrDefault(row);

    /// <summary>What a row stands for, as its screen said.</summary>
    public object? KeyAt(TSIndexPath path) => Plan[Plan.RowOf(path)].Key;

    protected abstract bool IsColumn { get; }
    protected float Offset { get => Along(Scroll.Offset); set => Scroll.Offset = IsColumn ? new Vector2(0, value) : new Vector2(value, 0); }
    protected float ViewLength => Along(Frame.Size);

    /// <summary>How far it scrolls. Only its rows tell, also before the first picture.</summary>
    protected float Room
    {
        get
        {
            if (plan is null) Read();
            return Along(Scroll.Room);
        }
    }

    /// <summary>Before the first row.</summary>
    private float Lead => IsCentred ? Math.Max(Margin, (ViewLength - Plan.Length) / 2) : Margin;

    /// <summary>The model has changed something: reads the rows before the next picture.</summary>
    public void FollowSoon() => isOutdated = FollowsByItself;

    /// <summary>Reads all rows from the controller. Those in view keep their cells.</summary>
    public void ReloadData()
    {
        Read();
        if (!Scroll.IsHeld && Offset > Room) Offset = Room;
        ShowRows(rowsChanged: true);
    }

    public void OnPress(PointerEvent e)
    {
        if (RowAt(e.At) is { } row && Plan[row].CanTap) pressed = (Plan, row, Offset);
    }

    public void OnRelease(PointerEvent e)
    {
        if (pressed is not var (before, row, _)) return;
        pressed = null;
        if (e.Moved.Length() >= TapTravel || !Stage.Input.IsOpen || Stage.Scenes.IsSwitching) return;
        if (!Interface.IsInteractive(Node) || Stage.Interface.Under(e.At).FirstOrDefault()?.Node.IsBelow(Node) != true) return;

        // The game may have gone on since the rows were read.
        ReloadData();
        if (Plan.Find(before, row) is not { } chosen) return;
        GetCellAtRow(chosen)?.Flash();
        Controller.Choose(Plan.PathOf(chosen), Plan[chosen]);
    }

    /// <summary>The row under a point of the canvas, on which the list may be drawn larger or smaller.</summary>
    public int? RowAt(Vector2 at)
    {
        if (!Matrix3x2.Invert(Frame.ToCanvas, out var back)) return null;
        var (room, point) = (Frame.Bounds, Vector2.Transform(at, back));
        return Plan.RowUnder(Offset - Lead + (IsColumn ? room.Top - point.Y : point.X - room.X));
    }

    protected override void OnCreated()
    {
        var ground = Node.Add<Image>();
        ground.Colour = Tint.Clear;
        Scroll = Node.Add<ScrollArea>();
        Scroll.Vertical = IsColumn;
        Scroll.Horizontal = !IsColumn;
        Scroll.Moved += OnScrolled;
        Node.Add<SoftEdge>();
        content = Node.AddChild("Content");
        content.Frame.AnchorAt(new Vector2(0, 1));
        Repeat(nameof(FollowSoon), SecondsBetweenReads, SecondsBetweenReads, FollowSoon);
        Repeat(nameof(ListCell.Refresh), SecondsBetweenFigures, SecondsBetweenFigures, () =>
        {
            foreach (var cell in cells.Values) cell.Refresh();
        });
    }

    /// <summary>Where it comes to rest.</summary>
    protected virtual float Goal => Offset;

    /// <summary>What was on top stays there.</summary>
    protected override void OnReshaped()
    {
        if (plan is null) return;
        foreach (var cell in cells.Values.Concat(spare)) cell.Forget();
        var (before, top, goal) = (Plan, IsEmpty ? 0 : Plan.RowAt(Goal - Margin + Sliver), Goal);
        Read();
        if (before.Count > 0 && Plan.Find(before, top) is { } row) Offset = Math.Clamp(goal + Plan.StartOf(row) - before.StartOf(top), 0, Room);
        ShowRows(rowsChanged: true);
    }

    protected override void OnLateStep()
    {
        if (isOutdated) ReloadData();
        else if (isStale) ShowRows(rowsChanged: false);
    }

    /// <summary>The controller lives as long as its list.</summary>
    protected override void OnDestroyed() => Controller.Node.Destroy();

    private ListPlan Read()
    {
        isOutdated = false;
        plan = Controller.ReadPlan();
        var length = plan.Length + 2 * Margin + (IsColumn && plan.Length > ViewLength && Frame.OnCanvas.Y < 1 ? Foot : 0);
        content.Frame.Width = IsColumn ? Frame.Width : length;
        content.Frame.Height = IsColumn ? length : Frame.Height;
        return plan;
    }

    private void OnScrolled()
    {
        isStale = true;
        if (pressed is { } held && Math.Abs(Offset - held.Scroll) >= TapTravel) pressed = null;
    }

    private void ShowRows(bool rowsChanged)
    {
        isStale = false;
        var (first, last) = IsEmpty ? (0, -1)
            : CreatesAllRows ? (0, Plan.Count - 1)
            : (Plan.RowAt(Offset - Margin + Sliver), Plan.RowAt(Offset - Margin + ViewLength));

        foreach (var (row, cell) in cells)
        {
            if (row >= first && row <= last) continue;
            cells.Remove(row);
            cell.PutAside();
            spare.Push(cell);
        }

        for (var row = first; row <= last; row++)
        {
            if (cells.TryGetValue(row, out var cell) && !rowsChanged) continue;
            if (cell is null) cells[row] = cell = spare.TryPop(out var free) ? free : content.AddChild("Row").Add<ListCell>();
            Place(cell, row);
            cell.Show(Plan[row]);
            cell.Node.IsOn = true;
        }
    }

    private void Place(ListCell cell, int row)
    {
        var (start, length) = (Lead + Plan.StartOf(row), Plan[row].Length);
        if (IsColumn) UIKit.SetToRect(0, start, Frame.Width, length, cell.Node);
        else UIKit.SetToRect(start, 0, length, Frame.Height, cell.Node);
    }

    private float Along(Vector2 way) => IsColumn ? way.Y : way.X;
}
