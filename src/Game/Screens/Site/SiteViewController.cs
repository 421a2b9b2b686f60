using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What the screens of a site have in common.</summary>
public abstract class SiteViewController : ViewController
{
    public LMGame LMCurrentGame { get; private set; } = null!;

    protected static string ZoneIcon(LMFacilityZone zone) => $"Zone_{(int)zone}";
    internal static string PointsWord(Price points) => Offer.PointsWord(points);
    internal static string Duration(int seconds) =>
        TRConstants.StringWithDurationAndStyle(seconds, TRDurationStringStyle.Abbreviated, hideZeroes: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        LMCurrentGame = Game;
    }

    /// <summary>Tells what something would cost, and what the player has.</summary>
    /// <param name="key">With two places.</param>
    protected static Func<Price, double, string> Refusal(string key) =>
        (price, balance) => StringForKey(key, price.ToString(), price.TextOf(balance));

    /// <summary>The same in points: a number, its unit, and the other number.</summary>
    protected static Func<Price, double, string> PointsRefusal(string key) => Offer.PointsRefusal(key);
}
