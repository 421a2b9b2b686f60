using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Tells the account service again and again that whoever is signed in still plays.</summary>
internal sealed class Heartbeat : Component
{
    private static AccountState Account => AppDelegate.Instance.Services.Account;

    protected override void OnStarted()
    {
        var seconds = AccountState.HeartTickTime.TotalSeconds;
        Repeat(nameof(AccountState.HeartTick), seconds, seconds, () => _ = Account.HeartTick());
    }
}
