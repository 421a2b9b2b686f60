namespace Oravine.Game;

/// <summary>How a channel finds out at the start who plays. Every question ends, whatever the network does.</summary>
/// <param name="begin">Hears who plays from now on.</param>
/// <param name="deviceID">By which the services know this computer.</param>
public abstract class PlayerCheck(Action<KnownPlayer> begin, string deviceID)
{
    protected string DeviceID => deviceID;

    /// <summary>None where nobody wants to know, or no service could tell.</summary>
    public static PlayerCheck? Of(PlayerServices services) => services.Online.Settings switch
    {
        { Channel: Channel.BaiDu } when services.Online.Bridge.LogsIn =>
            new AccountCheck(services.Account, services.Online.Bridge, services.PlayTime.Begin, services.Publisher.DeviceID),
        { AsksNationalService: true } =>
            new NationalCheck(new AntiAddiction(services.Online, services.Surroundings.Clock), services.Device, services.PlayTime.Begin,
                services.Publisher.DeviceID),
        _ => null,
    };

    /// <summary>What can be told without a question to the player.</summary>
    public abstract Task<Identity> Recognise();

    /// <summary>The player wants to sign in, where there is something to sign in to.</summary>
    public virtual Task<Identity> SignIn() => Recognise();

    /// <summary>Asks whether they belong together. Both live in memory only.</summary>
    public abstract Task<Identity> Verify(string realName, string idNumber);

    /// <summary>From now on he plays.</summary>
    public virtual void Admit(KnownPlayer player) => begin(player);

    /// <summary>All visitors of a computer share its hour.</summary>
    public void AdmitVisitor() => Admit(new KnownPlayer(deviceID, null, IsVisitor: true));
}
