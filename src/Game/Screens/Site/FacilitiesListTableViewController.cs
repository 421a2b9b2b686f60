using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What stands in a city or at an outpost, and the offer to build more. Without a heading: rows begin at 0.</summary>
public sealed class FacilitiesListTableViewController(LMGame game, LMSite site) : LMBaseTableViewController
{
    /// <summary>The facility or mine whose panel is open: its row stays lit.</summary>
    public object? Selected { get; set; }

    /// <summary>A facility or a mine.</summary>
    public event Action<object>? Chosen;

    public event Action? WantsMore;

    protected override void OnStarted() => TableView.Scroll.Vertical = game.HasCompletedTutorial || TableView.IsTooLong;

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections() => site switch
    {
        LMCity city => [[.. InOrder(city).Select(facility => Facility(city, facility)), More(NewFacility(city))]],
        LMOutpost outpost => [[.. outpost.Modules.Select(Mine), More(ListRow.Plus(StringForKey("+ Build New Mine")))]],
        _ => throw new InvalidOperationException($"There are no facilities in a {site.GetType().Name}."),
    };

    /// <summary>By type, the best of each first. The city keeps them in this order.</summary>
    private static List<LMFacility> InOrder(LMCity city)
    {
        city.Facilities.Sort((a, b) => (a.Type, b.Level).CompareTo((b.Type, a.Level)) is var order and not 0
            ? order
            : string.CompareOrdinal(a.FacilityID, b.FacilityID));
        return city.Facilities;
    }

    private ListRow Facility(LMCity city, LMFacility facility)
    {
        var row = new ListRow(() => facility.FullName(game, includeOperatingLevel: true))
        {
            Key = facility,
            IsDim = () => facility.IsDisabled,
            IsChosen = () => Selected == facility,
            Tapped = () => Chosen?.Invoke(facility),
        };
        if (facility.Type == LMFacilityType.Empty)
            return row with { Title = () => StringForKey("Under Construction: %@", LMFacility.NameOf(game, facility.ConstructionType)) };

        return row with
        {
            Icon = $"Zone_{(int)facility.TypeZone()}",
            Subtitle = () => facility.EffectString(game, addPerMin: false, overrideDisabled: true, LMLocalization.Language.ListComma),
        };
    }

    private ListRow Mine(LMMine mine) => new(() => $"{mine.Name(game)} {TRConstants.StringWithRomanNumeral(mine.Level)}")
    {
        Key = mine,
        Letters = LMMine.SymbolForResource(mine.ResourceID),
        Subtitle = () => StringForKey("%@ kg/min (+%@)",
            NumberText.Of(mine.StandardHarvestAmountForIterationCount((long)LMGameIncrementCountPerMin), 2),
            LMFormatCurrency(mine.HarvestReturnWithCount(game, (long)LMGameIncrementCountPerMin))),
        IsDim = () => mine.IsDepleted,
        IsChosen = () => Selected == mine,
        Tapped = () => Chosen?.Invoke(mine),
    };

    private ListRow More(ListRow row) => row with { Tapped = () => WantsMore?.Invoke() };

    private static ListRow NewFacility(LMCity city)
    {
        var spaces = city.FacilitySlotsAvailable();
        if (spaces == 1) return ListRow.Plus(StringForKey("+ Build New Facility (%@ available)", StringForKey("1 space")));
        if (spaces > 1)
            return ListRow.Plus(StringForKey("+ Build New Facility (%@ available)", StringForKey("%d spaces", NumberText.Of(spaces))));
        if (city is LMMoon) return ListRow.Plus(StringForKey("(All Spaces Filled)")) with { CanTap = false };

        var price = Price.Points(city.FacilitySlotPrice());
        var (title, line) = city.FacilityNextThreshold() is { } people
            ? (StringForKey("Next Facility at pop. %@", LMFormatPopulation(people)),
                StringForKey("or spend %@ %@ now", NumberText.Of(price.Amount), Offer.PointsWord(price)))
            : ($"+ {StringForKey("Add New Facility")}", $"{price}");
        return ListRow.Plus(title) with { Length = ListRow.UsualLength, Subtitle = () => line };
    }
}
