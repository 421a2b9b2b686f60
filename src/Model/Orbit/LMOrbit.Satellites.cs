using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Six works that are built once and change a rule of the game from then on.
public sealed partial class LMOrbit : IPartOfGame
{
    private static IEnumerable<LMSatelliteType> Types => SatelliteRules.All.Select(rule => rule.Type);

    public LMOrbit() { }

    public LMOrbit(LMGame inputGame)
    {
        moons = [.. from rule in MoonRules.Of(inputGame.planetName) select new LMMoon(inputGame, stringForKey(rule.Name), rule.Size)];
        Attach(inputGame);
    }

    public void Attach(LMGame game)
    {
        foreach (var type in Types)
            constructionTimerForSatelliteOfType(type).targetAction = () => FinishConstruction(game, type);
    }

    public bool hasBuiltAnySatellites() => Types.Any(hasBuiltSatelliteOfType) || moons.Exists(moon => moon.population >= 1);

    /// <summary>In thousands of credits, from the shared wallet.</summary>
    public static double priceForSatelliteOfType(LMGame game, LMSatelliteType type)
    {
        var rule = type.Rule();
        return game.factionID == rule.Builder ? rule.BuildPrice / 2.0 : rule.BuildPrice;
    }

    /// <summary>In seconds.</summary>
    public static int BuildTimeForType(LMGame game, LMSatelliteType type) =>
        (int)MathF.Round((float)(1 - LMConstants.LMCultureEffectRange * game.economy) * type.Rule().BuildTime);

    /// <summary>Pays and begins, or changes nothing and says why.</summary>
    /// <param name="socket">The city at the equator to which the elevator will be tied; without one it can't be built.</param>
    public Purchase beginSatelliteConstructionOfType(LMGame game, LMSatelliteType type, LMCity? socket = null)
    {
        var isElevator = type == LMSatelliteType.SpaceElevator;
        if (hasBuiltSatelliteOfType(type) || constructionTimerForSatelliteOfType(type).isActive() || isElevator && socket is null)
            return Purchase.NotPossible;
        if (!Purse.Shared(game).Charge(priceForSatelliteOfType(game, type))) return Purchase.TooExpensive;

        if (isElevator) elevatorBase = socket!.siteID;
        var timer = new TRCountdown(BuildTimeForType(game, type), () => FinishConstruction(game, type), inputRepeats: false);
        timer.startCountdown();
        SetTimer(type, timer);

        game.ScheduleLocalNotificationWithID(Notification(type));
        game.Surroundings.Screens.postNotification(LMConstants.LMNotificationSatelliteChanged);
        return Purchase.Done;
    }

    public int HurryCost(LMGame game, LMSatelliteType type) => Construction(game, type).HurryCost(game);

    /// <summary>Takes the points itself, and does nothing without them.</summary>
    public bool hurrySatelliteConstructionOfType(LMGame game, LMSatelliteType type)
    {
        if (!constructionTimerForSatelliteOfType(type).isActive() || !Construction(game, type).PayToHurry(game)) return false;

        FinishConstruction(game, type);
        return true;
    }

    public void cancelSatelliteConstructionOfType(LMGame game, LMSatelliteType type)
    {
        Purse.Shared(game).Refund(Construction(game, type).Refund);
        constructionTimerForSatelliteOfType(type).stopCountdown();
        game.RemoveLocalNotificationWithID(Notification(type));
    }

    public void FinishConstruction(LMGame game, LMSatelliteType type)
    {
        SetBuilt(type);
        constructionTimerForSatelliteOfType(type).stopCountdown();
        game.RemoveLocalNotificationWithID(Notification(type));
        if (type == LMSatelliteType.Soletta) TakeOverClimate(game);

        if (game.planetName != "") TellOfCompletion(game, type.Rule());
    }

    private static void TellOfCompletion(LMGame game, SatelliteRule satellite)
    {
        game.Announce("Construction Complete",
            stringForKey("The %@ has completed construction in orbit around %@!", stringForKey(satellite.Name), game.localizedPlanetName()),
            "Icon_Satellites");
        game.Surroundings.Screens.postNotification(LMConstants.LMNotificationSatelliteChanged);
        game.Surroundings.Achievements.Report("satellite", 100);
        game.Surroundings.Events.LogCustom("Satellite Built", new()
        {
            ["Satellite"] = satellite.Name,
            ["Planet Name"] = game.planetName,
            ["Habitability"] = game.habitabilityDesc(),
        });
        game.saveGame();
    }

    private PaidTimer Construction(LMGame game, LMSatelliteType type) =>
        new(priceForSatelliteOfType(game, type), constructionTimerForSatelliteOfType(type));

    private static string Notification(LMSatelliteType type) => $"Satellite_{(int)type}";
}
