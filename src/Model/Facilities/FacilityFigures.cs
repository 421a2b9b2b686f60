namespace Oravine.Model;

public static class FacilityFigures
{
    private static readonly string[] EffectNames = Array.ConvertAll(Enum.GetNames<FacilityFigure>(), name => name.ToLowerInvariant());

    /// <summary>Under which lasting effects store what they do to it.</summary>
    public static string EffectName(this FacilityFigure figure) => EffectNames[(int)figure];

    public static bool IsSpecies(this FacilityFigure figure) =>
        figure is FacilityFigure.AquaticSpecies or FacilityFigure.TerrestrialSpecies;

    /// <summary>What a facility on a moon can't reach.</summary>
    public static bool IsOfPlanet(this FacilityFigure figure) => figure < FacilityFigure.Habitations;
}
