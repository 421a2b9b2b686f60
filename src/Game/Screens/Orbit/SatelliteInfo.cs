using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A satellite that can be ordered, is under construction, or does its work.</summary>
internal class SatelliteInfo(LMSatelliteType type) : OrbitInfo
{
    protected const string Icon = "Icon_Satellites";

    private readonly SatelliteRule rule = type.Rule();

    public override object About => type;
    protected override object Kind => (Game.Orbit.HasBuiltSatelliteOfType(type), Timer.IsActive());

    private TRCountdown Timer => Game.Orbit.ConstructionTimerForSatelliteOfType(type);
    private string Name => StringForKey(rule.Name);

    protected override void Build()
    {
        Panel.Title = Name;
        Describe(StringForKey(rule.Summary), $"Satellite_{(int)type}", rule.Effect(), AddControls());
    }

    /// <returns>Where they begin.</returns>
    protected virtual Length AddControls()
    {
        if (Timer.IsActive())
        {
            AddCountdown("Complete in @time", Timer, Panel.Foot);
            Panel.AddButton(StringForKey("Hurry"), HurrySatelliteTapped);
            Panel.AddButton(StringForKey("Cancel"), CancelSatelliteTapped);
            return Panel.Foot - CountdownHeight;
        }

        if (Game.Orbit.HasBuiltSatelliteOfType(type))
        {
            var state = UIKit.AddLabel(Margin, Panel.Foot, Width - 2 * Margin, ButtonHeight, Node, Lettering.PopupText);
            state.Text = StringForKey("Operational");
        }
        else
        {
            Panel.AddButton(StringForKey("Begin Construction"), BeginSatelliteConstruction);
        }

        return Panel.Foot;
    }

    private void BeginSatelliteConstruction()
    {
        var isElevator = type == LMSatelliteType.SpaceElevator;
        var city = isElevator ? Game.EquatorialCity() : null;
        if (Game.Paused) Stage.ShowPausedPopup();
        else if (isElevator && city is null) TellWhereElevatorsStand();
        else Offer(city);
    }

    /// <param name="socket">Where an elevator will stand.</param>
    private void Offer(LMCity? socket) => new Offer(
        StringForKey("Construct Satellite"), Icon, () => LMOrbit.PriceForSatelliteOfType(Game, type),
        price => Question(socket, price.ToString(), SiteViewController.Duration(LMOrbit.BuildTimeForType(Game, type))),
        agreed => Game.Orbit.BeginSatelliteConstructionOfType(Game, type, agreed, socket))
    {
        TooExpensive = (price, balance) => StringForKey("Completing this satellite would cost %@, while you currently only have %@.",
            price.ToString(), price.TextOf(balance)),
    }.Ask(Stage);

    private string Question(LMCity? socket, string price, string time) => socket is null
        ? StringForKey("Construction on the %@ will cost %@ and take %@ to complete. \n\nWould you like to begin construction now?",
            Name, price, time)
        : StringForKey("Construction on the %@ in %@ will cost %@ and take %@ to complete. \n\nWould you like to begin construction now?",
            Name, socket.Name, price, time);

    private void TellWhereElevatorsStand() => Stage.Show(new Popup(
        StringForKey("No Socket Site Available"),
        StringForKey("A Space Elevator must be tethered to the planet along the equator. No cities currently exist between 3°N and 3°S latitude."
            + "\n\nTo find a suitable site, tap on the map in the City Placement screen: the site's coordinates will be listed in the "
            + "'Input Name' popup."),
        Icon, null, new PopupButton(StringForKey("Found a New City"), FoundCityAtEquator), new PopupButton(StringForKey("Ok"))));

    private void FoundCityAtEquator()
    {
        if (Game.CanPayForSite(isCity: true))
        {
            Stage.Open(() => new NewCityPlacementViewController(isCity: true, highlightEquator: true));
            return;
        }

        var price = Price.Credits(Game.PriceOfSite(isCity: true));
        Stage.InsufficientMoneyPopupWithSummaryAndIcon(StringForKey(
            "Constructing an entirely new city would cost %@, while you currently only have %@.",
            price.ToString(), price.TextOf(price.Balance(Game))), "Icon_Outpost");
    }

    private void HurrySatelliteTapped() => new Offer(
        StringForKey("Hurry Construction"), Icon, () => Game.Orbit.HurryCost(Game, type),
        price => StringForKey("Completing the %@ immediately will cost %d %@.\n\nAre you sure you want to continue?",
            Name, NumberText.Of(price.Amount), SiteViewController.PointsWord(price)),
        agreed => Game.Orbit.HurrySatelliteConstructionOfType(Game, type, agreed))
    {
        TooExpensive = (price, balance) => StringForKey("Completing this satellite would cost %d %@, while you currently only have %d.",
            NumberText.Of(price.Amount), SiteViewController.PointsWord(price), NumberText.Of(balance)),
    }.Ask(Stage);

    private void CancelSatelliteTapped() => new Offer(
        StringForKey("Cancel Satellite Construction"), Icon, () => Price.Free,
        _ => StringForKey("Are you sure you want to cancel construction of this %@?\n\nWe will be able to recover some of the construction "
            + "costs, but the amount already spent will be lost.", Name),
        _ =>
        {
            Game.Orbit.CancelSatelliteConstructionOfType(Game, type);
            return Purchase.Done;
        }).Ask(Stage);
}
