/*
 * Offers a share button only where the bridge shares pictures; pressing it reads the saved photo
 * from disk, hands its bytes to the bridge, and answers with a popup on the same stage.
 */
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Shows a photo to the player's friends, where the publisher's program can.</summary>
public static class PhotoSharing
{
    /// <summary>For the popup that tells where the photo lies.</summary>
    public static IEnumerable<PopupButton> Button(Stage stage, string file) =>
        AppDelegate.Instance.Services.Online.Bridge.SharesPictures ? [new(StringForKey("Share"), () => Share(stage, file))] : [];

    private static void Share(Stage stage, string file)
    {
        var app = AppDelegate.Instance;
        // A file deleted since it was saved makes the task fail, and that ends in the same error
        // popup as a plain false from the bridge.
        app.Await(Send(app.Services.Online.Bridge, file), Tell, _ => Tell(false));

        void Tell(bool isShared)
        {
            if (isShared) app.Services.Surroundings.Achievements.Report($"Achievement_{AchievementRules.Shared}", 100);
            stage.Show(isShared
                ? new Popup(StringForKey("Picture Shared"), StringForKey("Your friends can see your planet now."), "Icon_Camera")
                : new Popup(StringForKey("Error"), StringForKey("Your picture couldn't be shared. Please try again later."), "Error"));
        }
    }

    /// <summary>
    /// Runs on the thread pool, so neither the reading nor whatever the bridge does before its
    /// first await holds up the caller.
    /// </summary>
    private static Task<bool> Send(PluginMercury bridge, string file) => Task.Run(async () =>
        await bridge.ShareGame(await File.ReadAllBytesAsync(file).ConfigureAwait(false)).ConfigureAwait(false));
}
