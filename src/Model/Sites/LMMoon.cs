namespace Oravine.Model;

/// <summary>A city on a moon: never drowned, and without effect on the planet below.</summary>
public sealed partial class LMMoon : LMCity
{
    public LMPlanetSize size { get; set; }
}
