using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// The space elevator stands and falls with the city to which it is tied.
public sealed partial class LMOrbit
{
    /// <summary>None before there is an elevator, finished or not.</summary>
    public LMCity? ElevatorCity(LMGame game) => game.Cities.Find(city => city.SiteID == ElevatorBase);

    private static bool CanHoldElevator(LMGame game, LMCity? city) => city is not null && city.IsEquatorial() && game.Cities.Contains(city);

    /// <summary>
    /// To be called when cities are gone. An elevator that was still being built is called off, as if the player had done
    /// so. Saving is up to the caller.
    /// </summary>
    public void CheckElevator(LMGame game)
    {
        var isBuilding = ConstructSpaceElevator.IsActive();
        if (!HasBuiltSpaceElevator && !isBuilding || ElevatorCity(game) is not null) return;

        if (isBuilding)
        {
            var refund = LMConstants.LMFormatCurrency(CallOff(game, LMSatelliteType.SpaceElevator));
            Tell("Construction Canceled", StringForKey(
                "The city that was to hold the Space Elevator is gone, and its construction has been called off. We were able to recover %@ of "
                + "the construction costs.", refund));
        }
        else
        {
            Tell("Space Elevator Lost", StringForKey("The city that held the Space Elevator is gone, and the elevator has fallen with it."));
        }

        HasBuiltSpaceElevator = false;
        ElevatorBase = "";
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationSatelliteChanged);

        void Tell(string title, string text) => game.AddNotificationPopup(
            StringForKey(title), text, Icon, shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: true);
    }
}
