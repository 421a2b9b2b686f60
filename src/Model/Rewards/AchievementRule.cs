using System.Collections.Immutable;

namespace Oravine.Model;

public enum ClaimStatus { None, Available, Received }

/// <param name="Number">By which it is reported and saved.</param>
/// <param name="Condition">What the player has to do. In English, as all its texts.</param>
/// <param name="Picture">A sign.</param>
public sealed record AchievementRule(
    int Number, string Title, string Condition, string Description, string Picture, params ImmutableArray<Reward> Rewards);
