using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// Upgrades of facilities take their time; mines are better at once.
public sealed partial class ExamineCityViewController
{
    private const int TicksPerMinute = 30;

    public void upgradeTapped(LMFacility facility)
    {
        if (IsPaused()) return;

        var price = facility.upgradePrice(LMCurrentGame);
        var effects = facility.upgradeEffectsString(LMCurrentGame).Replace(", ", "\n", StringComparison.Ordinal);
        Propose(ForCredits("Upgrade Facility", ZoneIcon(facility.typeZone()), price,
            stringForKey("Upgrading this facility will cost %@ and take %@. Once complete, the productivity of all effects will be increased:"
                + "\n\n%@\n\nWould you like to begin the upgrades now?",
                Credits(price), Duration(facility.upgradeTime(LMCurrentGame)), effects),
            balance => RefuseUpgrade(price, balance),
            () =>
            {
                if (facility.beginUpgrade(LMCurrentGame) == Purchase.Done)
                    Report("upgrade_facility", facility.type, credits: -price, toLevel: facility.levelMax + 1);
            }) with
        {
            Other = site is LMCity city && city.UpgradableFacilities().Count > 1 ? ("Upgrade All", UpgradeAllFacilities) : null,
        });
    }

    public void UpgradeAllFacilities()
    {
        var facilities = ((LMCity)site).UpgradableFacilities();
        var (count, price) = (NumberText.Of(facilities.Count), facilities.Sum(facility => facility.upgradePrice(LMCurrentGame)));
        Propose(ForCredits("Upgrade All", "Icon_Outpost", price,
            stringForKey("There are %@ facilities in this city that can be upgraded. Doing so would cost a total of %@.\n\n"
                + "Are you sure you want to proceed?", count, Credits(price)),
            balance => stringForKey("There are %@ facilities in this city that can be upgraded. Doing so would cost a total of %@, but "
                + "we only have %@.", count, Credits(price), balance),
            () => facilities.ForEach(facility => facility.beginUpgrade(LMCurrentGame))));
    }

    public void upgradeModuleTapped(LMMine mine)
    {
        if (IsPaused()) return;

        var price = mine.upgradePrice();
        var harvest = mine.harvestAmountForLevelAndIterationCount(mine.level + 1, TicksPerMinute);
        Propose(ForCredits("Upgrade Mine", "Icon_Outpost", price,
            stringForKey("Upgrading this mine will cost %@. Once complete, the productivity will be increased to:\n\n"
                + "%@ kg/min (+%@)\n\nWould you like to order the upgrades now?",
                Credits(price), NumberText.Of(harvest), Credits(harvest * ValueOf(mine.resourceID))),
            balance => RefuseUpgrade(price, balance),
            () =>
            {
                if (!Upgrade(mine)) return;
                Report("upgrade_mine", mine.resourceID, credits: -(long)price, toLevel: mine.level);
                if (LMCurrentGame.tutorialStep == TutorialStep.TapResearch) TutorialHighlight.At(Stage, returnButton.Node.frame());
            }) with
        {
            Other = site is LMOutpost outpost && outpost.UpgradableMines().Count > 1 ? ("Upgrade All", UpgradeAllModules) : null,
        });
    }

    public void UpgradeAllModules()
    {
        var mines = ((LMOutpost)site).UpgradableMines();
        var (count, price) = (NumberText.Of(mines.Count), mines.Sum(mine => mine.upgradePrice()));
        Propose(ForCredits("Upgrade All", "Icon_Outpost", price,
            stringForKey("There are %@ mines in this outpost that can be upgraded. Doing so would cost a total of %@.\n\n"
                + "Are you sure you want to proceed?", count, Credits(price)),
            balance => stringForKey("There are %@ mines in this outpost that can be upgraded. Doing so would cost a total of %@, but we "
                + "only have %@.", count, Credits(price), balance),
            () => mines.ForEach(mine => Upgrade(mine))));
    }

    private static string RefuseUpgrade(double price, string balance) =>
        stringForKey("Upgrading this facility would cost %@, while you currently only have %@.", Credits(price), balance);

    private bool Upgrade(LMMine mine)
    {
        if (!mine.canBeUpgraded() || !Purse.Shared(LMCurrentGame).Charge(mine.upgradePrice())) return false;

        mine.upgrade();
        return true;
    }

    /// <summary>What a kilogram brings under the people's policies.</summary>
    private double ValueOf(LMMineResource resource) => LMMine.priceForResource(LMCurrentGame, resource)
        * (1 + LMCultureEffectRange * LMCurrentGame.politics) * (1 - LMCultureEffectRange * LMCurrentGame.values);
}
