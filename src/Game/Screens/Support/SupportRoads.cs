using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The ways to the support desk. Without its address there are none.</summary>
public static class SupportRoads
{
    private static Solvane? Support => AppDelegate.Instance.Services.Online.Support;

    public static bool HasSupport(this Stage stage) => Support is not null;

    /// <summary>To questions and answers, which are there with or without a network. Meanwhile the desk is asked for news.</summary>
    public static void OpenHelp(this Stage stage)
    {
        AppDelegate.Instance.Services.Surroundings.Events.LogCustom("Accessed Support");
        stage.KeepView();
        Support?.UpdateSupport();
        stage.Open<SolvaneViewController>();
    }

    /// <summary>To a letter, on the screen where no game goes on without the player.</summary>
    public static void OpenLetter(this Stage stage, IssueType type)
    {
        stage.OpenHelp();
        stage.Scenes.Loaded += Begin;

        void Begin(string scene)
        {
            stage.Scenes.Loaded -= Begin;
            AppDelegate.Instance.After(0, () => NewTicket.Begin(stage, type: type), nameof(OpenLetter));
        }
    }

    /// <summary>Keeps a picture of the open screen, so that the player can send it along. To be called before he leaves it for help.</summary>
    public static void KeepView(this Stage stage)
    {
        if (Support is not { } support) return;

        // What led to the support desk covers what is meant, and may tell the player's id.
        var popups = stage.All<TRPopupView>().Where(popup => popup.Node.IsOn).ToArray();
        foreach (var popup in popups) popup.Node.IsOn = false;
        var photo = stage.Photograph();
        foreach (var popup in popups) popup.Node.IsOn = true;
        if (photo is null) return;

        support.LastView = Task.Run(byte[]? () =>
        {
            using (photo) return SupportPicture.Encode(photo);
        });
    }

    /// <summary>To the list of conversations.</summary>
    public static void OpenSupportThreads(this Stage stage) =>
        stage.Open(() => new SolvaneViewController(SolvaneViewController.PageState.SupportThreads));

    public static void OpenSupportThread(this Stage stage, SolvaneThread thread) => stage.Open(() => new ChatViewController(thread.ThreadID));
}
