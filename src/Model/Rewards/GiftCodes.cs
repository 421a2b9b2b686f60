using System.Security.Cryptography;
using System.Text;

namespace Oravine.Model;

/// <summary>Hands over what gift codes bring. The publisher may answer again and again; each code pays once.</summary>
public sealed class GiftCodes(Surroundings surroundings, RewardDesk desk, Galaxies galaxies, Askers askers)
{
    private const char FirstWide = '\uFF01', LastWide = '\uFF5E', FirstUsual = '!';

    /// <summary>As the publisher knows it, however it was typed: Chinese keyboards also write wide letters.</summary>
    public static string Tidy(string typed) => string.Concat(typed.Trim().Select(
        letter => letter is >= FirstWide and <= LastWide ? (char)(letter - FirstWide + FirstUsual) : letter)).ToUpperInvariant();

    /// <returns>False, and nothing changes, if the player has it already, from here or from another computer.</returns>
    public bool Pay(string code, GiftBag bag) => desk.Pay(() =>
    {
        if (!surroundings.Account.Take(LMReceipt.For(ReceiptOf(code), bag.Rewards))) return false;

        foreach (var galaxy in bag.Galaxies) galaxies.Give(galaxy);
        return true;
    }, bag.Rewards, isTold: true);

    /// <summary>Also by another computer of his, whose worlds have come here.</summary>
    public bool IsPaid(string code) => surroundings.Account.HasReceipt(ReceiptOf(code));

    /// <summary>To be called before the publisher is asked, who will know the code as that player's from then on.</summary>
    /// <returns>The id to ask with: he may have asked before, under another, and never had an answer.</returns>
    public string Begin(string code, string playerID)
    {
        var asker = askers.Of(ReceiptOf(code), playerID)[0];
        askers.Note(ReceiptOf(code), asker);
        return asker;
    }

    /// <summary>There is nothing more to come of it.</summary>
    public void End(string code) => askers.Forget(ReceiptOf(code));

    /// <summary>The code itself is as good as money, and receipts travel.</summary>
    private static string ReceiptOf(string code) => $"gift {Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Tidy(code))))[..16]}";
}
