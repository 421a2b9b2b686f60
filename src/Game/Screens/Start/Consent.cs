using Oravine.Core;

namespace Oravine.Game;

/// <summary>Whether the player has accepted the two texts of <see cref="LegalText"/>. Asked once.</summary>
public static class Consent
{
    private const string IsFirstLoad = "IsFirstLoad";
    private const int Given = 1;

    public static bool IsGiven(SettingsStore settings) => settings.LoadInt(IsFirstLoad) == Given;
    public static void Give(SettingsStore settings) => settings.Save(Given, IsFirstLoad);
}
