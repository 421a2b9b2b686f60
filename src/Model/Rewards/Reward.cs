using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public enum RewardKind { Credits, LumoraPoints, FastForwardHours, GovernorCards }

/// <summary>Something given for nothing.</summary>
/// <param name="Amount">Credits as the player reads them, not in thousands. Of cards, what each governor gets.</param>
public sealed record Reward(RewardKind Kind, int Amount)
{
    /// <summary>How many governors get cards, each drawn anew.</summary>
    public int Governors { get; init; } = 1;

    /// <summary>Whose cards they are, instead of a draw.</summary>
    public LMGovernorType? Governor { get; init; }

    public string Picture => Kind switch
    {
        RewardKind.Credits => "Currency_Credits",
        RewardKind.LumoraPoints => "Currency_LP",
        RewardKind.FastForwardHours => "Currency_FastForward",
        _ => "GovernorPack_1",
    };

    /// <summary>The same in white lines, for small places.</summary>
    public string Sign => Kind == RewardKind.GovernorCards ? "GovernorPack_Point" : Picture;

    /// <summary>As receipts name it. Cards go into no balance.</summary>
    public string Goods => Kind switch
    {
        RewardKind.Credits => $"credits.{Amount}",
        RewardKind.LumoraPoints => $"LP.{Amount}",
        RewardKind.FastForwardHours => $"fastforward.{Amount}",
        _ => "",
    };

    /// <summary>For whoever has seen a film. Of a governor's cards, the first stays single.</summary>
    public Reward Doubled => this with { Amount = Kind == RewardKind.GovernorCards ? 2 * Amount - 1 : 2 * Amount };

    /// <summary>All that comes of it.</summary>
    public int Total => Amount * Governors;

    /// <summary>In the player's language.</summary>
    public override string ToString() => Kind switch
    {
        RewardKind.Credits => LMConstants.LMCredits(NumberText.Of(Amount)),
        RewardKind.LumoraPoints => LMConstants.LMFormatLumoraPoints(Amount),
        RewardKind.FastForwardHours when Amount == 1 => StringForKey("1 Fast-Forward Hour"),
        RewardKind.FastForwardHours => StringForKey("%@ Fast-Forward Hours", NumberText.Of(Amount)),
        _ => Total == 1 ? StringForKey("1 card") : StringForKey("%@ cards", NumberText.Of(Total)),
    };

    /// <summary>Where a picture says of what the hours are.</summary>
    public string InShort() => Kind == RewardKind.FastForwardHours ? StringForKey("%@ h", NumberText.Of(Amount)) : ToString();

    public static Reward Credits(int amount) => new(RewardKind.Credits, amount);
    public static Reward Points(int amount) => new(RewardKind.LumoraPoints, amount);
    public static Reward Hours(int amount) => new(RewardKind.FastForwardHours, amount);
    public static Reward Cards(int each, int governors = 1) => new(RewardKind.GovernorCards, each) { Governors = governors };
}
