using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What stands in a city or at an outpost, and the offer to build more. Without a heading: rows begin at 0.</summary>
public sealed class FacilitiesListTableViewController : LMBaseTableViewController
{
    public LMGame game { get; set; } = null!;
    public LMSite site { get; set; } = null!;

    /// <summary>The facility or mine whose panel is open: its row stays lit.</summary>
    public object? selected { get; set; }

    protected override void OnStarted() => tableView.Scroll.Vertical = game.hasCompletedTutorial || tableView.IsTooLong;

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections() => site switch
    {
        LMCity city => [[.. InOrder(city).Select(facility => Facility(city, facility)), NewFacility(city)]],
        LMOutpost outpost => [[.. outpost.modules.Select(Mine), ListRow.Plus(stringForKey("+ Build New Mine"))]],
        _ => throw new InvalidOperationException($"There are no facilities in a {site.GetType().Name}."),
    };

    /// <summary>By type, the best of each first. The city keeps them in this order.</summary>
    private static List<LMFacility> InOrder(LMCity city)
    {
        city.facilities.Sort((a, b) => (a.type, b.level).CompareTo((b.type, a.level)) is var order and not 0
            ? order
            : string.CompareOrdinal(a.facilityID, b.facilityID));
        return city.facilities;
    }

    private ListRow Facility(LMCity city, LMFacility facility)
    {
        var row = new ListRow(() => facility.fullName(game, includeOperatingLevel: true))
        {
            Key = facility,
            IsDim = () => facility.isDisabled,
            IsChosen = () => selected == facility,
        };
        if (facility.type == LMFacilityType.Empty)
            return row with { Title = () => stringForKey("Under Construction: %@", LMFacility.NameOf(game, facility.constructionType)) };

        return row with
        {
            Icon = $"Zone_{(int)facility.typeZone()}",
            Subtitle = () => facility.effectString(game, addPerMin: false, overrideDisabled: true, ", "),
        };
    }

    private ListRow Mine(LMMine mine) => new(() => $"{mine.name(game)} {TRConstants.stringWithRomanNumeral(mine.level)}")
    {
        Key = mine,
        Letters = LMMine.symbolForResource(mine.resourceID),
        Subtitle = () => stringForKey("%@ kg/min (+%@)",
            NumberText.Of(mine.standardHarvestAmountForIterationCount((long)LMGameIncrementCountPerMin), 2),
            LMFormatCurrency(mine.harvestReturnWithCount(game, (long)LMGameIncrementCountPerMin))),
        IsDim = () => mine.isDepleted,
        IsChosen = () => selected == mine,
    };

    private static ListRow NewFacility(LMCity city)
    {
        var spaces = city.FacilitySlotsAvailable();
        if (spaces == 1) return ListRow.Plus(stringForKey("+ Build New Facility (%@ available)", stringForKey("1 space")));
        if (spaces > 1)
            return ListRow.Plus(stringForKey("+ Build New Facility (%@ available)", stringForKey("%d spaces", NumberText.Of(spaces))));
        if (city is LMMoon) return ListRow.Plus(stringForKey("(All Spaces Filled)"));

        var price = city.FacilitySlotPrice();
        return ListRow.Plus(stringForKey("Next Facility at pop. %@", LMFormatPopulation(city.facilityNextThreshold()))) with
        {
            Length = ListRow.UsualLength,
            Subtitle = () => stringForKey("or spend %@ %@ now", NumberText.Of(price),
                stringForKey(price == 1 ? "Lumora Point" : "Lumora Points")),
        };
    }
}
