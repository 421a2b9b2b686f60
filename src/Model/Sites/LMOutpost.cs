using static Oravine.Core.LMConstants;

namespace Oravine.Model;

/// <summary>A place from which mines are run.</summary>
public sealed partial class LMOutpost : LMSite
{
    public LMOutpost() { }

    public LMOutpost(LMGame game, string? name, double xPos, double yPos) : base(game, name, xPos, yPos) { }

    /// <summary>Its mines, in the order in which they were founded.</summary>
    public List<LMMine> Modules { get; set; } = [];

    public double Treasury { get; set; }

    /// <param name="iterationCount">In game days.</param>
    public void IncrementWithCount(LMGame game, long iterationCount)
    {
        foreach (var mine in Modules) mine.IncrementWithCount(game, iterationCount);
    }

    /// <summary>Thousands of credits per game month.</summary>
    public double OutpostRevenue(LMGame game)
    {
        var revenue = 0.0;
        foreach (var mine in Modules) revenue += mine.HarvestReturnWithCount(game, (long)LMGameIncrementCountPerMin);
        return revenue;
    }

    /// <summary>Of the next mine, to be taken as often as its resource is rare.</summary>
    public double NewModulePrice() => 50 * (Modules.Count + 1);

    /// <summary>Where there is nothing left to dig, nobody shall pay for it.</summary>
    public List<LMMine> UpgradableMines() => Modules.FindAll(mine => mine.CanBeUpgraded() && !mine.IsDepleted);

    public void Remove(LMGame game) => game.Outposts.Remove(this);

    public override double DemolishPrice(LMGame game) => 500 + Modules.Sum(mine => mine.DemolishPrice());

    public override double MapRadius(LMGame game) => 5 * LMPlanetSizeModifier((int)game.PlanetSize);

    public override double MapLightCount(LMGame game) => 10 * Modules.Sum(mine => mine.Level);
}
