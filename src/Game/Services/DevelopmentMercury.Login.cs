namespace Oravine.Game;

public sealed partial class DevelopmentMercury
{
    public override bool LogsIn => online.Settings.AccountServer is not null;

    public override async Task<BridgeLogin?> Login() => await Ask<SignedIn>("login").ConfigureAwait(false) is { PlayerID: not "", LoginCode: not "" } answer
        ? new BridgeLogin(answer.PlayerID, answer.LoginCode)
        : null;

    private sealed class SignedIn
    {
        public string PlayerID = "", LoginCode = "";
    }
}
