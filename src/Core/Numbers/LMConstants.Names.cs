/*
 * Constant texts that serve as keys for settings and as names for announced changes. Most take
 * their text from nameof, so the identifier itself is the stored value, and renaming such a
 * constant changes the key without any error from the compiler. The others spell their text out
 * because it differs from the identifier; there the identifier may be renamed, but the literal
 * must stay. Before touching a line, check which of the two kinds it is.
 */
namespace Oravine.Core;

/// <summary>The names under which settings are stored and changes of the game are told. Stored files hold them: they never change.</summary>
public static partial class LMConstants
{
    public const string ExpiredLimitedTimeEvents = nameof(ExpiredLimitedTimeEvents);
    public const string CompletedLimitedTimeEvents = nameof(CompletedLimitedTimeEvents);
    public const string StartedLimitedTimeEvents = nameof(StartedLimitedTimeEvents);
    public const string LastLTEAutoInviteID = nameof(LastLTEAutoInviteID);
    public const string HasSeenFirebaseIDNotification = nameof(HasSeenFirebaseIDNotification);

    /// <summary>
    /// The stored text lacks both "CloudSave" and "Key", so nameof would give another key and
    /// values saved under this one would no longer be found.
    /// </summary>
    public const string CloudSaveResyncTimeKey = "LastResyncTime";
    public const string CloudSaveUploadTimeKey = "LastUploadTime";
    public const string LastCloudUploadSizeKey = "LastCloudUploadSize";
    /// <summary>
    /// Unlike the three above, the suffix "Key" is part of the stored text here.
    /// </summary>
    public const string AutoSyncEnabledKey = nameof(AutoSyncEnabledKey);

    /// <summary>
    /// Stored without "UDKey", whereas the next line stores its suffix: "LMAvailablePlanets" beside
    /// "LMPlayerIDUDKey". The ending of an identifier therefore doesn't tell what the text looks
    /// like.
    /// </summary>
    public const string LMAvailablePlanetsUDKey = "LMAvailablePlanets";
    public const string LMPlayerIDUDKey = nameof(LMPlayerIDUDKey);
    public const string LMMusicPreferenceUDKey = nameof(LMMusicPreferenceUDKey);
    public const string LMBeepsPreferenceUDKey = nameof(LMBeepsPreferenceUDKey);
    public const string LMHasVisitedStoreUDKey = nameof(LMHasVisitedStoreUDKey);

    public const string LMHasLikedOnFacebookUDKey = nameof(LMHasLikedOnFacebookUDKey);
    public const string LMHasFollowedOnTwitterUDKey = nameof(LMHasFollowedOnTwitterUDKey);
    public const string LMHasFollowedOnInstagramUDKey = nameof(LMHasFollowedOnInstagramUDKey);
    public const string LMHasFollowedOnDiscordUDKey = nameof(LMHasFollowedOnDiscordUDKey);
    public const string LMHasFollowedOnTwitchUDKey = nameof(LMHasFollowedOnTwitchUDKey);
    /// <summary>
    /// "New" belongs to the stored text; dropping it from the identifier would start a fresh flag.
    /// </summary>
    public const string LMHasFollowedOnNewYouTubeUDKey = nameof(LMHasFollowedOnNewYouTubeUDKey);
    public const string LMHasFollowedOnRedditUDKey = nameof(LMHasFollowedOnRedditUDKey);

    /// <summary>
    /// These differ from the group above by only two letters, as in "LMHasLikedBKOnFacebookUDKey"
    /// and "LMHasLikedOnFacebookUDKey". Each needs its own text, or two flags would share one
    /// entry.
    /// </summary>
    public const string LMHasLikedBKOnFacebookUDKey = nameof(LMHasLikedBKOnFacebookUDKey);
    public const string LMHasFollowedBKOnInstagramUDKey = nameof(LMHasFollowedBKOnInstagramUDKey);
    public const string LMHasFollowedBKOnTwitterUDKey = nameof(LMHasFollowedBKOnTwitterUDKey);
    public const string LMHasLikedTROnFacebookUDKey = nameof(LMHasLikedTROnFacebookUDKey);
    public const string LMHasFollowedTROnTwitterUDKey = nameof(LMHasFollowedTROnTwitterUDKey);
    public const string LMHasSubscribedToPodcastUDKey = nameof(LMHasSubscribedToPodcastUDKey);
    public const string LMHasBoughtSoundtrackUDKey = nameof(LMHasBoughtSoundtrackUDKey);

