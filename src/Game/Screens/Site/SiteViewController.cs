using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What the screens of a site have in common: they ask before they spend.</summary>
public abstract class SiteViewController : ViewController
{
    /// <summary>Rather small letters than a price that must be scrolled to.</summary>
    private const float SmallestQuestion = 11;

    public LMGame LMCurrentGame { get; private set; } = null!;

    protected int Points => LMCurrentGame.Surroundings.Account.LumoraPoints;

    protected static string ZoneIcon(LMFacilityZone zone) => $"Zone_{(int)zone}";
    protected static string Credits(double thousands) => LMConstants.LMFormatCurrency(thousands);
    protected static string PointsWord(int points) => StringForKey(points == 1 ? "Lumora Point" : "Lumora Points");
    protected static string Duration(int seconds) =>
        TRConstants.StringWithDurationAndStyle(seconds, TRDurationStringStyle.Abbreviated, hideZeroes: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        LMCurrentGame = Game;
    }

    /// <summary>Fate may strike a site while its screens are open.</summary>
    protected bool IsStanding(LMSite site) => site switch
    {
        LMMoon moon => LMCurrentGame.Orbit.Moons.Contains(moon),
        LMCity city => LMCurrentGame.Cities.Contains(city),
        LMOutpost outpost => LMCurrentGame.Outposts.Contains(outpost),
        _ => false,
    };

    /// <summary>Nothing changes while the game stands still. Tells the player so.</summary>
    protected bool IsPaused()
    {
        if (LMCurrentGame.Paused) Stage.ShowPausedPopup();
        return LMCurrentGame.Paused;
    }

    /// <summary>Asks, and closes the deal if it still holds by then.</summary>
    protected void Propose(Deal deal)
    {
        if (!deal.CanPay())
        {
            deal.Refuse();
            return;
        }

        var (yes, no) = (new PopupButton(StringForKey(deal.Yes), Agree), new PopupButton(StringForKey(deal.No)));
        var popup = Stage.Show(new Popup(StringForKey(deal.Title), deal.Question, deal.Picture, null,
            deal.Other is var (caption, tapped) ? [yes, new PopupButton(StringForKey(caption), tapped), no] : [yes, no]));
        popup.ScrollView.SmallestSize = SmallestQuestion;

        void Agree()
        {
            if (deal.CanPay()) deal.Close();
            else deal.Refuse();
        }
    }

    /// <summary>Paid from the shared wallet, at the price that the player has read.</summary>
    /// <param name="refusal">Given what the player has.</param>
    protected Deal ForCredits(string title, string picture, double price, string question, Func<string, string> refusal, Action close)
    {
        var purse = Purse.Shared(LMCurrentGame);
        return new Deal(title, picture, question)
        {
            CanPay = () => purse.CanPay(price),
            Refuse = () => Stage.InsufficientMoneyPopupWithSummaryAndIcon(refusal(Credits(purse.Balance)), picture),
            Close = close,
        };
    }

    /// <summary>No points can be bought yet, so there is only one answer.</summary>
    protected void RefusePoints(string picture, string text) =>
        Stage.Show(new Popup(StringForKey("Not Enough Lumora Points"), text, picture, null, new PopupButton(StringForKey("Ok"))));

    /// <param name="item">What it was done to.</param>
    protected void Report(string action, Enum? item, long credits = 0, int points = 0, int? toLevel = null)
    {
        var parameters = new Dictionary<string, object> { ["action"] = action };
        if (item is not null) parameters["item_name"] = item.ToString();
        if (toLevel is { } level) parameters["to_level"] = level;
        if (credits != 0) parameters["credits"] = credits;
        if (points != 0) parameters["lp"] = points;
        LMCurrentGame.Surroundings.Events.AdjustTrackCustomEvent("orva.update", parameters);
    }
}
