using System.Collections.Immutable;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <param name="Picture">Also how it is seen from afar.</param>
/// <param name="Story">In English, to be looked up.</param>
public sealed record Find(string Picture, string Story);

/// <summary>Something drifts past the planet. Whoever goes there finds a little treasure.</summary>
public sealed class SpecialAdvertisement(Surroundings surroundings, Visits visits, RewardDesk desk)
{
    private const int Credits = 500_000;

    /// <summary>How often in a hundred films a find is multiplied by what.</summary>
    private static readonly ImmutableArray<(int Times, int Weight)> Multiples = [(2, 60), (3, 30), (4, 8), (5, 2)];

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
        new PopupButton(StringForKey("Let it drift"), () => visits.AnswerFind())) { ClosesBeside = false, EscapeCloses = true, ShowsPlanet = true };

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
        return Offer(reward, StringForKey("After some exploration, you have found %@.", reward.ToString()), picture);
    }

    /// <summary>What a film makes of a find.</summary>
    public int RandomMultiple()
    {
        var multiples = new WeightedRandom<int>(surroundings.Chance);
        foreach (var (times, weight) in Multiples) multiples.Add(times, weight);
        return multiples.Result();
    }

    private Popup Offer(Reward reward, string text, string picture)
    {
        var hasFilm = surroundings.Films.CanPlay;
        var direct = new PopupButton(StringForKey(hasFilm ? "Direct collection" : "Collect"),
            () => desk.Pay(visits.AnswerFind, [reward], isTold: true, isFind: true));
        var film = new PopupButton(StringForKey("Advertising collection"), Watch) { Line = StringForKey("2 to 5 times as much for watching a film") };
        return new Popup(StringForKey("Survey results"), text, picture, null, hasFilm ? [film, direct] : [direct])
        {
            ClosesBeside = false,
        };

        // Who has left the film finds the same treasure again.
        void Watch() => surroundings.Films.Play(isSeen =>
        {
            if (isSeen) desk.Pay(visits.AnswerFind, [reward with { Amount = reward.Amount * RandomMultiple() }], isFind: true);
            else surroundings.Screens.Show(Offer(reward, text, picture));
        });
    }
}
