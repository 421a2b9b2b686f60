using Oravine.Core;

namespace Oravine.Model;

/// <summary>What comes past the planet and waits there: a call from a ship, and something to be found. Each comes again so long after it was answered.</summary>
public sealed class Visits(Surroundings surroundings)
{
    private LMData Account => surroundings.Account;

    public bool IsCallWaiting => IsDue(Account.LastTransmission, OVRemoteResources.Instance.Ads.AdTimeInterval);
    public bool IsFindWaiting => IsDue(Account.LastFind, OVRemoteResources.Instance.Ads.FindTimeInterval);

    public void AnswerCall()
    {
        Account.LastTransmission = BKDateTime.UtcNow(surroundings.Clock);
        surroundings.Settings.SaveIndex();
    }

    /// <returns>False if it was gone already.</returns>
    public bool AnswerFind()
    {
        if (!IsFindWaiting) return false;

        Account.LastFind = BKDateTime.UtcNow(surroundings.Clock);
        surroundings.Settings.SaveIndex();
        return true;
    }

    /// <summary>New players first look around.</summary>
    private bool IsDue(BKDateTime last, int seconds)
    {
        var installed = DateTime.FromFileTimeUtc(Account.FirstInstalled);
        var since = Math.Max(last.Ticks, installed.Ticks);
        return Math.Abs(surroundings.Clock.UtcNow.Ticks - since) >= seconds * TimeSpan.TicksPerSecond;
    }
}
