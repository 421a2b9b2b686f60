using Oravine.Core;

namespace Oravine.Model;

/// <summary>Named effects that a game, a site or an organism carries for good, each told per game month.</summary>
public sealed partial class LMBackgroundEffects
{
    public List<LMDictionary> effects { get; set; } = [];
}
