using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// Switching off, and tearing down.
public sealed partial class ExamineCityViewController
{
    /// <summary>In thousands of credits, for each level and tier.</summary>
    private const int FacilityDemolition = 100;

    public void disableFacility(LMFacility facility)
    {
        if (IsPaused()) return;

        var isHome = facility.type is >= LMFacilityType.Habitations1HabUnit and <= LMFacilityType.Habitations3HabDome;
        if (!isHome) SetDisabled(facility, true);
        else Offer(new Deal("Disable Hab", "Zone_5", LMCurrentGame.canSupportFauna()
            ? stringForKey("Disabling a Hab facility will prevent anyone from living in it. If %@ becomes uninhabitable in the future, no one "
                + "will be able to seek refuge there until it is re-enabled.\n\nAre you sure you want to continue?",
                LMCurrentGame.localizedPlanetName())
            : stringForKey("Disabling a Hab facility will prevent anyone from living in it. Any population that cannot fit in the remaining "
                + "Hab facilities will be lost.\n\nAre you sure you want to continue?"))
        {
            Close = () => SetDisabled(facility, true),
        });
    }

    public void enableFacility(LMFacility facility)
    {
        if (!IsPaused()) SetDisabled(facility, false);
    }

    public void destroyFacility(LMFacility facility)
    {
        if (IsPaused()) return;

        Offer(ForCredits("Demolish Facility", ZoneIcon(facility.typeZone()), Price,
            price => stringForKey("Demolishing this facility entirely, and freeing up its space for new construction, will cost %@.\n\n"
                + "Are you sure you want to continue?", price),
            (price, balance) => stringForKey("Demolishing this facility would cost %@, while you currently only have %@.", price, balance),
            () =>
            {
                if (site is not LMCity city || !city.facilities.Contains(facility) || !Charge(Price())) return;
                city.facilities.Remove(facility);
                Report("demolish_facility", facility.type, credits: -(long)Price());
            }));

        double Price() => FacilityDemolition * facility.demolishPrice(LMCurrentGame);
    }

    public void destroyModule(LMMine mine)
    {
        if (IsPaused()) return;

        Offer(ForCredits("Demolish Mine", "Icon_Outpost", Price,
            price => stringForKey("Demolishing this mine entirely, and freeing up its space for new construction, will cost %@.\n\n"
                + "Are you sure you want to continue?", price),
            (price, balance) => stringForKey("Demolishing this mine would cost %@, while you currently only have %@.", price, balance),
            () =>
            {
                if (site is not LMOutpost outpost || !outpost.modules.Contains(mine) || !Charge(Price())) return;
                outpost.modules.Remove(mine);
                outpost.depleteResources(LMCurrentGame, mine, new ResourceMapFiles(App.Services.Textures));
                Report("demolish_mine", mine.resourceID, credits: -(long)Price());
            }));

        double Price() => Math.Round(mine.demolishPrice());
    }

    /// <summary>The whole site, whatever the name says.</summary>
    public void destroyOutpost()
    {
        if (IsPaused()) return;

        var isCity = site is LMCity;
        Offer(ForCredits(isCity ? "Demolish City" : "Demolish Outpost", "Icon_Outpost", Price,
            price => isCity
                ? stringForKey("Demolishing this city entirely, and freeing up its space for new construction, will cost %@.\n\n"
                    + "Are you sure you want to continue?", price)
                : stringForKey("Demolishing this outpost entirely, and freeing up its space for new construction, will cost %@.\n\n"
                    + "Are you sure you want to continue?", price),
            (price, balance) => stringForKey("Demolishing this site would cost %@, while you currently only have %@.", price, balance),
            () =>
            {
                var price = Price();
                if (!Charge(price)) return;
                if (site is LMCity city) city.Remove(LMCurrentGame);
                else ((LMOutpost)site).Remove(LMCurrentGame);
                Report(isCity ? "demolish_colony" : "demolish_outpost", item: null, credits: -(long)price);
                goBack();
            }));

        double Price() => site.demolishPrice(LMCurrentGame);
    }

    private void SetDisabled(LMFacility facility, bool isDisabled)
    {
        facility.isDisabled = isDisabled;
        Report(isDisabled ? "disable_facility" : "enable_facility", facility.type);
    }

    private bool Charge(double price) => Purse.Shared(LMCurrentGame).Charge(price);
}
