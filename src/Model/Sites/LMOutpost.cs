using static Oravine.Core.LMConstants;

namespace Oravine.Model;

/// <summary>A place from which mines are run.</summary>
public sealed partial class LMOutpost : LMSite
{
    public LMOutpost() { }

    public LMOutpost(LMGame game, string? name, double xPos, double yPos) : base(game, name, xPos, yPos) { }

    /// <summary>Its mines, in the order in which they were founded.</summary>
    public List<LMMine> modules { get; set; } = [];

    public double treasury { get; set; }

    /// <param name="iterationCount">In game days.</param>
    public void incrementWithCount(LMGame game, long iterationCount)
    {
        foreach (var mine in modules) mine.incrementWithCount(game, iterationCount);
    }

    /// <summary>Thousands of credits per game month.</summary>
    public double outpostRevenue(LMGame game)
    {
        var revenue = 0.0;
        foreach (var mine in modules) revenue += mine.harvestReturnWithCount(game, (long)LMGameIncrementCountPerMin);
        return revenue;
    }

    /// <summary>Of the next mine, to be taken as often as its resource is rare.</summary>
    public double newModulePrice() => 50 * (modules.Count + 1);

    /// <summary>Where there is nothing left to dig, nobody shall pay for it.</summary>
    public List<LMMine> UpgradableMines() => modules.FindAll(mine => mine.canBeUpgraded() && !mine.isDepleted);

    public void Remove(LMGame game) => game.outposts.Remove(this);

    public override double demolishPrice(LMGame game) => 500 + modules.Sum(mine => mine.demolishPrice());

    public override double mapRadius(LMGame game) => 5 * LMPlanetSizeModifier((int)game.planetSize);

    public override double mapLightCount(LMGame game) => 10 * modules.Sum(mine => mine.level);
}
