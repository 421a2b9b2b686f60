namespace Oravine.Model;

public static class FacilityFigures
{
    public static bool IsSpecies(this FacilityFigure figure) =>
        figure is FacilityFigure.AquaticSpecies or FacilityFigure.TerrestrialSpecies;

    /// <summary>What a facility on a moon can't reach.</summary>
    public static bool IsOfPlanet(this FacilityFigure figure) => figure < FacilityFigure.Habitations;
}
