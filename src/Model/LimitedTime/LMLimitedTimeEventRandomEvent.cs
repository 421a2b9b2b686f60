namespace Oravine.Model;

/// <summary>Something that may happen out of the blue in an event's game only.</summary>
public sealed partial class LMLimitedTimeEventRandomEvent
{
    /// <summary>As the event's definition writes it; some handlers read more of it.</summary>
    public string originalData { get; set; } = "";

    public string id { get; set; } = "";

    /// <summary>The handler that plays it.</summary>
    public string eventMethodName { get; set; } = "";

    public int percentChance { get; set; }
    public int effectMin { get; set; }
    public int effectMax { get; set; }
    public string flavorText { get; set; } = "";
}
