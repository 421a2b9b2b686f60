using System.Collections.Immutable;
using Oravine.Core;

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

    public static IReadOnlyList<long> populationLevels() => Levels;

    public virtual int FacilitySlotsAvailable()
    {
        if (!isErisable() && !anyFacilitiesUnderConstruction()) return 1;

        var people = Math.Ceiling(population);
        var reached = Levels.Count(level => level <= people);
        return Math.Max(0, purchasedFacilities + reached - facilities.Count);
    }

    /// <summary>The population at which the next place opens.</summary>
    public double facilityNextThreshold()
    {
        var people = Math.Ceiling(population);
        for (var i = facilities.Count; i < Levels.Length; i++)
        {
            if (Levels[i] > people) return Levels[i];
        }

        Log.Write("ERROR: ERROR IN facilityNextThreshold");
        return 0;
    }

    /// <summary>In Lumora Points.</summary>
    public int FacilitySlotPrice() => Math.Max(1, (facilities.Count + 1) / 2);

    /// <summary>Opens one more place at once, if the player can pay for it.</summary>
    public Purchase BuyFacilitySlot(LMGame game)
    {
        var price = FacilitySlotPrice();
        if (game.Surroundings.Account.lumoraPoints < price) return Purchase.TooExpensive;

        purchasedFacilities++;
        game.changeLumoraPoints(-price);
        return Purchase.Done;
    }

    /// <summary>For a player who has bought a place and then builds nothing on it.</summary>
    public void ReturnFacilitySlot(LMGame game, int pointsPaid)
    {
        if (purchasedFacilities == 0) return;

        purchasedFacilities--;
        game.changeLumoraPoints(pointsPaid);
    }

    public bool anyFacilitiesUnderConstruction() => facilities.Exists(facility => facility.type == LMFacilityType.Empty);

    public List<LMFacility> UpgradableFacilities() => facilities.FindAll(facility => facility.canBeUpgraded());

    public List<LMFacility> HurryableFacilities() => facilities.FindAll(facility => facility.isBuilding() || facility.isUpgrading());

    /// <summary>Puts up one that is finished.</summary>
    public LMFacility addFacilityOfLevel(LMGame game, LMFacilityType facilityID, int level)
    {
        var facility = LMFacility.facilityOfTypeAndLevelInCity(game, facilityID, level, this);
        facilities.Add(facility);
        return facility;
    }
}
