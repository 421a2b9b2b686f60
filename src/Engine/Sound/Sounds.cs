using Oravine.Core;

namespace Oravine.Engine;

/// <summary>Music and short sounds by name. This one is silent: for tests, and where there is no sound device.</summary>
public class Sounds
{
    /// <summary>0..1, for all music.</summary>
    public virtual float MusicVolume { get; set; } = 1;
    public virtual float EffectVolume { get; set; } = 1;

    /// <summary>A piece that doesn't repeat has come to its end on this player.</summary>
    public event Action<int>? MusicEnded;

    public virtual void Play(string effect) { }

    /// <summary>Two players, 0 and 1, so that one piece can fade into the next.</summary>
    public virtual void PlayMusic(int player, string piece, bool repeats = false) { }
    public virtual void StopMusic(int player) { }
    public virtual void SetMusicVolume(int player, float volume) { }
    public virtual bool IsMusicPlaying(int player) => false;

    /// <summary>Keeps streams filled. Once a frame.</summary>
    public virtual void Step() { }

    protected void TellMusicEnded(int player) => Log.Guard("Music", () => MusicEnded?.Invoke(player));
}
