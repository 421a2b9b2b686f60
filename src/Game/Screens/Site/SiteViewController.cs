using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What the screens of a site have in common.</summary>
public abstract class SiteViewController : ViewController
{
    protected const double RefreshSeconds = 2;

    private const float ListLeft = 20, ListTop = 100, ListGap = 8;

    private SiteHeader header = null!;
    private SiteSteps steps = null!;

    /// <summary>The game that was open when this screen came, until it is gone.</summary>
    public new LMGame Game { get; private set; } = null!;

    public LMGame LMCurrentGame => Game;

    /// <summary>Of the site's list.</summary>
    protected Length ListWidth => SafeArea.Width() / 2 - ListLeft - ListGap;

    protected static string ZoneIcon(LMFacilityZone zone) => $"Zone_{(int)zone}";
    internal static string PointsWord(Price points) => Offer.PointsWord(points);
    internal static string Duration(int seconds) =>
        TRConstants.StringWithDurationAndStyle(seconds, TRDurationStringStyle.Abbreviated, hideZeroes: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        Game = ViewController.Game;
    }

    /// <summary>Its figures, and the steps to its neighbours.</summary>
    protected void ShowSite(LMSite site, Node page, Action headerTapped, Action<LMSite> switchToSite)
    {
        UIKit.AddButton(0, 0, SafeArea.Width() / 2, SiteSteps.Top, page).Clicked += headerTapped;
        header = page.AddChild("Header").Add<SiteHeader>();
        UIKit.SetToRect(0, 0, SafeArea.Width(), SiteSteps.Top, header.Node);
        header.Show(Game, site);
        steps = page.AddChild("SiteSteps").Add<SiteSteps>();
        steps.Frame.FillParent();
        steps.Chosen += switchToSite;
    }

    protected void RefreshHeader() => header.Refresh();

    /// <summary>The site's list has what the steps leave of the left half.</summary>
    protected void RefreshSteps(LMSite site, TableView list)
    {
        steps.Refresh(Game, site);
        var top = steps.IsNeeded ? SiteSteps.Top + SiteSteps.Height : ListTop;
        UIKit.SetToRect(ListLeft, top, ListWidth, SafeArea.Height() - top, list.Node);
    }

    /// <summary>The right half. The screen's own "X" stands in its corner.</summary>
    protected SidePanel OpenSidePanel()
    {
        var panel = SidePanel.Open(SafeArea, PanelSide.Right, canClose: false);
        panel.Node.Place = 1;
        return panel;
    }

    /// <summary>Tells what something would cost, and what the player has.</summary>
    /// <param name="key">With two places.</param>
    protected static Func<Price, double, string> Refusal(string key) =>
        (price, balance) => StringForKey(key, price.ToString(), price.TextOf(balance));

    /// <summary>The same in points: a number, its unit, and the other number.</summary>
    protected static Func<Price, double, string> PointsRefusal(string key) => Offer.PointsRefusal(key);
}
