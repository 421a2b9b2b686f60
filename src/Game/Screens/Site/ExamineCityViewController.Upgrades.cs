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

        var others = site is LMCity city && city.UpgradableFacilities().Count > 1;
        Offer(ForCredits("Upgrade Facility", ZoneIcon(facility.typeZone()), () => facility.upgradePrice(LMCurrentGame),
            price => stringForKey("Upgrading this facility will cost %@ and take %@. Once complete, the productivity of all effects will "
                + "be increased:\n\n%@\n\nWould you like to begin the upgrades now?",
                price, Duration(facility.upgradeTime(LMCurrentGame)),
                facility.upgradeEffectsString(LMCurrentGame).Replace(", ", "\n", StringComparison.Ordinal)),
            RefuseUpgrade,
            () =>
            {
                var price = facility.upgradePrice(LMCurrentGame);
                if (facility.beginUpgrade(LMCurrentGame) == Purchase.Done)
                    Report("upgrade_facility", facility.type, credits: -price, toLevel: facility.levelMax + 1);
            }) with { Other = others ? ("Upgrade All", UpgradeAllFacilities) : null });
    }

    public void UpgradeAllFacilities()
    {
        var facilities = ((LMCity)site).UpgradableFacilities();
        Offer(ForCredits("Upgrade All", "Icon_Outpost", () => Upgradable().Sum(facility => facility.upgradePrice(LMCurrentGame)),
            price => stringForKey("There are %@ facilities in this city that can be upgraded. Doing so would cost a total of %@.\n\n"
                + "Are you sure you want to proceed?", NumberText.Of(facilities.Count), price),
            (price, balance) => stringForKey("There are %@ facilities in this city that can be upgraded. Doing so would cost a total of %@, but "
                + "we only have %@.", NumberText.Of(facilities.Count), price, balance),
            () => Upgradable().ForEach(facility => facility.beginUpgrade(LMCurrentGame))));

        List<LMFacility> Upgradable() => facilities.FindAll(facility => facility.canBeUpgraded());
    }

    public void upgradeModuleTapped(LMMine mine)
    {
        if (IsPaused()) return;

        var others = site is LMOutpost outpost && outpost.UpgradableMines().Count > 1;
        Offer(ForCredits("Upgrade Mine", "Icon_Outpost", mine.upgradePrice,
            price => stringForKey("Upgrading this mine will cost %@. Once complete, the productivity will be increased to:\n\n"
                + "%@ kg/min (+%@)\n\nWould you like to order the upgrades now?",
                price, NumberText.Of(NextHarvest(mine)), LMFormatCurrency(NextReturn(mine))),
            RefuseUpgrade,
            () =>
            {
                var price = mine.upgradePrice();
                if (!Upgrade(mine)) return;
                Report("upgrade_mine", mine.resourceID, credits: -(long)price, toLevel: mine.level);
                if (LMCurrentGame.tutorialStep == TutorialStep.TapResearch) TutorialHighlight.At(Stage, returnButton.Node.frame());
            }) with { Other = others ? ("Upgrade All", UpgradeAllModules) : null });
    }

    public void UpgradeAllModules()
    {
        var mines = ((LMOutpost)site).UpgradableMines();
        Offer(ForCredits("Upgrade All", "Icon_Outpost", () => mines.Sum(mine => mine.upgradePrice()),
            price => stringForKey("There are %@ mines in this outpost that can be upgraded. Doing so would cost a total of %@.\n\n"
                + "Are you sure you want to proceed?", NumberText.Of(mines.Count), price),
            (price, balance) => stringForKey("There are %@ mines in this outpost that can be upgraded. Doing so would cost a total of %@, but we "
                + "only have %@.", NumberText.Of(mines.Count), price, balance),
            () => mines.ForEach(mine => Upgrade(mine))));
    }

    private static string RefuseUpgrade(string price, string balance) =>
        stringForKey("Upgrading this facility would cost %@, while you currently only have %@.", price, balance);

    private bool Upgrade(LMMine mine)
    {
        if (!mine.canBeUpgraded() || !Purse.Shared(LMCurrentGame).Charge(mine.upgradePrice())) return false;

        mine.upgrade();
        return true;
    }

    private static double NextHarvest(LMMine mine) => mine.harvestAmountForLevelAndIterationCount(mine.level + 1, TicksPerMinute);

    /// <summary>By the same rule as the mine's own.</summary>
    private double NextReturn(LMMine mine) => NextHarvest(mine) * LMMine.priceForResource(LMCurrentGame, mine.resourceID)
        * (1 + LMCultureEffectRange * LMCurrentGame.politics) * (1 - LMCultureEffectRange * LMCurrentGame.values);
}
