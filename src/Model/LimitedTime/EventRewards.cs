using Oravine.Core;

namespace Oravine.Model;

/// <summary>
/// What an event pays. Account, wallet and game are files of their own, and a crash may fall between them: the account, which gets
/// most of the goods, also says what was paid, and the other two follow it.
/// </summary>
public static class EventRewards
{
    private const string PaidKey = "CollectedEventRewards", CulturePoints = "culturepoints", Credits = "credits";

    /// <summary>Ids of goods, joined by commas, as a definition writes them: in any letter case.</summary>
    public static string Read(string text)
    {
        var goods = text.Replace(" ", "").ToLowerInvariant().Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(id => id.StartsWith("lp.", StringComparison.Ordinal) ? id.ToUpperInvariant() : id).ToArray();
        foreach (var id in goods)
        {
            if (!IsKnown(id.Split('.'))) throw new FormatException($"{id} can't be a reward");
        }

        return string.Join(',', goods);
    }

    /// <summary>Rewards that live in the event's own game, and end with it.</summary>
    public static bool StaysInGame(string goods) => AmountOf(CulturePoints, goods) > 0;

    /// <summary>As the player reads them.</summary>
    public static string TextOf(string goods) => LMLocalization.Language.List(ProductNames.NamesOf(goods));

    /// <summary>Hands the goods over and notes it, all in one write of the account.</summary>
    /// <param name="id">Under which it is noted.</param>
    internal static void Pay(LMGame game, string id, string goods, Action? alsoNote = null)
    {
        var surroundings = game.Surroundings;
        surroundings.Settings.SaveTogether(() =>
        {
            surroundings.Settings.SaveListEntry(id, PaidKey);
            surroundings.Account.Take(new(id, goods));
            alsoNote?.Invoke();
            surroundings.Deliver(goods);
            game.SaveGame();
        });
        surroundings.Screens.ShowGovernorCardReceipts(); // cards come without a word of their own
    }

    /// <summary>For a game that opens: whether a reward was paid, whatever its own file says.</summary>
    internal static bool Settle(LMGame game, string id, string goods, bool isNoted)
    {
        var isPaid = game.Surroundings.Settings.LoadList(PaidKey)?.Contains(id) == true;
        if (isPaid != isNoted) game.CultureBonus += (isPaid ? 1 : -1) * AmountOf(CulturePoints, goods);
        return isPaid;
    }

    private static bool IsKnown(string[] parts) => parts switch
    {
        ["LP" or Credits or "fastforward" or CulturePoints, var amount] => KeyedLines.Whole(amount) > 0,
        ["governor", var governor, var cards] => KeyedLines.Choice<LMGovernorType>(governor) >= 0 && KeyedLines.Whole(cards) > 0,
        ["governorcards", "common" or "rare" or "epic" or "legendary", var cards] => KeyedLines.Whole(cards) > 0,
        ["pack", "governor", "1" or "2" or "3"] => true,
        _ => false,
    };

    private static int AmountOf(string kind, string goods) =>
        goods.Split(',').Select(id => id.Split('.')).Where(parts => parts[0] == kind).Sum(parts => parts[1].IntValue());
}
