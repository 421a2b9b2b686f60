namespace Oravine.Model;

public sealed partial class LMLimitedTimeEvent
{
    public string parentGameId { get; set; } = "";
    public string leanplumEventId { get; set; } = "";
}
