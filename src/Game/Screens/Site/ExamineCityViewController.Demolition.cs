using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// Switching off, and tearing down.
public sealed partial class ExamineCityViewController
{
    /// <summary>In thousands of credits, for each level and tier.</summary>
    private const int FacilityDemolition = 100;

    public void DisableFacility(LMFacility facility)
    {
        if (IsPaused()) return;

        if (facility.Type is < LMFacilityType.Habitations1HabUnit or > LMFacilityType.Habitations3HabDome)
        {
            SetDisabled(facility, true);
            return;
        }

        var question = LMCurrentGame.CanSupportFauna()
            ? StringForKey("Disabling a Hab facility will prevent anyone from living in it. If %@ becomes uninhabitable in the future, no one "
                + "will be able to seek refuge there until it is re-enabled.\n\nAre you sure you want to continue?",
                LMCurrentGame.LocalizedPlanetName())
            : StringForKey("Disabling a Hab facility will prevent anyone from living in it. Any population that cannot fit in the remaining "
                + "Hab facilities will be lost.\n\nAre you sure you want to continue?");
        Propose(new Deal("Disable Hab", "Zone_5", question) { Close = () => SetDisabled(facility, true) });
    }

    public void EnableFacility(LMFacility facility)
    {
        if (!IsPaused()) SetDisabled(facility, false);
    }

    public void DestroyFacility(LMFacility facility)
    {
        if (IsPaused()) return;

        var price = FacilityDemolition * facility.DemolishPrice(LMCurrentGame);
        Propose(ForCredits("Demolish Facility", ZoneIcon(facility.TypeZone()), price,
            StringForKey("Demolishing this facility entirely, and freeing up its space for new construction, will cost %@.\n\n"
                + "Are you sure you want to continue?", Credits(price)),
            balance => StringForKey("Demolishing this facility would cost %@, while you currently only have %@.", Credits(price), balance),
            () =>
            {
                if (Site is not LMCity city || !city.Facilities.Remove(facility)) return;
                Charge(price);
                Report("demolish_facility", facility.Type, credits: -(long)price);
            }));
    }

    public void DestroyModule(LMMine mine)
    {
        if (IsPaused()) return;

        var price = Math.Round(mine.DemolishPrice());
        Propose(ForCredits("Demolish Mine", "Icon_Outpost", price,
            StringForKey("Demolishing this mine entirely, and freeing up its space for new construction, will cost %@.\n\n"
                + "Are you sure you want to continue?", Credits(price)),
            balance => StringForKey("Demolishing this mine would cost %@, while you currently only have %@.", Credits(price), balance),
            () =>
            {
                if (Site is not LMOutpost outpost || !outpost.Modules.Remove(mine)) return;
                Charge(price);
                Report("demolish_mine", mine.ResourceID, credits: -(long)price);
                outpost.DepleteResources(LMCurrentGame, mine, new ResourceMapFiles(App.Services.Textures));
            }));
    }

    /// <summary>The whole site, whatever the name says.</summary>
    public void DestroyOutpost()
    {
        if (IsPaused()) return;

        var (isCity, price) = (Site is LMCity, Site.DemolishPrice(LMCurrentGame));
        Propose(ForCredits(isCity ? "Demolish City" : "Demolish Outpost", "Icon_Outpost", price,
            isCity
                ? StringForKey("Demolishing this city entirely, and freeing up its space for new construction, will cost %@.\n\n"
                    + "Are you sure you want to continue?", Credits(price))
                : StringForKey("Demolishing this outpost entirely, and freeing up its space for new construction, will cost %@.\n\n"
                    + "Are you sure you want to continue?", Credits(price)),
            balance => StringForKey("Demolishing this site would cost %@, while you currently only have %@.", Credits(price), balance),
            () =>
            {
                GoBack();
                if (!IsStanding(Site)) return;
                Charge(price);
                if (Site is LMCity city) city.Remove(LMCurrentGame);
                else ((LMOutpost)Site).Remove(LMCurrentGame);
                Report(isCity ? "demolish_colony" : "demolish_outpost", item: null, credits: -(long)price);
            }));
    }

    private void SetDisabled(LMFacility facility, bool isDisabled)
    {
        facility.IsDisabled = isDisabled;
        Report(isDisabled ? "disable_facility" : "enable_facility", facility.Type);
    }

    private void Charge(double price) => Purse.Shared(LMCurrentGame).Charge(price);
}
