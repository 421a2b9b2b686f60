namespace Oravine.Model;

/// <summary>Seven cards, one a day. A missed day only moves the others on.</summary>
public sealed class DailyCheck
{
    public const int Length = 7;

    public static readonly Reward Reward = Reward.Cards(1) with { Governor = LMGovernorType.Rare13 };

    /// <summary>Beside it, for whoever has seen a film.</summary>
    public static readonly Reward FilmReward = Reward.Cards(1) with { Governor = LMGovernorType.Epic1 };

    /// <summary>Of the last card, "yyyy-MM-dd"; empty before the first.</summary>
    public string LastDay { get; private set; } = "";

    public int Received { get; private set; }

    public bool IsOver => Received >= Length;

    public bool CanReceive(string today) => !IsOver && today.IsNewAfter(LastDay);

    /// <summary>Notes today's card. <see cref="RewardDesk"/> pays it.</summary>
    public bool Receive(string today)
    {
        if (!CanReceive(today)) return false;

        (LastDay, Received) = (today, Received + 1);
        return true;
    }
}
