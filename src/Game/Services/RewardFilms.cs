using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Plays the publisher's films for whoever offers a reward for them, and tells what came of it.</summary>
public sealed class RewardFilms(OnlineServices online) : IFilms
{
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

        isPlaying = true;
        AppDelegate.Instance.Await(online.Bridge.ActiveRewardVideo(), End, failed: _ => End(false));

        void End(bool isSeen)
        {
            isPlaying = false;
            ended(isSeen);
        }
    }
}
