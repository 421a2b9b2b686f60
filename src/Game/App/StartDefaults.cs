using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMConstants;

namespace Oravine.Game;

/// <summary>The settings of a new player. What a player has chosen stays.</summary>
internal static class StartDefaults
{
    private static readonly ImmutableArray<string> On =
    [
        AutoSyncEnabledKey, LMMusicPreferenceUDKey, LMBeepsPreferenceUDKey, LMHasBoughtSoundtrackUDKey, LMShouldSigninToGooglePlay,
        LMSpaceshipsEnabledUDKey,
    ];

    private static readonly ImmutableArray<string> Off =
    [
        LMHasLikedOnFacebookUDKey, LMHasLikedBKOnFacebookUDKey, LMHasLikedTROnFacebookUDKey, LMHasFollowedOnTwitterUDKey,
        LMHasFollowedBKOnTwitterUDKey, LMHasFollowedTROnTwitterUDKey, LMHasFollowedOnInstagramUDKey,
        LMHasFollowedBKOnInstagramUDKey, LMHasFollowedOnDiscordUDKey, LMHasFollowedOnNewYouTubeUDKey, LMHasFollowedOnRedditUDKey,
        LMHasGoneThroughBioSphereTutorial, LMFlatEarthEnabled, "LMTesterDevice", LMHasVisitedStoreUDKey,
        HasSeenFirebaseIDNotification, LMHasGivenGDPRConsentUDKey,
    ];

    private static readonly ImmutableArray<(string Key, int Value)> Numbers =
    [
        (LMScreenResolution, 720), (LMMusicPlaybackIndex, 0), (LMVideosWatchedUDKey, 0), (LMFastForwardVideosWatchedToday, 0),
        (LMFastForwardTokens, 3), (LMOfferwallTotal, 0), (LMFastForwardHours, 0), (LMHighestEpochOffset, 0),
        (LMPreferredResourceUDKey, 0), (LMGlobeDetail, (int)GlobeDetail.High),
    ];

    private static readonly ImmutableArray<string> Lists =
        [ExpiredLimitedTimeEvents, CompletedLimitedTimeEvents, StartedLimitedTimeEvents];

    public static void Save(SettingsStore settings, LMData account, Clock clock, string version) => settings.SaveTogether(() =>
    {
        foreach (var key in On) settings.SaveDefault(true, key);
        foreach (var key in Off) settings.SaveDefault(false, key);
        foreach (var (key, value) in Numbers) settings.SaveDefault(value, key);
        foreach (var key in Lists) settings.SaveDefault(new List<string>(), key);
        settings.SaveDefault(clock.LocalNow.ToString("d"), LMToday);
        settings.SaveDefault(LMLocalization.SystemLanguage(), LMLanguageSelectionUDKey);
        settings.SaveDefault("", LMPatronsList);

        // This edition sells no worlds.
        settings.Save([.. WorldBundles.AllPlanets], LMAvailablePlanetsUDKey);

        if (account.FirstInstalled == 0) account.FirstInstalled = clock.UtcNow.ToFileTimeUtc();
        if (string.IsNullOrEmpty(account.FirstVersion)) account.FirstVersion = version;
    });
}
