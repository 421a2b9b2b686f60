using System.Collections.Immutable;

namespace Oravine.Model;

/// <param name="Picture">Of all that the day brings.</param>
public sealed record SignInDay(string Picture, params ImmutableArray<Reward> Rewards)
{
    /// <summary>Bags hold what they hold.</summary>
    public bool CanBeDoubled => Rewards.Length == 1;
}

/// <summary>What the days of the calendar bring.</summary>
public static class ConfigurationTable
{
    private const int Small = 500_000, Usual = 700_000, Large = 1_000_000;

    public static readonly ImmutableArray<SignInDay> Days =
    [
        Credits(Small), Points(3), Hours(1), Credits(Usual), Points(4), Hours(2), OneGovernor(),
        new("oneYuan", Reward.Points(10), Reward.Hours(10)),
        Points(5), Hours(3), Credits(Usual), Points(8), Hours(4), TwoGovernors(),
        Credits(Usual), Points(3), Hours(1), Credits(Large), Points(4), Hours(2), OneGovernor(),
        new("Energy gift package One", Reward.Points(15), Reward.Credits(1_500_000)),
        Points(8), Hours(3), Credits(Large), Points(8), Hours(4), TwoGovernors(),
        Credits(Large),
        new("Fast forward gift package One", Reward.Points(15), Reward.Hours(10)),
    ];

    private static SignInDay Credits(int amount) => new("CreditTier_3", Reward.Credits(amount));
    private static SignInDay Points(int amount) => new("Currency_LP", Reward.Points(amount));
    private static SignInDay Hours(int amount) => new("FFTier_1", Reward.Hours(amount));
    private static SignInDay OneGovernor() => new("GovernorPack_1", Reward.Cards(2));
    private static SignInDay TwoGovernors() => new("GovernorPack_2", Reward.Cards(3, governors: 2));
}
