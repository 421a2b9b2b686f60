/*
 * Runs the building of satellites from payment to completion. BeginSatelliteConstructionOfType
 * checks, takes the price and starts a countdown, which ends in FinishConstruction; hurrying pays
 * again and goes there at once, while cancelling goes through CallOff and refunds. The stored
 * countdown and the built flag of a type are the state that all of them share: an active timer
 * means under construction. Attach has to tie the timers to their game before they can finish
 * anything.
 */
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Six works that are built once and change a rule of the game from then on.
public sealed partial class LMOrbit : IPartOfGame
{
    private const string Icon = "Icon_Satellites";

    private static IEnumerable<LMSatelliteType> Types => SatelliteRules.All.Select(rule => rule.Type);

    /// <summary>
    /// Leaves the moons empty and the timers without their action, so Attach must follow.
    /// </summary>
    public LMOrbit() { }

    public LMOrbit(LMGame inputGame)
    {
        Moons = [.. from rule in MoonRules.Of(inputGame.PlanetName) select new LMMoon(inputGame, StringForKey(rule.Name), rule.Size)];
        Attach(inputGame);
    }

    public void Attach(LMGame game)
    {
        NameMoons(game);
        // Each action captures its own type and this game. Without it a countdown would run out
        // and build nothing.
        foreach (var type in Types)
            ConstructionTimerForSatelliteOfType(type).TargetAction = () => FinishConstruction(game, type);
    }

    /// <summary>In the player's language, whatever it was when the game began. Moons of generated worlds keep the names that they were given.</summary>
    public void NameMoons(LMGame game)
    {
        // Pairs by position and stops at the shorter list, so the moons must stay in the order of
        // their rules.
        foreach (var (moon, rule) in Moons.Zip(MoonRules.Of(game.PlanetName))) moon.Name = StringForKey(rule.Name);
    }

    /// <summary>
    /// A moon with at least one inhabitant counts too, and so keeps the orbit open without a
    /// Spaceport.
    /// </summary>
    public bool HasBuiltAnySatellites() => Types.Any(HasBuiltSatelliteOfType) || Moons.Exists(moon => moon.Population >= 1);

    public static Price PriceForSatelliteOfType(LMGame game, LMSatelliteType type)
    {
        var rule = type.Rule();
        // The faction named in the rule pays half: 12.5 instead of 25.
        return Price.Credits(game.FactionID == rule.Builder ? rule.BuildPrice / 2.0 : rule.BuildPrice);
    }

    /// <summary>In seconds.</summary>
    public static int BuildTimeForType(LMGame game, LMSatelliteType type) =>
        (int)MathF.Round((float)(1 - LMConstants.LMCultureEffectRange * game.Economy) * type.Rule().BuildTime);

    /// <summary>Pays and begins, or changes nothing and says why.</summary>
    /// <param name="agreed">The price that the player has read.</param>
    /// <param name="socket">The city at the equator that he has read, too: there the elevator will be tied.</param>
    public Purchase BeginSatelliteConstructionOfType(LMGame game, LMSatelliteType type, Price? agreed = null, LMCity? socket = null)
    {
        var isElevator = type == LMSatelliteType.SpaceElevator;
        if (HasBuiltSatelliteOfType(type) || ConstructionTimerForSatelliteOfType(type).IsActive()) return Purchase.NotPossible;
        // All refusals come before the payment, so they cost nothing. CanHoldElevator also rules
        // out a missing socket, on which the assignment of ElevatorBase relies.
        if (!IsListed(game, type) || WhyNot(game, type) is not null || isElevator && !CanHoldElevator(game, socket)) return Purchase.NotPossible;

        var price = PriceForSatelliteOfType(game, type);
        var answer = price.Pay(game, agreed);
        if (answer != Purchase.Done) return answer;

        // Has to be set before the game is saved: CheckElevator calls off an elevator under
        // construction whose base matches no city.
        if (isElevator) ElevatorBase = socket!.SiteID;
        // Brings its own action, since Attach has only equipped the timer that this one replaces.
        var timer = new TRCountdown(BuildTimeForType(game, type), () => FinishConstruction(game, type), inputRepeats: false);
        timer.StartCountdown();
        SetTimer(type, timer);

        game.ScheduleLocalNotificationWithID(Notification(type));
        game.ReportDeal("construct_satellite", type, price);
        Changed(game);
        return Purchase.Done;
    }