    public const string LMSpaceshipsEnabledUDKey = nameof(LMSpaceshipsEnabledUDKey);
    public const string LMPreferredResourceUDKey = nameof(LMPreferredResourceUDKey);
    public const string LMVideosWatchedUDKey = nameof(LMVideosWatchedUDKey);
    public const string LMToday = nameof(LMToday);
    /// <summary>
    /// The text leaves out "FastForward" and is close to, but not the same as, that of
    /// LMVideosWatchedUDKey, so the two are separate entries.
    /// </summary>
    public const string LMFastForwardVideosWatchedToday = "LMVideosWatchedToday";

    public const string LMFastForwardTokens = nameof(LMFastForwardTokens);
    public const string LMPatronsList = nameof(LMPatronsList);
    public const string LMScreenResolution = nameof(LMScreenResolution);
    public const string HasChosenInterfaceSize = nameof(HasChosenInterfaceSize);
    /// <summary>
    /// Begins with a small letter and has no "LM", unlike its neighbours.
    /// </summary>
    public const string LMMusicPlaybackIndex = "musicPlaybackIndex";
    public const string LMShouldSigninToGooglePlay = nameof(LMShouldSigninToGooglePlay);
    public const string LMHasGivenGDPRConsentUDKey = nameof(LMHasGivenGDPRConsentUDKey);
    public const string LMFlatEarthEnabled = nameof(LMFlatEarthEnabled);
    public const string LMGlobeDetail = nameof(LMGlobeDetail);
    public const string LMGovernorsSortStyle = nameof(LMGovernorsSortStyle);
    public const string LMLanguageSelectionUDKey = nameof(LMLanguageSelectionUDKey);

    /// <summary>
    /// Identifier and text differ in a single letter: "BioSphere" here, "Biosphere" as stored. It
    /// looks like a needless literal, but nameof would change the key.
    /// </summary>
    public const string LMHasGoneThroughBioSphereTutorial = "LMHasGoneThroughBiosphereTutorial";
    public const string LMOfferwallTotal = nameof(LMOfferwallTotal);
    public const string LMFastForwardHours = nameof(LMFastForwardHours);
    public const string LMHighestEpochOffset = nameof(LMHighestEpochOffset);

    /// <summary>
    /// From here on the names share the beginning "LMNotification", which keeps them apart from the
    /// texts of the settings above. Sender and listener should both use the constant, so that a
    /// rename reaches both at once.
    /// </summary>
    public const string LMNotificationAvailablePlanetsChanged = nameof(LMNotificationAvailablePlanetsChanged);
    public const string LMNotificationBackgroundEffectAdded = nameof(LMNotificationBackgroundEffectAdded);
    public const string LMNotificationSatelliteChanged = nameof(LMNotificationSatelliteChanged);
    public const string LMNotificationFacilityChanged = nameof(LMNotificationFacilityChanged);
    public const string LMNotificationResearchChanged = nameof(LMNotificationResearchChanged);
    public const string LMNotificationRewardOffered = nameof(LMNotificationRewardOffered);
    public const string LMNotificationGamePaused = nameof(LMNotificationGamePaused);
    public const string LMNotificationNativesMissionChanged = nameof(LMNotificationNativesMissionChanged);
    public const string LMNotificationPurchaseComplete = nameof(LMNotificationPurchaseComplete);
    public const string LMNotificationWorldkillerBegun = nameof(LMNotificationWorldkillerBegun);
    public const string LMNotificationWorldkillerEnded = nameof(LMNotificationWorldkillerEnded);
}
