using Oravine.Model;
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

        if (facility.type is < LMFacilityType.Habitations1HabUnit or > LMFacilityType.Habitations3HabDome)
        {
            SetDisabled(facility, true);
            return;
        }

        var question = LMCurrentGame.canSupportFauna()
            ? stringForKey("Disabling a Hab facility will prevent anyone from living in it. If %@ becomes uninhabitable in the future, no one "
                + "will be able to seek refuge there until it is re-enabled.\n\nAre you sure you want to continue?",
                LMCurrentGame.localizedPlanetName())
            : stringForKey("Disabling a Hab facility will prevent anyone from living in it. Any population that cannot fit in the remaining "
                + "Hab facilities will be lost.\n\nAre you sure you want to continue?");
        Propose(new Deal("Disable Hab", "Zone_5", question) { Close = () => SetDisabled(facility, true) });
    }

    public void enableFacility(LMFacility facility)
    {
        if (!IsPaused()) SetDisabled(facility, false);
    }

    public void destroyFacility(LMFacility facility)
    {
        if (IsPaused()) return;

        var price = FacilityDemolition * facility.demolishPrice(LMCurrentGame);
        Propose(ForCredits("Demolish Facility", ZoneIcon(facility.typeZone()), price,
            stringForKey("Demolishing this facility entirely, and freeing up its space for new construction, will cost %@.\n\n"
                + "Are you sure you want to continue?", Credits(price)),
            balance => stringForKey("Demolishing this facility would cost %@, while you currently only have %@.", Credits(price), balance),
            () =>
            {
                if (site is not LMCity city || !city.facilities.Remove(facility)) return;
                Charge(price);
                Report("demolish_facility", facility.type, credits: -(long)price);
            }));
    }

    public void destroyModule(LMMine mine)
    {
        if (IsPaused()) return;

        var price = Math.Round(mine.demolishPrice());
        Propose(ForCredits("Demolish Mine", "Icon_Outpost", price,
            stringForKey("Demolishing this mine entirely, and freeing up its space for new construction, will cost %@.\n\n"
                + "Are you sure you want to continue?", Credits(price)),
            balance => stringForKey("Demolishing this mine would cost %@, while you currently only have %@.", Credits(price), balance),
            () =>
            {
                if (site is not LMOutpost outpost || !outpost.modules.Remove(mine)) return;
                Charge(price);
                Report("demolish_mine", mine.resourceID, credits: -(long)price);
                outpost.depleteResources(LMCurrentGame, mine, new ResourceMapFiles(App.Services.Textures));
            }));
    }

    /// <summary>The whole site, whatever the name says.</summary>
    public void destroyOutpost()
    {
        if (IsPaused()) return;

        var (isCity, price) = (site is LMCity, site.demolishPrice(LMCurrentGame));
        Propose(ForCredits(isCity ? "Demolish City" : "Demolish Outpost", "Icon_Outpost", price,
            isCity
                ? stringForKey("Demolishing this city entirely, and freeing up its space for new construction, will cost %@.\n\n"
                    + "Are you sure you want to continue?", Credits(price))
                : stringForKey("Demolishing this outpost entirely, and freeing up its space for new construction, will cost %@.\n\n"
                    + "Are you sure you want to continue?", Credits(price)),
            balance => stringForKey("Demolishing this site would cost %@, while you currently only have %@.", Credits(price), balance),
            () =>
            {
                goBack();
                if (!IsStanding(site)) return;
                Charge(price);
                if (site is LMCity city) city.Remove(LMCurrentGame);
                else ((LMOutpost)site).Remove(LMCurrentGame);
                Report(isCity ? "demolish_colony" : "demolish_outpost", item: null, credits: -(long)price);
            }));
    }

    private void SetDisabled(LMFacility facility, bool isDisabled)
    {
        facility.isDisabled = isDisabled;
        Report(isDisabled ? "disable_facility" : "enable_facility", facility.type);
    }

    private void Charge(double price) => Purse.Shared(LMCurrentGame).Charge(price);
}
