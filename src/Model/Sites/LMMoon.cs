namespace Oravine.Model;

/// <summary>A city on a moon: never drowned, and without effect on the planet below.</summary>
public sealed partial class LMMoon : LMCity
{
    /// <summary>Out of reach of every flood.</summary>
    public LMMoon() => Elevation = 1_000_000_000;

    public LMMoon(LMGame game, string name, LMPlanetSize size) : this()
    {
        SiteID = game.Surroundings.Chance.StringOfLength(32);
        (Name, Size) = (name, size);
    }

    public LMPlanetSize Size { get; set; }

    public override int FacilitySlotsAvailable() => 3 * (int)Size - Facilities.Count;
}
