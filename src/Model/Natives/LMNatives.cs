using Oravine.Core;

namespace Oravine.Model;

/// <summary>The people who lived here before, if any.</summary>
public sealed partial class LMNatives : IPartOfGame
{
    /// <summary>Villages stand on a grid of a hundred by a hundred points.</summary>
    private const int GridSide = 100;

    /// <summary>Whether there is a species at all, even if none of its villages is left.</summary>
    public bool HasPopulated { get; set; }

    public NativeSpeciesType SpeciesType { get; set; }

    /// <summary>In the plural, as in "Marsians".</summary>
    public string SpeciesName { get; set; } = "";

    public string SpeciesScientificName { get; set; } = "";

    // In the units of the planet.
    public Tolerance HeatTolerance { get; set; }
    public Tolerance PressureTolerance { get; set; }
    public Tolerance OxygenTolerance { get; set; }
    public Tolerance WaterTolerance { get; set; }

    public List<LMVillage> Villages { get; set; } = [];

    /// <summary>Destroyed or abandoned.</summary>
    public List<LMVillage> ExtinctVillages { get; set; } = [];

    // As the player found them.
    public int OriginalVillageCount { get; set; }
    public double OriginalNativePopulation { get; set; }

    /// <summary>Free and dry ground, or none: a world may be flooded, molten or full.</summary>
    /// <param name="tries">How many points are looked at; without it, as many as there are.</param>
    public static (double X, double Y)? FindGround(LMGame game, int tries = GridSide * GridSide)
    {
        foreach (var point in Enumerable.Range(0, GridSide * GridSide).ShuffledCopy(game.Surroundings.Chance).Take(tries))
        {
            double x = (float)(point % GridSide) / GridSide, y = (float)(point / GridSide) / GridSide;
            if (LMCity.CanFoundSiteAtCoordinatesXAndY(game, x, y, isCity: false) == SitePlacement.Allowed) return (x, y);
        }

        return null;
    }

    /// <summary>Founds a village with a name and a culture of its own, or none where there is no ground for it.</summary>
    public LMVillage? AddVillage(LMGame game) => FindGround(game) is { } ground ? AddVillage(game, ground) : null;

    /// <param name="name">Without it, one that nobody has heard before.</param>
    public LMVillage AddVillage(LMGame game, (double X, double Y) ground, string? name = null)
    {
        PopulateNatives(game);
        var village = new LMVillage(game, name, ground.X, ground.Y);
        Villages.Add(village);
        return village;
    }

    public List<LMVillage> ContactedVillages() => Villages.FindAll(village => village.HasBeenContacted);
    public List<LMVillage> UncontactedVillages() => Villages.FindAll(village => !village.HasBeenContacted);

    /// <summary>Also one that is lost.</summary>
    public LMVillage? VillageForID(string id) =>
        Villages.Find(village => village.SiteID == id) ?? ExtinctVillages.Find(village => village.SiteID == id);

    public double TotalPopulation() => Villages.Sum(village => village.Population);

    public float AverageHappiness(LMGame game)
    {
        var tolerance = TotalToleranceScore(game);
        return Villages.Count == 0 ? 0 : Villages.Sum(village => village.Happiness(tolerance)) / Villages.Count;
    }

    public void ChangeGlobalHappiness(float amount)
    {
        foreach (var village in Villages) village.ChangeHappiness(amount);
    }

    /// <param name="days">At most an hour's worth: what a village lives through in one step is reckoned as one day.</param>
    public void IncrementWithCount(LMGame game, int days)
    {
        if (Villages.Count == 0) return;

        game.SeaLevel(forceRefresh: true); // the steps of an absence follow each other faster than figures grow stale
        var tolerance = TotalToleranceScore(game);
        for (var i = 0; i < Villages.Count;)
        {
            var village = Villages[i];
            village.IncrementWithCount(game, days, tolerance);
            if (i < Villages.Count && Villages[i] == village) i++;
        }
    }

    public void Attach(LMGame game)
    {
        foreach (var village in Villages) village.Attach(game);
    }

    /// <summary>What the villages add to one of the statistics' sheets: their trade.</summary>
    public IEnumerable<Cause> Contributions(FacilityFigure figure) => figure != FacilityFigure.Money ? [] :
        from village in Villages
        where village.HasTradeTreaty
        select new Cause(village, village, village.TradeTreatyRevenue());
}
