using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>What a transmission offers.</summary>
public enum AdReward { FreeLPs, AdLPs, CreditBoostMines, CreditBoostCulture, CreditBoostBoth, BirthrateBoost }

/// <summary>From where the offer comes: a ship that passes, or a neighbour whom the player has called.</summary>
public enum AdLocation { IncomingTransmission, RadioButton }

/// <param name="Accept">What the player answers.</param>
/// <param name="Offer">With a place for the amount.</param>
/// <param name="Received">With places for a boost's percentage and the time that it lasts.</param>
public sealed record AdRewardRule(AdReward Reward, string Picture, string Accept, string Offer, string Received = "")
{
    public bool IsBoost => Received != "";
}

public static class AdRewardRules
{
    private const string Supplies = "They are offering us supplies worth %@ LP, free of charge!";

    /// <summary>In the order of <see cref="AdReward"/>.</summary>
    public static readonly ImmutableArray<AdRewardRule> All =
    [
        new(AdReward.FreeLPs, "LPTier_4", "Collect", Supplies),
        new(AdReward.AdLPs, "LPTier_4", "Free Lumora Points", Supplies),
        new(AdReward.CreditBoostMines, "CreditTier_2", "Mining Revenue Boost",
            "Their engineers could bring our mining revenue to %@%% for an hour!",
            "Congratulations! Our mines now bring in %@%% of their usual revenue. This boost will end in %@."),
        new(AdReward.CreditBoostCulture, "CreditTier_2", "Culture Revenue Boost",
            "Their artists could bring our cultural revenue to %@%% for an hour!",
            "Congratulations! Our culture now brings in %@%% of its usual revenue. This boost will end in %@."),
        new(AdReward.CreditBoostBoth, "CreditTier_3", "Revenue Boost",
            "Their traders could bring our mining AND culture revenue to %@%% for an hour!",
            "Congratulations! Our mines and our culture now bring in %@%% of their usual revenue. This boost will end in %@."),
        new(AdReward.BirthrateBoost, "Icon_Birthrate", "Birthrate Boost",
            "Their doctors could bring our birthrate to %@%% for an hour!",
            "Congratulations! Our birthrate is now at %@%% of its usual level. This boost will end in %@."),
    ];

    public static AdRewardRule Rule(this AdReward reward) => All[(int)reward];
}
