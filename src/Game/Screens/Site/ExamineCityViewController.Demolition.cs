using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// Switching off, and tearing down.
public sealed partial class ExamineCityViewController
{
    public void DisableFacility(LMFacility facility)
    {
        if (facility.Type is < LMFacilityType.Habitations1HabUnit or > LMFacilityType.Habitations3HabDome)
        {
            Switch(facility, isDisabled: true);
            return;
        }

        var question = Game.CanSupportFauna()
            ? StringForKey("Disabling a Hab facility will prevent anyone from living in it. If %@ becomes uninhabitable in the future, no one "
                + "will be able to seek refuge there until it is re-enabled.\n\nAre you sure you want to continue?",
                Game.LocalizedPlanetName())
            : StringForKey("Disabling a Hab facility will prevent anyone from living in it. Any population that cannot fit in the remaining "
                + "Hab facilities will be lost.\n\nAre you sure you want to continue?");
        new Offer(StringForKey("Disable Hab"), "Zone_5", () => Price.Free, _ => question, _ =>
        {
            facility.SetDisabled(Game, isDisabled: true);
            return Purchase.Done;
        }).Ask(Stage);
    }

    public void EnableFacility(LMFacility facility) => Switch(facility, isDisabled: false);

    public void DestroyFacility(LMFacility facility) => new Offer(
        StringForKey("Demolish Facility"), ZoneIcon(facility.TypeZone()), () => facility.DemolitionPrice(Game),
        price => StringForKey("Demolishing this facility entirely, and freeing up its space for new construction, will cost %@.\n\n"
            + "Are you sure you want to continue?", price.ToString()),
        agreed => facility.Demolish(Game, agreed))
    {
        TooExpensive = Refusal("Demolishing this facility would cost %@, while you currently only have %@."),
    }.Ask(Stage);

    public void DestroyModule(LMMine mine) => new Offer(
        StringForKey("Demolish Mine"), "Icon_Outpost", () => LMOutpost.DemolitionPrice(mine),
        price => StringForKey("Demolishing this mine entirely, and freeing up its space for new construction, will cost %@.\n\n"
            + "Are you sure you want to continue?", price.ToString()),
        agreed => ((LMOutpost)Site).Demolish(Game, mine, new ResourceMapFiles(App.Services.Textures), agreed))
    {
        TooExpensive = Refusal("Demolishing this mine would cost %@, while you currently only have %@."),
    }.Ask(Stage);

    /// <summary>The whole site, whatever the name says.</summary>
    public void DestroyOutpost()
    {
        var isCity = Site is LMCity;
        new Offer(
            StringForKey(isCity ? "Demolish City" : "Demolish Outpost"), isCity ? "Zone_5" : "Icon_Outpost",
            () => Price.Credits(Site.DemolishPrice(Game)),
            price => isCity
                ? ElevatorWarning() + StringForKey("Demolishing this city entirely, and freeing up its space for new construction, will cost %@.\n\n"
                    + "Are you sure you want to continue?", price.ToString())
                : StringForKey("Demolishing this outpost entirely, and freeing up its space for new construction, will cost %@.\n\n"
                    + "Are you sure you want to continue?", price.ToString()),
            agreed => Site.Demolish(Game, agreed))
        {
            TooExpensive = Refusal("Demolishing this site would cost %@, while you currently only have %@."),
            Done = GoBack,
        }.Ask(Stage);
    }

    /// <summary>It costs a hundred times as much as a city, and one that is still being built is called off.</summary>
    private string ElevatorWarning() => Game.Orbit.ElevatorCity(Game) == Site
        ? StringForKey("This city holds the Space Elevator, which will be lost with it.") + "\n\n"
        : "";

    private void Switch(LMFacility facility, bool isDisabled)
    {
        if (Game.Paused) Stage.ShowPausedPopup();
        else facility.SetDisabled(Game, isDisabled);
    }
}
