using System.Security.Cryptography;
using System.Text;

namespace Oravine.Model;

/// <summary>Hands over what gift codes bring. The publisher may answer again and again; each code pays once.</summary>
public sealed class GiftCodes(Surroundings surroundings, RewardDesk desk, Galaxies galaxies)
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

    /// <summary>The code itself is as good as money, and receipts travel.</summary>
    private static string ReceiptOf(string code) => $"gift {Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Tidy(code))))[..16]}";
}
