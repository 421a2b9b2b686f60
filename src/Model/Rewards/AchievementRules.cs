/*
 * Holds the table of achievements with their rewards, and tells from an account's two lists how
 * far the player is with each. Other code reaches an achievement by its Number, which the account
 * stores; ClaimStatusOf turns that into a status, and CanReceiveAny asks it for the whole table.
 * Nothing here changes the account or pays a reward.
 */
using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>What is remembered of a player, whichever game it happened in, and what it pays once.</summary>
public static class AchievementRules
{
    /// <summary>
    /// Names for numbers in the table below, so their values must stay unique among its entries.
    /// </summary>
    public const int Rhodium = 0, Shared = 11, Novice = 12;

    /// <summary>
    /// The Number ties an entry to saved accounts and to ResearchGoals, which rewards 3 to 7 for
    /// the spaceport, orbital mirror, ice launcher, coral reef and creche. Renumbering an entry
    /// would hand its status to another one; changing only the place in the list would not.
    /// </summary>
    public static readonly ImmutableArray<AchievementRule> All =
    [
        new(Rhodium, "The rarest metal", "Successful research on rhodium", "Success in research is one thing, finding it is another",
            "rarest metal", Reward.Credits(4_000_000)),
        new(1, "A lucky hand", "Buy a gold pack of governor cards", "The cards have landed!", "Oh, he said", Reward.Points(350)),
        new(2, "Gotham", "Crime rates have risen in a city", "Simple folk, honest customs", "Gotham", Research),
        new(3, "Is the satellite ready?", "Successful research on the spaceport", "Will there be a stop for space travellers, too?",
            "satellite ready", Research),
        new(4, "The most effective way to warm up", "Successful research on the orbital mirror", "Control the temperature, start with me",
            "most effective way to warm up", Research),
        new(5, "God's snowball", "Successful research on the ice launcher", "Young man, have you ever heard Zidove talk about this project?",
            "God's snowball", Research),
        new(6, "Corals and corals", "Successful research on the coral reef", "Don't make it all coral reefs", "Corals and corals", Research),
        new(7, "Care for the next generation", "Successful research on the children's creche", "It used to be called a children's palace",
            "Care for the next generation", Reward.Credits(1_000_000), Reward.Points(2)),
        new(8, "Star fans", "Log in for 7 consecutive days", "Seven days. How's the management of the planet?", "Star fans",
            Reward.Points(10), Reward.Hours(50)),
        new(9, "Planet Guardian", "Log in for 15 consecutive days", "Have you ever tried the biosphere with expert difficulty?",
            "Planet Guardian", Reward.Points(50), Reward.Hours(168)),
        new(10, "Planet master", "Log in for 30 consecutive days", "Thank you for guarding the planet, Commander!", "Planet master",
            Reward.Points(150), Reward.Hours(360)),
        new(Shared, "The most beautiful planet", "Share a picture with your friends", "Look! It's glowing", "most beautiful planet",
            Reward.Credits(1_000_000), Reward.Points(5)),
        new(Novice, "Novice on the road", "Complete the lessons of your guide", "The game officially begins", "Novice on the road",
            Reward.Points(20), Reward.Cards(1)),
        new(13, "Abandoned", "Look at a building in an abandoned city", "You're the only one left in the city, Commander", "Abandoned",
            Reward.Points(50), Reward.Cards(1, governors: 2)),
        new(14, "Let's go and watch the meteor shower", "A meteor is about to fall", "One of two: the choice is yours", "meteor shower",
            Reward.Points(50), Reward.Cards(1, governors: 2)),
        new(15, "A gifted engineer", "An engineer offers you a wonder of the world", "Gold will always shine", "A gifted engineer", Research),
        new(16, "Ecological collapse", "An ecosystem has collapsed", "We're in a crisis, and there's no time to lose", "Ecological collapse", Danger),
        new(17, "Successfully blocked", "Turn away an incoming asteroid", "With you, the dinosaurs might still be around", "Successfully blocked", Danger),
        new(18, "It's flooded", "A city has drowned", "Oh dear, oh dear", "It's flooded", Danger),
        new(19, "Assassin League", "Send out an assassin", "Nobody was here, and nobody saw a thing", "Assassin League",
            Reward.Credits(1_000_000), Reward.Points(5)),
    ];

    /// <summary>
    /// A property, not a field, because All above uses it while static fields are still being
    /// initialized. As a field below All it would still be a default array then. It also pays for 2
    /// and 15, whose conditions aren't research.
    /// </summary>
    private static ImmutableArray<Reward> Research => [Reward.Credits(2_000_000), Reward.Points(5)];
    /// <summary>
    /// Computed on each use for the same reason as Research; it pays the same credits but 10 points
    /// instead of 5.
    /// </summary>
    private static ImmutableArray<Reward> Danger => [Reward.Credits(2_000_000), Reward.Points(10)];

    /// <summary>
    /// Received is tested first, so a number that stands in both lists can't be claimed again. With
    /// 7 only in AchievementsReached the answer is Available, with 7 in both it is Received, and
    /// with 7 in neither it is None.
    /// </summary>
    public static ClaimStatus ClaimStatusOf(this LMData account, AchievementRule achievement) =>
        account.AchievementsReceived.Contains(achievement.Number) ? ClaimStatus.Received
        : account.AchievementsReached.Contains(achievement.Number) ? ClaimStatus.Available
        : ClaimStatus.None;

    /// <summary>
    /// Goes through the table and not the account's lists, so a stored number without a rule
    /// doesn't count. It stops at the first reward waiting.
    /// </summary>
    public static bool CanReceiveAny(this LMData account) => All.Any(achievement => account.ClaimStatusOf(achievement) == ClaimStatus.Available);
}
