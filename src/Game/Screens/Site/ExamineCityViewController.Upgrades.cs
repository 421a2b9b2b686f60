using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// Upgrades of facilities take their time; mines are better at once.
public sealed partial class ExamineCityViewController
{
    private const int TicksPerMinute = 30;

    public void UpgradeTapped(LMFacility facility)
    {
        if (IsPaused()) return;

        var price = facility.UpgradePrice(LMCurrentGame);
        var effects = facility.UpgradeEffectsString(LMCurrentGame).Replace(", ", "\n", StringComparison.Ordinal);
        Propose(ForCredits("Upgrade Facility", ZoneIcon(facility.TypeZone()), price,
            StringForKey("Upgrading this facility will cost %@ and take %@. Once complete, the productivity of all effects will be increased:"
                + "\n\n%@\n\nWould you like to begin the upgrades now?",
                Credits(price), Duration(facility.UpgradeTime(LMCurrentGame)), effects),
            balance => RefuseUpgrade(price, balance),
            () =>
            {
                if (facility.BeginUpgrade(LMCurrentGame) == Purchase.Done)
                    Report("upgrade_facility", facility.Type, credits: -price, toLevel: facility.LevelMax + 1);
            }) with
        {
            Other = Site is LMCity city && city.UpgradableFacilities().Count > 1 ? ("Upgrade All", UpgradeAllFacilities) : null,
        });
    }

    public void UpgradeAllFacilities()
    {
        var facilities = ((LMCity)Site).UpgradableFacilities();
        var (count, price) = (NumberText.Of(facilities.Count), facilities.Sum(facility => facility.UpgradePrice(LMCurrentGame)));
        Propose(ForCredits("Upgrade All", "Icon_Outpost", price,
            StringForKey("There are %@ facilities in this city that can be upgraded. Doing so would cost a total of %@.\n\n"
                + "Are you sure you want to proceed?", count, Credits(price)),
            balance => StringForKey("There are %@ facilities in this city that can be upgraded. Doing so would cost a total of %@, but "
                + "we only have %@.", count, Credits(price), balance),
            () => facilities.ForEach(facility => facility.BeginUpgrade(LMCurrentGame))));
    }

    public void UpgradeModuleTapped(LMMine mine)
    {
        if (IsPaused()) return;

        var price = mine.UpgradePrice();
        var harvest = mine.HarvestAmountForLevelAndIterationCount(mine.Level + 1, TicksPerMinute);
        Propose(ForCredits("Upgrade Mine", "Icon_Outpost", price,
            StringForKey("Upgrading this mine will cost %@. Once complete, the productivity will be increased to:\n\n"
                + "%@ kg/min (+%@)\n\nWould you like to order the upgrades now?",
                Credits(price), NumberText.Of(harvest), Credits(harvest * ValueOf(mine.ResourceID))),
            balance => RefuseUpgrade(price, balance),
            () =>
            {
                if (!Upgrade(mine)) return;
                Report("upgrade_mine", mine.ResourceID, credits: -(long)price, toLevel: mine.Level);
                if (LMCurrentGame.TutorialStep == TutorialStep.TapResearch) TutorialHighlight.At(Stage, returnButton.Node.Frame());
            }) with
        {
            Other = Site is LMOutpost outpost && outpost.UpgradableMines().Count > 1 ? ("Upgrade All", UpgradeAllModules) : null,
        });
    }

    public void UpgradeAllModules()
    {
        var mines = ((LMOutpost)Site).UpgradableMines();
        var (count, price) = (NumberText.Of(mines.Count), mines.Sum(mine => mine.UpgradePrice()));
        Propose(ForCredits("Upgrade All", "Icon_Outpost", price,
            StringForKey("There are %@ mines in this outpost that can be upgraded. Doing so would cost a total of %@.\n\n"
                + "Are you sure you want to proceed?", count, Credits(price)),
            balance => StringForKey("There are %@ mines in this outpost that can be upgraded. Doing so would cost a total of %@, but we "
                + "only have %@.", count, Credits(price), balance),
            () => mines.ForEach(mine => Upgrade(mine))));
    }

    private static string RefuseUpgrade(double price, string balance) =>
        StringForKey("Upgrading this facility would cost %@, while you currently only have %@.", Credits(price), balance);

    private bool Upgrade(LMMine mine)
    {
        if (!mine.CanBeUpgraded() || !Purse.Shared(LMCurrentGame).Charge(mine.UpgradePrice())) return false;

        mine.Upgrade();
        return true;
    }

    /// <summary>What a kilogram brings under the people's policies.</summary>
    private double ValueOf(LMMineResource resource) => LMMine.PriceForResource(LMCurrentGame, resource)
        * (1 + LMCultureEffectRange * LMCurrentGame.Politics) * (1 - LMCultureEffectRange * LMCurrentGame.Values);
}
