namespace Oravine.Game;

/// <summary>A list from top to bottom.</summary>
public sealed class TableView : RecyclingList
{
    public const float Gap = 4;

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
}
