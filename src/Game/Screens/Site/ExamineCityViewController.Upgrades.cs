using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// Upgrades of facilities take their time; mines are better at once.
public sealed partial class ExamineCityViewController
{
    private const int TicksPerMinute = 30;

    private const string UpgradeRefusal = "Upgrading this facility would cost %@, while you currently only have %@.";

    public void UpgradeTapped(LMFacility facility)
    {
        new Offer(
            StringForKey("Upgrade Facility"), ZoneIcon(facility.TypeZone()), () => Price.Credits(facility.UpgradePrice(Game)),
            price => StringForKey("Upgrading this facility will cost %@ and take %@. Once complete, the productivity of all effects will be "
                + "increased:\n\n%@\n\nWould you like to begin the upgrades now?",
                price.ToString(), Duration(facility.UpgradeTime(Game)), facility.UpgradeEffectsString(Game)),
            agreed => facility.BeginUpgrade(Game, agreed))
        {
            TooExpensive = Refusal(UpgradeRefusal),
            Other = Site is LMCity city && city.UpgradableFacilities().Count > 1 ? UpgradeAll(UpgradeAllFacilities) : null,
        }.Ask(Stage);
    }

    public void UpgradeAllFacilities()
    {
        var city = (LMCity)Site;
        var count = NumberText.Of(city.UpgradableFacilities().Count);
        new Offer(
            StringForKey("Upgrade All"), "Zone_5", () => city.UpgradeAllPrice(Game),
            price => StringForKey("There are %@ facilities in this city that can be upgraded. Doing so would cost a total of %@.\n\n"
                + "Are you sure you want to proceed?", count, price.ToString()),
            agreed => city.UpgradeAll(Game, agreed))
        {
            TooExpensive = (price, balance) => StringForKey("There are %@ facilities in this city that can be upgraded. Doing so would cost a "
                + "total of %@, but we only have %@.", count, price.ToString(), price.TextOf(balance)),
        }.Ask(Stage);
    }

    public void UpgradeModuleTapped(LMMine mine)
    {
        var harvest = mine.HarvestAmountForLevelAndIterationCount(mine.Level + 1, TicksPerMinute);
        new Offer(
            StringForKey("Upgrade Mine"), "Icon_Outpost", () => Price.Credits(mine.UpgradePrice()),
            price => StringForKey("Upgrading this mine will cost %@. Once complete, the productivity will be increased to:\n\n"
                + "%@ kg/min (+%@)\n\nWould you like to order the upgrades now?",
                price.ToString(), NumberText.Of(harvest), LMFormatCurrency(harvest * LMMine.ValueOf(Game, mine.ResourceID))),
            agreed => mine.Upgrade(Game, agreed))
        {
            TooExpensive = Refusal(UpgradeRefusal),
            Other = Site is LMOutpost outpost && outpost.UpgradableMines().Count > 1 ? UpgradeAll(UpgradeAllModules) : null,
            Done = () =>
            {
                if (Game.TutorialStep == TutorialStep.TapResearch) TutorialHighlight.At(Stage, returnButton.Node.Frame());
            },
        }.Ask(Stage);
    }

    public void UpgradeAllModules()
    {
        var outpost = (LMOutpost)Site;
        var count = NumberText.Of(outpost.UpgradableMines().Count);
        new Offer(
            StringForKey("Upgrade All"), "Icon_Outpost", outpost.UpgradeAllPrice,
            price => StringForKey("There are %@ mines in this outpost that can be upgraded. Doing so would cost a total of %@.\n\n"
                + "Are you sure you want to proceed?", count, price.ToString()),
            agreed => outpost.UpgradeAll(Game, agreed))
        {
            TooExpensive = (price, balance) => StringForKey("There are %@ mines in this outpost that can be upgraded. Doing so would cost a "
                + "total of %@, but we only have %@.", count, price.ToString(), price.TextOf(balance)),
        }.Ask(Stage);
    }

    private static PopupButton UpgradeAll(Action tapped) => new(StringForKey("Upgrade All"), tapped);
}
