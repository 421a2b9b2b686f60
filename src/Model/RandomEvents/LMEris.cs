using Oravine.Core;

namespace Oravine.Model;

/// <summary>What happens to the colony out of the blue, and when.</summary>
public sealed partial class LMEris
{
    public TRVariableCountdown countdown { get; set; } = new();
    public int attempts { get; set; }
    public bool returnType { get; set; }
}
