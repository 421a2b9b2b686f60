using System.Globalization;
using Oravine.Core;

namespace Oravine.Game;

/// <summary>
/// The national service itself knows whether the player of this computer has told his real name. Where it can't be reached he plays on, and
/// the next start asks again.
/// </summary>
public sealed class NationalCheck(AntiAddiction service, SettingsStore device, Action<KnownPlayer> begin, string deviceID)
    : PlayerCheck(begin, deviceID)
{
    /// <summary>The service never tells it again, and without it minors would be without limits from the second start on.</summary>
    private const string KeptBirth = "Born";

    private const string DateFormat = "yyyy-MM-dd";

    public override async Task<Identity> Recognise()
    {
        var born = DateOnly.TryParseExact(device.Load(KeptBirth), DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : (DateOnly?)null;
        var answer = await service.Query(DeviceID).ConfigureAwait(false);
        return answer is { State: RealNameState.Failed } || (answer is not null && born is null) ? new Nameless() : Enter(answer, born);
    }

    public override async Task<Identity> Verify(string realName, string idNumber)
    {
        var answer = await service.Check(DeviceID, realName, idNumber).ConfigureAwait(false);
        return answer is { State: RealNameState.Failed } ? new NameRefused("") : Enter(answer, IdentityNumber.Born(idNumber));
    }

    public override void Admit(KnownPlayer player)
    {
        if (player.Born is { } born) device.Save(born.ToString(DateFormat, CultureInfo.InvariantCulture), KeptBirth);
        base.Admit(player);
    }

    private Known Enter(RealNameAnswer? answer, DateOnly? born)
    {
        // Nobody waits for its answer.
        if (answer is { State: RealNameState.Verified }) _ = service.CertifiedDataReporting(answer.Pi);
        return new Known(new KnownPlayer(DeviceID, born, IsVisitor: false));
    }
}
