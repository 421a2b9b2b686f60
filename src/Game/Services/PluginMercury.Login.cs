namespace Oravine.Game;

/// <param name="PlayerID">By which the publisher's program knows the player.</param>
/// <param name="LoginCode">His secret, with which the account service is asked.</param>
public sealed record BridgeLogin(string PlayerID, string LoginCode);

public partial class PluginMercury
{
    public virtual bool LogsIn => false;

    /// <summary>Lets the player sign in.</summary>
    /// <returns>None when he changed his mind, or there was no answer.</returns>
    public virtual Task<BridgeLogin?> Login() => Task.FromResult<BridgeLogin?>(null);
}
