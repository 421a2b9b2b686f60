using System.Collections.Immutable;

namespace Oravine.Model;

// The places for facilities: each level of population opens one more, and the player may buy some.
public partial class LMCity
{
    private static readonly ImmutableArray<long> Levels =
    [
        0, 25, 50, 100, 250, 500, 1000, 2500, 5000, 10_000, 25_000, 50_000, 100_000, 250_000, 500_000,
        1_000_000, 2_500_000, 5_000_000, 10_000_000, 25_000_000, 50_000_000, 100_000_000, 250_000_000, 500_000_000,
        1_000_000_000, 2_500_000_000, 5_000_000_000, 10_000_000_000, 25_000_000_000, 50_000_000_000, 100_000_000_000,
        250_000_000_000, 500_000_000_000, 1_000_000_000_000,
    ];

    public static IReadOnlyList<long> PopulationLevels() => Levels;

    public virtual int FacilitySlotsAvailable()
    {
        if (!IsErisable() && !AnyFacilitiesUnderConstruction()) return 1;

        var people = Math.Ceiling(Population);
        var reached = Levels.Count(level => level <= people);
        return Math.Max(0, PurchasedFacilities + reached - Facilities.Count);
    }

    /// <summary>The population at which the next place opens; none beyond the last level. Bought places take none of these levels.</summary>
    public double? FacilityNextThreshold()
    {
        var people = Math.Ceiling(Population);
        for (var i = Math.Max(0, Facilities.Count - PurchasedFacilities); i < Levels.Length; i++)
        {
            if (Levels[i] > people) return Levels[i];
        }

        return null;
    }

    /// <summary>In Lumora Points.</summary>
    public int FacilitySlotPrice() => Math.Max(1, (Facilities.Count + 1) / 2);

    /// <summary>Opens one more place at once, if the player can pay for it.</summary>
    public Purchase BuyFacilitySlot(LMGame game, Price? agreed = null)
    {
        var answer = Price.Points(FacilitySlotPrice()).Pay(game, agreed);
        if (answer != Purchase.Done) return answer;

        PurchasedFacilities++;
        game.SaveGame();
        return Purchase.Done;
    }

    /// <summary>For a player who has bought a place and then builds nothing on it.</summary>
    public void ReturnFacilitySlot(LMGame game, int pointsPaid)
    {
        if (PurchasedFacilities == 0) return;

        PurchasedFacilities--;
        game.ChangeLumoraPoints(pointsPaid);
    }

    public bool AnyFacilitiesUnderConstruction() => Facilities.Exists(facility => facility.Type == LMFacilityType.Empty);

    public List<LMFacility> UpgradableFacilities() => Facilities.FindAll(facility => facility.CanBeUpgraded());

    public Price UpgradeAllPrice(LMGame game) => Price.Credits(UpgradableFacilities().Sum(facility => facility.UpgradePrice(game)));

    /// <summary>All or none.</summary>
    public Purchase UpgradeAll(LMGame game, Price? agreed = null)
    {
        if (UpgradeAllPrice(game).Refusal(game, agreed) is { } refusal) return refusal;

        foreach (var facility in UpgradableFacilities()) facility.BeginUpgrade(game);
        return Purchase.Done;
    }

    public Price HurryAllPrice(LMGame game) => Price.Points(HurryableFacilities().Sum(facility =>
        facility.IsBuilding() ? facility.HurryConstructionCost(game) : facility.HurryUpgradeCost(game)));

    /// <summary>All or none.</summary>
    public Purchase HurryAll(LMGame game, Price? agreed = null)
    {
        if (HurryAllPrice(game).Refusal(game, agreed) is { } refusal) return refusal;

        game.TellTogether(() =>
        {
            foreach (var facility in HurryableFacilities())
            {
                if (facility.IsBuilding()) facility.HurryConstruction(game);
                else facility.HurryUpgrade(game);
            }
        });
        return Purchase.Done;
    }

    public List<LMFacility> HurryableFacilities() => Facilities.FindAll(facility => facility.IsBuilding() || facility.IsUpgrading());

    /// <summary>Puts up one that is finished.</summary>
    public LMFacility AddFacilityOfLevel(LMGame game, LMFacilityType facilityID, int level)
    {
        var facility = LMFacility.FacilityOfTypeAndLevelInCity(game, facilityID, level, this);
        Facilities.Add(facility);
        return facility;
    }
}
