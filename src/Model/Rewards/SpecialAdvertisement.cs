using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <param name="Picture">Also how it is seen from afar.</param>
/// <param name="Story">In English, to be looked up.</param>
public sealed record Find(string Picture, string Story);

/// <summary>Something drifts past the planet. Whoever goes there finds a little treasure.</summary>
public sealed class SpecialAdvertisement(Surroundings surroundings, Visits visits, RewardDesk desk)
{
    private const int Credits = 500_000;

    private static readonly ImmutableArray<Find> Finds =
    [
        new("airship", "You have found a spaceship hovering around the planet. Would you like to go on board and explore it?"),
        new("meteorite", "You have found a meteorite flying around the planet. Would you like to go there and explore it?"),
        new("satellite", "You have found a satellite wandering around the planet. Would you like to go there and explore it?"),
    ];

    private Find? here;

    /// <summary>None while nothing is there. It stays the same until the player has answered.</summary>
    public Find? Here => visits.IsFindWaiting ? here ??= Finds[surroundings.Chance.Integer(0, Finds.Length)] : here = null;

    public Popup? Question() => Here is not { } find ? null : new Popup(
        StringForKey("Wonderful experience"), StringForKey(find.Story), find.Picture, null,
        new PopupButton(StringForKey("Explore"), () => surroundings.Screens.Show(Result())),
        new PopupButton(StringForKey("Let it drift"), () => visits.AnswerFind())) { ClosesBeside = false };

    /// <summary>What was found, each time something else. It is paid with the answer.</summary>
    public Popup Result()
    {
        var chance = surroundings.Chance;
        var (reward, picture) = chance.Integer(0, 3) switch
        {
            0 => (Reward.Points(chance.TRRandBetween(5, 11)), "LPTier_4"),
            1 => (Reward.Hours(chance.TRRandBetween(1, 3)), "Currency_FastForward"),
            _ => (Reward.Credits(Credits), "CreditTier_3"),
        };
        var text = reward.Kind == RewardKind.FastForwardHours
            ? StringForKey("After some exploration, you have found fast-forward hours: %@.", NumberText.Of(reward.Amount))
            : StringForKey("After some exploration, you have found %@.", reward.ToString());
        return new Popup(StringForKey("Survey results"), text, picture, null,
            new PopupButton(StringForKey("Collect"), () => desk.Pay(visits.AnswerFind, [reward], isTold: true))) { ClosesBeside = false };
    }
}
