using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// Whether the player has accepted the two texts of <see cref="LegalText"/>. Asked once, and again when more would leave his computer than he
/// has agreed to.
/// </summary>
public static class Consent
{
    private const string Given = DeviceData.Consent;

    /// <summary>The texts as they are when nothing is sent. Each row of <see cref="SentAway"/> has a bit above this one.</summary>
    private const int ToTheGame = 1;

    public static bool IsGiven(SettingsStore settings, ServiceSettings services) =>
        (settings.LoadInt(Given) & WantedFor(services)) == WantedFor(services);

    /// <summary>He has agreed before, to whatever was sent then.</summary>
    public static bool WasGiven(SettingsStore settings) => settings.LoadInt(Given) != 0;

    public static void Give(SettingsStore settings, ServiceSettings services) =>
        settings.Save(settings.LoadInt(Given) | WantedFor(services), Given);

    /// <summary>Noted, not deleted: the index of older versions may still say that he has agreed.</summary>
    public static void TakeBack(SettingsStore settings) => settings.Save(0, Given);

    private static int WantedFor(ServiceSettings services) =>
        SentAway.All.Index().Where(row => row.Item.IsSent(services)).Aggregate(ToTheGame, (sum, row) => sum | (ToTheGame << (row.Index + 1)));
}
