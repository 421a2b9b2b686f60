namespace Oravine.Model;

public sealed partial class LMBiosphere
{
    /// <summary>What each species adds to one of the statistics' sheets, and below that what its protection or culling costs.</summary>
    public IEnumerable<Cause> Contributions(LMGame game, FacilityFigure figure)
    {
        if (!game.IsUsingBiospheres) return [];

        var species = AllOrganisms();
        var effects = species.Select(one => new Cause(null, one, Share(game, one.EffectsOnPlanet(game), figure)));
        return figure == FacilityFigure.Money
            ? effects.Concat(species.Select(one => new Cause(null, one, one.ConservationCost()) { IsUpkeep = true }))
            : effects;
    }

    private static double Share(LMGame game, in SpeciesEffects effects, FacilityFigure figure) => figure switch
    {
        FacilityFigure.Heat => effects.Heat,
        FacilityFigure.Oxygen => effects.Oxygen,
        FacilityFigure.Population when game.Cities.Count > 0 =>
            Settlers(effects) * game.Cities.Count(city => city.IsErisable()) / game.Cities.Count,
        FacilityFigure.Money => effects.Money,
        _ => 0,
    };
}
