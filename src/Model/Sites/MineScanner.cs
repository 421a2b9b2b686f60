namespace Oravine.Model;

/// <summary>
/// The square target that searches an outpost's surroundings for a resource. Its lengths are those of the map on the
/// screen, from the left and the top edge.
/// </summary>
public sealed class MineScanner
{
    public const double WidestFocus = 150, TightestFocus = 30;
    private const string PreferredResource = "LMPreferredResourceUDKey";

    private readonly LMGame game;
    private readonly LMOutpost outpost;
    private readonly IResourceMaps maps;
    private readonly double mapSide;

    /// <summary>Goes on with what the player searched for last, if it is known in this game too.</summary>
    public MineScanner(LMGame game, LMOutpost outpost, IResourceMaps maps, double mapSide)
    {
        (this.game, this.outpost, this.maps, this.mapSide) = (game, outpost, maps, mapSide);
        X = Y = mapSide / 2;
        Focus = Math.Min(WidestFocus, mapSide);

        var preferred = (LMMineResource)game.Surroundings.Settings.LoadInt(PreferredResource);
        Resource = game.ResourceLog.Contains(preferred) ? preferred : LMMineResource.Carbon;
        Map = outpost.DistributionMapForResource(game, Resource, maps);
        MoveTo(X, Y);
    }

    public LMMineResource Resource { get; private set; }
    public ResourceMap Map { get; private set; }

    /// <summary>The middle of the target.</summary>
    public double X { get; private set; }
    public double Y { get; private set; }

    /// <summary>The length of its sides. Only a tight target tells exactly where to dig.</summary>
    public double Focus { get; private set; }

    /// <summary>How rich the ground under the target is, 0..1.</summary>
    public double Value { get; private set; }

    /// <summary>Changes nothing while the resource isn't researched.</summary>
    public bool Choose(LMMineResource resource)
    {
        if (!game.ResourceLog.Contains(resource)) return false;

        Resource = resource;
        Map = outpost.DistributionMapForResource(game, resource, maps);
        game.Surroundings.Settings.Save((int)resource, PreferredResource);
        MoveTo(X, Y);
        return true;
    }

    /// <summary>As near as the whole target stays on the map.</summary>
    public void MoveTo(double x, double y)
    {
        X = Math.Clamp(x, Focus / 2, mapSide - Focus / 2);
        Y = Math.Clamp(y, Focus / 2, mapSide - Focus / 2);
        Value = Map.Mean((X - Focus / 2) / mapSide, (Y - Focus / 2) / mapSide, Focus / mapSide);
    }

    public void SetFocus(double side)
    {
        Focus = Math.Clamp(side, TightestFocus, Math.Min(WidestFocus, mapSide));
        MoveTo(X, Y);
    }

    /// <summary>Whether a mine may stand under the target, and what it would find there.</summary>
    public (MinePlacement Answer, Deposit? Deposit) Survey()
    {
        if (Focus > TightestFocus) return (MinePlacement.Unclear, null);

        var elevation = outpost.ElevationOf(game, (X - Focus / 2) / mapSide, (Y - Focus / 2) / mapSide, Focus / mapSide);
        var deposit = new Deposit(Resource, X / mapSide, -Y / mapSide, elevation, Value);
        var answer = outpost.CanPlaceMine(game, deposit);
        return (answer, answer == MinePlacement.Allowed ? deposit : null);
    }
}