    /// <summary>In Lumora Points.</summary>
    public Price HurryCost(LMGame game, LMSatelliteType type) => Price.Points(Construction(game, type).HurryCost(game));

    /// <summary>Pays and finishes it at once, or changes nothing and says why.</summary>
    public Purchase HurrySatelliteConstructionOfType(LMGame game, LMSatelliteType type, Price? agreed = null)
    {
        if (!ConstructionTimerForSatelliteOfType(type).IsActive()) return Purchase.NotPossible;

        var price = HurryCost(game, type);
        var answer = price.Pay(game, agreed);
        if (answer != Purchase.Done) return answer;

        game.ReportDeal("hurry_satellite_construction", item: null, price);
        // Stops the countdown, so that it can't finish the same satellite again later.
        FinishConstruction(game, type);
        return Purchase.Done;
    }

    /// <summary>Gives back what isn't spent yet, by the price of today.</summary>
    public void CancelSatelliteConstructionOfType(LMGame game, LMSatelliteType type)
    {
        if (!ConstructionTimerForSatelliteOfType(type).IsActive()) return;

        // CallOff neither saves nor notifies, because CheckElevator uses it too and leaves saving
        // to its caller.
        CallOff(game, type);
        Changed(game);
    }

    public void FinishConstruction(LMGame game, LMSatelliteType type)
    {
        SetBuilt(type);
        ConstructionTimerForSatelliteOfType(type).StopCountdown();
        game.RemoveLocalNotificationWithID(Notification(type));
        // Sets the goal to the present heat, so the gap starts at 0. It comes before the
        // announcement, which saves the game.
        if (type == LMSatelliteType.Soletta) TakeOverClimate(game);

        if (game.PlanetName != "") TellOfCompletion(game, type.Rule());
    }

    private static void TellOfCompletion(LMGame game, SatelliteRule satellite)
    {
        game.Announce("Construction Complete",
            StringForKey("The %@ has completed construction in orbit around %@!", StringForKey(satellite.Name), game.LocalizedPlanetName()),
            Icon);
        game.Surroundings.Achievements.Report("satellite", 100);
        game.Surroundings.Events.LogCustom("Satellite Built", new()
        {
            ["Satellite"] = satellite.Name,
            ["Planet Name"] = game.PlanetName,
            ["Habitability"] = game.HabitabilityDesc(),
        });
        Changed(game);
    }

    /// <returns>The refund, in thousands of credits.</returns>
    private double CallOff(LMGame game, LMSatelliteType type)
    {
        // Read before the countdown is stopped, as the refund depends on how far it has run.
        var refund = Construction(game, type).Refund;
        Purse.Shared(game).Add(refund);
        ConstructionTimerForSatelliteOfType(type).StopCountdown();
        if (type == LMSatelliteType.SpaceElevator) ElevatorBase = "";
        game.RemoveLocalNotificationWithID(Notification(type));
        return refund;
    }

    private static void Changed(LMGame game)
    {
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationSatelliteChanged);
        game.SaveGame();
    }

    /// <summary>
    /// The price isn't kept from the start of construction but worked out anew, for hurrying and
    /// refunds alike.
    /// </summary>
    private PaidTimer Construction(LMGame game, LMSatelliteType type) =>
        new(PriceForSatelliteOfType(game, type).Amount, ConstructionTimerForSatelliteOfType(type));

    /// <summary>
    /// Scheduling and removal must build the same ID, which hangs on the type's number.
    /// </summary>
    private static string Notification(LMSatelliteType type) => $"Satellite_{(int)type}";
}
