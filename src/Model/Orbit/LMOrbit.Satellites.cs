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
        Moons = [.. from rule in MoonRules.Of(inputGame.PlanetName) select new LMMoon(inputGame, StringForKey(rule.Name), rule.Size)];
        Attach(inputGame);
    }

    public void Attach(LMGame game)
    {
        foreach (var type in Types)
            ConstructionTimerForSatelliteOfType(type).TargetAction = () => FinishConstruction(game, type);
    }

    public bool HasBuiltAnySatellites() => Types.Any(HasBuiltSatelliteOfType) || Moons.Exists(moon => moon.Population >= 1);

    /// <summary>In thousands of credits, from the shared wallet.</summary>
    public static double PriceForSatelliteOfType(LMGame game, LMSatelliteType type)
    {
        var rule = type.Rule();
        return game.FactionID == rule.Builder ? rule.BuildPrice / 2.0 : rule.BuildPrice;
    }

    /// <summary>In seconds.</summary>
    public static int BuildTimeForType(LMGame game, LMSatelliteType type) =>
        (int)MathF.Round((float)(1 - LMConstants.LMCultureEffectRange * game.Economy) * type.Rule().BuildTime);

    /// <summary>Pays and begins, or changes nothing and says why.</summary>
    /// <param name="socket">The city at the equator to which the elevator will be tied; without one it can't be built.</param>
    public Purchase BeginSatelliteConstructionOfType(LMGame game, LMSatelliteType type, LMCity? socket = null)
    {
        var isElevator = type == LMSatelliteType.SpaceElevator;
        if (HasBuiltSatelliteOfType(type) || ConstructionTimerForSatelliteOfType(type).IsActive() || isElevator && socket is null)
            return Purchase.NotPossible;
        if (!Purse.Shared(game).Charge(PriceForSatelliteOfType(game, type))) return Purchase.TooExpensive;

        if (isElevator) ElevatorBase = socket!.SiteID;
        var timer = new TRCountdown(BuildTimeForType(game, type), () => FinishConstruction(game, type), inputRepeats: false);
        timer.StartCountdown();
        SetTimer(type, timer);

        game.ScheduleLocalNotificationWithID(Notification(type));
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationSatelliteChanged);
        return Purchase.Done;
    }

    public int HurryCost(LMGame game, LMSatelliteType type) => Construction(game, type).HurryCost(game);

    /// <summary>Takes the points itself, and does nothing without them.</summary>
    public bool HurrySatelliteConstructionOfType(LMGame game, LMSatelliteType type)
    {
        if (!ConstructionTimerForSatelliteOfType(type).IsActive() || !Construction(game, type).PayToHurry(game)) return false;

        FinishConstruction(game, type);
        return true;
    }

    public void CancelSatelliteConstructionOfType(LMGame game, LMSatelliteType type)
    {
        Purse.Shared(game).Refund(Construction(game, type).Refund);
        ConstructionTimerForSatelliteOfType(type).StopCountdown();
        game.RemoveLocalNotificationWithID(Notification(type));
    }

    public void FinishConstruction(LMGame game, LMSatelliteType type)
    {
        SetBuilt(type);
        ConstructionTimerForSatelliteOfType(type).StopCountdown();
        game.RemoveLocalNotificationWithID(Notification(type));
        if (type == LMSatelliteType.Soletta) TakeOverClimate(game);

        if (game.PlanetName != "") TellOfCompletion(game, type.Rule());
    }

    private static void TellOfCompletion(LMGame game, SatelliteRule satellite)
    {
        game.Announce("Construction Complete",
            StringForKey("The %@ has completed construction in orbit around %@!", StringForKey(satellite.Name), game.LocalizedPlanetName()),
            "Icon_Satellites");
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationSatelliteChanged);
        game.Surroundings.Achievements.Report("satellite", 100);
        game.Surroundings.Events.LogCustom("Satellite Built", new()
        {
            ["Satellite"] = satellite.Name,
            ["Planet Name"] = game.PlanetName,
            ["Habitability"] = game.HabitabilityDesc(),
        });
        game.SaveGame();
    }

    private PaidTimer Construction(LMGame game, LMSatelliteType type) =>
        new(PriceForSatelliteOfType(game, type), ConstructionTimerForSatelliteOfType(type));

    private static string Notification(LMSatelliteType type) => $"Satellite_{(int)type}";
}
