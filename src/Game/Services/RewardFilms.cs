using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Plays the publisher's films for whoever offers a reward for them, and tells what came of it.</summary>
public sealed class RewardFilms(OnlineServices online) : IFilms
{
    /// <summary>None of them takes as long.</summary>
    private const double MostSeconds = 180;

    private bool isPlaying;

    public bool CanPlay => online.Bridge.ShowsVideos;

    /// <summary>One at a time. The screen that asked may be gone by the end, so the program waits for it.</summary>
    public void Play(Action<bool> ended)
    {
        if (isPlaying)
        {
            ended(false);
            return;
        }

        var (app, isOver) = (AppDelegate.Instance, false);
        isPlaying = true;
        app.Await(online.Bridge.ActiveRewardVideo(), End, failed: _ => End(false));
        app.Run(GiveUp());

        void End(bool isSeen)
        {
            if (isOver) return;

            isOver = true;
            isPlaying = false;
            ended(isSeen);
        }

        // An answer can get lost. Who isn't back at the game may still look at the film's last picture, and has earned his reward.
        IEnumerator<Wait> GiveUp()
        {
            yield return Wait.Seconds(MostSeconds);
            yield return Wait.Until(() => isOver || app.Stage.Input.Rest < TimeSpan.FromSeconds(1));
            End(false);
        }
    }
}
