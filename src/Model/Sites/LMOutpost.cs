namespace Oravine.Model;

public sealed partial class LMOutpost : LMSite
{
    /// <summary>Its mines, in the order in which they were founded.</summary>
    public List<LMMine> modules { get; set; } = [];

    public double treasury { get; set; }
}
