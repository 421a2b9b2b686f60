namespace Oravine.Model;

/// <summary>Something that may happen out of the blue in an event's game only.</summary>
public sealed partial class LMLimitedTimeEventRandomEvent
{
    /// <summary>As the event's definition writes it; some handlers read more of it.</summary>
    public string OriginalData { get; set; } = "";

    public string Id { get; set; } = "";

    /// <summary>The handler that plays it.</summary>
    public string EventMethodName { get; set; } = "";

    public int PercentChance { get; set; }
    public int EffectMin { get; set; }
    public int EffectMax { get; set; }
    public string FlavorText { get; set; } = "";
}
